/*
 * Offers sounds as the assets behind .wav and .ogg; a SoundReader made for the moment checks the
 * bytes and tells the length.
 */
#include "platform/audio/Sound.h"

#include "platform/assets/AssetKind.h"
#include "platform/audio/SoundReader.h"

namespace {

std::unique_ptr<Asset> ReadSound(const AssetSource& source) {
    return std::make_unique<Sound>(source.name, source.bytes);
}
[[maybe_unused]] const bool registered =
    RegisterAssetKind(".wav", ReadSound) && RegisterAssetKind(".ogg", ReadSound);

}

Sound::Sound(std::string name, std::string bytes)
    : Asset(std::move(name)), m_data(std::make_shared<SoundData>(std::move(bytes))),
      m_length(SoundReader(m_data).Length()) {}

// Voices share the data and can outlive this object, so the flag asks them to end.
Sound::~Sound() { m_data->unloaded = true; }
