/*
 * Runs all transfers on one thread with libcurl's multi interface. Carried puts a Job into a
 * queue; the thread takes it up, curl hands the bytes to the job's target there, and Report posts
 * the outcome to the main thread. The curl handles and m_jobs belong to that thread; the others
 * reach it through the locked queue, the atomics of a Job and Wake. Giving up merely sets a flag,
 * which the thread looks at and which also silences a report already posted.
 */
#include "platform/assets/Carrier.h"

#include "platform/app/Folders.h"
#include "platform/tasks/MainThread.h"

#include <curl/curl.h>

// Shared by Carried, the carrier and the posted report, so it lasts until the last of them lets
// go. The fields that aren't atomic are filled before Add, except error, which curl writes on its
// thread.
struct Carried::Job {
    std::string url;
    std::int64_t greatestSize = 0;
    std::shared_ptr<CarrierTarget> target;
    WhenDone whenDone;
    float longest = 0;
    std::atomic<std::int64_t> received = 0;
    std::atomic<std::int64_t> size = 0;
    std::atomic<bool> givenUp = false;

    std::array<char, CURL_ERROR_SIZE> error{};
};

namespace {

using Job = Carried::Job;

// The flag is looked at when the posted step runs, not when it is posted, so a file given up in
// between brings no call.
void Report(std::shared_ptr<Job> job, std::string error) {
    MainThread::Post([job = std::move(job), error = std::move(error)] {
        if (!job->givenUp) job->whenDone(error);
    });
}

// Counts before it tests, so that EndDone can tell the reason: with a limit of 100, a chunk of 20
// after 90 makes 110, the target doesn't get it, and the error is "larger than it may be". Any
// result other than count ends the transfer.
std::size_t TakeBytes(char* bytes, std::size_t, std::size_t count, void* job) {
    auto& self = *static_cast<Job*>(job);
    self.received += static_cast<std::int64_t>(count);
    bool wanted = self.received <= self.greatestSize && self.target->Take({bytes, count});
    return wanted ? count : CURL_WRITEFUNC_ERROR;
}

// The size is 0 as long as the server hasn't told it. A result other than 0 ends the transfer.
int TakeProgress(void* job, curl_off_t size, curl_off_t, curl_off_t, curl_off_t) {
    auto& self = *static_cast<Job*>(job);
    self.size = size;
    return self.givenUp ? 1 : 0;
}

CURL* Prepare(Job& job) {
    CURL* transfer = curl_easy_init();
    // What began with https stays on https through redirects, and no web address can lead to a
    // local file.
    bool local = job.url.starts_with("file:"), safe = job.url.starts_with("https:");
    // curl_easy_setopt is variadic and converts nothing, so numbers must have the exact type curl
    // reads: 0L, not 0.
    auto set = [&](CURLoption option, auto value) { curl_easy_setopt(transfer, option, value); };
    set(CURLOPT_URL, job.url.c_str());
    set(CURLOPT_PROTOCOLS_STR, local ? "file" : "http,https");
    set(CURLOPT_REDIR_PROTOCOLS_STR, safe ? "https" : "http,https");
    set(CURLOPT_FOLLOWLOCATION, local ? 0L : 1L);
    set(CURLOPT_MAXREDIRS, 5L);
    set(CURLOPT_FAILONERROR, 1L);
    set(CURLOPT_CONNECTTIMEOUT, 20L);
    // A server that says nothing for half a minute has gone away.
    set(CURLOPT_LOW_SPEED_LIMIT, 1L);
    set(CURLOPT_LOW_SPEED_TIME, 30L);
    set(CURLOPT_TIMEOUT_MS, static_cast<long>(job.longest * 1000));
    set(CURLOPT_MAXFILESIZE_LARGE, static_cast<curl_off_t>(job.greatestSize));
    set(CURLOPT_WRITEFUNCTION, TakeBytes);
    set(CURLOPT_WRITEDATA, &job);
    set(CURLOPT_XFERINFOFUNCTION, TakeProgress);
    set(CURLOPT_XFERINFODATA, &job);
    set(CURLOPT_NOPROGRESS, 0L);
    set(CURLOPT_ERRORBUFFER, job.error.data());
    set(CURLOPT_NOSIGNAL, 1L);
    // Giving up never waits for a name that is being looked up.
    set(CURLOPT_QUICK_EXIT, 1L);
    return transfer;
}

class Carrier {
public:
    // The flag goes first; woken before it is set, the thread could go back to waiting.
    void Stop() {
        m_ending = true;
        Wake();
        m_thread.join();
    }

    void Add(std::shared_ptr<Job> job) {
        {
            std::lock_guard held(m_lock);
            m_added.push_back(std::move(job));
        }
        Wake();
    }
    void Wake() { curl_multi_wakeup(m_transfers); }

private:
    // The wait lasts up to a second, but Wake cuts it short, even when it comes just before the
    // wait begins. Jobs left at the end are dropped without a report.
    void Carry() {
        while (!m_ending) {
            BeginAdded();
            int running = 0;
            curl_multi_perform(m_transfers, &running);
            EndDone();
            EndGivenUp();
            curl_multi_poll(m_transfers, nullptr, 0, 1000, nullptr);
        }
        while (!m_jobs.empty()) End(m_jobs.begin()->first);
    }

