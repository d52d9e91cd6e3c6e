/*
 * Plays guild wars, in which a guild goes from Normal through Ask to Fight and back to Normal.
 * Nothing runs while nobody asks: LiveInWar catches up on the ranking period, the others' fights
 * and the end of the war, and so comes first wherever the present state matters. BeginWar sets up
 * two rooms of defenders with flags, and every attack, the player's or another's, ends in Fight.
 * Flags and victories add to the guild's war points, which decide its place and, after the period,
 * the reward.
 */
#include "practice/answers/GuildWar.h"

#include "guild/GuildWar.h"
#include "net/protocol/User.h"
#include "practice/Pages.h"
#include "practice/People.h"
#include "practice/Server.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Guild.h"
#include "practice/answers/Modes.h"

// Wars between guilds. The other members fight, too, and flags go both ways. On Sundays the real servers find
// nobody an opponent; here a war can be tried on any day.

using namespace std::chrono_literals;

namespace {

using enum NET_RESULT;
using Guild::eGuildWarState;

// Each defender starts with FlagsEach flags, each member has Attacks attacks in a war, and a guild
// needs Fewest members to take part.
constexpr int FlagsEach = 3, Attacks = 2, Fewest = 5, Parties = 3;
// Seven hours with a pause of four minutes make 105 rounds of the others in a whole war.
constexpr int Lasts = 7 * Hour, PauseOfOthers = 4 * Minute;
constexpr int PointsAFlag = 2, PointsAVictory = 40;

struct War {
    // Each room holds the defenders of its guild: the player's side attacks rival, the other side
    // attacks own.
    GUILD_BATTLE_ROOM_DATA_S own, rival;
    List<GUILD_MEMBER_DATA_S> rivals;
    List<GUILD_LOG_DATA_S> fights, wars; // the last ones first
    List<LeftBehind<GUILD_LOG_DATA_S>> leftWars;
    Text<14> target; // whom the player looks at, or fights
    I64 tOthers;     // up to when the others have fought
    // Belongs together with lastPlace, which counts only for the guild named here. After a change
    // of guild the old place must not earn a reward.
    Text<16> ranked; // the guild that had this place in the last period
    I32 lastPlace;

