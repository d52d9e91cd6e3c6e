#pragma once

#include <zlib.h>

// What archives and pictures carry to tell whether all their bytes have come. Goes on from what came before.
inline std::uint32_t Checksum(std::string_view bytes, std::uint32_t before = 0) {
    return static_cast<std::uint32_t>(
        crc32_z(before, reinterpret_cast<const Bytef*>(bytes.data()), bytes.size()));
}
