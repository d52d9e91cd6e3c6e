/*
 * Plays the guilds around the player, so that his own seems alive. membership holds his guild, its
 * members, those asking to join and the chat; a guild.nSeq of 0 means that he has none. Guilds
 * from the fixed list are turned into records on demand from People, while those he has left are
 * set aside and then take precedence over the list. Live catches up on what members did since the
 * last call, and Server::Later brings what happens after a while, such as an answer to his request
 * or a line in the chat. The handlers at the end check his grade, change membership and reply.
 */
#include "practice/answers/Guild.h"

#include "core/Def.h"
#include "data/tables/SlangTbl.h"
#include "data/tables/VipTbl.h"
#include "guild/Guild.h"
#include "net/protocol/Chat.h"
#include "player/User.h"
#include "practice/Pages.h"
#include "practice/People.h"
#include "practice/Server.h"
#include "practice/answers/GuildWar.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Notes.h"
#include "practice/answers/Player.h"
#include "practice/answers/Quests.h"
#include "social/Chatting.h"

// Who belongs to the player's guild, comes and goes, and what is said in it.

using namespace std::chrono_literals;

namespace {

using enum NET_RESULT;
using enum eGuildGrade;
using enum eGuildState;

// Must be the name of the first entry in Known, since Lend takes the record from there and the
// members by this name.
constexpr std::string_view LentGuild = "Lanternwatch";
constexpr int RaidEntries = 2, FoundingLevel = 10, FoundingPrice = 100'000;

// The master must be somebody in People, because RecordOf looks him up without a test. viceMaster
// and notice may stay empty. lowestLevel counts only where the master decides; an eGDS_Auto guild
// takes anybody.
struct Founded {
    std::string_view name;
    int level;
    eGuildState type;
    std::string_view master, viceMaster;
    int lowestLevel; // of whom the master accepts
    Line introduce, notice = {};
};
// The order matters: a guild's nSeq is its place here, counted from 1, and guilds the player has
// left are remembered by that number. A new one belongs at the end.
constexpr Founded Known[] = {
    // clang-format off
    {LentGuild, 4, eGDS_NotAuto, "Anselm", "Theodora", 1,
     {"Friendly, and up late", "친절하고 늦게까지 깨어 있어요", "Freundlich und lange wach"},
     {"Raid on Saturday!", "토요일에 레이드!", "Samstag ist Raid!"}},
    {"Tidecallers", 9, eGDS_NotAuto, "Serafine", "Halvard", 75,
     {"Only the strong hold the tide", "강한 자만이 밀물을 막는다", "Nur Starke trotzen der Flut"}},
    {"Saltwind", 6, eGDS_NotAuto, "Caspian", "Brandt", 30,
     {"We sail when we feel like it", "내킬 때 항해합니다", "Wir segeln, wann wir wollen"}},
    {"별빛정원", 3, eGDS_Auto, "하늘다람쥐", "", 1, {"초보 환영! 천천히 함께해요"}},
    {"Emberkin", 2, eGDS_Auto, "Fiammetta", "", 1,
     {"Ask us anything", "무엇이든 물어보세요", "Fragt uns, was ihr wollt"}},
    // clang-format on
};

const Founded* FindKnown(std::string_view name) {
    auto found = std::ranges::find(Known, name, &Founded::name);
    return found == std::end(Known) ? nullptr : found;
}

// The pointer leads into leftGuilds and is void once an entry is added or erased there.
const LeftGuild* FindLeft(std::string_view name) {
    auto& all = membership->leftGuilds;
    auto found = std::ranges::find_if(all, [=](auto& left) { return left.guild.szName == name; });
    return found == all.end() ? nullptr : &*found;
}

// The pointer leads into the list and holds only until that list changes.
GUILD_MEMBER_DATA_S* FindIn(List<GUILD_MEMBER_DATA_S>& list, std::string_view name) {
    auto found = std::ranges::find(list, name, [](auto& member) { return ToText(member.szName); });
    return found == list.end() ? nullptr : &*found;
}
void Remove(List<GUILD_MEMBER_DATA_S>& list, const Text<14>& name) {
    std::erase_if(list, [&](auto& member) { return member.szName == name; });
}

// Guild points are made up from the level: somebody of level 50 has 600.
GUILD_MEMBER_DATA_S RecordOf(const Person& person, eGuildGrade grade = eGD_NewMember) {
    return {.szName = Text<14>(person.name),
            .byLv = U8(person.level),
            .nGrade = I32(grade),
            .leaderUnitData = person.Leader(),
            .nLastLogin = I64(person.LastLogin()),
            .nGuildPoint = I32(person.level * 12),
            .byRaidCnt = U8(RaidEntries),
            .nArenaRank = I32(person.rank)};
}

GUILD_MEMBER_DATA_S RecordOfPlayer(eGuildGrade grade) {
    GUILD_MEMBER_DATA_S record{.szName = player->data.chName,
                               .byLv = player->data.byLevel,
                               .nGrade = I32(grade),
                               .leaderUnitData = heroes->Face(),
                               .nLastLogin = I64(Now()),
                               .nArenaRank = player->data.nBattleArena_MaxRanking};
    // Filled in last, as RaidEntriesOf knows the player by the name in the record.
    record.byRaidCnt = RaidEntriesOf(record);
    return record;
}

// The guild carries a copy of its master's name, level and leader, so this has to be called
// whenever another one becomes master.
void SetMaster(GUILD_DATA_S& guild, const GUILD_MEMBER_DATA_S& master) {
    guild.szMaster = master.szName;
    guild.byMasterLv = master.byLv;
    guild.leaderUnitData = master.leaderUnitData;
}

GUILD_DATA_S RecordOf(const Founded& founded) {
    // nSeq is reckoned from the address, so founded must be an element of Known itself and not a
    // copy. Tidecallers, the second, gets 2.
    GUILD_DATA_S guild{.nSeq = I64(&founded - Known + 1),
                       .szName = Text<16>(founded.name),
                       .szIntroduce = Text<31>(founded.introduce),
                       .szNotice = Text<31>(founded.notice),
                       .byType = U8(founded.type),
                       .nLv = I32(founded.level),
                       .nMemberCnt = I32(std::ssize(People::OfGuild(founded.name)))};
    SetMaster(guild, RecordOf(*People::Find(founded.master)));
    return guild;
}

// 30 up to level 33, then one more for every four levels: 31 at level 34, 35 from level 50 on. The
// clamp also catches the negative values of low levels.
int MostMembers(const GUILD_DATA_S& guild) { return 30 + std::clamp((guild.nLv - 30) / 4, 0, 5); }

// Joining and leaving

// What he has done and used up today stays so, whichever guild he is in.
void BringDay(const GUILD_MEMBER_DATA_S& before) {
    // Moves the day's marks from his old record into the new one, so that changing guilds doesn't
    // give him a second day. Attendance goes through Attend, because the new guild has to count
    // him too, unless his record there is already marked.
    GUILD_MEMBER_DATA_S& now = *membership->Player();
    if (before.byAttend && !now.byAttend) membership->Attend(now);
    now.byAttendReward = before.byAttendReward;
    now.byContribute = before.byContribute;
    now.byRaidCnt = before.byRaidCnt;
    now.byRaidReward = before.byRaidReward;
}

// guild must be the caller's own copy and not an entry of leftGuilds, as that entry is erased
// before guild is stored.
void Join(const GUILD_DATA_S& guild) {
    if (const LeftGuild* left = FindLeft(ToText(guild.szName))) {
        // He comes back to a guild he knows: members, chat and the time it was last brought up to
        // date are those he left behind.
        membership->tLived = left->tLived;
        membership->members = FindAgain(membership->leftMembers, guild.nSeq);
        membership->chat = FindAgain(membership->leftChat, guild.nSeq);
        FindWarsAgain(guild.nSeq);
        // Even a former vice master starts again at the bottom.
        membership->Player()->nGrade = I32(eGD_NewMember);
        std::erase_if(membership->leftGuilds, [&](auto& each) { return each.guild.nSeq == guild.nSeq; });
    } else {
        // A guild new to him begins its day now, so Live finds no change of day. MembersOf doesn't
        // know the player, who is added by hand.
        membership->tLived = Now();
        membership->members = Guilds::MembersOf(ToText(guild.szName));
        membership->members.push_back(RecordOfPlayer(eGD_NewMember));
    }
    membership->guild = guild;
    membership->asked = "";
    // Needs guild and members in place: without a guild Live does nothing, and with no members it
    // would lend him one.
    membership->Live();
    // After Live, which may begin a new day in a guild he left long ago and would wipe what is
    // brought along.
    if (DayOf(membership->tLeft) == DayOf(Now())) BringDay(membership->last);
    Happened(eQuestGoal::Join_Guild);
}

// Without its last member a guild is gone for good.
void Leave() {
    // Kept for BringDay, should he join another guild today.
    membership->last = *membership->Player();
    // From here on he has no guild; the local copy is what is put aside.
    GUILD_DATA_S guild = std::exchange(membership->guild, {});
    // The player is still in the list, hence one less. Of eight members seven remain; if he was
    // alone, 0 remain and nothing is kept.
    guild.nMemberCnt = std::ssize(membership->members) - 1;
    guild.byWarState = 0; // he doesn't see its end
    if (guild.nMemberCnt > 0) {
        // tLived goes along, so that on his return Live can tell that days have passed.
        membership->leftGuilds.push_back({guild, membership->tLived});
        LeaveBehind(membership->members, guild.nSeq, membership->leftMembers);
        LeaveBehind(membership->chat, guild.nSeq, membership->leftChat);
    }
    LeaveWars(guild.nSeq);
    membership->tLeft = Now();
    membership->members.clear();
    membership->asking.clear();
    membership->chat.clear();
}

// The master has read the player's request.
void Decide() {
    GUILD_DATA_S guild = Guilds::Find(ToText(membership->asked));
    // asked is cleared when a request is settled or withdrawn, and then no guild is found. So a
    // Decide that comes late or twice does nothing.
    if (guild.nSeq == 0) return;
    const Founded* known = FindKnown(ToText(guild.szName));
    GUILD_SERVER_NOTICE_RES_S_TO_C notice{{I32(RES_GUILD_SERVER_JOIN_REFUSAL)}, guild};
    // Saltwind refuses him at level 29 and takes him at 30. A guild that isn't in the list is one
    // he founded and left, and it takes him back at any level.
    if (!known || player->data.byLevel >= known->lowestLevel) {
        notice.nResult = RES_GUILD_SERVER_JOIN_ACCEPT;
        Join(notice.GuildData);
    }
    membership->asked = "";
    Server::Tell(notice);
}
void DecideSoon() { Server::Later(6s, Decide); }

// Somebody without a guild has read about the player's. Where nobody has to be asked he is in at once.
void SomebodyAsks() {
    // He may have left since this was put off.
    if (membership->guild.nSeq == 0) return;
    // With eGDS_Auto the newcomer goes straight into members, otherwise among those asking.
    auto& waiting = membership->guild.byType == U8(eGDS_Auto) ? membership->members : membership->asking;
    for (const Person& person : People::All()) {
        // Guilds::Of is asked as well, because somebody without a guild in People may have joined
        // the player's or one he has left.
        if (!person.guild.empty() || !Guilds::Of(person).Empty() || FindIn(membership->asking, person.name))
            continue;
        waiting.push_back(RecordOf(person));
        // One newcomer for each call.
        return;
    }
}

// Somebody who has been there today.
void SomebodyTalks() {
    static constexpr Line lines[] = {
        {"Evening, everybody!", "다들 좋은 저녁이에요!", "Guten Abend zusammen!"},
        {"I've left something for the guild.", "길드에 뭘 좀 남겨 뒀어요.",
         "Ich habe der Gilde etwas dagelassen."},
        {"Off to the raid!", "레이드 갑니다!", "Ab in den Raid!"},
        {"Who needs a helper?", "도움 필요한 분?", "Wer braucht Hilfe?"},
    };
    // Counts on from call to call and picks both speaker and line. With three others and four
    // lines, the fifth call has the second speaker say the first line.
    static std::size_t next = 0;
    List<const Person*> others;
    // The player has no Person, so he is passed over and no words are put in his mouth.
    for (const GUILD_MEMBER_DATA_S& member : membership->members)
        if (const Person* person = People::Find(ToText(member.szName));
            person && person->hoursAway * Hour < Day)
            others.push_back(person);
    if (others.empty()) return;
    const Person& speaker = *others[next % others.size()];
    GUILDCHAT_DATA_S line{U8(speaker.ArenaClass()), Text<14>(speaker.name),
                          Text<65>(lines[next++ % std::size(lines)]), I64(Now())};
    // Said to the guild for the stored chat, and told to the game so that it shows at once.
    membership->Say(line);
    Server::Tell(NOTICE_MSG_S_TO_C{.byRank = line.byRank,
                                   .szSendId = line.szName,
                                   .szMsg = line.szMsg,
                                   .byType = U8(eChatting::Guild),
                                   .tTime = line.tLogTime});
}

// Not whenever the player comes by.
void BreakSilence() {
    // In seconds. Anybody's line counts, the player's as well, so a guild that has talked within
    // ten minutes is left in peace.
    constexpr int Silence = 10 * 60;
    if (membership->chat.empty() || membership->chat.back().tLogTime + Silence < Now()) SomebodyTalks();
}

// What every day begins with
void BeginDay(GUILD_DATA_S& guild) {
    // Yesterday's numbers have to be saved before today's are set to 0.
    guild.wBeforeAttend = guild.wNowAttend;
    guild.wNowAttend = 0;
    guild.nRaidOldPoint = guild.nRaidPoint;
    guild.nRaidPoint = 0;
}
void BeginDay(GUILD_MEMBER_DATA_S& member) {
    member.byAttend = member.byAttendReward = member.byContribute = 0;
    member.nRaidPoint = 0;
    member.byRaidReward = 0;
    member.byRaidCnt = RaidEntriesOf(member);
}

// Whoever stays away has found another guild, and says so.
bool HasGone(const GUILD_MEMBER_DATA_S& member) {
    // Called by std::erase_if on members, so true removes him. Somebody last seen two days ago
    // stays, after three full days he goes. The player has no Person and stays in any case.
    constexpr int Patience = 3 * Day;
    const Person* person = People::Find(ToText(member.szName));
    if (!person || person->LastLogin() + Patience > Now()) return false;
    Line farewell{"I've found another guild. Bye!", "다른 길드로 옮겨요. 안녕히!",
                  "Bin in einer anderen Gilde!"};
    membership->Say({U8(person->ArenaClass()), Text<14>(person->name), Text<65>(farewell), I64(Now())});
    Server::Tell(notes->Add(person->name, farewell));
    return true;
}

// Why the player can't found this guild; success when he can.
NET_RESULT MayFound(const GUILD_CREATE_REQ_C_TO_S& req) {
    // The tests run from free to costly: Pay comes last, so success means that the price has been
    // taken and the caller must found the guild.
    std::string name = ToText(req.szGuildName);
    if (membership->guild.nSeq != 0 || !membership->asked.Empty()) return RES_GUILD_CREATE_FAILED;
    if (name.empty() || player->data.byLevel < FoundingLevel) return RES_GUILD_CREATE_FAILED;
    if (SlangTbl::IsBanned(name) || SlangTbl::IsBanned(ToText(req.szIntroduce)))
        return RES_GUILD_NAME_UNSERVICEABILITY;
    // Finds the player's former guilds too, so their names stay taken.
    if (Guilds::Find(name).nSeq != 0) return RES_GUILD_NAME_ORVERLAP;
    if (!player->Pay(&USER_DATA_S::nMoney, FoundingPrice)) return RES_NEED_MORE_FOUND;
    return RES_GUILD_CREATE_SUCCESS;
}

GUILD_INFO_RES_S_TO_C TellOwnGuild(NET_RESULT result) {
    // First, because the reply copies guild and members as they are at that moment.
    LiveInWar();
    return TellGuild(result, membership->guild, membership->members);
}

Replies AskToJoin(const GUILD_JOIN_REQ_C_TO_S& req) {
    GUILD_JOIN_RES_S_TO_C res{.szGuildName = req.szGuildName};
    GUILD_DATA_S guild = Guilds::Find(ToText(req.szGuildName));
    // Seconds still to wait since he left his last guild, 0 or less when the time is over. One
    // hour after leaving, HoursBetween - 1 hours remain.
    std::int64_t tRest = membership->tLeft + Guild::HoursBetween * Hour - Now();
    if (guild.nSeq == 0 || membership->guild.nSeq != 0 || !membership->asked.Empty()) {
        res.nResult = RES_GUILD_JOIN_FAILED;
    } else if (tRest > 0) {
        res.nResult = RES_GUILD_JOIN_MORE_TIME;
        res.tJoinTime = tRest;
    } else if (guild.byType == U8(eGDS_Auto)) {
        res.nResult = RES_GUILD_JOIN_SUCCESS;
        Join(guild);
        // Two replies: that he is in, and the guild as it looks with him.
        return {res, TellOwnGuild(RES_GUILD_JOIN_INFO_SUCESS)};
    } else {
        res.nResult = RES_GUILD_JOIN_ASK_SUCCESS;
        // The request stays open until Decide settles it. Until then he can neither ask elsewhere
        // nor found a guild.
        membership->asked = req.szGuildName;
        DecideSoon();
    }
    return res;
}

GUILD_ACCEPT_RES_S_TO_C Accept(const GUILD_ACCEPT_REQ_C_TO_S& req) {
    GUILD_MEMBER_DATA_S* asking = FindIn(membership->asking, ToText(req.szTargetName));
    // MayManage is also false without a guild. The limit is tested before anybody is added: at
    // level 1 the thirtieth member still gets in, the next doesn't.
    if (!membership->MayManage() || !asking ||
        std::ssize(membership->members) >= MostMembers(membership->guild))
        return Refused<GUILD_ACCEPT_RES_S_TO_C>(RES_GUILD_ACCEPT_FAILED);
    GUILD_ACCEPT_RES_S_TO_C res{{I32(RES_GUILD_ACCEPT_SUCCESS)}, *asking};
    People::WasHere(ToText(req.szTargetName));
    // Copied before Remove, which takes away the entry that asking points to.
    membership->members.push_back(*asking);
    Remove(membership->asking, req.szTargetName);
    return res;
}

GUILD_GRADE_CHANGE_RES_S_TO_C ChangeGrade(const GUILD_GRADE_CHANGE_REQ_C_TO_S& req) {
    GUILD_MEMBER_DATA_S* member = membership->Find(ToText(req.szTargetName));
    // Grades count downwards in rank: eGD_Master is the lowest number, eGD_NewMember the highest.
    bool isGrade = req.nTargetGrade >= I32(eGD_Master) && req.nTargetGrade <= I32(eGD_NewMember);
    if (!membership->IsMaster() || !member || member == membership->Player() || !isGrade)
        return Refused<GUILD_GRADE_CHANGE_RES_S_TO_C>(RES_GUILD_GRADE_CHANGE_FAILED);
    member->nGrade = req.nTargetGrade;
    // A guild has one master, so naming another makes the player a plain member. IsMaster above
    // has made sure that he was the one to give it away.
    if (member->nGrade == I32(eGD_Master)) {
        SetMaster(membership->guild, *member);
        membership->Player()->nGrade = I32(eGD_NewMember);
        membership->hasHandedOver = true;
    }
    return {{I32(RES_GUILD_GRADE_CHANGE_SUCCESS)}, req.szTargetName, req.nTargetGrade};
}

GUILD_SECEDE_RES_S_TO_C LeaveGuild() {
    // First, since members who have stayed away too long drop out here, and that may decide
    // whether the master is still needed.
    membership->Live();
    // A master with others around has to hand over first. Alone he may go, and the guild ends with
    // him.
    bool isNeeded = membership->IsMaster() && membership->members.size() > 1;
    if (!membership->Player() || isNeeded) return Refused<GUILD_SECEDE_RES_S_TO_C>(RES_GUILD_SECEDE_FAILED);
    Leave();
    return {{I32(RES_GUILD_SECEDE_SUCCESS)}, membership->tLeft};
}

}