    void Lend();
    FIELDS(own, rival, rivals, fights, wars, leftWars, target, tOthers, ranked, lastPlace)
};
Kept<War> war;

bool IsIn(eGuildWarState state) { return membership->guild.byWarState == int(state); }

// The ranking

// All guilds, the best first.
List<GUILD_RANK_DATA_S> Ranking() {
    List<GUILD_RANK_DATA_S> ranking;
    auto add = [&](const GUILD_DATA_S& guild, int points) {
        ranking.push_back({.szGuildName = guild.szName,
                           .nLv = guild.nLv,
                           .nPoint = I32(points),
                           .wWin = guild.wWin,
                           .wLose = guild.wLose});
    };
    const GUILD_DATA_S& own = membership->guild;
    // Added first, so the stable sort keeps the player's guild ahead of others with equal points.
    add(own, own.nWarPoint);
    for (const GUILD_DATA_S& guild : Guilds::All())
        if (guild.szName != own.szName) add(guild, guild.nLv * 35);
    std::ranges::stable_sort(ranking, std::greater(), &GUILD_RANK_DATA_S::nPoint);
    for (int i = 0; i < std::ssize(ranking); ++i) {
        ranking[i].nRanking = i + 1;
        ranking[i].nLastRank = ranking[i].nLastOldRank = std::ssize(ranking);
    }
    return ranking;
}
GUILD_RANK_DATA_S StandingOf(const Text<16>& guild) {
    List<GUILD_RANK_DATA_S> ranking = Ranking();
    // The result is used without a check, so the guild must be the player's own or one from
    // Guilds::All.
    GUILD_RANK_DATA_S standing = *std::ranges::find(ranking, guild, &GUILD_RANK_DATA_S::szGuildName);
    // For other guilds nOldRanking keeps its default; the reward request takes 0 to mean that
    // there was no last place.
    if (guild == war->ranked) standing.nOldRanking = war->lastPlace;
    return standing;
}

void BeginPeriod() {
    GUILD_DATA_S& guild = membership->guild;
    // tWarRankTime is when the running period ends; until then there is nothing to do.
    if (guild.tWarRankTime > Now()) return;
    // Zero means that no period has run yet, so there is no place to remember and only the end is
    // set.
    if (guild.tWarRankTime != 0) {
        // The place has to be read before the points are cleared, as it is worked out from them.
        war->lastPlace = StandingOf(guild.szName).nRanking;
        war->ranked = guild.szName;
        guild.nWarPoint = 0;
        for (GUILD_MEMBER_DATA_S& member : membership->members) member.byWarReward = 0;
    }
    // The end is always the next Monday counted from now, so a long absence closes one period and
    // not several.
    guild.tWarRankTime = BeginOf(MondayOf(WeekOf(Now()) + 1));
}

// Fights

GUILD_BATTLE_ROOM_DATA_S Room(const Text<16>& own, const Text<16>& rival,
                              const List<GUILD_MEMBER_DATA_S>& members) {
    GUILD_BATTLE_ROOM_DATA_S room{own, rival, I64(Now()), StandingOf(own).nRanking};
    // Members beyond the room's places have no flags to defend, but they can still attack.
    for (int i = 0; i < std::min(std::ssize(members), std::ssize(room.aUserData)); ++i)
        room.aUserData[i] = {members[i].szName, U8(FlagsEach)};
    return room;
}

GUILD_BATTLE_ROOM_USER_DATA_S* PlaceOf(GUILD_BATTLE_ROOM_DATA_S& room, const Text<14>& name) {
    auto place = std::ranges::find(room.aUserData, name, &GUILD_BATTLE_ROOM_USER_DATA_S::szUser);
    // An empty name would match an unfilled place, so it never finds anybody.
    return name.Empty() || place == room.aUserData.end() ? nullptr : &*place;
}

int FlagsOf(const GUILD_BATTLE_ROOM_DATA_S& room) {
    int flags = 0;
    for (auto& user : room.aUserData) flags += user.byFlag;
    return flags;
}

// Settles one attack, whoever made it: moves the flags, frees the defender, adds points and writes
// the log. The room must be one of the two in war itself, not a copy, because its address tells
// whose flags were taken.
void Fight(const Text<14>& attacker, GUILD_BATTLE_ROOM_DATA_S& room, GUILD_BATTLE_ROOM_USER_DATA_S& defender,
           int flags) {
    constexpr std::size_t Most = 30;
    // Nobody loses more than he has: 3 against a defender with one flag left takes 1.
    flags = std::min<int>(flags, defender.byFlag);
    defender.byFlag -= flags;
    defender.tBattleTime = 0;
    // Only flags taken from the rival bring points, so three of them give 6; flags lost cost none.
    if (&room == &war->rival) membership->guild.nWarPoint += flags * PointsAFlag;
    war->fights.insert(war->fights.begin(), {.szGuildName = room.szMyGuildName,
                                             .nLv = Guilds::Find(ToText(room.szMyGuildName)).nLv,
                                             .szAttackName = attacker,
                                             .szDeffenseName = defender.szUser,
                                             .byStealFlag = U8(flags)});
    if (war->fights.size() > Most) war->fights.pop_back();
}

// Gives null for an empty list instead of rolling among zero, so callers must check.
template <class T> T* AnyOf(const List<T*>& all) {
    return all.empty() ? nullptr : all[Roll(int(all.size()))];
}

// Somebody of either guild attacks; whoever is to defend himself next in the other guild can't be attacked
// by the player meanwhile.
void OthersFight() {
    bool isOurs = Roll(2) == 0;
    auto& attackers = isOurs ? membership->members : war->rivals;
    GUILD_BATTLE_ROOM_DATA_S& room = isOurs ? war->rival : war->own;
    List<GUILD_MEMBER_DATA_S*> ready;
    // The player is left out, since his attacks are his own to make.
    for (GUILD_MEMBER_DATA_S& member : attackers)
        if (member.byWarCnt < Attacks && ToText(member.szName) != Account::Name()) ready.push_back(&member);
    List<GUILD_BATTLE_ROOM_USER_DATA_S*> standing;
    // Whoever the player has picked is spared, so that his flags don't vanish during the fight.
    for (auto& user : room.aUserData)
        if (user.byFlag > 0 && user.szUser != war->target) standing.push_back(&user);
    GUILD_MEMBER_DATA_S* attacker = AnyOf(ready);
    // A defender marked in an earlier round goes first, which makes true what MayAttack has told
    // the player about him.
    auto busy = std::ranges::find_if(standing, [](auto* user) { return user->tBattleTime > 0; });
    GUILD_BATTLE_ROOM_USER_DATA_S* defender = busy == standing.end() ? AnyOf(standing) : *busy;
    // When attacks or flags have run out, the round passes without a fight.
    if (!attacker || !defender) return;
    attacker->byWarCnt += 1;
    // From 0 to 3 flags; a 0 is an attack that failed, which is logged as well.
    Fight(attacker->szName, room, *defender, Roll(FlagsEach + 1));
    // The defender may just have lost his last flag, and nobody without flags may be marked as the
    // next one.
    std::erase_if(standing, [](auto* user) { return user->byFlag == 0; });
    // Marks the rival's next defender, but only if there was a second attacker besides this one.
    // The mark stays until Fight clears it.
    if (isOurs && ready.size() > 1 && !standing.empty()) AnyOf(standing)->tBattleTime = war->tOthers;
}

void EndWar() {
    GUILD_DATA_S& guild = membership->guild;
    // Equal flags are a defeat: 10 against 10 counts in wLose and brings no victory points.
    bool hasWon = FlagsOf(war->own) > FlagsOf(war->rival);
    // The rooms stay as they are, so the last war can still be looked at and its date compared.
    guild.byWarState = int(eGuildWarState::Normal);
    (hasWon ? guild.wWin : guild.wLose) += 1;
    if (hasWon) guild.nWarPoint += PointsAVictory;
    war->wars.insert(war->wars.begin(), {.szGuildName = guild.szWarName,
                                         .nLv = Guilds::Find(ToText(guild.szWarName)).nLv,
                                         .byWinLose = U8(hasWon)});
}

}

