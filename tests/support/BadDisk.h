#pragma once

// Disks as phones have them on bad days: a folder with all that is in it comes to lie on one. Where the
// machine allows it, that is a small disk of its own; else this process is treated as if it were one.

class BadDisk {
public:
    enum class Kind { Full, ReadOnly };

    // None when the machine doesn't allow a disk of its own. Each test can have one.
    static std::unique_ptr<BadDisk> Mount(std::filesystem::path folder, Kind kind);
    static std::unique_ptr<BadDisk> Pretend(std::filesystem::path folder, Kind kind);
    virtual ~BadDisk() = default;

    // Everything can be written again.
    virtual void Mend() = 0;
};