// What others may ask

void Membership::Lend() {
    guild = RecordOf(Known[0]);
    // Made-up figures, so that the guild seems to have a past.
    guild.nExp = 26'500;
    guild.nPoint = 12'600;
    guild.bySkillPoint = 6;
    guild.aSkill[0] = guild.aSkill[6] = 1;
    guild.wBeforeAttend = 6;
    guild.nRaidOldPoint = 1'860'000;
    members = Guilds::MembersOf(LentGuild);
    // Otherwise Live would add today's gifts to the figures above once more.
    for (GUILD_MEMBER_DATA_S& member : members) member.byContribute = 1; // all of it is in there
    // Its founder has handed it over to the player.
    Find(ToText(guild.szMaster))->nGrade = I32(eGD_ViceMaster);
    // In front, so that members[0] below is the player.
    members.insert(members.begin(), RecordOfPlayer(eGD_Master));
    members[0].nGuildPoint = 3'400;
    // Not earlier, because the founder has just been looked up by szMaster, which this overwrites.
    SetMaster(guild, members[0]);
    asking = {RecordOf(*People::Find("Lisbet")), RecordOf(*People::Find("Bartolo"))};
    tLived = Now();
    const Person& friendly = *People::Find("Anselm");
    // Two hours old, so BreakSilence finds a silent guild and lets somebody speak.
    Say({U8(friendly.ArenaClass()), Text<14>(friendly.name),
         Text<65>(Line{"Who comes along tonight?", "오늘 밤 같이 갈 사람?", "Wer kommt heute Abend mit?"}),
         I64(Now() - 2 * Hour)});
}

