/*
 * Checks what the practice server grants, by handing requests straight to Answers::To and reading
 * both the replies and the server's own records. No connection and no screen lie between. Each
 * test begins a new account, sets the records it needs by hand, such as level, places or entries,
 * and then asks as the game would. Days pass only when a test moves the clock, and some rules take
 * effect at the login or question that follows.
 */
#include "content/OpenContent.h"
#include "core/Def.h"
#include "data/tables/StageTbl.h"
#include "data/tables/VipTbl.h"
#include "data/tables/WantedTbl.h"
#include "net/protocol/Bonus.h"
#include "net/protocol/Login.h"
#include "net/protocol/Raid.h"
#include "net/protocol/SoulStone.h"
#include "net/protocol/Unit.h"
#include "net/protocol/User.h"
#include "player/ServerDate.h"
#include "practice/Answers.h"
#include "practice/answers/Arena.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Gifts.h"
#include "practice/answers/Guild.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Modes.h"
#include "practice/answers/Notes.h"
#include "practice/answers/Player.h"
#include "quests/Tutorial.h"
#include "support/GameTest.h"

namespace {

// What the practice server has promised the player, he gets.
class RewardRulesTest : public GameTest {
protected:
    RewardRulesTest() {
        OpenContent(BUILT_CONTENT, Tables::All);
        Account::Begin("Mira");
    }

    // One request can bring several packets of different kinds. Those of the wanted kind are kept
    // in the order in which they were sent, which the tests of long lists rely on.
    template <class Reply, class Request> static List<Reply> AskAll(const Request& req) {
        List<Reply> found;
        for (const PACKET& reply : Answers::To(PACKET(req)))
            if (reply.What() == MessageOf<Reply>()) found.push_back(reply.As<Reply>());
        return found;
    }
    // Takes the first such reply, so the request must bring at least one: front() of an empty list
    // is undefined.
    template <class Reply, class Request> static Reply Ask(const Request& req) {
        return AskAll<Reply>(req).front();
    }
    static auto Waiting(eGiftType type) {
        return std::ranges::count(gifts->waiting, U8(type), &GIFT_DATA_S::byGiftType);
    }
    // The clock moves first, so that the login falls on the new day. Two calls make two days, as
    // each goes on from the time that the last one set.
    static void ComeBackTomorrow() {
        Clock::SetUtcSeconds(Now() + Day);
        USERINFO_REQ_C_TO_S req;
        req.byLogin = 1;
        Answers::To(PACKET(req));
    }
};

}

TEST_F(RewardRulesTest, WhatIsSaidToComeByMailIsThere) {
    COUPON_REQ_C_TO_S coupon;
    coupon.szSerial = "WELCOME";
    // A new account may have mail already, so what counts is the difference.
    auto nEvents = Waiting(eGiftType::Event);
    Ask<COUPON_RES_S_TO_C>(coupon);
    EXPECT_EQ(Waiting(eGiftType::Event), nEvents + 1);

    auto nVisits = Waiting(eGiftType::Attendance);
    ComeBackTomorrow();
    EXPECT_EQ(Waiting(eGiftType::Attendance), nVisits + 1);
    EXPECT_EQ(Waiting(eGiftType::EventAttendance), 1);
}

TEST_F(RewardRulesTest, OnlyWhoWasBeatenIsConsoled) {
    // Reports a step of the tutorial and returns how many event gifts wait after it. The first
    // call therefore sets the mark for the other two: the step in quarter 1 must add nothing to
    // it, and the last one in quarter 0 exactly one gift.
    auto learn = [](int quarter, std::int64_t steps) {
        TUTORIAL_REQ_C_TO_S req;
        req.nQuater = quarter;
        req.tutorialInfo = steps;
        Answers::To(PACKET(req));
        return Waiting(eGiftType::Event);
    };
    auto nBefore = learn(0, Tutorial::BitOf(eTutorial_0::Enter_Stage_0_0));
    EXPECT_EQ(learn(1, Tutorial::BitOf(eTutorial_1::Endless_Dungeon_0)), nBefore);
    EXPECT_EQ(learn(0, Tutorial::BitOf(eTutorial_0::Beginner_Package0)), nBefore + 1);
}

