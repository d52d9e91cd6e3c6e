/*
 * Answers the game's questions about the player from his stored record, without changing it. The
 * request for user info brings a whole series of replies, and the other requests bring one part
 * each. Long lists go through Step, which cuts them into numbered replies; short ones are sent in
 * a single reply that is already marked as the end. Fill does the copying for both and reports how
 * many entries were used.
 */
#include "net/protocol/BattleRoom.h"
#include "net/protocol/Card.h"
#include "net/protocol/Item.h"
#include "net/protocol/Store.h"
#include "net/protocol/Unit.h"
#include "practice/Answers.h"

// Everything about the player, as the game asks for it after the login.

// As many as fit, from a place on; says how many those are.
template <class T, std::size_t N>
static int Fill(Array<T, N>& record, const List<T>& all, std::size_t from = 0) {
    // The inner minimum keeps the unsigned subtraction from wrapping: with 3 entries and a start
    // at 10 it gives 3 - 3 = 0. With 12 entries, a start at 10 and room for 5, it gives 2.
    std::size_t count = std::min(N, all.size() - std::min(from, all.size()));
    std::copy_n(all.begin() + static_cast<std::ptrdiff_t>(from), count, record.begin());
    return static_cast<int>(count);
}

// Possessions come in steps of up to ten replies, and the game asks for each step.
template <class Reply, class T, std::size_t N>
static Replies Step(int step, Array<T, N> Reply::*entries, const List<T>& all) {
    // The game counts in steps of this size too, so the start of each step is worked out from it.
    constexpr std::size_t RepliesAStep = 10;
    Replies replies;
    for (std::size_t sub = 0; sub < RepliesAStep; ++sub) {
        // The place of this reply in the whole list. With 20 entries a reply, step 1 and sub-step
        // 2 start at (1 * 10 + 2) * 20 = 240.
        std::size_t from = (step * RepliesAStep + sub) * N;
        Reply reply;
        reply.byStep = step;
        reply.bySubStep = sub;
        reply.wCount = Fill(reply.*entries, all, from);
        // True as soon as this reply reaches the last entry: 40 entries at 20 a reply end with the
        // second one. An empty list still gives one reply, with count 0 and the end mark.
        reply.byEnd = from + N >= all.size();
        replies.emplace_back(reply);
        // Nothing follows the end mark, so the last step may have fewer than ten replies.
        if (reply.byEnd) break;
    }
    return replies;
}

static USERINFO_RES_S_TO_C UserInfo() {
    return {.tCurSeverTime = I64(Now()), .chNationCode = Text<3>("KR"), .u = player.data};
}
static STAGEINFO_RES_S_TO_C StageInfo() {
    STAGEINFO_RES_S_TO_C res;
    // There are no steps here: a single reply carries as many stages as its array has room for.
    // Essences and medals work the same way.
    res.wCount = Fill(res.aStage, player.stages);
    return res;
}
static ESSENCEINVEN_RES_S_TO_C Essences() {
    ESSENCEINVEN_RES_S_TO_C res;
    res.wCnt = Fill(res.aEssence, player.essences);
    return res;
}
static MEDALINVEN_RES_S_TO_C Medals() {
    MEDALINVEN_RES_S_TO_C res;
    res.wCnt = Fill(res.aMedal, player.medals);
    return res;
}

static const Answers loading{
    // The game doesn't ask for what follows the first of these.
    [](const USERINFO_REQ_C_TO_S&) {
        // The user's own record leads the series. Packets with empty brackets carry only their
        // default values, while the others are filled from the player's record.
        return Replies{
            PACKET(UserInfo()),
            PACKET(StageInfo()),
            PACKET(QUESTINFO_RES_S_TO_C{.aQuest = player.quests}),
            PACKET(SOULSCROLL_RES_S_TO_C{.aSoulScroll = player.soulScrolls}),
            PACKET(Essences()),
            PACKET(Medals()),
            PACKET(OPTIONINFO_RES_S_TO_C{.option = player.option}),
            PACKET(ATTENDANCE_INFO_RES_S_TO_C()),
            PACKET(HERO_STONE_INFO_RES_S_TO_C()),
            PACKET(TRIAL_TOWER_INFO_RES_S_TO_C()),
            PACKET(REFRESH_STORE_INFO_RES_S_TO_C()),
            PACKET(PERIODGOODSINFO_RES_S_TO_C()),
            PACKET(BATTLE_ARENA_INFO_RES_S_TO_C{.ArenaData = player.arena}),
        };
    },
    [](const PARTYINFO_REQ_C_TO_S&) { return PARTYINFO_RES_S_TO_C{.aSet = player.parties}; },
    [](const UNITINVEN_REQ_C_TO_S& req) {
        // The member pointer tells Step which array to fill, and the size of that array sets how
        // many entries go into a reply.
        return Step(req.byStep, &UNITINVEN_RES_S_TO_C::aUnit, player.units);
    },
    [](const PETINVEN_REQ_C_TO_S& req) { return Step(req.byStep, &PETINVEN_RES_S_TO_C::aUnit, player.pets); },
    [](const ITEMINVEN_REQ_C_TO_S& req) {
        return Step(req.byStep, &ITEMINVEN_RES_S_TO_C::aItem, player.items);
    },
    [](const CARDINVEN_REQ_C_TO_S& req) {
        return Step(req.byStep, &CARDINVEN_RES_S_TO_C::aCard, player.cards);
    },
    [](const PIECEINVEN_REQ_C_TO_S& req) {
        return Step(req.byStep, &PIECEINVEN_RES_S_TO_C::aPiece, player.pieces);
    },
    [](const SOULSTONEINVEN_REQ_C_TO_S& req) {
        return Step(req.byStep, &SOULSTONEINVEN_RES_S_TO_C::aSoulStone, player.soulStones);
    },
    [](const FRIENDINFO_REQ_C_TO_S&) {
        // Friends, gifts and notes come in one reply, so the end mark is set from the start.
        FRIENDINFO_RES_S_TO_C res{.byEnd = U8(1)};
        res.wCnt = Fill(res.aFriendData, player.friends);
        return res;
    },
    [](const GIFTINFO_REQ_C_TO_S&) {
        GIFTINFO_RES_S_TO_C res{.byEnd = U8(1), .tCurServerTime = I64(Now())};
        res.wCount = Fill(res.aGift, player.gifts);
        return res;
    },
    [](const NOTEINFO_REQ_C_TO_S&) {
        NOTEINFO_RES_S_TO_C res{.byEnd = U8(1)};
        res.wCount = Fill(res.aNote, player.notes);
        return res;
    },
    [](const BATTLE_ROOM_REQ_C_TO_S& req) {
        // Names no rooms: it repeats the type that was asked for and says that the list is over.
        return BATTLE_ROOM_RES_S_TO_C{.byEnd = U8(1), .byType = req.byType};
    },
};