    // Swaps the queue out, so that the lock isn't held while the transfers are prepared.
    void BeginAdded() {
        List<std::shared_ptr<Job>> added;
        {
            std::lock_guard held(m_lock);
            added.swap(m_added);
        }
        for (auto& job : added) {
            CURL* transfer = Prepare(*job);
            curl_multi_add_handle(m_transfers, transfer);
            // Keeps the job alive as long as curl has bare pointers to it and to its error buffer.
            m_jobs.emplace(transfer, std::move(job));
        }
    }

    void EndDone() {
        int left = 0;
        while (CURLMsg* message = curl_multi_info_read(m_transfers, &left)) {
            if (message->msg != CURLMSG_DONE) continue;
            // Copied first, because End cleans up the handle and the message is gone with it.
            CURLcode code = message->data.result;
            std::shared_ptr<Job> job = End(message->easy_handle);
            std::string error;
            if (code == CURLE_OK)
                error = job->target->Finish();
            else if (job->received > job->greatestSize)
                error = "larger than it may be";
            else
                error = job->error[0] ? job->error.data() : curl_easy_strerror(code);
            Report(std::move(job), std::move(error));
        }
    }

    void EndGivenUp() {
        for (auto at = m_jobs.begin(); at != m_jobs.end();) {
            // Taken before End, which removes the current element from the map.
            auto next = std::next(at);
            if (at->second->givenUp) End(at->first);
            at = next;
        }
    }

    // curl wants the handle out of the multi handle before it is cleaned up. The job is returned,
    // so that EndDone can still finish and report it.
    std::shared_ptr<Job> End(CURL* transfer) {
        curl_multi_remove_handle(m_transfers, transfer);
        curl_easy_cleanup(transfer);
        return std::move(m_jobs.extract(transfer).mapped());
    }

    CURLM* m_transfers = curl_multi_init();
    std::map<CURL*, std::shared_ptr<Job>> m_jobs;
    std::mutex m_lock;
    List<std::shared_ptr<Job>> m_added;
    std::atomic<bool> m_ending = false;
    // Must stay the last member: the thread starts right here and uses all those above.
    std::thread m_thread{[this] { Carry(); }};
};

// Its thread ends with the program; the rest stays for those who give up their files even later.
Carrier& TheCarrier() {
    static auto& carrier = *new Carrier;
    static struct AtEnd {
        ~AtEnd() { carrier.Stop(); }
    } atEnd;
    return carrier;
}

// Writes characters that no URL may hold, such as blanks, in the way that servers know.
std::string Encoded(CURLUPart part, const std::string& text) {
    std::unique_ptr<CURLU, decltype(&curl_url_cleanup)> url(curl_url(), curl_url_cleanup);
    if (part == CURLUPART_PATH) curl_url_set(url.get(), CURLUPART_SCHEME, "file", 0);
    curl_url_set(url.get(), part, text.c_str(), CURLU_URLENCODE | CURLU_ALLOW_SPACE);
    char* encoded = nullptr;
    curl_url_get(url.get(), CURLUPART_URL, &encoded, 0);
    std::string result = encoded ? encoded : "";
    curl_free(encoded);
    return result;
}

// Empty for what leads nowhere, or out of the package.
std::string UrlOf(std::string_view address) {
    constexpr std::string_view package = "jar:file://", inside = "!/assets/", file = "file://";
    if (address.starts_with("https://") || address.starts_with("http://"))
        return Encoded(CURLUPART_URL, std::string(address));
    if (address.starts_with(package)) {
        std::size_t at = address.find(inside);
        if (at == address.npos) return {};
        // Normalised before the test, so that "a/../b" is taken as "b", while "a/../../b" becomes
        // "../b" and is refused.
        std::filesystem::path name =
            std::filesystem::path(address.substr(at + inside.size())).lexically_normal();
        if (name.empty() || name.is_absolute() || *name.begin() == "..") return {};
        return Encoded(CURLUPART_PATH, std::filesystem::absolute(Folders::Package() / name));
    }
    if (address.starts_with(file)) address.remove_prefix(file.size());
    return address.starts_with('/') ? Encoded(CURLUPART_PATH, std::string(address)) : std::string();
}

}

Carried::Carried(std::string_view address, std::int64_t greatestSize, std::shared_ptr<CarrierTarget> target,
                 WhenDone whenDone, float longest)
    : m_job(std::make_shared<Job>()) {
    m_job->url = UrlOf(address);
    m_job->greatestSize = greatestSize;
    m_job->target = std::move(target);
    m_job->whenDone = std::move(whenDone);
    m_job->longest = longest;
    // A bad address is reported by the same posted way, so the callback doesn't run inside the
    // constructor.
    if (m_job->url.empty())
        Report(m_job, fmt::format("\"{}\" is no address of a file", address));
    else
        TheCarrier().Add(m_job);
}

// A job without a URL was never added, so there is nobody to wake.
Carried::~Carried() {
    if (m_job->givenUp.exchange(true) || m_job->url.empty()) return;
    TheCarrier().Wake();
}

float Carried::Progress() const {
    auto received = static_cast<float>(m_job->received), size = static_cast<float>(m_job->size);
    // Without a size told it still grows with every byte, for the patcher takes a standstill for a lost
    // connection.
    if (size <= 0) size = received + (8 << 20);
    // Without a size, 8 MiB received count as 0.5 and 24 MiB as 0.75.
    return std::min(received / size, 1.0f);
}
