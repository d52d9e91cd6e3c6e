#pragma once

// Brings files from web servers and folders. One background thread carries all of them; no frame waits for
// it.
//
// An address is "https://…", "http://…", the full path of a file, or a file of the application package
// ("jar:file://…!/assets/NAME"), for which the folder Folders::Package() stands in.

// Takes the bytes, on the background thread.
class CarrierTarget {
public:
    virtual ~CarrierTarget() = default;

    // False ends the transfer.
    virtual bool Take(std::string_view bytes) = 0;
    // All bytes have come. An error text when they can't be kept.
    virtual std::string Finish() { return {}; }
};

// A file on its way. Destroying this gives it up.
class Carried {
public:
    // Comes once, on the main thread in a later frame, with an error text that is empty when all went well.
    // It holds no Ref, for the other thread may be the last to let go of it.
    using WhenDone = std::function<void(const std::string& error)>;

    // Takes no longer than these seconds, if any are given.
    Carried(std::string_view address, std::int64_t greatestSize, std::shared_ptr<CarrierTarget> target,
            WhenDone whenDone, float longest = 0);
    ~Carried();
    Carried(const Carried&) = delete;
    Carried& operator=(const Carried&) = delete;

    // From 0 up to 1, which it reaches when all bytes have come.
    float Progress() const;

    struct Job;

private:
    std::shared_ptr<Job> m_job;
};