void Membership::Live() {
    if (guild.nSeq == 0) return;
    if (members.empty()) Lend(); // kept by an earlier version of the server
    // Each call sets tLived to now and compares the day of the call before. After a week away a
    // new day begins just once.
    if (DayOf(Now()) != DayOf(std::exchange(tLived, I64(Now())))) {
        // Before BeginDay clears the raid points and the reward marks.
        SendRaidReward(true);
        BeginDay(guild);
        for (GUILD_MEMBER_DATA_S& member : members) BeginDay(member);
        // Before SomebodyAsks, so that a newcomer finds the list without those who have gone.
        std::erase_if(members, HasGone);
        SomebodyAsks();
    }
    for (GUILD_MEMBER_DATA_S& member : members) {
        const Person* person = People::Find(ToText(member.szName));
        // No Person means the player himself. His record follows his account, and continue keeps
        // him from attending or giving on his own: that is left to him.
        if (!person) {
            GUILD_MEMBER_DATA_S now = RecordOfPlayer(eGuildGrade(int(member.nGrade)));
            member.byLv = now.byLv;
            member.leaderUnitData = now.leaderUnitData;
            member.nLastLogin = now.nLastLogin;
            continue;
        }
        member.nLastLogin = person->LastLogin();
        if (DayOf(member.nLastLogin) != DayOf(Now())) continue;
        RaidAllDay(member);
        // RaidAllDay runs at each call on a day he is there, attendance and gift come once a day.
        if (member.byAttend) continue;
        Attend(member);
        if (!member.byContribute) Contribute(member, SmallestGift);
    }
}