// The game says that he has left when he is in the next one already, and also after a fight to the end.
TEST_F(RewardRulesTest, WhoeverLeavesAnArenaFightHasLostThatOneOnce) {
    auto leave = [] { Answers::To(PACKET(LEAVE_BATTLE_ARENA_QUEUE_REQ_C_TO_S())); };
    // The records as one line, latest fight first, with "won" only after those that he won.
    auto battles = [] {
        std::string told;
        for (const BATTLE_ARENA_RECORD_LIST_DATA& battle : arena->records)
            told += fmt::format("{}{}, ", ToText(battle.szTargetName), battle.byResut == 1 ? " won" : "");
        return told;
    };
    const CStageData& stage = *StageTbl::GetData("StageBa00");
    // Enough for the four fights below.
    player->data.byBattleArenaCnt = 5;
    // The rival is put among the opponents and the time of the last fight cleared, so that one
    // fight can follow straight on another.
    auto enter = [&](std::string_view rival) {
        arena->opponents = {Text<14>(rival)};
        player->data.tLastBattleArena = 0;
        ENTER_STAGE_REQ_C_TO_S req;
        req.szTargetUserName = rival;
        ENTER_STAGE_RES_S_TO_C res;
        EXPECT_EQ(Mode::Enter(stage, req, res), NET_RESULT::RES_SUCCESS);
    };
    // Annika's fight has begun when the first leave arrives. The loss must go to Marek, or the
    // victory over Annika that follows would be spoilt. The second leave comes after that victory
    // and must add nothing.
    enter("Marek");
    enter("Annika");
    leave();
    BATTLE_REWARD_RES_S_TO_C res;
    Mode::End(stage, true, res);
    leave();
    EXPECT_EQ(battles(), "Annika won, Marek, ");

    enter("Anselm"); // and the game dies
    // A login while a fight is open settles it as lost. The leave after the next entry then counts
    // for Mirela, and Anselm isn't written down twice.
    Answers::To(PACKET(LOGIN_REQ_C_TO_S()));
    enter("Mirela");
    leave();
    EXPECT_EQ(battles(), "Mirela, Anselm, Annika won, Marek, ");
}

TEST_F(RewardRulesTest, PatronsGetAsManyHeroesAsPromised) {
    // Places enough that no hero of the presents has to wait in the mailbox instead, where the
    // count below would miss him.
    player->data.byUnitSlotCnt = 200;
    player->data.nVipGrade = 13;
    player->data.dVipGift = 0;
    for (int nGrade = 1; nGrade <= player->data.nVipGrade; ++nGrade) {
        // Reckoned anew from what he has before each grade, so a mistake at one grade doesn't
        // carry over to the next. A present may be a hero or a pet, so both lists count.
        std::size_t nPromised = heroes->units.size() + heroes->pets.size();
        for (const CVipGift& gift : VipTbl::GetData(static_cast<std::uint16_t>(nGrade))->aGift)
            if (gift.nKind == eRewardType::Unit) nPromised += static_cast<std::size_t>(gift.nCount);
        VIP_REWARD_REQ_C_TO_S req;
        req.nIdx = nGrade;
        Answers::To(PACKET(req));
        EXPECT_EQ(heroes->units.size() + heroes->pets.size(), nPromised) << nGrade;
    }
}

TEST_F(RewardRulesTest, HeroWithoutAPlaceWaitsInTheMailbox) {
    std::size_t nHeroes = heroes->units.size();
    // As many places as heroes: the next one finds none.
    player->data.byUnitSlotCnt = static_cast<int>(nHeroes);
    // Serial 0 says that nobody has joined the heroes.
    EXPECT_EQ(bag->Win("Upslime00", 1).Serial, 0);
    EXPECT_EQ(heroes->units.size(), nHeroes);

    player->data.byUnitSlotCnt += 1;
    RECEIVE_GIFT_REQ_C_TO_S req;
    // New mail is added at the end, so the last gift is the hero who has just been turned away.
    req.Serial = gifts->waiting.back().nSerial;
    EXPECT_EQ(Ask<RECEIVE_GIFT_RES_S_TO_C>(req).nResult, 0);
    EXPECT_EQ(heroes->units.size(), nHeroes + 1);
}

