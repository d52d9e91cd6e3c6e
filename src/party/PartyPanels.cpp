/*
 * Fills the panels of the party window from the player's data and the current choices, without
 * changing any party. The methods for whole panels set counts, prices and texts and refresh the
 * lists; those with Slot in their name fill a single row, given its place on the screen and its
 * index in the data. Rows serve different entries in turn, so what depends on the entry is set
 * both ways, on and off. The copy in m_TempParty, UIState and Purpose decide which marks are seen.
 */
#include "party/CpUI_Party.h"

#include "battle/Stage.h"
#include "battle/units/SkillSys.h"
#include "core/Def.h"
#include "core/Utility.h"
#include "core/debug/CpDebug.h"
#include "data/KW.h"
#include "heroes/AbilitySources.h"
#include "heroes/CpUI_SkillSlot.h"
#include "heroes/CpUI_UnitSlot.h"
#include "inventory/SortMenu.h"
#include "modes/DefenseDungeon.h"
#include "modes/TrialTower.h"
#include "party/CpUI_Party_Friend_Item.h"
#include "party/CpUI_Party_PartyMember_Item.h"
#include "party/EditParty.h"
#include "party/SellUnit.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "ui/CpTweenCmd.h"
#include "ui/Tabs.h"

// What the party window says about the party, the player's heroes and his friends.

void CpUI_Party::UpdateUI_PartyInfo() {
    Shared<CPartyInfo::CParty> party = Party::m_TempParty.CurParty();
    if (!party) return;
    for (int i = 0; i < std::ssize(m_aSlot); ++i) {
        const CPartyInfo::CParty::CMember& member = *party->m_aMember[i];
        CpUI_Party_PartyMember_Item& place = *m_aSlot[i];
        Shared<CUnitInfo> unit = member.unit();
        // One's own hero goes first: a mark on a place that has a hero again doesn't bring the
        // friend into view.
        bool bFriend = !unit && member.bFriend;
        if (bFriend) unit = User::PartyFriendUnit;
        bool bThere = unit && unit->IsValid();
        place.m_UnitIcon->SetActive(bThere);
        // Only empty hero places are offered while a friend waits for one; the pet's place isn't
        // for him.
        place.m_Free->SetActive(UIState == eState::SelectingFriend && !bThere && i != int(ePartyPos::Pet));
        if (!bThere) continue;
        place.m_UnitIcon->UpdateUI(unit, true, true, true);
        // A friend is shown without the leader's mark, even if his place has it.
        place.m_LeaderMark->SetActive(member.bLeader && !bFriend);
        place.m_FriendMark->SetActive(bFriend);
    }
    m_ulPower->SetText(ToText(Party::GetPower(*party), "n0"));
    ShowTabs(m_aSelectIndex, Party::m_TempParty.m_byCurPartyIdx);
}

void CpUI_Party::UpdateUI_HeroManagement_EditParty() {
    StrengthenAll();
    // Comes before the rows are refreshed, because they find their heroes by index in the sorted
    // order.
    InvenSort::Sort(eInven::eUnit);
    constexpr eSortUnit keys[] = {eSortUnit::Grade, eSortUnit::Level, eSortUnit::Date};
    auto key = std::ranges::find(keys, InvenSort::m_Sort_Unit);
    // Grade is 0, Level 1 and Date 2; any other key gives 3, which is none of them.
    InvenSort::ShowOrder(eInven::eUnit, m_aSortBg, key - keys);

    bool bPet = ListState == eListState::Pet;
    ShowTabs(std::array{m_usHeroTab, m_usPetTab}, ListState);
    int nCnt = bPet ? User::GetPetCnt() : User::GetUnitCnt();
    m_lbUnitSlotCnt->SetText(
        fmt::format("{} / {}", nCnt, bPet ? User::data.byPetSlotCnt : User::data.byUnitSlotCnt));

    SayIfEmpty(nCnt, "STR_PARTY_NO_PETS");
    // Whoever fills his party goes on where he was.
    ORDER order{ListState, InvenSort::m_Sort_Unit, InvenSort::m_Sort_Unit_HighLow};
    // The list jumps to its start only if the tab, the key or the direction differs from the last
    // time. The exchange stores the new order in both cases, so the next call compares with this
    // one.
    if (order != std::exchange(m_Order, order)) return UnitListPosReset();
    m_CpUIList_Unit->Refresh(nCnt);
    m_upPanelUnit->StopSpring();
}