GUILD_MEMBER_DATA_S* Membership::Find(std::string_view name) { return FindIn(members, name); }
// Null when he has no guild; IsMaster and MayManage rest on that.
GUILD_MEMBER_DATA_S* Membership::Player() { return Find(Account::Name()); }
bool Membership::IsMaster() { return Player() && Player()->nGrade == I32(eGD_Master); }
// Master or vice master, as a higher rank is a lower number.
bool Membership::MayManage() { return Player() && Player()->nGrade <= I32(eGD_ViceMaster); }

void Membership::Attend(GUILD_MEMBER_DATA_S& member) {
    // Doesn't look whether he is marked already, so callers must, or the guild counts him twice.
    member.byAttend = 1;
    guild.wNowAttend += 1;
}

// The same points go to three places: 100 raise the member's points, the guild's exp and its
// points to spend by 100 each.
void Membership::Contribute(GUILD_MEMBER_DATA_S& member, int points) {
    member.byContribute = 1;
    member.nGuildPoint += points;
    guild.nExp += points;
    guild.nPoint += points;
}

void Membership::Say(const GUILDCHAT_DATA_S& line) {
    chat.push_back(line);
    // One line comes in, so dropping the oldest one is enough to stay within GUILD_CHATTING_CNT.
    if (chat.size() > Def::GUILD_CHATTING_CNT) chat.erase(chat.begin());
}