TEST_F(RewardRulesTest, LongListsOfMailAreToldWhole) {
    // More than one page of gifts holds, so the list has to be split.
    constexpr int Many = 130;
    for (int i = 0; i < Many; ++i) {
        notes->Add("Anselm", "And another one!");
        gifts->Add({eGiftType::Event, "SpPotion0"});
    }
    List<std::int64_t> told;
    // A page's array has a fixed size, and wCount tells how many of its places are filled.
    for (const auto& page : AskAll<NOTEINFO_RES_S_TO_C>(NOTEINFO_REQ_C_TO_S()))
        for (const NOTE_DATA_S& note : Valid(page.aNote, page.wCount)) told.push_back(note.time);
    EXPECT_EQ(told.size(), notes->received.size());
    EXPECT_EQ(told.back(), notes->received.back().time);

    auto pages = AskAll<GIFTINFO_RES_S_TO_C>(REFRESH_GIFT_REQ_C_TO_S());
    ASSERT_EQ(pages.size(), 2u);
    // The result tells the pages apart: the first one starts the list anew, and the next must only
    // add to it.
    EXPECT_EQ(pages[0].nResult, NET_RESULT::RES_REFRESH_GIFT);
    EXPECT_EQ(pages[1].nResult, NET_RESULT::RES_SUCCESS) << "the game would forget the first ones";
    // The arena's daily entry comes after the real mail, at the last filled place of the last
    // page.
    EXPECT_EQ(pages[1].aGift[pages[1].wCount - 1].byGiftType, U8(eGiftType::Dummy_ArenaDaily));
}

TEST_F(RewardRulesTest, BestOfARaidGetsWhatTheBestGetAlsoWhenHeForgetsIt) {
    // Best still fits into a signed 32-bit number, which ends at 2,147,483,647.
    constexpr int Raid = 0, FirstPrize = 150, Best = 2'000'000'000;
    // The damage must be in the report before End is called, as End takes no such number itself.
    // The day then ends, which makes the prize due.
    auto win = [] {
        BATTLE_REWARD_RES_S_TO_C res;
        Mode::report.nAccuDamageInStage = Best;
        Mode::End(*StageTbl::GetData("StageRai0"), true, res);
        ComeBackTomorrow();
    };
    RECEIVE_RAID_REWARD_REQ_C_TO_S req;
    req.byType = Raid;
    // Asked once before the fights, so that nothing already due is mistaken for their prizes.
    Ask<RECEIVE_RAID_REWARD_RES_S_TO_C>(req);
    // Two days are won with no request between them. The second prize is collected by the request
    // below, and the forgotten first one must lie in the mailbox, once.
    win();
    win();
    EXPECT_EQ(Ask<RECEIVE_RAID_REWARD_RES_S_TO_C>(req).aGacha[0].nOverlapedCnt, FirstPrize);
    EXPECT_EQ(std::ranges::count(gifts->waiting, FirstPrize, &GIFT_DATA_S::nCount), 1);
}

TEST_F(RewardRulesTest, BountyLeavesWhatWasFoundInTheFight) {
    const CWantedData& wanted = *WantedTbl::GetDataList(ServerDate(Now()).weekday)->front();
    const CStageData& stage = *StageTbl::GetData(wanted.strStage);
    ENTER_STAGE_REQ_C_TO_S req;
    req.wWantedIdx = wanted.nIdx;
    ENTER_STAGE_RES_S_TO_C entry;
    ASSERT_EQ(Mode::Enter(stage, req, entry), NET_RESULT::RES_SUCCESS);
    // The awakening stone comes by luck, so he fights until he has one, 500 times at most.
    bool bStone = false;
    for (int i = 0; i < 500 && !bStone; ++i) {
        BATTLE_REWARD_RES_S_TO_C res;
        res.aReward[0] = bag->Win(stage.aItemIcon[0], 1);
        // The places 0 and 1 are filled as the fight would fill them. End has to put the stone at
        // 2, and what lay at 1 must still be there.
        const U16 found = res.aReward[1].wIdx = UnitTbl::GetData("TSlime000")->wIdx;
        Mode::End(stage, true, res);
        EXPECT_EQ(res.aReward[1].wIdx, found);
        bStone = res.aReward[2].wIdx == ItemTbl::GetData("Arousal00")->wIdx;
    }
    EXPECT_TRUE(bStone);
}