void LiveInWar() {
    membership->Live();
    if (membership->guild.nSeq == 0) return;
    // Before the fights, because it clears the war points: rounds caught up on after a period's
    // end count for the new one.
    BeginPeriod();
    if (!IsIn(eGuildWarState::Fight)) return;
    // Capped at the end of the war, so that an absence of days brings no fights beyond it.
    std::int64_t end = war->own.nWarTime + Lasts, now = std::min(Now(), end);
    // Moves on in whole pauses and keeps the rest for the next call: ten minutes later two rounds
    // are played and two minutes remain.
    for (; war->tOthers + PauseOfOthers <= now; war->tOthers += PauseOfOthers) OthersFight();
    if (Now() >= end) EndWar();
}

void LeaveWars(I64 guild) { LeaveBehind(war->wars, guild, war->leftWars); }
// Replaces the list, so LeaveWars must have put away the former guild's wars before.
void FindWarsAgain(I64 guild) { war->wars = FindAgain(war->leftWars, guild); }

namespace {

// Some members are faster than the player.
void FindOpponent() {
    constexpr int Faster = 3;
    // Runs after a delay, and more than one may be waiting. The state is checked again so that a
    // war already begun isn't started anew.
    if (IsIn(eGuildWarState::Ask)) BeginWar(Faster);
}

// The player's own fights

NET_RESULT MayAttack(const Text<14>& name) {
    // Catching up can end the war, take the target's last flag or mark him as busy, so everything
    // is looked up afterwards.
    LiveInWar();
    GUILD_MEMBER_DATA_S* own = membership->Player();
    GUILD_BATTLE_ROOM_USER_DATA_S* target = PlaceOf(war->rival, name);
    if (!IsIn(eGuildWarState::Fight) || !own || own->byWarCnt >= Attacks || !target)
        return RES_GUILD_WAR_ENEMY_CHECK_FAILED;
    if (target->byFlag == 0) return RES_GUILD_WAR_ENEMY_MORE_HP;
    return target->tBattleTime > 0 ? RES_GUILD_WAR_ENEMY_BATTLE : RES_GUILD_WAR_ENEMY_CHECK_SUCCESS;
}

NET_RESULT Enter(const CStageData&, const ENTER_STAGE_REQ_C_TO_S& req, ENTER_STAGE_RES_S_TO_C&) {
    // Checked again here, as others may have fought since the player asked about this enemy.
    if (MayAttack(req.szTargetUserName) != RES_GUILD_WAR_ENEMY_CHECK_SUCCESS) return RES_FAILED;
    war->target = req.szTargetUserName;
    // The attack is spent on entering, not at the end of the fight.
    membership->Player()->byWarCnt += 1;
    return RES_SUCCESS;
}

// As many flags as sets that the player was better by.
void End(const CStageData&, bool hasWon, BATTLE_REWARD_RES_S_TO_C& res) {
    // Clearing the target lets the others attack him again, and a second call would find nobody.
    GUILD_BATTLE_ROOM_USER_DATA_S* target = PlaceOf(war->rival, std::exchange(war->target, Text<14>()));
    // Sets of 2 to 1 take one flag, 2 to 0 two. A defeat goes through Fight too, with 0 flags, so
    // that it appears in the log.
    if (target)
        Fight(Text<14>(Account::Name()), war->rival, *target,
              hasWon ? res.byAllyWinSetCnt - res.byEnemyWinSetCnt : 0);
}

}

