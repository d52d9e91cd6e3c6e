/*
 * Saves, damages and reopens the account that the practice server keeps in a file, and checks what
 * is left of it. The fixture leaves a saved account with four traces: a name, an alarm turned off,
 * a used coupon and a deleted note. The tests open that file again, as it is or rewritten, and
 * look for these traces through the player's data and the server's answers. Account::Open plays
 * the part of a new start, so whatever wasn't saved before it doesn't count.
 */
#include "content/OpenContent.h"
#include "net/protocol/Bonus.h"
#include "net/protocol/NetResult.h"
#include "net/protocol/Note.h"
#include "platform/app/Folders.h"
#include "practice/Answers.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Player.h"
#include "support/GameTest.h"

#include <fstream>

namespace {

// The player is in the middle of the lent account, with an alarm turned off, a coupon used and a note
// deleted.
class AccountTest : public GameTest {
protected:
    // The content has to be open before the account, and Save comes last, so that the file has all
    // of these changes.
    AccountTest() {
        OpenContent(BUILT_CONTENT, Tables::All);
        Account::Open();
        Account::Begin("Mira");
        player->option.byAlarm_Raid = 0;
        UseCoupon();
        DELETE_NOTE_REQ_C_TO_S req;
        // Notes are deleted by their time, so the first one has to be asked for before.
        req.tTime = Notes().aNote[0].time;
        Answers::To(PACKET(req));
        Account::Save();
    }

    template <class Reply, class Request> static Reply Ask(const Request& req) {
        // Takes the first answer, so there has to be at least one.
        return Answers::To(PACKET(req)).front().template As<Reply>();
    }
    static NOTEINFO_RES_S_TO_C Notes() { return Ask<NOTEINFO_RES_S_TO_C>(NOTEINFO_REQ_C_TO_S()); }
    // The first use returns 0, and a later one returns Used for as long as the account remembers
    // it.
    static int UseCoupon() {
        COUPON_REQ_C_TO_S req;
        req.szSerial = "WELCOME";
        return Ask<COUPON_RES_S_TO_C>(req).nResult;
    }

    static std::filesystem::path File() { return Folders::Own() / "account"; }
    static std::string Read(const std::filesystem::path& file) {
        // Binary, so that the bytes can be compared with what was written, without line ends being
        // changed.
        std::ifstream stream(file, std::ios::binary);
        return {std::istreambuf_iterator<char>(stream), {}};
    }
    void Write(std::string_view text) { WriteFile(File(), text); }
};

constexpr int LentNotes = 4;
constexpr int Used = static_cast<int>(NET_RESULT::RES_USED_COUPON);

// Without the line of a field, which the text must have.
std::string Without(std::string text, std::string_view field) {
    // The line end goes too: for a field at 10 and a line end at 25, 16 characters are erased. A
    // missing field makes erase throw.
    std::size_t begin = text.find(field);
    return text.erase(begin, text.find('\n', begin) + 1 - begin);
}

}

TEST_F(AccountTest, IsThereAgainAtTheNextStart) {
    std::int64_t serial = Account::NextSerial();
    Account::Save();
    Account::Open();
    EXPECT_EQ(Account::Name(), "Mira");
    EXPECT_EQ(player->data.byLevel, 52);
    EXPECT_EQ(player->option.byAlarm_Raid, 0);
    EXPECT_EQ(player->option.byAlarm_Gift, 1);
    EXPECT_EQ(UseCoupon(), Used);
    EXPECT_EQ(Notes().wCount, LentNotes - 1);
    // The counter is saved as well. If it started again, new things could get serials that are
    // already taken.
    EXPECT_GT(Account::NextSerial(), serial);
}

TEST_F(AccountTest, DamagedFileIsKeptAndTheGameGoesOn) {
    ExpectError("damaged");
    std::string whole = Read(File());
    std::string changed = whole;
    // Changes one character just before the last line begins. The length stays the same, so this
    // damage has to be noticed by the content.
    changed[whole.find("\nwhole") - 1] = '?';
    int nKept = 0;
    for (const std::string& damaged : {std::string(), whole.substr(0, 5), whole.substr(0, whole.size() / 2),
                                       whole.substr(0, whole.size() - 1), changed}) {
        Write(damaged);
        Account::Open();
        EXPECT_EQ(Account::Name(), "");
        // Each damaged file is put aside under the next number, .1 to .5, and none replaces an
        // earlier one.
        EXPECT_EQ(Read(File().string() + fmt::format(".{}", ++nKept)), damaged);
        Account::Meet("Mira");
        // All four notes are back, as he starts again with a fresh lent account.
        EXPECT_EQ(Notes().wCount, LentNotes);
        Account::Save();
        EXPECT_TRUE(ReadFields(Read(File())));
        std::filesystem::remove(File());
    }
}

TEST_F(AccountTest, SurvivesOtherVersionsOfTheServer) {
    std::string text = Read(File());
    std::size_t nHeroes = heroes->units.size();
    // This one had a part more, no gift box, no memory of coupons, and a shorter record of alarms.
    std::string other =
        "Ancient.relics 2 0102\n" + Without(Without(text, "Gifts.waiting"), "PlayerRecord.usedCoupons");
    std::size_t option = other.find("PlayerRecord.option 7 ");
    // The shorter record covers the first alarms and sets them to 0. Those behind its end, like
    // the one for gifts, keep their default of 1.
    other.replace(option, other.find('\n', option) - option, "PlayerRecord.option 2 0000");
    Write(other);
    Account::Open();
    EXPECT_EQ(heroes->units.size(), nHeroes);
    EXPECT_EQ(Notes().wCount, LentNotes - 1);
    EXPECT_EQ(player->option.byAlarm_Event, 0);
    EXPECT_EQ(player->option.byAlarm_Gift, 1);
    // Without the memory of coupons the code can be used once more.
    EXPECT_EQ(UseCoupon(), 0);
    Account::Save();
    // A line that this server doesn't know is kept and written back, so that the other version
    // would find it again.
    EXPECT_NE(Read(File()).find("Ancient.relics 2 0102\n"), std::string::npos);
    EXPECT_NE(Read(File()).find("Gifts.waiting"), std::string::npos);
}

TEST_F(AccountTest, RecordOfNoBytesKeepsItsDefault) {
    const SavedField none{.nSize = sizeof(std::int64_t)};
    std::int64_t coins = 5;
    // The field expects eight bytes and has none, so the value must not be touched.
    none.Fill(coins);
    EXPECT_EQ(coins, 5);
}

TEST_F(AccountTest, BeginnerKeepsWhatWasPlayedBefore) {
    std::string before = Read(File());
    Account::Open(true);
    // Twice: in the same run, and after a restart. The wish to begin anew has to outlive the
    // restart, though nobody has registered yet.
    for (bool bClosed : {false, true}) {
        if (bClosed) Account::Open();
        Account::Meet("Mira"); // the game remembers him, but he has to register
        EXPECT_EQ(Account::Name(), "") << bClosed;
        Account::Save();
    }
    Account::Begin("Nova");
    Account::Save();
    // The old account was put aside unchanged, and none of the saves since then has written over
    // it.
    EXPECT_EQ(Read(File().string() + ".1"), before);

    Account::Open();
    EXPECT_EQ(Account::Name(), "Nova");
    EXPECT_EQ(player->data.byLevel, 1);
    EXPECT_EQ(heroes->units.size(), 4u);
}
