#include "practice/Account.h"

#include "net/protocol/Wire.h"
#include "platform/app/Folders.h"
#include "platform/assets/Files.h"

#include <unistd.h>

namespace fs = std::filesystem;

namespace {

struct Identity {
    Text<14> szName;
    U8 bLent{1};
    I64 nLastSerial{7'000'000}; // those of other players are below
    FIELDS(szName, bLent, nLastSerial)
};
Kept<Identity> identity;

bool isForBeginner = false;
// What the file has, with the parts that only another version of the server knows.
SavedFields stored;

fs::path File() { return Folders::Own() / "account"; }

void SetAside() {
    if (std::error_code none; !fs::exists(File(), none)) return;
    fs::path aside;
    int number = 0;
    do aside = fmt::format("{}.{}", File().string(), ++number);
    while (fs::exists(aside));
    fs::rename(File(), aside);
    Log::Warn(fmt::format("The account that was played before is kept as {}", aside.string()));
}

// At every moment the file is the old one or the new one, and whole.
bool WriteFile(const std::string& text) {
    fs::create_directories(File().parent_path());
    std::string part = File().string() + ".part";
    std::FILE* stream = std::fopen(part.c_str(), "wb");
    if (!stream) return false;
    bool isWritten = std::fwrite(text.data(), 1, text.size(), stream) == text.size() &&
                     std::fflush(stream) == 0 && fsync(fileno(stream)) == 0;
    if (std::fclose(stream) != 0 || !isWritten) return false;
    fs::rename(part, File());
    return true;
}

void ForgetAll() {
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
    if (!std::exchange(m_hasBegun, true)) Begin(identity->bLent);
}

std::string Account::Name() { return identity->szName; }

std::int64_t Account::NextSerial() { return identity->nLastSerial += 1; }

void Account::Begin(std::string_view name) {
    SetAside();
    ForgetAll();
    identity->szName = name;
    identity->bLent = !isForBeginner;
    BeginWhatIsMissing();
}

void Account::Meet(std::string_view name) {
    if (Name().empty() && !name.empty() && !isForBeginner) Begin(name);
}

void Account::Open(bool bBeginner) {
    isForBeginner = bBeginner;
    ForgetAll();
    if (std::error_code none; isForBeginner || !fs::exists(File(), none)) return;
    std::optional<std::string> text = ReadFile(File());
    std::optional<SavedFields> fields = text ? ReadFields(*text) : std::nullopt;
    if (!fields) {
        Log::Error("The player's account is damaged. The game goes on from the lent one.");
        return SetAside();
    }
    stored = std::move(*fields);
    for (KeptPart* part : KeptPart::All()) part->Read(stored);
    BeginWhatIsMissing();
}

void Account::Save() {
    if (Name().empty()) return;
    SavedFields fields = stored;
    for (KeptPart* part : KeptPart::All()) part->Write(fields);
    if (fields == stored) return;
    if (!WriteFile(WriteFields(fields)))
        throw std::runtime_error(fmt::format("{} can't be written", File().string()));
    stored = std::move(fields);
}
