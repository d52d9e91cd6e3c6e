#include "data/tables/VipTbl.h"
#include "data/tables/WantedTbl.h"

#include "modes/WantedSys.h"
#include "net/protocol/NetResult.h"
#include "net/protocol/Wanted.h"
#include "platform/base/ReadValue.h"
#include "player/ServerDate.h"
#include "player/User.h"
#include "practice/Answers.h"
#include "practice/Make.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Modes.h"
#include "practice/answers/Notes.h"
#include "practice/answers/Player.h"

// The bounties of the day, and what the player gets for each.

namespace {

struct Hunt {
    int wanted = 0; // whom the player hunts, by his number; 0 for a revenge
    FIELDS(wanted)
};
Kept<Hunt> hunt;

// None who isn't wanted today.
Row<CWantedData> FindWanted(int idx) {
    for (Row<CWantedData> wanted : *WantedTbl::GetDataList(ServerDate(Now()).weekday))
        if (wanted->nIdx == idx && WantedSys::IsThere(*wanted, Now())) return wanted;
    return {};
}

// Against somebody who has put a price on the player's own head.
bool IsRevenge(const CStageData& stage, const ENTER_STAGE_REQ_C_TO_S& req) {
    return stage.Code == "StageWa01" && std::ranges::any_of(notes->received, [&](const NOTE_DATA_S& note) {
               return note.byNoteType == U8(eNoteType::Wanted) && note.strSender == req.szTargetUserName;
           });
}

NET_RESULT TakeEntry(const CStageData& stage, const ENTER_STAGE_REQ_C_TO_S& req,
                     ENTER_STAGE_RES_S_TO_C& res) {
    Row<CWantedData> hunted = FindWanted(req.wWantedIdx);
    hunt->wanted = hunted ? hunted->nIdx : 0;
    U8& left = player->data.byWantedCnt;
    res.byWantedCnt = left;
    if (IsRevenge(stage, req)) return NET_RESULT::RES_SUCCESS;
    if (!hunted || hunted->strStage != stage.Code || left == 0) return NET_RESULT::RES_FAILED;
    left -= 1;
    res.byWantedCnt = left;
    return NET_RESULT::RES_SUCCESS;
}

// As many keepsakes as the poster says; one was found in the battle. The better he hid, the sooner he has an
// awakening stone on him.
void PayBounty(const CStageData& stage, bool hasWon, BATTLE_REWARD_RES_S_TO_C& res) {
    if (!hasWon || hunt->wanted == 0) return;
    Row<CWantedData> hunted = WantedTbl::GetData(hunt->wanted);
    int promised = 0;
    ReadValue(hunted->strDesc, promised);
    res.aReward[0] = bag->Win(stage.aItemIcon[0], promised - 1);
    res.aReward[0].nOverlapedCnt = promised;
    constexpr int OneOf = 12;
    auto free = std::ranges::find(res.aReward, U16(0), &REWARD_S::wIdx);
    if (free != res.aReward.end() && Roll(OneOf) < hunted->nGrade) *free = bag->Win("Arousal00", 1);
}

const Mode bounties{{.type = eStageType::Wanted, .enter = TakeEntry, .end = PayBounty}};

}

static const Answers answers{
    [](const WANTEDINFO_REQ_C_TO_S&) { return WANTEDINFO_RES_S_TO_C{.tTime = I64(Now())}; },
    [](const WANTED_COUNT_RESET_REQ_C_TO_S&) {
        USER_DATA_S& data = player->data;
        if (!player->Pay(&USER_DATA_S::nGem, WantedSys::PriceOfEntries(data.byWantedResetCnt)))
            return Refused<WANTED_COUNT_RESET_RES_S_TO_C>(NET_RESULT::RES_NEED_MORE_GEM);
        data.byWantedResetCnt += 1;
        data.byWantedCnt =
            User::MostEntries(WantedSys::Entries, eVipContentsType::eVCT_Wanted, data.nVipGrade);
        return WANTED_COUNT_RESET_RES_S_TO_C{
            .byWantedCnt = data.byWantedCnt, .byWantedResetCnt = data.byWantedResetCnt, .nGem = data.nGem};
    },
};
