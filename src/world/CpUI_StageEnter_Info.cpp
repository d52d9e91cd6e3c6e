/*
 * Fills the panel of a chosen stage from two sources, its table row and the player's own m_Data.
 * UpdateUI writes the values and leaves the buttons and the name to two helpers. Nothing but the
 * widgets is kept between calls, so it has to be called again when the stage changes.
 */
#include "world/CpUI_StageEnter_Info.h"

#include "battle/Stage.h"
#include "battle/stage/Stamina.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "heroes/UnitProfile.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "rewards/ShownReward.h"
#include "world/CpUI_StageInfo.h"
#include "world/StageContents.h"
#include "world/WorldMap.h"

REGISTER(CpUI_StageEnter_Info)

namespace {

constexpr int StagesUpToBoss = 10;

// Needs a chosen stage: Stage::m_Stage is dereferenced, so it must be set before UpdateUI is
// called.
const CStageData& Data() { return *Stage::m_Stage->tbl; }

}

void CpUI_StageEnter_Info::UpdateUI(bool bBlock) {
    const CStageData& stage = Data();
    const STAGE_DATA& data = Stage::m_Stage->m_Data;
    UpdateUI_BTN(bBlock);
    ShowName();
    m_usRank->SetPicture(CpUI_StageInfo::GetStarName(data.byRank));

    m_usGague->SetFillAmount(ShareOf(static_cast<float>(data.wExp), static_cast<float>(stage.nDungeonExp)));
    Utility::SetTextWithFont(m_ulDungeonExp, fmt::format("{} / {}", data.wExp, stage.nDungeonExp));
    Utility::SetTextWithFont(m_ulMaxInfo,
                             Format(KW::Get("STR_STAGEINFO_LEVEL"), stage.nLimitLv, data.byLevel));
    Utility::SetTextWithFont(m_ulQuickBattleCnt, Format(KW::Get("STR_STAGEINFO_TICKETS"), stage.nBattleTicket,
                                                        User::GetItemCnt(ItemTbl::GetData("RaidTick0"))));
    Utility::SetTextWithFont(m_ulEnterBtnDesc_1,
                             Format(KW::Get("STR_MESSAGE_27_19"), ToText(stage.nPower, "n0")));
    Utility::SetTextWithFont(m_ulCost, Stage::CurPrice());

    StageContents::ShowFoes(m_RewardUnit, stage);
    StageContents::ShowPrizes(m_RewardItem, stage);
    ShownReward::Of(stage.nMaxlv_Kind, stage.Maxlv_Code, stage.nMaxlv_Count)
        .ShowOn(m_RewardMaxItem, m_RewardMaxUnit);
}

// What a press on a grey button does is up to its command.
void CpUI_StageEnter_Info::UpdateUI_BTN(bool bBlock) {
    for (const Ref<Sprite>& button : {m_usEnter, m_usQuickBattle, m_usQuickBattle_5})
        button->SetPicture(bBlock ? "ButtonGray" : "Button");
    // An open stage gets an empty text, which wipes the reason left by a locked one.
    Utility::SetTextWithFont(m_ulLocked, bBlock ? WorldMap::WhyLocked(Data()) : "");
}

void CpUI_StageEnter_Info::ShowName() {
    const List<Shared<CStage>>& stages = User::CurArea->aStage;
    auto found = std::ranges::find(stages, Data().wIdx, [](auto& stage) { return stage->tbl->wIdx; });
    // A stage outside the current area has no place in it; name and element picture then stay as
    // they were.
    if (found == stages.end()) return;
    // Counted from 1: the third stage shows 3, the tenth and the twentieth BOSS.
    auto nPlace = found - stages.begin() + 1;
    Utility::SetTextWithFont(m_ulStageName,
                             fmt::format("[FFFFFF]{}-{} [ffaa00]{}", User::CurArea->tbl->areaNumber,
                                         nPlace % StagesUpToBoss == 0 ? "BOSS" : ToText(nPlace),
                                         Data().Name[CurLanguage]));
    Utility::ResizeLabel(m_ulStageName, 700);
    m_usAttr->SetPicture(UnitProfile::Get_AttributeSpr_L(Data().attribute));
    const Object& name = m_ulStageName->Owner();
    float fNameWidth = static_cast<float>(m_ulStageName->Width()) * name.Scale().x;
    // Puts the picture to the left of the name with a gap of 8, both taken as centred. A name at x
    // 0, 300 wide after scaling, and a picture of 40 give -178: its right edge is at -158, the
    // name's left at -150.
    m_usAttr->Owner().SetX(name.Position().x - (fNameWidth + static_cast<float>(m_usAttr->Width())) / 2 - 8);
}
