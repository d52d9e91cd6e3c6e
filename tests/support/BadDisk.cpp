/*
 * Makes writes into a folder fail until Mend lets them succeed again. Mount lays a real tmpfs of 1
 * MB over the folder, which is then filled up or made read-only. Pretend changes the process
 * instead: a limit on file size stands for the full disk, file rights and another user for the
 * read-only one. The returned object holds the fault, and its destructor ends it.
 */
#include "support/BadDisk.h"

#include <csignal>
#include <fstream>
#include <sched.h>
#include <sys/mount.h>
#include <sys/resource.h>
#include <unistd.h>

namespace fs = std::filesystem;

namespace {

class Mounted : public BadDisk {
public:
    explicit Mounted(fs::path folder) : m_folder(std::move(folder)) {}
    ~Mounted() override { umount2(m_folder.c_str(), MNT_DETACH); }

    void Fill() const {
        std::ofstream filler(Filler(), std::ios::binary);
        const std::string page(4096, 'x');
        // Each page is flushed, so that the stream turns bad as soon as the disk takes no more,
        // which ends the loop.
        while (filler.write(page.data(), std::ssize(page)).flush()) {}
    }
    void Lock() const { mount(nullptr, m_folder.c_str(), nullptr, MS_REMOUNT | MS_RDONLY, nullptr); }
    void Mend() override {
        mount(nullptr, m_folder.c_str(), nullptr, MS_REMOUNT, nullptr);
        fs::remove(Filler());
    }

private:
    fs::path Filler() const { return m_folder / "filler"; }

    fs::path m_folder;
};

// No file can grow.
class Limited : public BadDisk {
public:
    Limited() {
        // Writing past the limit raises this signal, which would end the process; ignored, the
        // write merely fails.
        std::signal(SIGXFSZ, SIG_IGN);
        getrlimit(RLIMIT_FSIZE, &m_before);
        // Only the soft limit drops to 0. The hard one stays, so that Mend may raise the soft one
        // again.
        rlimit none{0, m_before.rlim_max};
        setrlimit(RLIMIT_FSIZE, &none);
    }
    ~Limited() override { Mend(); }
    void Mend() override { setrlimit(RLIMIT_FSIZE, &m_before); }

private:
    rlimit m_before{};
};

// Rights hinder everybody but root, who therefore becomes somebody else.
class Protected : public BadDisk {
public:
    explicit Protected(fs::path folder) : m_folder(std::move(folder)) {
        fs::permissions(m_folder.parent_path(), fs::perms(0755));
        Allow(fs::perms(0444), fs::perms(0555));
        if (m_isRoot && seteuid(Nobody) != 0) throw std::runtime_error("can't be anybody else");
    }
    ~Protected() override { Mend(); }
    void Mend() override {
        // Root comes back first, since the other user couldn't change the rights of root's files.
        if (m_isRoot && seteuid(0) != 0) return;
        Allow(fs::perms(0644), fs::perms(0755));
    }

private:
    static constexpr uid_t Nobody = 65534;

    void Allow(fs::perms file, fs::perms folder) const {
        for (auto& entry : fs::directory_iterator(m_folder)) fs::permissions(entry, file);
        fs::permissions(m_folder, folder);
    }

    fs::path m_folder;
    // Set before the constructor's body runs, thus before seteuid changes the answer.
    bool m_isRoot = geteuid() == 0;
};

}

std::unique_ptr<BadDisk> BadDisk::Mount(fs::path folder, Kind kind) {
    fs::path before = folder.string() + ".before";
    if (unshare(CLONE_NEWNS) != 0 || mount(nullptr, "/", nullptr, MS_REC | MS_PRIVATE, nullptr) != 0)
        return {};
    fs::copy(folder, before, fs::copy_options::recursive);
    if (mount("disk", folder.c_str(), "tmpfs", 0, "size=1m") != 0) return {};
    auto disk = std::make_unique<Mounted>(folder);
    // The tmpfs hides the folder's files, so they return from the copy, before the disk stops
    // taking writes.
    fs::copy(before, folder, fs::copy_options::recursive);
    kind == Kind::Full ? disk->Fill() : disk->Lock();
    return disk;
}

std::unique_ptr<BadDisk> BadDisk::Pretend(fs::path folder, Kind kind) {
    if (kind == Kind::Full) return std::make_unique<Limited>();
    return std::make_unique<Protected>(std::move(folder));
}