TEST_F(RewardRulesTest, RiseInTheArenaIsNotNewsForEver) {
    player->data.byBattleArena_Class = eBA_Class::GRADE_DIA_3;
    EXPECT_EQ(Ask<BATTLE_ARENA_INFO_RES_S_TO_C>(USERINFO_REQ_C_TO_S()).ArenaData.byArenaClass,
              player->data.byBattleArena_Class);
}

TEST_F(RewardRulesTest, LoginTellsThePlaceInTheArenaThatTheNightHasLeftHim) {
    auto place = [] {
        return int(Ask<BATTLE_ARENA_INFO_RES_S_TO_C>(USERINFO_REQ_C_TO_S()).ArenaData.nRanking);
    };
    const int nBefore = place();
    // The night passes between two questions. A larger number is a lower place, and the reply must
    // already tell the one that the server now keeps, not the one from before the fall.
    Clock::SetUtcSeconds(Now() + Day);
    const int nTold = place();
    EXPECT_GT(nTold, nBefore);
    EXPECT_EQ(nTold, arena->data.nRanking);
}

TEST_F(RewardRulesTest, PresentsOfPatronsTakeNoEntries) {
    player->data.nVipGrade = 5;
    player->data.dVipGift = 0;
    VIP_REWARD_REQ_C_TO_S req;
    req.nIdx = 1;
    // This reply carries his entries for the guild's raid as well, so it has to repeat the number
    // that the server holds.
    EXPECT_EQ(Ask<VIP_UPDATE_RES_S_TO_C>(req).byGuildRaidCnt, membership->Player()->byRaidCnt);
}

TEST_F(RewardRulesTest, PetKeepsWhatItHasLearntFromAnother) {
    constexpr int Extra = Def::PET_EXSKILL_SLOT;
    // Returns the serial and not the pet itself, since a later win can move the list's elements in
    // memory.
    auto win = [](std::string_view code) {
        bag->Win(code, 1);
        UNIT_DATA_S& pet = heroes->pets.back();
        pet.byLevel = 40;
        return pet.Serial;
    };
    I64 heir = win("PetFawn05");
    // Each fusion uses up a newly won pet as material, while the heir stays the same.
    auto fuse = [&](std::string_view code) {
        SUCCESSION_UNIT_REQ_C_TO_S req;
        req.SuccessionUnit = heir;
        req.MaterialUnit = win(code);
        return Ask<SUCCESSION_UNIT_RES_S_TO_C>(req).SuccessionUnit;
    };
    // Reads the level through the game's own CUnitInfo, filled from the server's record, so it is
    // what the player would see.
    auto levelNow = [&] {
        CUnitInfo pet;
        pet.UpdateData(*heroes->Find(heir), false);
        return int(pet.data.aSkillLevel[Extra]);
    };
    player->data.nMoney = 100'000'000;
    fuse("PetFox005");
    UNIT_SKILL_LV_UP_REQ_C_TO_S lesson;
    lesson.byType = 1;
    lesson.UnitSerial = heir;
    lesson.bySkillIdx = Extra;
    EXPECT_EQ(Ask<UNIT_SKILL_LV_UP_RES_S_TO_C>(lesson).bySkillLv, 2);
    EXPECT_EQ(levelNow(), 2);
    // The same kind of pet teaches the same skill, so the lesson paid for above must not be lost:
    // level 2 stays. Another kind brings a new skill, which begins at 1.
    fuse("PetFox005");
    EXPECT_EQ(levelNow(), 2);
    fuse("PetTurt05");
    EXPECT_EQ(levelNow(), 1) << "that is another skill";
}

TEST_F(RewardRulesTest, PlaceForASoulStoneOpensWithTheLevel) {
    // Places are counted from 0, so the second one is 1.
    constexpr int Water = 1, Second = 1, OpensAt = 55;
    EQUIP_SOULSTONE_REQ_C_TO_S req;
    req.byIdx = Second;
    bag->Win("SoulW0000", 1);
    req.aItemSerial[Water] = bag->Find(*ItemTbl::GetData("SoulW0000"))->Serial;
    // One level short, at 54, the request must be refused; at 55 the same request must succeed.
    // The refusal must leave the stone in the bag for that.
    for (int nLevel : {OpensAt - 1, OpensAt}) {
        player->data.byLevel = nLevel;
        EXPECT_EQ(Ask<EQUIP_SOULSTONE_RES_S_TO_C>(req).nResult == 0, nLevel == OpensAt) << nLevel;
    }
}
