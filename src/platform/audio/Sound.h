#pragma once

#include "platform/assets/Asset.h"

// A piece of music, or a noise such as a blow or a click. See SoundSource.h for how to play one.

struct SoundData;

class Sound : public Asset {
public:
    // From the bytes of a WAV or Ogg file; raises for any others.
    Sound(std::string name, std::string bytes);
    ~Sound() override;

    // In seconds, always above 0.
    float Length() const { return m_length; }

private:
    friend class SoundSource;

    std::shared_ptr<SoundData> m_data;
    float m_length;
};