void BeginWar(int fights) {
    GUILD_DATA_S& guild = membership->guild;
    // Takes the first other guild that is large enough. If there is none, the state stays as it
    // was.
    for (const GUILD_DATA_S& other : Guilds::All()) {
        war->rivals = Guilds::MembersOf(ToText(other.szName));
        if (other.szName == guild.szName || std::ssize(war->rivals) < Fewest) continue;
        guild.szWarName = other.szName;
        guild.byWarState = int(eGuildWarState::Fight);
        // Only the own members need this; the rivals have just been fetched.
        for (GUILD_MEMBER_DATA_S& member : membership->members) member.byWarCnt = 0;
        war->own = Room(guild.szName, other.szName, membership->members);
        war->rival = Room(other.szName, guild.szName, war->rivals);
        war->fights.clear();
        // Rooms and others share one start, set back by the fights already due: 3 puts it 12
        // minutes ago, and the next LiveInWar plays them. The war's end moves forward with it.
        war->own.nWarTime = war->rival.nWarTime = war->tOthers = Now() - fights * PauseOfOthers;
        return;
    }
}

// Fills in a past for the guild: points, results and a third place that can be rewarded. The
// membership needs its guild before this, as the name is copied from it.
void War::Lend() {
    membership->guild.nWarPoint = 120;
    membership->guild.wWin = 4;
    membership->guild.wLose = 2;
    ranked = membership->guild.szName;
    lastPlace = 3;
    wars = {{.szGuildName = Text<16>("Saltwind"), .nLv = I32(6), .byWinLose = U8(1)},
            {.szGuildName = Text<16>("Tidecallers"), .nLv = I32(9)},
            {.szGuildName = Text<16>("Emberkin"), .nLv = I32(2), .byWinLose = U8(1)}};
}

static const Mode mode{{.type = eStageType::GuildWar, .enter = Enter, .end = End}};