void CpUI_Party::UpdateUI_Slot_Unit(int nListIdx, int nDataIdx) {
    Shared<CUnitInfo> unit =
        ListState == eListState::Pet ? User::GetPetAt(nDataIdx) : User::GetUnitAt(nDataIdx);
    CpUI_UnitSlot& slot = *m_aUnit[nListIdx];
    slot.SetActive(unit && unit->IsValid());
    // An index without a hero leaves the row hidden, and nothing below may touch its unit.
    if (!unit || !unit->IsValid()) return;
    slot.UpdateUI(unit, true);
    // The arena's stored parties are asked too, so the mark can show although the hero is in none
    // of the parties being changed.
    slot.m_party->SetActive(Party::IsPartyMember(unit) || Party::IsBattleArenaMember(unit));

    bool bGive = UIState == eState::SellHero || UIState == eState::ExtractHero;
    bool bTower = Purpose == eState::EnterTrialTower;
    std::int64_t serial = unit->data.Serial;
    // Greys out whoever can't be given away while selling or extracting, and in the tower whoever
    // may not enter.
    slot.m_mask->SetActive((bGive && !Party::CanGiveAway(unit)) ||
                           (bTower && !TrialTower::TrialEnterCheck(serial)));
    // The choice is kept by serial, so it stays with the hero when sorting moves him to another
    // row.
    slot.m_select->SetActive(bGive && Party::m_SelectList_Unit.Contains(serial));
}

void CpUI_Party::UpdateUI_SellHero() {
    m_lbMenu_SellHero_Count->SetText(fmt::format("{}/{}", Party::m_SelectList_Unit.size(), Def::SELL_MAX));
    m_lbMenu_SellHero_Cost->SetText(ToText(Party::GetSellCost(), "n0"));
}

void CpUI_Party::UpdateUI_ExtractHero() {
    // With 300 points and a cost of 120, nLeft is 180: the red bar stands for 300, the yellow one
    // for 180, and the 120 between them is the price.
    int nPoints = User::data.nGp, nLeft = nPoints - Party::GetExtractCost();
    // The cast comes before the division; two integers would give 0 for any share below one.
    auto share = [&](int nGp) { return static_cast<float>(nGp) / Def::GP_MAX; };
    m_lbMenu_ExtractHero_Count->SetText(fmt::format("{}/{}", Party::m_SelectList_Unit.size(), Def::SELL_MAX));
    m_lbMenu_ExtractHero_Cost->SetText(fmt::format("{}/{}", nLeft, Def::GP_MAX));
    m_usMenu_Extract_Gage_Red->SetFillAmount(share(nPoints));
    m_usMenu_Extract_Gage_Yellow->SetFillAmount(share(nLeft));
}

void CpUI_Party::UpdateUI_SelectFriend() {
    auto nCnt = static_cast<int>(Party::m_FriendList.size());
    SayIfEmpty(nCnt, "STR_PARTY_NO_FRIENDS");
    // Refreshed with 0 as well, so that rows of friends who are gone don't stay.
    m_CpUIList_Friend->Refresh(nCnt);
}

void CpUI_Party::SayIfEmpty(int nCnt, std::string_view strKey) {
    // Also hides the text again once there is something to show.
    m_ulEmpty->SetActive(nCnt == 0);
    if (nCnt == 0) Utility::SetTextWithFont(m_ulEmpty, KW::Get(strKey));
}

