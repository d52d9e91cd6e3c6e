#include "heroes/Growth.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitSuccession.h"
#include "heroes/UnitTranscendence.h"
#include "party/SellUnit.h"
#include "player/Possessions.h"
#include "tooltips/TooltipUnit.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// The buttons in the hero's panel that lead to the ways in which he can grow. Each takes him along, and whom
// he would take something from, or says why it can't be.

namespace {

// The player's own; the panel also shows heroes who are nobody's.
Shared<CUnitInfo> ShownHero() {
    const Shared<CUnitInfo>& shown = TooltipUnit::m_UnitInfo;
    if (!shown || !shown->IsValid()) return {};
    Shared<CUnitInfo> own = User::GetUnit(shown->data.Serial, shown->IsPet());
    return own && own->IsValid() ? own : nullptr;
}

void Refuse(std::string_view strMsg) {
    MsgBox::Open(eMsgBoxType::OneButton, strMsg, KW::Get("STR_TITLE_11"));
}

// All ways to grow are about him then, wherever the tabs lead.
void TakeAlong(const CUnitInfo& hero) {
    Growth::Choose(hero.data.Serial);
    Growth::SetKind(hero.tbl->unitDataType);
}

bool IsWeaker(const CUnitInfo& unit, const CUnitInfo& than) {
    return std::pair(unit.tbl->grade, int(unit.data.byLevel)) <
           std::pair(than.tbl->grade, int(than.data.byLevel));
}

// Who could go when he transcends: the weakest pet of his kind; of heroes the last legend of his kind, or one
// who is only there for this.
Shared<CUnitInfo> FindMaterial(const CUnitInfo& hero) {
    constexpr std::uint16_t Mirror = 30069;
    constexpr std::string_view strForEverybody = "EventCh04";
    Shared<CUnitInfo> chosen;
    for (const Shared<CUnitInfo>& unit : hero.IsPet() ? User::m_aPet : User::m_aUnit) {
        if (!unit->IsValid()) break;
        if (unit->data.Serial == hero.data.Serial) continue;
        if (unit->tbl->wIdx == Mirror) return unit;
        bool bOfHisKind = unit->tbl->strBaseCode == hero.tbl->strBaseCode && unit->data.byUpgrade == 0 &&
                          Party::CanGiveAway(unit);
        bool bBetter =
            hero.IsPet() ? !chosen || IsWeaker(*unit, *chosen) : unit->tbl->grade == eGrade::Legend;
        if ((bOfHisKind && bBetter) || unit->tbl->Code == strForEverybody) chosen = unit;
    }
    return chosen;
}

}

void Cmd_TU_OpenHeroPromotion(int nState) {
    Shared<CUnitInfo> hero = ShownHero();
    if (!hero) return;
    if (hero->tbl->grade == eGrade::Legend) return Refuse(KW::Get("STR_MSG_UNITUPGRADE_08"));
    int nMax = CUnitInfo::GetMaxLevel(hero->tbl->grade);
    std::string strTooLow = Format(KW::Get("STR_MSG_UNITUPGRADE_07"), nMax);
    if (!EvolutionDataTbl::GetData(hero->tbl->EvolutionCode)) return MsgBox::Notice(strTooLow);
    if (hero->data.byLevel < nMax) return Refuse(strTooLow);
    TakeAlong(*hero);
    UnitEvolution::m_PrevSerial = hero->data.Serial;
    UIMgr::Show(eUI::UnitEvolution, nState);
}

void Cmd_TU_OpenHeroSuccession(int nState) {
    Shared<CUnitInfo> hero = ShownHero();
    if (!hero) return;
    TakeAlong(*hero);
    Shared<CUnitInfo> material = hero->IsPet() ? nullptr : UnitSuccession::PickMaterialUnit(hero);
    UnitSuccession::m_MaterialUnit = material && material->IsValid() ? material->data.Serial : I64(0);
    UIMgr::Show(eUI::UnitSuccession, nState);
}

void Cmd_TU_OpenHeroTranscendence(int nState) {
    Shared<CUnitInfo> hero = ShownHero();
    if (!hero) return;
    if (hero->data.byUpgrade >= UnitTranscendence::Most)
        return MsgBox::Notice(KW::Get(hero->IsPet() ? "STR_PET43" : "STR_TRANSCENDENCE_09"));
    Shared<CUnitInfo> material = FindMaterial(*hero);
    UnitTranscendence::m_MaterialUnit = material ? material->data.Serial : std::int64_t(0);
    TakeAlong(*hero);
    UIMgr::Show(eUI::UnitTranscendence, nState);
}
