/*
 * Fills the victory screen in one pass from what Stage and RewardSys hold. UpdateUI() is the
 * entry, and its helpers ask for the stage type themselves to decide which parts are seen and
 * where they stand. The order counts for the rewards: ShowGold() sets the position that ShowExp()
 * mirrors. The way on comes from the table waysOn, which gives a stage type either a row of
 * buttons or one command for a touch.
 */
#include "rewards/result/Victory.h"

#include "battle/RewardSys.h"
#include "battle/Stage.h"
#include "battle/stage/Stamina.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "player/User.h"
#include "rewards/CpUI_Reward.h"
#include "rewards/result/Result.h"
#include "ui/CpTweenCmd.h"
#include "ui/PlaceInRow.h"

REGISTER(CpUI_Victory)

namespace {

using UI = CpUI_Victory;
using enum eStageType;

// Where the parts stand, and how high the frames are. Only the stages of the map need the room for heroes.
struct Heights {
    float fTitle, fFrame, fFrameHeight, fInset, fInsetHeight, fLine, fTouch;
};
constexpr Heights high{20, 230, 500, 198, 230, -182, -300};
constexpr Heights low{-20, 200, 400, 168, 250, -120, -160};

const Heights& HeightsOf(eStageType type) { return type == Normal || type == Tutorial ? high : low; }

// Buttons in a row, or a touch anywhere.
struct WayOn {
    eStageType type;
    // Pointers to members, since the table belongs to no window; this->*button finds the object in
    // the one at hand. An empty list means the touch.
    List<Ref<Object> UI::*> buttons;
    eCmd touch = eCmd::CNT;
    int nValue = 0;
};
const WayOn waysOn[] = {
    {Normal, {&UI::m_goWin_Lobby, &UI::m_goWin_Area, &UI::m_goWin_Continue, &UI::m_goWin_Next}},
    {Tutorial, {&UI::m_goWin_Lobby, &UI::m_goWin_Area, &UI::m_goWin_Continue, &UI::m_goWin_Next}},
    {Labyrinth, {&UI::m_goWin_Lobby, &UI::m_goWin_ToLabyrinth, &UI::m_goWin_Continue}},
    {EventDungeon, {&UI::m_goWin_Lobby, &UI::m_goWin_ToEventDungeon, &UI::m_goWin_Continue}},
    {DefenseDungeon, {&UI::m_goWin_Lobby, &UI::m_goWin_DefenseDungeon, &UI::m_goWin_Continue}},
    {Raid, {}, eCmd::OpenRaidInfo, 0},
    {RealTimeRaid, {}, eCmd::OpenRaidInfo, 11},
    {Wanted, {}, eCmd::ToWanted},
    {TrialTower, {}, eCmd::ToTrialTower},
};

void FadeIn(const Ref<Object>& part) { CpTweenCmd::SetAlpha(part, part, 0.2f, 1, 0.2f, 0, Curve::EaseIn); }

}

void CpUI_Victory::UpdateUI() {
    Result::ShowTitle(m_utTitle, "Img_BattleWin");
    Result::PlayVictory();
    // A rank above the number of stars, 3, counts as none and not as full: rank 2 lights two, rank
    // 4 hides m_goRank.
    int nStars = RewardSys::m_byClearRank <= std::ssize(m_Win_Rank) ? RewardSys::m_byClearRank : 0;
    m_goRank->SetActive(nStars > 0);
    for (int i = 0; i < std::ssize(m_Win_Rank); ++i) m_Win_Rank[i]->SetActive(i < nStars);
    UpdateUI_Win_LayOut();
    UpdateUI_Win_UnitExp();
    m_goUserInfo->SetActive(Stage::StageType() == Normal);
    m_goUserInfo->UpdateUI();
    ShowStageMaxReward();
    ShowGold();
    ShowExp();
    ShowWayOn();
    FadeIn(&Owner());
}

void CpUI_Victory::UpdateUI_Win_LayOut() {
    const Heights& heights = HeightsOf(Stage::StageType());
    m_goTitle->SetY(heights.fTitle);
    m_usBgFrame_0->Owner().SetY(heights.fFrame);
    m_usBgFrame_0->SetHeight(heights.fFrameHeight);
    m_usBgFrame_1->Owner().SetY(heights.fInset);
    m_usBgFrame_1->SetHeight(heights.fInsetHeight);
    m_usBgLine->Owner().SetY(heights.fLine);
    CpUI_Reward::m_This->m_upTouchScreen->m_usTouchScreen->Owner().SetY(heights.fTouch);
}

