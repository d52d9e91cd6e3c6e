/*
 * Shows a tower much higher than the screen with a few groups of doors and wall tiles that are
 * used again as the pages turn. Show begins at the page of the player's record; Turn brings a
 * group round to the other end, fills it for its new page and lets Stand slide everything into
 * place. UpdateFloors, Stand and Turn find a group by the page number modulo the number of groups,
 * so their reckoning has to stay the same. The chosen floor is kept in
 * TrialTower::m_CurTrialTowerData, which UpdateInfo sets.
 */
#include "modes/CpUI_TrialTower.h"

#include "core/Utility.h"
#include "core/debug/CpDebug.h"
#include "data/KW.h"
#include "data/tables/VipTbl.h"
#include "platform/anim/Tween.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "ui/CpTweenCmd.h"
#include "ui/TimeLeft.h"
#include "world/StageContents.h"

REGISTER(CpUI_TrialTower)
REGISTER(CpUI_TrialTower_Slot)

namespace {

// The division drops a remainder, so Floors has to be a multiple of PerPage or the topmost floors
// would have no page.
constexpr int PerPage = 5, Pages = TrialTower::Floors / PerPage;

// What is seen of the parts that take turns: 0 is below the screen, 1 on it, 2 above.
constexpr float TileHeight = 662, PageHeight = 700;
// The three places are at -1025, -363 and 299; Turn also uses the ones just beyond them, -1 and 3.
Vec3 TilePlace(int nPlace) { return {-288, -1025 + TileHeight * nPlace, 0}; }
Vec3 FloorsPlace(int nPlace) { return {0, PageHeight * (nPlace - 1), 0}; }

// The doors wind around the tower; each page goes on where the one below it ends.
Vec2 StepAt(int nPage, int nPlace) {
    // Even pages use the first row and odd pages the second.
    constexpr Vec2 steps[2][PerPage] = {
        {{-295, -346}, {-108, -212}, {-297, -88}, {-463, 45}, {-289, 171}},
        {{-105, -347}, {-287, -218}, {-464, -90}, {-287, 40}, {-103, 163}},
    };
    // What follows the last door is the first door of the next page, one page height further up.
    // From page 0 that is (-105, -347 + 700), so the stairs of the fifth door lead to (-105, 353).
    if (nPlace == PerPage) return StepAt(nPage + 1, 0) + Vec2(0, PageHeight);
    return steps[nPage % 2][nPlace];
}
constexpr Vec2 StairsLead(187, 130); // as they are drawn

// The background sinks while the player climbs.
struct LAYER {
    // A pointer to the member, so that one constant table can serve without a window; Stand
    // applies it to this.
    Ref<Object> CpUI_TrialTower::*part;
    Vec3 vGround;
    float fTurn, fJump; // by a page: one that is turned, and one that the window opens at
};
constexpr LAYER Layers[] = {
    {&CpUI_TrialTower::m_utStoneIsland, {-59, 253, 0}, 40, 40},
    {&CpUI_TrialTower::m_utMountine, {249, -213, 0}, 80, 80},
    {&CpUI_TrialTower::m_utTree, {-497, -373, 0}, 160, 180},
};

// By level: the harder the tower, the later the hour and the worse the weather.
constexpr Color Moods[] = {{0, 0, 0, 0}, {0.08f, 0.1f, 0.42f, 0.42f}, {0.02f, 0.16f, 0.24f, 0.48f}};

// Floors count from 0 and those below the record are won, so exactly the floor with the record's
// number is open.
bool IsOpen(int nFloor) { return nFloor == TrialTower::Record(); }

}

// Every fifth floor has its boss, and a door that says so.
void CpUI_TrialTower_Slot::UpdateUI(int nFloor) {
    constexpr int Closed = 0, Open = 2, Cleared = 3, OfBoss = 4;
    // With a record of 4, floor 3 is cleared and gets picture 03. Floor 4 is open and the fifth of
    // its page, so 2 + 4 gives picture 06.
    int nDoor = nFloor < TrialTower::Record() ? Cleared : IsOpen(nFloor) ? Open : Closed;
    if (nFloor % PerPage == PerPage - 1) nDoor += OfBoss;
    m_nFloor = nFloor;
    m_usFloorClear->SetPicture(fmt::format("Frame_Trialtower_{:02}", nDoor));
    m_goEffect->SetActive(IsOpen(nFloor));
    m_ulFloorIdx->SetText(std::to_string(nFloor + 1));
    std::string_view strReward = TrialTower::FloorAt(nFloor)->aItemIcon[0];
    if (Row<CItemData> reward = ItemTbl::GetData(strReward))
        CpTweenCmd::Texture(m_utReward, "UITexture_Icon_Item", reward->iconResCode);
    else
        CpDebug::Log(fmt::format("코드 오류:{} {}", nFloor, strReward));
}

