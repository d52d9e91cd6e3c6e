/*
 * Records what each fighter did in a battle and shows it in a window with a tab for each recorded
 * battle. MakeNextStatistics copies both sides from UnitMgr into the next slot of m_aBattle; the
 * window later reads only these copies, so it doesn't need the units any more. Statistics::Show
 * checks the slot and passes it to the window, whose UpdateUI fills both sides by ShowSide and
 * then sets the tabs.
 */
#include "battle/Statistics.h"

#include "battle/units/UnitMgr.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "heroes/CpUI_UnitIcon.h"
#include "ui/CpTweenCmd.h"
#include "ui/Window.h"

namespace {

constexpr int Battles = 5, Counters = static_cast<int>(eStatistic::CNT);

// Somebody as he was when the battle ended; without info nobody stood there.
struct CFighter {
    Shared<CUnitInfo> info;
    Array<float, Counters> aStatistic{};
};
using CSide = Array<CFighter, 6>; // by ePartyPos
struct CBattle {
    CSide aAlly, aEnemy;
};
Array<CBattle, Battles> m_aBattle;
int m_nCurCnt = 0; // battles since Init, also those that aren't kept

bool IsKept(int nIdx) { return nIdx >= 0 && nIdx < Battles; }

// The getter is passed in, so that one loop serves allies and enemies.
void Take(CSide& side, Ref<CUnit> (*unitAt)(ePartyPos)) {
    for (std::size_t i = 0; i < side.size(); ++i) {
        // Emptied first, so that a place without a live unit doesn't keep the fighter of an
        // earlier recording.
        side[i] = {};
        Ref<CUnit> unit = unitAt(static_cast<ePartyPos>(i));
        // A new CUnitInfo is made from the unit's own, so what happens to the unit later doesn't
        // change the record.
        if (IsLive(unit)) side[i] = {Shared<CUnitInfo>::Make(*unit->m_UnitInfo), unit->m_aStatistic};
    }
}

}

class CpUI_Statistics_Item : public Component {
public:
    Ref<CpUI_UnitIcon> m_UnitIcon;
    Array<Ref<Label>, Counters> m_ulStatistics; // by eStatistic
    FIELDS(m_UnitIcon, m_ulStatistics)
};
REGISTER(CpUI_Statistics_Item)

class CpUI_Statistics : public Window<CpUI_Statistics> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "Statistics_UI", .eRoot = eUIRoot::Normal, .vPos{0, -85, 0}, .bFadeIn = false};

    static void Show(int nIdx);
    static void Hide();
    static void Leave() { Hide(); }

    Ref<Object> m_Box;
    Array<Ref<Label>, Counters> m_aTitle;
    Array<Ref<CpUI_Statistics_Item>, 6> m_aItem_Ally, m_aItem_Enemy;
    Array<Ref<Sprite>, Battles> m_aTab_Bg;
    Array<Ref<Label>, Battles> m_aTab_Text;
    FIELDS(m_Box, m_aTitle, m_aItem_Ally, m_aItem_Enemy, m_aTab_Bg, m_aTab_Text)

private:
    void UpdateUI(int nIdx);
};
REGISTER(CpUI_Statistics)

namespace {

void ShowSide(const CSide& side, const Array<Ref<CpUI_Statistics_Item>, 6>& items, const Color& outline) {
    constexpr Color Best{1, 1, 1, 1}, Usual{0.75f, 0.75f, 0.75f, 1};
    // Starts at zero, so a counter in which nobody did anything has a best of 0, and nobody is
    // marked for it.
    Array<float, Counters> best{};
    for (const CFighter& fighter : side)
        for (int i = 0; i < Counters; ++i) best[i] = std::max(best[i], fighter.aStatistic[i]);

    // Rows are filled without gaps: fighters at places 0, 2 and 5 get rows 0, 1 and 2, and the
    // loop at the end hides rows 3 to 5.
    std::size_t nItem = 0;
    for (const CFighter& fighter : side) {
        if (!fighter.info || !fighter.info->IsValid() || fighter.info->IsPet()) continue;
        CpUI_Statistics_Item& item = *items[nItem++];
        item.SetActive(true);
        item.m_UnitIcon->UpdateUI(fighter.info, true, true, true);
        for (int i = 0; i < Counters; ++i) {
            // The best was copied from one of these values, so comparing floats for equality
            // works. Whoever shares it is marked too: of 300, 500 and 500, both with 500 are.
            bool bBest = best[i] > 0 && fighter.aStatistic[i] == best[i];
            Label& value = *item.m_ulStatistics[i];
            value.SetText(ToText(ToWhole<std::int64_t>(fighter.aStatistic[i]), "n0"));
            value.SetTint(bBest ? Best : Usual);
            value.SetEffect(bBest ? LabelEffect::Outline : LabelEffect::None);
            value.SetEffectColor(outline);
            value.SetEffectDistance(Vec2(2));
        }
    }
    for (std::size_t i = nItem; i < items.size(); ++i) items[i]->SetActive(false);
}

}