U8 RaidEntriesOf(const GUILD_MEMBER_DATA_S& member) {
    bool isPlayer = member.szName == player->data.chName;
    // A VIP grade may raise the number, but it is known for the player alone; others count as
    // grade 0.
    return U8(User::MostEntries(RaidEntries, eVipContentsType::eVCT_GuildRaid,
                                isPlayer ? player->data.nVipGrade : 0));
}

List<GUILD_DATA_S> Guilds::All() {
    List<GUILD_DATA_S> all;
    // A guild he has left is skipped here and added below as he left it, so it isn't listed twice.
    for (const Founded& founded : Known)
        if (!FindLeft(founded.name)) all.push_back(RecordOf(founded));
    for (const LeftGuild& left : membership->leftGuilds) all.push_back(left.guild);
    return all;
}

// The player's own guild comes first, then those he left, then the fixed list, as the first two
// may have changed since. If there is none, nSeq is 0, and callers test for that.
GUILD_DATA_S Guilds::Find(std::string_view name) {
    if (name == ToText(membership->guild.szName)) return membership->guild;
    if (const LeftGuild* left = FindLeft(name)) return left->guild;
    const Founded* founded = FindKnown(name);
    return founded ? RecordOf(*founded) : GUILD_DATA_S{};
}

List<GUILD_MEMBER_DATA_S> Guilds::MembersOf(std::string_view name) {
    if (name == ToText(membership->guild.szName) && !membership->members.empty()) return membership->members;
    List<GUILD_MEMBER_DATA_S> members;
    if (const LeftGuild* left = FindLeft(name)) {
        // The player's old record is among these but has no Person, so he drops out. The others
        // keep their grade and get fresh figures.
        for (auto& [guild, member] : membership->leftMembers)
            if (const Person* person = People::Find(ToText(member.szName));
                guild == left->guild.nSeq && person)
                members.push_back(RecordOf(*person, eGuildGrade(int(member.nGrade))));
        return members;
    }
    const Founded* guild = FindKnown(name);
    for (const Person* person : People::OfGuild(name)) {
        eGuildGrade grade = person->name == guild->master       ? eGD_Master
                            : person->name == guild->viceMaster ? eGD_ViceMaster
                                                                : eGD_NewMember;
        members.push_back(RecordOf(*person, grade));
    }
    return members;
}

