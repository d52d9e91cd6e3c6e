#pragma once

#include "platform/assets/Bundle.h"

// Keeps downloaded bundles between starts of the game, so that each is transferred once. The patcher fetches
// all bundles through it.
//
//     BundleFetch fetch = BundleCache::Fetch(address, nVersion);
//     while (!fetch.Done()) co_await NextFrame();
//     if (fetch.Error().empty()) ResourceMgr::AddBundle(strName, fetch.Result());
//
// A bundle is known by the last part of its address and its version: one that came with the application also
// counts for the server's address.

// A bundle on its way from the cache or from its address.
class BundleFetch {
public:
    struct State;

    bool Done() const;
    // 0 to 1; below 1 as long as there is no bundle.
    float Progress() const;
    // Empty unless it failed.
    const std::string& Error() const;
    // It failed because this device can't keep it, as a rule for want of room.
    bool LacksRoom() const;
    Ref<Bundle> Result() const;

    // Gives it up, and nothing is stored. The same happens when nobody holds it any more.
    void Dispose();

    explicit BundleFetch(std::shared_ptr<State> state) : m_state(std::move(state)) {}

private:
    std::shared_ptr<State> m_state;
};

namespace BundleCache {

// False while its folder can't be made, as on a full device.
bool Ready();

// Looks through what earlier runs have stored, and removes what has spoiled since, so that it is fetched
// again. Another thread does it, once, so begin early and wait before asking what is stored:
//
//     co_await BundleCache::Inspect();
struct Inspection {
    bool Done() const;
};
Inspection Inspect();

// In bytes. Beyond it those that were used longest ago go.
std::int64_t GreatestSize();
void SetGreatestSize(std::int64_t bytes);
void Clear();

bool IsStored(std::string_view address, int version);
void MarkUsed(std::string_view address, int version);

// See Carrier.h for what an address can be. The checksum is the file's CRC-32; 0 means no test.
BundleFetch Fetch(std::string_view address, int version, std::uint32_t checksum = 0);

}