void CpUI_TrialTower::Show(bool bShow) {
    if (!bShow) return Hide();
    if (Open()) m_This->UpdateTower();
}

void CpUI_TrialTower::Refresh() {
    if (IsShow()) m_This->UpdateNews();
}

void CpUI_TrialTower::UpdateTower() {
    m_goModeSelect->SetActive(false);
    // Once every floor is won the record lies one past the last floor, so the last one is shown
    // instead.
    int nFloor = std::min(TrialTower::Record(), TrialTower::Floors - 1);
    m_nPage = nFloor / PerPage;
    m_usMood->SetTint(Moods[static_cast<int>(TrialTower::m_eTrialTowerLevel)]);
    // Reckoned from the ground each time, so nothing is left over from earlier turns. On page 2
    // the tree stands at -373 - 2 * 180 = -733.
    for (std::size_t i = 0; i < std::size(Layers); ++i)
        m_aLayer[i] = Layers[i].vGround - Vec3(0, Layers[i].fJump * static_cast<float>(m_nPage), 0);
    Stand(0);
    // This has to come before UpdateNews, whose UpdateFloors reads the chosen floor. The slots may
    // still carry the numbers of another page here; UpdateFloors sets the marks again once they
    // have their new ones.
    UpdateInfo(TrialTower::FloorAt(nFloor));
    UpdateNews();
}

void CpUI_TrialTower::UpdateNews() {
    // The pages below and above are filled too, so that their doors are ready when they slide in.
    for (int nPage : {m_nPage - 1, m_nPage, m_nPage + 1}) UpdateFloors(nPage);
    constexpr int EveryDay = 5;
    int nLeft = TrialTower::EntriesLeft();
    std::string_view strColor = nLeft > 0 ? "" : "[ff0000]";
    auto show = [&](auto& label, std::string_view strText) {
        Utility::SetTextWithFont(label, fmt::format("{}{}", strColor, strText));
    };
    show(m_ulTryCntDesc, KW::Get("STR_MESSAGE_29"));
    show(m_ulTryCnt,
         fmt::format("{}/{}", nLeft, User::MostEntries(EveryDay, eVipContentsType::eVCT_TrialTower)));
    Utility::SetTextWithFont(m_ulModeSelect, TrialTower::NameOf(TrialTower::m_eTrialTowerLevel));
}

void CpUI_TrialTower::UpdateInfo(Row<CStageData> floor) {
    TrialTower::m_CurTrialTowerData = floor;
    // The floor is read without a check from here on, so it must not be null.
    int nFloor = TrialTower::FloorOf(*floor);
    for (auto& slot : m_CpUI_TrialTower_Slot) slot->m_usSelect->SetActive(slot->m_nFloor == nFloor);
    StageContents::ShowFoes(m_CpUI_UnitIcon, *floor);
    StageContents::ShowPrizes({&m_CpUI_ItemSlot, 1}, *floor);
    m_utClear->SetActive(nFloor < TrialTower::Record());
    m_usButton->SetPicture(IsOpen(nFloor) ? "Button" : "ButtonGray");
    Utility::SetTextWithFont(m_ulStageName, floor->Name[CurLanguage]);
    Utility::SetTextWithFont(m_ulForbid, TrialTower::TrialConditionString());
    m_ulPower->SetText(ToText(floor->nPower, "n0"));
    constexpr int RewardCount = 6;
    m_ulRewardCnt->SetText(fmt::format("X {}", floor->aEventRate[RewardCount]));
}

void CpUI_TrialTower::UpdateFloors(int nPage) {
    // Adding 1 keeps page -1 from giving a negative index. It also agrees with Stand, where the
    // current page is at place 1 and takes the part m_nPage + 1.
    int nGroup = (nPage + 1) % std::ssize(m_goTowerEntrance);
    m_goTowerEntrance[nGroup]->SetActive(nPage >= 0 && nPage < Pages);
    // Below the first page and above the last there are no floors to look up.
    if (!m_goTowerEntrance[nGroup]->IsActiveSelf()) return;
    for (int i = 0; i < PerPage; ++i) {
        CpUI_TrialTower_Slot& slot = *m_CpUI_TrialTower_Slot[nGroup * PerPage + i];
        // The drawn stairs are stretched to reach the next door, and mirrored when it lies to the
        // left. On page 0 the first way is (187, 134), a scale of about (1, 1.03); the second is
        // (-189, 124), about (-1.01, 0.95).
        Vec2 place = StepAt(nPage, i), way = (StepAt(nPage, i + 1) - place) / StairsLead;
        slot.Owner().SetPosition(Vec3(place, 0));
        slot.m_goStairs->SetScale(Vec3(way, 1));
        slot.UpdateUI(nPage * PerPage + i);
        slot.m_usSelect->SetActive(slot.m_nFloor == TrialTower::FloorOf(*TrialTower::m_CurTrialTowerData));
    }
}

// Turning pages

