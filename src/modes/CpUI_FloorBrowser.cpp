/*
 * Lets the player leaf through dungeons and their floors, and draws the chosen one. The choice
 * lives in a CDungeons object, which the browser only points to, so it must outlast the browser's
 * use of it. A touch first passes CanTouchTime, then changes the choice, and then the page is
 * drawn from it. Floors count from 0 inside and from 1 on the screen.
 */
#include "modes/CpUI_FloorBrowser.h"

#include "core/Utility.h"
#include "core/resources/SoundMgr.h"
#include "data/KW.h"
#include "platform/tasks/Clock.h"
#include "ui/CpTweenCmd.h"
#include "ui/MsgBox.h"
#include "world/StageContents.h"

REGISTER(CpUI_DungeonSlot)
REGISTER(CpUI_FloorBrowser)

namespace {

constexpr Color ActiveColor{1, 1, 1, 1}, InActiveColor{0.45f, 0.48f, 0.51f, 1};
constexpr Color SelectColor{0.98f, 0.66f, 0.086f, 1};

// The numbers stand in a row, the chosen one in its middle.
Vec3 PlaceAt(float fFloors) {
    constexpr float Gap = 125;
    return {fFloors * Gap, 0, -3};
}
constexpr float SelectSize = 1.4f;

}

Row<CStageData> CDungeons::Chosen() const {
    return Exists(m_nCurFloor) ? GetFloor(m_nCurDungeonType, m_nCurFloor) : nullptr;
}

Row<CStageData> CDungeons::Enter() const {
    // A floor that does not exist and one that is still locked get the same notice, and the caller
    // gets null.
    if (Row<CStageData> floor = Chosen(); floor && IsOpen(m_nCurFloor)) return floor;
    MsgBox::Notice(KW::Get("STR_MESSAGE_54"));
    return {};
}

void CDungeons::ChooseLowest() {
    int nLast = std::max(CountFloors(m_nCurDungeonType) - 1, 0);
    // The count of cleared floors is also the index of the first one not cleared: after three,
    // index 3, shown as floor 4. With all ten cleared, the last one, index 9, is taken; without
    // any floors the result is 0.
    m_nCurFloor = std::min(CountCleared(m_nCurDungeonType), nLast);
}

void CpUI_FloorBrowser::Show(CDungeons& dungeons) {
    m_Dungeons = &dungeons;
    // Only the first showing picks a floor; later ones keep what the player had chosen.
    if (std::exchange(dungeons.m_bFirstEnter, false)) dungeons.ChooseLowest();
    for (int i = 0; i < std::ssize(m_aDungeonListItem); ++i)
        Utility::SetTextWithFont(m_aDungeonListItem[i]->m_ulDungeonName, KW::Get(dungeons.aLook[i].strName));
    ShowDungeon();
    ShowFloor();
}

// Touches

bool CpUI_FloorBrowser::CanTouchTime() {
    constexpr float TouchDelay = 0.45f; // until the numbers stand still
    // A refused touch does not renew the wait, so quick tapping cannot block the buttons for good.
    if (Clock::RealTime() <= m_fTouchTime + TouchDelay) return false;
    m_fTouchTime = Clock::RealTime();
    return true;
}

void CpUI_FloorBrowser::BtnDownAndSelectDungeon(int nDungeonKind) {
    if (!CanTouchTime() || nDungeonKind == m_Dungeons->m_nCurDungeonType) return;
    SoundMgr::PlayUIEffectSound("asnd_ObjectSelect");
    m_Dungeons->m_nCurDungeonType = nDungeonKind;
    // Progress differs between dungeons, so the old floor number means nothing in the new one.
    m_Dungeons->ChooseLowest();
    ShowDungeon();
    ShowFloor();
}

void CpUI_FloorBrowser::MoveBy(int nFloors) {
    if (!CanTouchTime()) return;
    SoundMgr::PlayUIEffectSound("asnd_ObjectSelect");
    // At either end the sound is heard, but nothing moves.
    if (!m_Dungeons->Exists(m_Dungeons->m_nCurFloor + nFloors)) return;
    m_Dungeons->m_nCurFloor += nFloors;
    // The labels must carry their new numbers before SlideNumbers moves them.
    ShowFloor();
    SlideNumbers(nFloors);
}

// What there is to see

