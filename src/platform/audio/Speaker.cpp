#include "platform/audio/Speaker.h"

#include "platform/audio/Voice.h"

#include <SDL2/SDL.h>

// SDL's device with a mixer of our own: SDL_mixer plays a single piece of music at a time, where one fades
// into the next, and nothing at another pitch.

namespace {

// More at a time nobody can tell apart. It also bounds what waits for a device that has stopped working.
constexpr std::size_t MostVoices = 64;

SDL_AudioDeviceID device = 0;
bool isSilent = false;

std::mutex lock;
List<std::shared_ptr<Voice>> started; // since the device last asked

// For the device's thread alone.
List<std::shared_ptr<Voice>> voices;

void FillDevice(void*, std::uint8_t* bytes, int size) {
    std::span samples(reinterpret_cast<Vec2*>(bytes), static_cast<std::size_t>(size) / sizeof(Vec2));
    std::fill(samples.begin(), samples.end(), Vec2(0));
    {
        std::lock_guard held(lock);
        for (std::shared_ptr<Voice>& voice : started) {
            if (voices.size() < MostVoices) voices.push_back(std::move(voice));
        }
        started.clear();
    }
    std::erase_if(voices, [&](const std::shared_ptr<Voice>& voice) {
        bool goesOn = false;
        Guard("sound", [&] { goesOn = voice->AddTo(samples); });
        return !goesOn;
    });
}

}

namespace Speaker {

void Open() {
    SDL_AudioSpec wanted{.freq = Voice::SamplesPerSecond,
                         .format = AUDIO_F32SYS,
                         .channels = 2,
                         .samples = 1024,
                         .callback = FillDevice};
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0) device = SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0);
    if (device)
        SDL_PauseAudioDevice(device, isSilent);
    else
        Log::Warn(fmt::format("There is no sound device. {}", SDL_GetError()));
}

void Close() {
    if (device) SDL_CloseAudioDevice(std::exchange(device, 0));
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
    started.clear();
    voices.clear();
}

void SetSilent(bool silent) {
    if (std::exchange(isSilent, silent) != silent && device) SDL_PauseAudioDevice(device, silent);
}

void Play(std::shared_ptr<Voice> voice) {
    if (!device) return;
    std::lock_guard held(lock);
    if (started.size() < MostVoices) started.push_back(std::move(voice));
}

}