void CpUI_TrialTower::Stand(float fDuration) {
    auto move = [&](const Ref<Object>& part, const Vec3& place) {
        TweenPosition::Begin(part, fDuration, place)->SetCurve(Curve::EaseOut);
    };
    for (int nPlace = 0; nPlace < std::ssize(m_utTexture); ++nPlace) {
        // The same index is used for the tile and for the group of doors, so both arrays need the
        // same length.
        auto nPart = (m_nPage + nPlace) % m_utTexture.size();
        move(&m_utTexture[nPart]->Owner(), TilePlace(nPlace));
        move(m_goTowerEntrance[nPart], FloorsPlace(nPlace));
    }
    for (std::size_t i = 0; i < std::size(Layers); ++i) move(this->*Layers[i].part, m_aLayer[i]);
    m_goUp->SetActive(m_nPage + 1 < Pages);
    m_goDown->SetActive(m_nPage > 0);
}

// What sinks out of sight below comes again from above, and the other way round.
void CpUI_TrialTower::Turn(int nStep) {
    if (m_nPage + nStep < 0 || m_nPage + nStep >= Pages) return;
    Stand(0); // the last turn may still be on its way
    m_nPage += nStep;
    int nPlace = 1 + nStep;
    // This is the part that has just gone out of sight. Going up, nStep is 1 and nPlace 2: it is
    // put at place 3, beyond the top, and Stand then slides it down to 2. Going down, it starts at
    // -1 and rises to 0.
    auto nPart = (m_nPage + nPlace) % m_utTexture.size();
    m_utTexture[nPart]->Owner().SetPosition(TilePlace(nPlace + nStep));
    m_goTowerEntrance[nPart]->SetPosition(FloorsPlace(nPlace + nStep));
    // The new neighbour, not the page that is turned to: that one was filled when it was the
    // neighbour itself.
    UpdateFloors(m_nPage + nStep);
    for (std::size_t i = 0; i < std::size(Layers); ++i)
        m_aLayer[i].y -= Layers[i].fTurn * static_cast<float>(nStep);
    constexpr float Duration = 0.5f;
    Stand(Duration);
}

void CpUI_TrialTower::TurnPage(int nStep) {
    if (m_This) m_This->Turn(nStep);
}

void CpUI_TrialTower::OnPress(const TouchInfo& touch) {
    m_fPressed = Clock::RealTime();
    m_fPressedAt = touch.place.y;
}

void CpUI_TrialTower::OnRelease(const TouchInfo& touch) {
    constexpr float Longest = 1, Settling = 0.6f, Shortest = 100;
    float fWay = m_fPressedAt - touch.place.y, fNow = Clock::RealTime();
    // A swipe takes less than a second, covers at least 100 and must have begun after the last one
    // settled. It is the moment of the press that counts, so a finger put down during the slide
    // turns nothing.
    if (m_fPressed < m_fNextSwipe || fNow - m_fPressed >= Longest || std::abs(fWay) < Shortest) return;
    // Settling is a little longer than the half second that Turn takes for its slide.
    m_fNextSwipe = fNow + Settling;
    Turn(fWay > 0 ? 1 : -1);
}

void CpUI_TrialTower::OnUpdate() {
    std::int64_t nLeft = std::max<std::int64_t>(TrialTower::m_tTrialTime - User::RunningTime(), 0);
    // The exchange stores the new value and gives back the old one, so the text is made again only
    // when the number of seconds has changed.
    if (std::exchange(m_nSecondsLeft, nLeft) != nLeft)
        Utility::SetTextWithFont(m_ulResettime, TimeLeft(nLeft));
}

// The buttons

void CpUI_TrialTower::SelectFloor(int nPlace) {
    // nPlace counts the doors of the current page from 0: place 3 on page 2 is floor 13, which its
    // door shows as 14.
    if (m_This) m_This->UpdateInfo(TrialTower::FloorAt(m_This->m_nPage * PerPage + nPlace));
}

void CpUI_TrialTower::ModeSelect(int nValue) {
    // 0 opens or closes the choice of levels, and the levels themselves come as 1 to CNT, which is
    // why CNT is still allowed.
    if (!m_This || nValue < 0 || nValue > static_cast<int>(TrialTower::eTrialTowerLevel::CNT)) return;
    const Ref<Object>& levels = m_This->m_goModeSelect;
    if (nValue == 0) {
        levels->SetActive(!levels->IsActiveSelf());
        // Both functions look at m_This anew, since the window may be gone by the time they are
        // called. ModeSelect(0) toggles, so it closes the choice only while the first function
        // holds.
        return OverScreen::Add([] { return m_This && m_This->m_goModeSelect->IsActive(); },
                               [] { ModeSelect(0); });
    }
    TrialTower::m_eTrialTowerLevel = static_cast<TrialTower::eTrialTowerLevel>(nValue - 1);
    // This also closes the choice and goes back to the page of the record.
    m_This->UpdateTower();
}
