/*
 * Holds the player's account in memory as separate parts and on disk as one file of fields. The
 * parts enter themselves in KeptPart::All when they are constructed, and opening, beginning and
 * saving all go through that list. Open lets every part read its fields before any missing one is
 * begun, since a part that begins may ask the others.
 */
#include "practice/Account.h"

#include "net/protocol/Wire.h"
#include "platform/app/Folders.h"
#include "platform/app/KeptFile.h"

namespace {

struct Identity {
    Text<14> szName;
    U8 bLent{1};
    I64 nLastSerial{7'000'000}; // those of other players are below
    FIELDS(szName, bLent, nLastSerial)
};
Kept<Identity> identity;

bool isForBeginner = false; // until he has registered that is all there is to keep
// What the file has, with the parts that only another version of the server knows.
SavedFields stored;

constexpr std::uintmax_t GreatestSize = 64 << 20;

std::filesystem::path File() { return Folders::Own() / "account"; }

void SetAside() {
    if (KeptFile::Look(File(), GreatestSize) == KeptFile::State::Absent) return;
    Log::Warn(
        fmt::format("The account that was played before is kept as {}", KeptFile::SetAside(File()).string()));
}

void ForgetAll() {
    // Left as they were, the unknown fields of the old account would be saved with the new one.
    stored.clear();
    for (KeptPart* part : KeptPart::All()) part->Forget();
}

void BeginWhatIsMissing() {
    for (KeptPart* part : KeptPart::All()) part->BeginOnce();
}

}

List<KeptPart*>& KeptPart::All() {
    static List<KeptPart*> all;
    return all;
}

void KeptPart::BeginOnce() {
    // The flag is set before Begin runs. The identity is a part itself, so identity->bLent comes
    // back here and must find it set, or this would never end.
    if (!std::exchange(m_hasBegun, true)) Begin(identity->bLent);
}

std::string Account::Name() { return identity->szName; }

std::int64_t Account::NextSerial() { return identity->nLastSerial += 1; }

void Account::Begin(std::string_view name) {
    // The name is asked before ForgetAll clears it.
    if (!Name().empty()) SetAside();
    ForgetAll();
    identity->szName = name;
    // Set before the parts begin, as they choose between Lend and Begin by it.
    identity->bLent = !isForBeginner;
    BeginWhatIsMissing();
}

void Account::Meet(std::string_view name) {
    if (Name().empty() && !name.empty() && !isForBeginner) Begin(name);
}

void Account::Open(bool bBeginner) {
    isForBeginner = bBeginner;
    ForgetAll();
    if (isForBeginner) {
        SetAside();
        identity->bLent = 0;
        return;
    }
    std::optional<std::string> text = KeptFile::Read(File(), GreatestSize);
    // Without a file the name stays empty, and the first Meet with a name begins the lent account.
    if (!text) return;
    std::optional<SavedFields> fields = ReadFields(*text);
    if (!fields) {
        Log::Error("The player's account is damaged. The game goes on from the lent one.");
        return SetAside();
    }
    stored = std::move(*fields);
    for (KeptPart* part : KeptPart::All()) part->Read(stored);
    // Save writes an account without a name only for a beginner, so such a file still waits for
    // him to register.
    isForBeginner = Name().empty();
    BeginWhatIsMissing();
}

void Account::Save() {
    if (Name().empty() && !isForBeginner) return;
    SavedFields fields = stored;
    for (KeptPart* part : KeptPart::All()) part->Write(fields);
    if (fields == stored) return;
    KeptFile::Write(File(), WriteFields(fields));
    stored = std::move(fields);
}