void CpUI_FloorBrowser::ShowDungeon() {
    int nChosen = m_Dungeons->m_nCurDungeonType;
    for (int i = 0; i < std::ssize(m_aDungeonListItem); ++i) {
        CpUI_DungeonSlot& slot = *m_aDungeonListItem[i];
        slot.m_utSelectArrow->SetActive(i == nChosen);
        slot.m_usSelectBackGround->SetTint(i == nChosen ? ActiveColor : InActiveColor);
    }
    const CDungeons::CLook& look = m_Dungeons->aLook[nChosen];
    CpTweenCmd::Texture(m_utDungeon, "UITexture_Labyrinth", look.strPicture);
    Utility::SetTextWithFont(m_ulDungeonName, KW::Get(look.strName));
    // Not every dungeon has an effect; without a key the text is emptied, so that the previous
    // dungeon's does not stay.
    Utility::SetTextWithFont(m_ulDungeonEffect, look.strEffect.empty() ? "" : KW::Get(look.strEffect));
}

void CpUI_FloorBrowser::ShowFloor() {
    int nFloor = m_Dungeons->m_nCurFloor;
    ShowNumber(m_ulPrevFloor, nFloor - 1, ActiveColor);
    ShowNumber(m_ulSelectFloor, nFloor, SelectColor);
    ShowNumber(m_ulNextFloor, nFloor + 1, ActiveColor);
    m_goPrev->SetActive(m_Dungeons->Exists(nFloor - 1));
    m_goNext->SetActive(m_Dungeons->Exists(nFloor + 1));
    m_utClearMark->SetActive(m_Dungeons->IsCleared(nFloor));
    m_usEnter->SetPicture(m_Dungeons->IsOpen(nFloor) ? "Button" : "ButtonGray");
    Row<CStageData> floor = m_Dungeons->Chosen();
    // Without a floor, the name, power and foes below keep what they showed.
    if (!floor) return;
    Utility::SetTextWithFont(m_ulFloorName, floor->Name[CurLanguage]);
    Utility::SetTextWithFont(m_ulPower, ToText(floor->nPower, "n0"));
    StageContents::ShowFoes(m_aUnitIcon, *floor);
}

void CpUI_FloorBrowser::ShowNumber(const Ref<Label>& label, int nFloor, const Color& color) {
    label->SetActive(m_Dungeons->Exists(nFloor));
    // Locked floors are grey, even the chosen one in the middle.
    label->SetTint(m_Dungeons->IsOpen(nFloor) ? color : InActiveColor);
    Utility::SetTextWithFont(label, Format(KW::Get(m_Dungeons->strFloor), nFloor + 1));
}

// All numbers move on by one place. One leaves on one side, and one comes on the other.
void CpUI_FloorBrowser::SlideNumbers(int nDirection) {
    constexpr float Slides = 0.4f, Comes = 0.23f, Leaves = 0.15f;
    auto fSide = static_cast<float>(nDirection);
    auto slide = [](const Ref<Label>& label, float fFrom, float fTo, float fDuration) {
        label->Owner().SetPosition(PlaceAt(fFrom));
        CpTweenCmd::Position(label, fDuration, PlaceAt(fTo), 0, Curve::Linear);
    };
    auto grow = [](const Ref<Label>& label, float fFrom, float fTo) {
        label->Owner().SetScale(fFrom);
        CpTweenCmd::Scale(label, Slides, Vec3(fTo), 0, Curve::Linear);
    };
    // The numbers have already changed labels: going up, the former middle number now stands in
    // m_ulPrevFloor. So that label starts in the middle, large, and moves to x = -125 while it
    // shrinks.
    const Ref<Label>& before = nDirection > 0 ? m_ulPrevFloor : m_ulNextFloor;
    const Ref<Label>& coming = nDirection > 0 ? m_ulNextFloor : m_ulPrevFloor;
    slide(before, 0, -fSide, Slides);
    grow(before, SelectSize, 1);
    slide(m_ulSelectFloor, fSide, 0, Slides);
    grow(m_ulSelectFloor, 1, SelectSize);
    // Starts half a gap further out, at 187.5 when going up, and fades in on its way to 125.
    slide(coming, 1.5f * fSide, fSide, Comes);
    CpTweenCmd::SetAlpha(coming, coming, Comes, 1, 0);

    // A fourth label plays the number that leaves. From index 4 to 5, number 3 goes out: 5 - 2 *
    // 1. It moves on from one place beside the middle to two, and is gone from sight before the
    // slide ends. If there is no such floor, ShowNumber hides it.
    ShowNumber(m_ulSliderFloor, m_Dungeons->m_nCurFloor - 2 * nDirection, ActiveColor);
    slide(m_ulSliderFloor, -fSide, -2 * fSide, Slides);
    CpTweenCmd::SetAlpha(m_ulSliderFloor, m_ulSliderFloor, Leaves, 0, 1);
}
