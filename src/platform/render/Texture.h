#pragma once

#include "platform/assets/Asset.h"

// A picture, and the atlases that keep many small pictures in one. Both know their sizes without a display.

class Texture : public Asset {
public:
    // In bytes, of all pictures that are loaded: no bundle takes all memory.
    static inline std::size_t GreatestSum = std::size_t(1) << 30;
    // Where few pictures are ever looked at: they are unpacked only then, and what is wrong with one is only
    // found out then.
    static inline bool IsUnpackedLate = false;

    using Bytes = std::vector<std::uint8_t>;
    // Four bytes a pixel, red first, from the upper left.
    Texture(std::string name, int width, int height, Bytes pixels);
    Texture(std::string name, int width, int height, std::function<Bytes()> unpack);
    ~Texture() override;

    int Width() const { return m_width; }
    int Height() const { return m_height; }
    std::span<const std::uint8_t> Pixels() const { return Unpacked(); }
    // Changes part of the picture; the next drawing shows it.
    void Write(int x, int y, int width, int height, std::span<const std::uint8_t> pixels);
    // Grows with each change, so that the drawing device knows when its copy is old.
    std::uint32_t Version() const { return m_version; }

private:
    std::size_t Size() const;
    Bytes& Unpacked() const;

    int m_width;
    int m_height;
    std::uint32_t m_version = 1;
    mutable std::function<Bytes()> m_unpack; // none once it is done
    mutable Bytes m_pixels;
};

// One picture of an atlas.
struct AtlasPicture {
    Rect area;      // in pixels of the texture, from the upper left
    Vec4 border{0}; // left, top, right, bottom: what a sliced sprite keeps unstretched
    // So many pixels are shown in one unit of length, that pictures stay sharp on large screens.
    float detail = 1;

    Vec2 NaturalSize() const { return Vec2(area.width, area.height) / detail; }
};

class Atlas : public Asset {
public:
    Atlas(std::string name, Ref<Texture> texture, Map<std::string, AtlasPicture> pictures);

    Ref<Texture> Page() const { return m_texture; }
    // Null for an unknown name.
    const AtlasPicture* Find(std::string_view picture) const { return m_pictures.Find(picture); }
    const Map<std::string, AtlasPicture>& Pictures() const { return m_pictures; }

private:
    Ref<Texture> m_texture;
    Map<std::string, AtlasPicture> m_pictures;
};
