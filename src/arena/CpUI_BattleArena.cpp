/*
 * Runs the arena's main window: the player's standing, his opponents, the fights left and the
 * waiting time between them. Show opens it, celebrates a better class and has UpdateUI redraw the
 * parts from User and BattleArena; OnUpdate follows the clock in between. Closing it also closes
 * the arena's other windows and lets offers appear again.
 */
#include "arena/CpUI_BattleArena.h"

#include "arena/BattleArena.h"
#include "arena/CpUI_Area_BattleArena.h"
#include "arena/CpUI_BattleArenaUserInfo.h"
#include "arena/CpUI_BattleArena_Preview.h"
#include "arena/CpUI_BattleArena_Rank.h"
#include "arena/CpUI_BattleArena_Record.h"
#include "arena/CpUI_BattleArena_UserInfo.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "data/tables/VipTbl.h"
#include "lobby/NewAlram.h"
#include "party/Party.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "store/Package.h"
#include "ui/CpTweenCmd.h"
#include "ui/CpUIList.h"
#include "ui/Figures.h"
#include "ui/Rows.h"
#include "ui/TimeLeft.h"
#include "world/RankingRows.h"

REGISTER(CpUI_BattleArena_PartyInfo)
REGISTER(CpUI_BattleArena)

namespace {

using enum BattleArena::eInitType;

// Changes the looks only; whether a press is taken depends on the button's collider.
void ShowAsOpen(const Ref<Sprite>& button, bool bOpen) {
    button->SetPicture(bOpen ? "Button" : "ButtonGray");
}

}

// An opponent

void CpUI_BattleArena_PartyInfo::UpdateUI(const CBAUserInfo& info) {
    Shared<CUnitInfo> leader = info.m_Party.m_aParty[0]->Leader();
    m_cpParty->SetActive(static_cast<bool>(leader));
    if (leader) m_cpParty->UpdateUI(leader, true, true, true);
    Utility::SetTextWithFont(m_ulName, fmt::format("{} {}", AtLevel(info.nLv), info.strName), false);
    m_ulRank_Value->SetText(ToText(info.nRank, "n0"));
    // Counts as many parties as PartyCnt says, which UpdateUI_PartyInfo has worked out anew before
    // the opponents are drawn.
    m_ulPowerValue->SetText(ToText(Party::GetPower(info.m_Party, BattleArena::PartyCnt), "n0"));
    ShowAsOpen(m_usBtn, !BattleArena::Check_InitBtn(CNT));
}

// The window

void CpUI_BattleArena::Show(bool bShow) {
    if (bShow) {
        // Asked before Open, because afterwards m_This is set whether the window is new or was
        // there already.
        bool bNew = !m_This;
        if (!Open()) return;
        BattleArena::ArenaClassUp();
        // Whoever comes for the first time fights with the party of his adventures.
        if (bNew && Party::Check_FirstEnter(eParty::BattleArena))
            Party::ProcFirstUIParty(eParty::BattleArena);
        // Drawn only after the first party has been taken over, so that its power is already the
        // right one.
        UpdateUI();
        using enum eTutorial_1;
        Tutorial::StartTutorialAfter(Battle_Arena_0, Battle_Arena_0, Battle_Arena_1);
        return;
    }
    // A window that isn't open leaves the others, and m_bStandby, as they are.
    if (!m_This) return;
    Close(true);
    CpUI_BattleArenaUserInfo::Show(false);
    CpUI_BattleArena_Rank::Show(false, CpUI_BattleArena_Rank::eUIState::Rank);
    CpUI_BattleArena_Record::Show(false);
    CpUI_Area_BattleArena::Show(false);
    CpUI_BattleArena_UserInfo::Show(false, CpUI_BattleArena_UserInfo::eInfoType::RANK, -1);
    CpUI_BattleArena_Preview::Show(false, -1);
    // Ends what Celebrate began: as long as the arena is the current state, the effect itself
    // leaves this flag set when it is destroyed.
    Package::m_bStandby = false;
}

void CpUI_BattleArena::OnCreated() {
    constexpr float x = 315, y = 140, Pitch = 90;
    MakeRows<CpUI_BattleArena_PartyInfo>(m_upTargetList, "pf_BattleArena_Target_Slot_0", m_cpTarget);
    // The slots go downwards from 140 in steps of 90: the second is at 50 and the fifth at -220.
    for (int i = 0; i < std::ssize(m_cpTarget); ++i)
        m_cpTarget[i]->Owner().SetPosition({x, y - Pitch * static_cast<float>(i), 0});
    for (const Ref<Picture>& gem : m_utGem) CpTweenCmd::Texture(gem, "UITexture_Icon_Item", "Icon_IGem00000");
    for (const Ref<Label>& price : m_ulGem) price->SetText(ToText(BattleArena::InitPrice));
}

