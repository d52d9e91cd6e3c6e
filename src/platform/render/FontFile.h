#pragma once

#include "platform/render/Letters.h"

// A font file, installed or from a bundle. It is opened when its first letter is asked for.

typedef struct _TTF_Font TTF_Font;

class FontFile {
public:
    // A file may hold several faces.
    FontFile(std::string name, int face, std::string bytes);
    ~FontFile();
    FontFile(const FontFile&) = delete;
    FontFile& operator=(const FontFile&) = delete;

    // From the system's font folders, by its name; none when it isn't installed.
    static std::shared_ptr<FontFile> Installed(std::string_view name, int face);

    bool Has(char32_t character);
    // The width of a text, in sizes.
    float Advance(const std::string& text);

    struct Picture {
        int width = 0, height = 0;
        std::vector<std::uint8_t> pixels; // four bytes each, white with an alpha
        int x = 0, y = 0; // of the upper left corner, from the pen on the base line, y downward
    };
    Picture Draw(const Letter& letter, int size, int outline);

private:
    TTF_Font* Open(int size) const;
    bool IsOpen();

    std::string m_name;
    int m_face;
    std::string m_bytes;
    std::filesystem::path m_path;

    bool m_opened = false;
    TTF_Font* m_measuring = nullptr; // none when the file is broken
    TTF_Font* m_drawing = nullptr;
};