Text<16> Guilds::Of(const Person& person) {
    // What the player has seen happen goes before what People says: first his own guild, then
    // those he left.
    if (membership->Find(person.name)) return membership->guild.szName;
    for (const LeftGuild& left : membership->leftGuilds)
        for (auto& [guild, member] : membership->leftMembers)
            if (guild == left.guild.nSeq && member.szName == person.name) return left.guild.szName;
    // Whoever isn't in a guild that the player knows from within has gone from there.
    bool hasGone = person.guild == ToText(membership->guild.szName) || FindLeft(person.guild);
    // Somebody of Saltwind who was kicked from there by the player still has that name in People,
    // yet counts as being without a guild.
    return Text<16>(hasGone ? "" : person.guild);
}

GUILD_INFO_RES_S_TO_C TellGuild(NET_RESULT result, const GUILD_DATA_S& guild,
                                const List<GUILD_MEMBER_DATA_S>& members) {
    GUILD_INFO_RES_S_TO_C res{{I32(result)}};
    res.nMoney = player->data.nMoney;
    res.GuildData = guild;
    res.nCnt = Fill(res.aGuildMemberData, members);
    // Counted from the list at hand, because the guild's own number isn't raised by Accept or
    // lowered by a kick.
    res.GuildData.nMemberCnt = I32(std::ssize(members));
    return res;
}