void CpUI_Victory::UpdateUI_Win_UnitExp() {
    m_goUnitExp->SetActive(Stage::StageType() == Normal);
    int nHeroes =
        CpUI_QBExpResult_Item::ShowParty(m_aCpUnitExp, CpUI_Reward::m_aUnitExp, CpUI_Reward::m_aLvUp);
    for (int i = 0; i < nHeroes; ++i) m_aCpUnitExp[i]->Owner().SetX(PlaceInRow(i, nHeroes, 120));
}

void CpUI_Victory::ShowStageMaxReward() {
    m_goStageMaxLvReward->SetActive(Stage::StageType() == Normal);
    m_goStageMaxLvReward->UpdateUI();
}

// It comes with the rewards and is slammed onto the paper.
void CpUI_Victory::ShowGold() {
    constexpr float Appears = 2.4f, Slam = 0.15f;
    constexpr Vec3 besideExp{-157, 0, 0}, below{235, -110, 0};
    m_goRewardInfo->SetActive(false);
    // Set before the return below, since ShowExp() reads this position even when there is no gold.
    m_goRewardInfo->SetPosition(Stage::StageType() == Normal ? besideExp : below);
    if (RewardSys::m_nGold <= 0) return;
    CpTweenCmd::Active(m_goRewardInfo->Parent(), m_goRewardInfo, true, Appears);
    // These wait until it is there.
    m_goRewardInfo->SetScale(3);
    CpTweenCmd::Scale(m_goRewardInfo, Slam, Vec3(1), 0, Curve::EaseIn);
    // First to 0 in no time, then to 1 within Slam, in step with the scale going from 3 to 1.
    CpTweenCmd::Alpha(m_goRewardInfo, 0, 0);
    CpTweenCmd::Alpha(m_goRewardInfo, Slam, 1, 0, Curve::EaseIn);
    m_ulRewardValue->SetText("+0");
    Result::CountUp(m_ulRewardValue, "+", RewardSys::m_nGold);
}

// On the other side of the middle than the gold.
void CpUI_Victory::ShowExp() {
    Vec3 gold = m_goRewardInfo->Position();
    // With the gold at x -157 this lands at 157, with the gold at 235 it lands at -235; height and
    // depth stay the same.
    m_goRewardExp->SetPosition({-gold.x, gold.y, gold.z});
    m_goRewardExp->SetActive(RewardSys::m_nExp >= 1);
    m_Win_Exp->SetText("");
    Result::CountUp(m_Win_Exp, fmt::format("{} [FEB100]+", KW::Get("STR_EXPLORE_EXP")), RewardSys::m_nExp);
}

void CpUI_Victory::ShowWayOn() {
    constexpr int ToLobby = 2;
    const Ref<CpUI_TouchScreen>& touch = CpUI_Reward::m_This->m_upTouchScreen;
    // The buttons of all ways are hidden first, as ways share some of them and the row shown last
    // may have been another's. A stage type that isn't in the table then gets neither buttons nor
    // a touch.
    for (const WayOn& way : waysOn)
        for (Ref<Object> UI::*button : way.buttons) (this->*button)->SetActive(false);
    auto way = std::ranges::find(waysOn, Stage::StageType(), &WayOn::type);
    if (way == std::end(waysOn)) return;
    // Must come before the buttons are placed: with m_bLobbyEvent set, the touch replaces the row,
    // which stays hidden.
    if (way->type == Normal && RewardSys::m_bLobbyEvent)
        return touch->Show(eCmd::SC_ButtonCombine, {ToLobby, 0});
    if (way->buttons.empty()) return touch->Show(way->touch, {way->nValue});
    for (std::size_t i = 0; i < way->buttons.size(); ++i)
        Result::ShowAt(this->*way->buttons[i],
                       way->buttons.size() == 4 ? Result::FourButtons[i] : Result::ThreeButtons[i]);
    Utility::SetTextWithFont(m_ulPrice, Stage::CurPrice());
    // It goes on by itself already.
    bool bReplays = User::bAutoReplay && (way->type == Labyrinth || way->type == EventDungeon);
    // Set either way, so that a button greyed by one result can be pressed again in the next.
    // Normal stages keep it ready even with bAutoReplay on.
    Result::SetReady(m_goWin_Continue->Get<Sprite>(), !bReplays);
}