void CpUI_Statistics::Show(int nIdx) {
    // Asked before Open, after which there is a window in any case. A change of tabs in an open
    // window therefore doesn't play the opening again.
    bool bNew = !m_This;
    if (!Open()) return;
    if (bNew) {
        // Takes no time: the window is made invisible at once, and the next line fades it in over
        // 0.2 seconds.
        CpTweenCmd::Alpha(m_This, 0, 0);
        CpTweenCmd::Alpha(m_This, 0.2f, 1, 0, Curve::Linear);
        WindowSteps::GrowBox(m_This->m_Box);
    }
    m_This->UpdateUI(nIdx);
}

void CpUI_Statistics::Hide() {
    // The box is reached through m_This, so this comes before Close.
    if (m_This) WindowSteps::ShrinkBox(m_This->m_Box);
    Close();
}

void CpUI_Statistics::UpdateUI(int nIdx) {
    // The text keys count from 01, the counters from 0.
    for (int i = 0; i < Counters; ++i)
        Utility::SetTextWithFont(m_aTitle[i], KW::Get(fmt::format("STR_STATISTICS{:02}", i + 1)));
    // The index isn't checked here; it has to be 0 to 4, which Statistics::Show sees to.
    ShowSide(m_aBattle[nIdx].aAlly, m_aItem_Ally, {0, 0.4f, 0.82f, 1});
    ShowSide(m_aBattle[nIdx].aEnemy, m_aItem_Enemy, {0.56f, 0, 0, 1});
    for (int i = 0; i < Battles; ++i) {
        constexpr float Out = 580, In = 540;
        bool bOpen = i == nIdx;
        Object& tab = m_aTab_Bg[i]->Owner();
        // After two battles tabs 0 and 1 are there; after seven the count is past the last tab,
        // and all five are.
        tab.SetActive(i < m_nCurCnt);
        m_aTab_Bg[i]->SetPicture(bOpen ? "ChkBtn_RN_01_Enable" : "ChkBtn_RN_01_Disable");
        m_aTab_Text[i]->SetTint(bOpen ? Color{1, 0.72f, 0, 1} : Color{0.45f, 0.48f, 0.52f, 1});
        // Only x changes, by which the open tab stands out 40 further than the others.
        CpTweenCmd::Position(&tab, 0.06f, {bOpen ? Out : In, tab.Position().y, tab.Position().z}, 0,
                             Curve::Linear);
    }
}

void Statistics::Init() {
    for (CBattle& battle : m_aBattle)
        for (CSide* side : {&battle.aAlly, &battle.aEnemy})
            for (CFighter& fighter : *side) fighter.aStatistic = {};
    m_nCurCnt = 0;
}

void Statistics::MakeStatistics(int nIdx) {
    if (!IsKept(nIdx)) return;
    Take(m_aBattle[nIdx].aAlly, UnitMgr::GetAlly);
    Take(m_aBattle[nIdx].aEnemy, UnitMgr::GetEnemy);
}
// Counts on even when nothing is kept: the sixth battle passes 5, which MakeStatistics turns down,
// so the first five stay as they are.
void Statistics::MakeNextStatistics() { MakeStatistics(m_nCurCnt++); }

void Statistics::Show(bool bShow, int nIdx) {
    // This holds for hiding too: with an index outside 0 to 4 an open window stays open.
    if (!IsKept(nIdx)) return;
    if (bShow)
        CpUI_Statistics::Show(nIdx);
    else
        CpUI_Statistics::Hide();
}
bool Statistics::IsShow() { return CpUI_Statistics::IsShow(); }