void CpUI_BattleArena::UpdateUI() {
    if (!m_This) return;
    m_This->UpdateUI_MyInfo();
    // Has to come before UpdateUI_TargetList, since it renews BattleArena::PartyCnt, by which the
    // opponents' power is counted as well.
    m_This->UpdateUI_PartyInfo();
    m_This->UpdateUI_TargetList();
    m_This->UpdateUI_RemainInfo();
    UpdateUI_InitBtn();
    UpdateUI_Alram();
}

void CpUI_BattleArena::UpdateUI_MyInfo() {
    int nRank = User::BattleArenaData.nRanking;
    eBA_Class eClass = BattleArena::GetArenaClass(nRank);
    m_ulMyRank_Value->SetText(ToPlace(nRank));
    Utility::SetTextWithFont(m_ulMyRank_Grade, BattleArena::GetArenaClassString(eClass));
    CpTweenCmd::Texture(m_utArenaGrade, "UITexture_Icon_Rank", BattleArena::GetArenaClassSpriteName(eClass));
}

void CpUI_BattleArena::UpdateUI_PartyInfo() {
    BattleArena::CalcBattleArenaPartyCnt();
    m_ulJoinPartyPowerValue->SetText(
        ToText(Party::GetPower(*User::aParty[eParty::BattleArena], BattleArena::PartyCnt), "n0"));
}

void CpUI_BattleArena::UpdateUI_TargetList() {
    for (int i = 0; i < std::ssize(m_cpTarget); ++i)
        if (auto* enemy = EntryFor(m_cpTarget[i], BattleArena::m_aEnemy, i)) m_cpTarget[i]->UpdateUI(**enemy);
    // Both are needed: an empty list alone may also mean that no opponents are loaded, and then
    // the choice stays visible.
    bool bBest = BattleArena::m_aEnemy.empty() && User::BattleArenaData.nRanking == 1;
    m_goMaxRank->SetActive(bBest);
    m_goChoice->SetActive(!bBest);
}

void CpUI_BattleArena::UpdateUI_RemainInfo() {
    int nLeft = User::data.byBattleArenaCnt;
    int nMost = User::MostEntries(BattleArena::Fights, eVipContentsType::eVCT_BattleArena);
    // The colour is set back after the first number, so only that one turns red: with 0 of 5 left,
    // the text ends in "[FF0000]0[FFFFFF] / 5".
    Utility::SetTextWithFont(m_ulCountValue,
                             fmt::format("{} {}{}[FFFFFF] / {}", KW::Get("STR_BA_CHALLENGENUMBER"),
                                         nLeft == 0 ? "[FF0000]" : "[FFFFFF]", nLeft, nMost));
    const BATTLE_ARENA_DATA& arena = User::BattleArenaData;
    ShowAsOpen(m_usSeasonGiftBtn, arena.bySeasonRewardState == 1 && arena.nSeasonOldRanking >= 1);
}

void CpUI_BattleArena::UpdateUI_InitBtn() {
    if (!m_This) return;
    bool bCoolTime = BattleArena::Check_InitBtn(Cooltime), bNoneLeft = BattleArena::Check_InitBtn(Remain);
    m_This->m_goCoolTime->SetActive(bCoolTime);
    m_This->m_goReady->SetActive(!bCoolTime);
    // The collider is switched together with the picture, so a gray button takes no press.
    m_This->m_usBtnCount->Owner().Get<Collider>()->SetEnabled(bNoneLeft);
    ShowAsOpen(m_This->m_usBtnCount, bNoneLeft);
}

void CpUI_BattleArena::UpdateUI_Alram() {
    if (m_This) m_This->m_usRecordAlram->SetActive(NewAlram::BattleArena);
}

void CpUI_BattleArena::OnUpdate() {
    // Keeps the state of the last frame to notice the moment when the waiting ends. The request
    // below therefore goes out once and not in each frame, and a window opened after the end sends
    // none.
    bool bWasCoolTime = std::exchange(m_bCoolTime, BattleArena::Check_InitBtn(Cooltime));
    if (m_bCoolTime) {
        std::int64_t nLeft = BattleArena::m_tCoolTime - User::RunningTime();
        m_ulCoolTimeValue->SetText(TimeOnClock(nLeft));
    } else if (bWasCoolTime) {
        BattleArena::SendBattleArenaCountUpdateReq(2, -1); // the server knows best whether it's over
        UpdateUI();
    }
}