void CpUI_Party::UpdateUI_Slot_Friend(int nListIdx, int nDataIdx) {
    CpUI_Party_Friend_Item& row = *m_aFriendListItem[nListIdx];
    const Shared<CFriend>* who = EntryFor(m_aFriendListItem[nListIdx], Party::m_FriendList, nDataIdx);
    if (!who) return;
    row.UpdateUI(*who);
    // A friend who waits for a place is marked like one who has it. While both stand in the list,
    // this marks two rows, until CpUI_Party::SelectFriend leaves one.
    row.UpdateUI_Select(nDataIdx == Party::m_nCurSelFriendIdx || nDataIdx == Party::m_nSelectingIdx);
}

// The adventures alone ask for a perfect victory.
void CpUI_Party::UpdateUI_ClearProc() {
    bool bNormal = Stage::StageType() == eStageType::Normal;
    // The table is asked for its condition only in the adventures; elsewhere the empty text hides
    // the line.
    std::string_view strText = bNormal ? Get_ClearProc_Str(Stage::m_Stage->tbl->nClearProc) : "";
    m_ulClearTitle->SetActive(bNormal);
    m_ulClearProc->SetActive(!strText.empty());
    if (strText.empty()) return;
    constexpr float Percent = 100;
    float fValue = Stage::m_Stage->tbl->fClearProc;
    // Values below 1 are shares and shown as percent: 0.5 becomes 50, while 3 stays 3 and exactly
    // 1 stays 1.
    Utility::SetTextWithFont(m_ulClearProc, Format(strText, fValue < 1 ? fValue * Percent : fValue));
}

std::string_view CpUI_Party::Get_ClearProc_Str(eStageClearType clearType) {
    constexpr std::string_view keys[] = {
        "",
        "STR_Area_ClearIF00",
        "STR_Area_ClearIF01",
        "STR_Area_ClearIF02",
        "STR_Area_ClearIF03",
        "STR_Area_ClearIF04",
        "STR_Area_ClearIF05",
        "STR_Area_ClearIF06",
        "STR_Area_ClearIF07",
    };
    auto nType = static_cast<std::size_t>(clearType);
    // Type 3 gives "STR_Area_ClearIF02", one less than its number. Type 0 and unknown types give
    // an empty text; a negative one becomes a huge index through the cast and is turned away too.
    return nType > 0 && nType < std::size(keys) ? KW::Get(keys[nType]) : "";
}

void CpUI_Party::UpdateUI_Skill() {
    Utility::SetTextWithFont(m_ulBattleTip, KW::Get("STR_DefenseTip" + DefenseDungeon::DefenseStageIdx()));
    // The number of filled entries becomes the number of rows, and those read m_aDefenseSkill by
    // index, so filled entries have to stand before empty ones.
    m_CpUIList_Skill->m_nItemCnt = static_cast<int>(std::ranges::count_if(
        DefenseDungeon::m_aDefenseSkill, [](const SKILL& skill) { return static_cast<bool>(skill.tbl); }));
    m_CpUIList_Skill->Reposition();
    m_CpUIList_Skill->UpdateListAll();
    m_udDefenseSkill->ResetToStart();
}

void CpUI_Party::UpdateUI_Slot_Skill(int nListIdx, int nDataIdx) {
    const auto& skills = DefenseDungeon::m_aDefenseSkill;
    // An index outside the list counts as an empty entry, and the row is hidden.
    Row<CSkillData> skill = nDataIdx >= 0 && nDataIdx < std::ssize(skills) ? skills[nDataIdx].tbl : nullptr;
    CpUI_SkillSlot& row = *m_CpUI_SkillSlot[nListIdx];
    row.SetActive(static_cast<bool>(skill));
    if (!skill) return;
    Utility::SetTextWithFont(row.m_ulSkillName, skill->aName[CurLanguage]);
    Utility::SetTextWithFont(row.m_ulSkillDesc, SkillSys::GetSkillDescription(nullptr, skill, 0));
    CpTweenCmd::Texture(row.m_utSkillIcon, "UITexture_Icon_Skill", skill->icon);
}