static const Answers answers{
    [](const USERINFO_REQ_C_TO_S&) {
        // A request is still open from before, so its decision is put on the way again. Should two
        // be waiting, the second finds nothing to do.
        if (!membership->asked.Empty()) DecideSoon();
        return GUILD_DATA_INFO_RES_S_TO_C{.guildInfo = {.m_nLeaderUnitSerial = heroes->face,
                                                        .m_nGuildChannel = membership->guild.nSeq,
                                                        .m_szGuildName = membership->guild.szName,
                                                        .m_tmSecedeGuildTime = membership->tLeft,
                                                        .m_szAskGuildName = membership->asked}};
    },
    On(MSGT_GUILD::_GUILD_FRIST_CONNECT_INFO_REQ_C_TO_S,
       [](const GUILD_INFO_REQ_C_TO_S&) { return TellOwnGuild(RES_GUILD_FRIST_CONNECT_SUCCESS); }),
    [](const GUILD_INFO_REQ_C_TO_S&) {
        Server::Later(15s, BreakSilence);
        return TellOwnGuild(RES_GUILD_INFO_SUCCESS);
    },

    // For who has none
    [](const GUILD_RECOMMEND_REQ_C_TO_S&) {
        GUILD_RECOMMEND_RES_S_TO_C res;
        res.nCnt = Fill(res.aGuildData, Guilds::All());
        return res;
    },
    [](const GUILD_FIND_REQ_C_TO_S& req) {
        GUILD_DATA_S found = Guilds::Find(ToText(req.szGuildName));
        return TellGuild(RES_GUILD_FIND_SUCCESS, found, Guilds::MembersOf(ToText(found.szName)));
    },
    [](const GUILD_FIND_INFO_REQ_C_TO_S& req) {
        GUILD_DATA_S found = Guilds::Find(ToText(req.szGuildName));
        return TellGuild(RES_GUILD_FIND_INFO_SUCESS, found, Guilds::MembersOf(ToText(found.szName)));
    },
    [](const GUILD_CREATE_REQ_C_TO_S& req) {
        if (NET_RESULT result = MayFound(req); result != RES_GUILD_CREATE_SUCCESS)
            return Refused<GUILD_INFO_RES_S_TO_C>(result);
        // Numbered from the account's serials, not by a place in the fixed list.
        GUILD_DATA_S guild{.nSeq = I64(Account::NextSerial()),
                           .szName = req.szGuildName,
                           .szIntroduce = req.szIntroduce,
                           .byType = U8(eGDS_NotAuto),
                           .nLv = I32(1)};
        Join(guild);
        // Join has let him in as a new member, so he is raised afterwards, and the change goes to
        // membership->guild because Join has stored a copy.
        membership->Player()->nGrade = I32(eGD_Master);
        SetMaster(membership->guild, *membership->Player());
        Server::Later(20s, SomebodyAsks);
        return TellOwnGuild(RES_GUILD_CREATE_SUCCESS);
    },
    [](const GUILD_JOIN_REQ_C_TO_S& req) { return AskToJoin(req); },
    [](const GUILD_JOIN_CANCLE_REQ_C_TO_S&) {
        // This is enough: the Decide still waiting finds no guild and stays silent.
        membership->asked = "";
        return GUILD_JOIN_CANCLE_RES_S_TO_C{{I32(RES_GUILD_JOIN_CANCLE_SUCCESS)}};
    },

    // For members
    [](const GUILD_SECEDE_REQ_C_TO_S&) { return LeaveGuild(); },
    [](const GUILD_ASK_LIST_REQ_C_TO_S&) {
        // The same form of reply, with those asking in the place of the members.
        return TellGuild(RES_GUILD_ASK_LIST_SUCCESS, membership->guild, membership->asking);
    },
    [](const GUILD_ACCEPT_REQ_C_TO_S& req) { return Accept(req); },
    [](const GUILD_REFUSAL_REQ_C_TO_S& req) {
        if (!membership->MayManage()) return Refused<GUILD_REFUSAL_RES_S_TO_C>(RES_GUILD_REFUSAL_FAILED);
        Remove(membership->asking, req.szTargetName);
        return GUILD_REFUSAL_RES_S_TO_C{{I32(RES_GUILD_REFUSAL_SUCCESS)}, req.szTargetName};
    },
    [](const GUILD_STATE_CHANGE_REQ_C_TO_S& req) {
        // Who gets in freely is for the master alone to say; introduction and notice are open to
        // the vice master too.
        if (!membership->IsMaster())
            return Refused<GUILD_STATE_CHANGE_RES_S_TO_C>(RES_GUILD_STATE_CHANGE_FAILED);
        membership->guild.byType = req.byType;
        return GUILD_STATE_CHANGE_RES_S_TO_C{{I32(RES_GUILD_STATE_CHANGE_SUCCESS)}, req.byType};
    },
    [](const GUILD_INTRODUCE_CHANGE_REQ_C_TO_S& req) {
        if (!membership->MayManage() || SlangTbl::IsBanned(ToText(req.szIntroduce)))
            return Refused<GUILD_INTRODUCE_CHANGE_RES_S_TO_C>(RES_FAILED);
        membership->guild.szIntroduce = req.szIntroduce;
        return GUILD_INTRODUCE_CHANGE_RES_S_TO_C{{I32(RES_GUILD_INTRODUCE_CHANGE_SUCCESS)}, req.szIntroduce};
    },
    [](const GUILD_NOTICE_CHANGE_REQ_C_TO_S& req) {
        if (!membership->MayManage() || SlangTbl::IsBanned(ToText(req.szNotice)))
            return Refused<GUILD_NOTICE_CHANGE_RES_S_TO_C>(RES_FAILED);
        membership->guild.szNotice = req.szNotice;
        return GUILD_NOTICE_CHANGE_RES_S_TO_C{{I32(RES_GUILD_NOTICE_CHANGE_SUCCESS)}, req.szNotice};
    },
    [](const GUILD_MEMBER_KICK_REQ_C_TO_S& req) {
        GUILD_MEMBER_DATA_S* member = membership->Find(ToText(req.szTargetName));
        // He can't kick himself; leaving goes through LeaveGuild, which keeps what he needs later.
        if (!membership->IsMaster() || !member || member == membership->Player())
            return Refused<GUILD_MEMBER_KICK_RES_S_TO_C>(RES_GUILD_MEMBER_KICK_FAILED);
        Remove(membership->members, req.szTargetName);
        return GUILD_MEMBER_KICK_RES_S_TO_C{{I32(RES_GUILD_MEMBER_KICK_SUCCESS)}, req.szTargetName};
    },
    [](const GUILD_GRADE_CHANGE_REQ_C_TO_S& req) { return ChangeGrade(req); },

    // The guild's corner of the chat
    [](const GUILD_CHAT_INFO_REQ_C_TO_S&) {
        GUILD_CHAT_INFO_RES_S_TO_C res{{I32(RES_GUILD_CHAT_INFO_SUCCESS)}};
        Fill(res.aGuildChatData, membership->chat);
        return res;
    },
    [](const MSG_GUILD_REQ_C_TO_S& req) {
        // Stamped with the server's time, by which BreakSilence measures. There is no direct
        // reply, but somebody answers three seconds later if another member has been there today.
        membership->Say({req.byRank, req.szSendId, req.szMsg, I64(Now())});
        Server::Later(3s, SomebodyTalks);
    },
};