static const Answers answers{
    // The guild may have been waiting when the game ended.
    [](const USERINFO_REQ_C_TO_S&) {
        LiveInWar();
        if (IsIn(eGuildWarState::Ask)) Server::Later(6s, FindOpponent);
        // Where others lead they begin one each day.
        bool isLed = membership->Player() && !membership->MayManage();
        // The date of the last war's room keeps it to one each day. This war starts now, without
        // fights to catch up on.
        if (isLed && IsIn(eGuildWarState::Normal) && DayOf(war->own.nWarTime) != DayOf(Now())) BeginWar(0);
    },
    [](const GUILD_RANK_REQ_C_TO_S&) {
        LiveInWar();
        if (membership->guild.nSeq == 0) return Refused<GUILD_RANK_RES_S_TO_C>(RES_FAILED);
        GUILD_RANK_RES_S_TO_C res{{I32(RES_GUILD_RANK_DATA_SUCCESS)}};
        Fill(res.aRankData, Ranking());
        // Taken from StandingOf and not from the list, because only that adds the place of the
        // last period.
        res.myRankData = StandingOf(membership->guild.szName);
        res.byGuildWarState = membership->guild.byWarState;
        return res;
    },
    [](const GUILD_WAR_MATCHING_REQ_C_TO_S&) {
        using Reply = GUILD_WAR_MATCHING_RES_S_TO_C;
        LiveInWar();
        // Only from Normal, so neither a search nor a war can be started twice.
        if (!membership->MayManage() || !IsIn(eGuildWarState::Normal))
            return Refused<Reply>(RES_GUILD_WAR_MATCHING_FAILED);
        if (std::ssize(membership->members) < Fewest) return Refused<Reply>(RES_GUILD_WAR_MATCHING_MORE_NUM);
        membership->guild.byWarState = int(eGuildWarState::Ask);
        membership->guild.tWarAskTime = Now();
        Server::Later(6s, FindOpponent);
        return Reply{{I32(RES_GUILD_WAR_MATCHING_SUCCESS)}, membership->guild.tWarAskTime};
    },
    [](const GUILD_WAR_BATTLEROOM_REQ_C_TO_S&) {
        using Reply = GUILD_WAR_BATTLEROOM_RES_S_TO_C;
        LiveInWar();
        // The room outlasts its war, and the player may have changed guilds since; a room of
        // another guild isn't shown.
        if (war->own.szMyGuildName != membership->guild.szName)
            return Refused<Reply>(RES_GUILD_BATTLE_ROOM_DATA_FAILED);
        return Reply{{I32(RES_GUILD_BATTLE_ROOM_DATA_SUCCESS)}, war->own, war->rival};
    },
    On(MSGT_GUILD::_GUILD_WAR_MYGUILD_DATA_REQ_C_TO_S,
       [](const GUILD_INFO_REQ_C_TO_S&) {
           return TellGuild(RES_GUILD_WAR_MYGUILD_SUCCESS, membership->guild, membership->members);
       }),
    On(MSGT_GUILD::_GUILD_WAR_WARGUILD_DATA_REQ_C_TO_S,
       [](const GUILD_INFO_REQ_C_TO_S& req) {
           return TellGuild(RES_GUILD_WAR_WARGUILD_SUCCESS, Guilds::Find(ToText(req.szGuildName)),
                            war->rivals);
       }),
    [](const GUILD_LOG_WAR_RESULT_REQ_C_TO_S&) {
        LiveInWar();
        GUILD_LOG_WAR_RESULT_RES_S_TO_C res{{I32(RES_GUILD_LOG_WAR_RESULT_SUCCESS)}};
        Fill(res.aLogData, war->wars);
        return res;
    },
    On(MSGT_GUILD::_GUILD_LOG_WAR_MEMBER_RESULT_REQ_C_TO_S,
       [](const GUILD_LOG_WAR_RESULT_REQ_C_TO_S&) {
           LiveInWar();
           GUILD_LOG_WAR_RESULT_RES_S_TO_C res{{I32(RES_GUILD_LOG_WAR_MEMBER_RESULT_SUCCESS)}};
           Fill(res.aLogData, war->fights);
           return res;
       }),

    // Whom the player would like to attack
    [](const GUILD_WAR_MATCH_PARTY_REQ_C_TO_S& req) {
        const Person* person = People::Find(ToText(req.szName));
        if (!person) return Refused<GUILD_WAR_MATCH_PARTY_RES_S_TO_C>(RES_FAILED);
        // Remembered from the first look on: the request for his items names nobody and relies on
        // it, and OthersFight spares him from now on.
        war->target = req.szName;
        GUILD_WAR_MATCH_PARTY_RES_S_TO_C res{.szName = req.szName, .wUserLv = U16(person->level)};
        for (int i = 0; i < Parties; ++i) {
            Person::Party party = person->GetParty(i);
            res.byLeaderIdx[i] = party.leader;
            res.aParty_Unit[i] = party.units;
        }
        return res;
    },
    [](const GUILD_WAR_MATCH_ITEM_REQ_C_TO_S& req) {
        const Person* person = People::Find(ToText(war->target));
        if (!person) return Refused<GUILD_WAR_MATCH_ITEM_RES_S_TO_C>(RES_FAILED);
        return GUILD_WAR_MATCH_ITEM_RES_S_TO_C{.szName = war->target,
                                               .byPartyIdx = req.byPartyIdx,
                                               .aEquip = person->GetParty(req.byPartyIdx).equip,
                                               .aSoulStone = person->SoulStones()};
    },
    [](const GUILD_WAR_ENEMY_CHECK_REQ_C_TO_S& req) {
        // Only an answer, which reserves nothing; Enter asks the same again.
        return GUILD_WAR_ENEMY_CHECK_RES_S_TO_C{{I32(MayAttack(req.szTargetName))}};
    },

    [](const GUILD_WAR_REWARD_REQ_C_TO_S&) {
        using Reply = GUILD_WAR_REWARD_RES_S_TO_C;
        LiveInWar();
        GUILD_MEMBER_DATA_S* own = membership->Player();
        // The old place is 0 unless the last period was ranked for this very guild.
        if (!own || own->byWarReward || StandingOf(membership->guild.szName).nOldRanking == 0)
            return Refused<Reply>(RES_GUILD_WAR_REWARD_FAILED);
        // Checked before the reward is marked as taken, so a full bag doesn't cost the player his
        // reward.
        if (bag->FreePlaces() == 0) return Refused<Reply>(RES_ITEM_INVEN_NEED_EMPTY_SLOT);
        own->byWarReward = 1;
        Reply res{{I32(RES_GUILD_WAR_REWARD_SUCCESS)}};
        // The tier goes by the place in the last period, not by the present one.
        bag->Win(TierFor(war->lastPlace, GWarRewTbl::GetData), res.aGacha);
        return res;
    },
};
