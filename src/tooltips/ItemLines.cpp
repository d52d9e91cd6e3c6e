/*
 * Turns an item or a card into the list of lines that describe it. LinesOf picks a row of section
 * functions by the item's kind and runs them in order on one sheet, and a section with nothing to
 * say leaves the sheet as it was. Equipment shown on the right is also compared with the item in
 * the left panel, which sets the nChange of its lines. Nothing is kept between calls, but some
 * sections read what the other panels show, so the same item can give other lines once another
 * hero or scroll page is open. Cards take their own path through AddCardOptions.
 */
#include "tooltips/ItemLines.h"

#include "core/Language.h"
#include "core/debug/CpDebug.h"
#include "data/KW.h"
#include "data/tables/EquipUpgradeTbl.h"
#include "data/tables/ItemMakeDataTbl.h"
#include "heroes/AbilitySources.h"
#include "inventory/Kinds.h"
#include "player/Possessions.h"
#include "tooltips/TooltipSoulScroll.h"
#include "tooltips/TooltipUnit.h"

namespace {

constexpr Color White{1, 1, 1, 1}, Gold{1, 0.72f, 0, 1};
constexpr Color Gray{0.55f, 0.58f, 0.62f, 1}, Green{0.36f, 0.85f, 0.18f, 1}, Red{1, 0.3f, 0.26f, 1};

using Sheet = List<ItemLine>;

// A slot whose kind lies outside 0 to CNT - 1 counts as empty and gets no line.
constexpr bool IsEffect(const CONT_EFFECT& effect) {
    return effect.eEffect >= eContEff(0) && effect.eEffect < eContEff::CNT;
}

ItemLine Title(std::string_view strName, std::string strValue = {}) {
    return {ItemLine::Title, std::string(strName), std::move(strValue), Gold};
}
ItemLine Text(std::string_view strText, const Color& color = White) {
    return {ItemLine::Text, std::string(strText), {}, color};
}
ItemLine Option(const CONT_EFFECT& effect) {
    return {ItemLine::Option, std::string(TooltipItem::GetOptionString(effect.eEffect)),
            TooltipItem::GetValueString(effect)};
}
// Skips an empty slot and goes on with the next, unlike AddSet, which stops at the first one.
void AddOptions(Sheet& sheet, std::span<const CONT_EFFECT> effects) {
    for (const CONT_EFFECT& effect : effects)
        if (IsEffect(effect)) sheet.push_back(Option(effect));
}

// Comparing

using Effects = Array<CONT_EFFECT, 132>;

// What the item alone does for a hero.
Effects EffectsOf(const CItem& item) {
    // Puts the item in a slot of a blank hero and lets ApplyEquip work out the effects, so both
    // sides of a comparison are reckoned by the same rules.
    CUnitInfo hero;
    *hero.equip[0] = item;
    ApplyEquip(hero);
    return hero.aContEffect;
}

int SignOf(float fValue) { return fValue > 0 ? 1 : fValue < 0 ? -1 : 0; }

// What is shown on the right is compared with what the hero wears, on the left.
class Comparison {
public:
    Comparison(const CItem& item, eTTSide side) {
        // There is something to compare with when the left panel is on the equipment screen and
        // shows an item, not a card. These tests must come before aItem[Left] is read below. If
        // one fails, the two arrays go unused and the answers are 0.
        Ref<TooltipItem> left = TooltipItem::GetThis(eTTSide::Left);
        m_bCompares = side == eTTSide::Right && left && left->m_eMenu == TooltipItem::eUIState::UnitEquip &&
                      TooltipItem::aTTType[eTTSide::Left] == eTTType::Item && IsEquipment(*item.m_Tbl);
        if (!m_bCompares) return;
        m_Worn = EffectsOf(*TooltipItem::aItem[eTTSide::Left]);
        m_New = EffectsOf(item);
    }
    int OfValue(eContEff effect) const {
        return m_bCompares ? SignOf(m_New[effect].fAddValue - m_Worn[effect].fAddValue) : 0;
    }
    // An option that adds is judged by fAddValue, one that multiplies by fMultiValue. With 0.05 on
    // the new item against 0.08 on the worn one the answer is -1. Both figures belong to the whole
    // item, as the arrays have one entry per effect.
    int OfOption(const CONT_EFFECT& option) const {
        if (option.fAddValue != 0 || !m_bCompares) return OfValue(option.eEffect);
        return SignOf(m_New[option.eEffect].fMultiValue - m_Worn[option.eEffect].fMultiValue);
    }

private:
    bool m_bCompares;
    Effects m_Worn, m_New;
};

// What there is to say

// Whether the hero in the panel on the left can wear it. What he wears already, he can.
void AddWearer(Sheet& sheet, const CItem& item, eTTSide side) {
    std::string_view strClass = TooltipItem::GetEquipTypeString(item.m_Tbl->eEquipType);
    if (strClass.empty()) return;
    // On the left the class stands in plain white. On the right it needs a hero to be judged
    // against, and without one the line is left out.
    if (side == eTTSide::Left) return sheet.push_back(Text(strClass));
    if (!TooltipUnit::m_UnitInfo) return;
    bool bSuits = CUnitInfo::CanEquip(TooltipUnit::m_UnitInfo->tbl, item.m_Tbl);
    sheet.push_back(Text(strClass, bSuits ? White : Red));
}

// Its value stands for the whole item; equipment has three options at most.
void AddMainOptions(Sheet& sheet, const CItem& item, eTTSide side) {
    constexpr std::size_t MostOptions = 3;
    Comparison comparison(item, side);
    if (IsEquipment(*item.m_Tbl)) {
        // The base value and the enhancement's share are shown as one number: 120 and 30 give
        // "+150".
        int nValue = item.m_Data.nValue + ToWhole<int>(item.m_fUpAddValue);
        sheet.push_back(
            Title(TooltipItem::GetOptionFromItemType(item.m_Tbl->itemType), Format("+{0:n0}", nValue)));
        sheet.back().nChange = comparison.OfValue(MainEffect(item.m_Tbl->itemType));
    }
    // Empty slots are filtered out before three are taken, so they don't use up the limit: an
    // empty slot followed by three options still gives three lines.
    for (const CONT_EFFECT& option :
         item.m_aOption | std::views::filter(IsEffect) | std::views::take(MostOptions)) {
        sheet.push_back(Option(option));
        sheet.back().nChange = comparison.OfOption(option);
    }
}

// Each five levels bring one more option.
void AddEnhancement(Sheet& sheet, const CItem& item, eTTSide) {
    int nLevel = item.m_Data.byUpgrade;
    if (nLevel < 1) return;
    sheet.push_back(
        Title(KW::Get("STR_CARDTOOLTIP_03"), fmt::format("{}{}", nLevel, KW::Get("STR_ITUPGRADE_21_20"))));
    ItemLine main{.strName = std::string(TooltipItem::GetOptionFromItemType(item.m_Tbl->itemType))};
    // Level 1 reads aPlus[0], hence the level minus one. When the row is missing or too short for
    // the level, the line keeps its name but has no value, and the gap is logged.
    Row<CEquipUpgradeData> upgrade = EquipUpgradeTbl::GetData(item.m_Tbl->UpgradeCode);
    if (upgrade && nLevel <= std::ssize(upgrade->aPlus))
        main.strValue = Format("+{0:n0}", upgrade->aPlus[nLevel - 1]);
    else
        CpDebug::Log(fmt::format("{}: no such enhancement", item.m_Tbl->code));
    sheet.push_back(main);
    // The division drops the remainder: level 4 shows no extra option, level 5 one and level 14
    // two. The minimum keeps first() within the array at high levels.
    AddOptions(
        sheet,
        std::span(item.m_aUpExOption).first(std::min<std::size_t>(nLevel / 5, item.m_aUpExOption.size())));
}

// 0 unless the item is one of them.
template <class IsSame>
std::ptrdiff_t CountSet(const CItem& item, std::span<const Own<CItem>> worn, IsSame isSame) {
    // Entries of worn are dereferenced without a test, so a free slot must still hold an item
    // object, one that isn't valid. The item itself is part of the count when it is worn.
    if (std::ranges::none_of(worn, isSame)) return 0;
    return std::ranges::count_if(
        worn, [&](const Own<CItem>& it) { return it->IsValid() && it->m_SetTbl == item.m_SetTbl; });
}
void AddEquipmentSet(Sheet& sheet, const CItem& item, eTTSide) {
    if (!item.m_SetTbl) return;
    std::ptrdiff_t nWorn = 0;
    // The serial singles out this very item, so another of the same kind on the hero doesn't light
    // up the set. With no hero the count stays 0 and the lines are gray.
    if (const Shared<CUnitInfo>& hero = TooltipUnit::m_UnitInfo)
        nWorn = CountSet(item, hero->equip,
                         [&](const Own<CItem>& it) { return it->m_Data.Serial == item.m_Data.Serial; });
    AddSet(sheet, *item.m_SetTbl, nWorn);
}
void AddSoulStoneSet(Sheet& sheet, const CItem& item, eTTSide) {
    if (!item.m_SetTbl) return;
    std::ptrdiff_t nSet = 0;
    // The scroll page is read only while the scroll is shown. Stones are matched by their table
    // row, not by serial, so a second copy of a stone in the scroll counts as the same.
    if (TooltipSoulScroll::IsShow())
        nSet = CountSet(item, User::aSoulScroll[TooltipSoulScroll::m_eScrollPage]->m_aEquip,
                        [&](const Own<CItem>& it) { return it->m_Tbl == item.m_Tbl; });
    AddSet(sheet, *item.m_SetTbl, nSet);
}

void AddSockets(Sheet& sheet, const CItem& item, eTTSide) {
    auto effects = item.Effects();
    sheet.push_back(Title(KW::Get("STR_CARDTOOLTIP_02")));
    // Counted after the title went in: if the size is still the same after both calls, the title
    // is the last line and is taken off again.
    std::size_t nBefore = sheet.size();
    AddOptions(sheet, effects[1]);
    AddOptions(sheet, effects[2]);
    if (sheet.size() == nBefore) sheet.pop_back();
}

void AddDescription(Sheet& sheet, const CItem& item, eTTSide) {
    sheet.push_back(Text(item.m_Tbl->desc[CurLanguage]));
}

// The item that a design makes

struct Candidates {
    int nAll = 0, nSure = 0;
    std::map<int, CItemOptionRateInfo> fixed; // by their numbers: of these the kind is known, too
};
Candidates CandidatesOf(const CItemData& item) {
    constexpr int Always = 1000;
    Candidates candidates;
    for (const sItemOpt& option : item.aItemOpt) {
        if (option.nRate <= 0) continue;
        ++candidates.nAll;
        if (option.nRate < Always) continue;
        ++candidates.nSure;
        Row<CItemOptionData> kinds = ItemOptionTbl::GetData(option.option);
        // The key is the slot's number among those with a rate above 0, not its index in the
        // array. Rates of 1000, 0, 500 and 1000 give nAll 3 and nSure 2, and the last slot is
        // number 3. Only a kind that is certain as well goes into fixed.
        if (kinds && kinds->aOption[0].nRate >= Always) candidates.fixed[candidates.nAll] = kinds->aOption[0];
    }
    return candidates;
}

std::string RangeOf(const CItemOptionRateInfo& option) {
    // The lower end alone decides the form. From 1 up both ends are written as whole numbers, such
    // as "10 ~ 25"; below that GetValueString writes them, with a percent sign if the value ends
    // up in fMultiValue.
    if (option.fMin >= 1) return fmt::format("{} ~ {}", ToText(option.fMin, "n0"), ToText(option.fMax, "n0"));
    auto at = [&](float fValue) {
        return TooltipItem::GetValueString(CItem::ConvertOptionEffToContEff(option.nOption, fValue));
    };
    return fmt::format("{} ~ {}", at(option.fMin), at(option.fMax));
}

void AddMadeItem(Sheet& sheet, const CItemData& made) {
    bool bRange = made.nValueMin > 0 || made.nValueMax > 0;
    sheet.push_back({.strName = std::string(TooltipItem::GetOptionFromItemType(made.itemType)),
                     .strValue = bRange ? Format("{0:n0} ~ {1:n0}", made.nValueMin, made.nValueMax) : ""});
    Candidates candidates = CandidatesOf(made);
    for (const auto& [nNumber, option] : candidates.fixed) {
        eContEff effect = CItem::ConvertOptionEffToContEff(option.nOption, option.fMin).eEffect;
        sheet.push_back({.strName = fmt::format("[FAA802]{}{} [-]{}", KW::Get("STR_MENU_OPTION"), nNumber,
                                                TooltipItem::GetOptionString(effect)),
                         .strValue = RangeOf(option)});
    }
    int nFixed = static_cast<int>(candidates.fixed.size());
    // Options already listed by number are taken off both counts. As fixed ones are among the sure
    // ones, nLeast can't fall below 0. With 4 in all, 2 sure and 1 fixed the line says "1 ~ 3";
    // with 3, 3 and 1 it says just "2".
    int nMost = candidates.nAll - nFixed, nLeast = candidates.nSure - nFixed;
    if (nMost < 1) return;
    std::string strCount = nLeast == nMost ? std::to_string(nMost) : fmt::format("{} ~ {}", nLeast, nMost);
    sheet.push_back({.strName = std::string(KW::Get("STR_TT_RANDOPTION")),
                     .strValue = fmt::format("[FDB120]+{}[-]{}", strCount, KW::Get("STR_MSG_PIECE"))});
}

void AddMade(Sheet& sheet, const CItem& design, eTTSide) {
    Row<CItemMakeData> recipe = ItemMakeDataTbl::GetData(design.m_Tbl->makeCode);
    if (!recipe) return;
    sheet.push_back(Title(KW::Get("STR_ITMAKE_23_1")));
    // The result type tells which table resultItem belongs to. A hero gets a name and no more, an
    // item its value and options, too.
    if (recipe->aInfo.nResultType == eMakeType::Unit) {
        if (Row<CUnitData> hero = UnitTbl::GetData(recipe->aInfo.resultItem))
            sheet.push_back(Text(hero->aName[CurLanguage]));
    } else if (Row<CItemData> item = ItemTbl::GetData(recipe->aInfo.resultItem)) {
        sheet.push_back(Text(item->aName[CurLanguage]));
        AddMadeItem(sheet, *item);
    }
}

// What is said of each kind, from top to bottom

using Section = void (*)(Sheet& sheet, const CItem& item, eTTSide side);
// The order in these arrays is the order on the panel. The sections share one signature so that
// they fit in one array, even those that don't use the side.
constexpr Section Equipment[] = {AddWearer, AddMainOptions, AddEnhancement, AddEquipmentSet, AddSockets};
constexpr Section SoulStone[] = {AddWearer, AddMainOptions, AddSoulStoneSet};
constexpr Section Design[] = {AddDescription, AddMade};
constexpr Section Others[] = {AddDescription};

std::span<const Section> SectionsOf(eItemType type) {
    // Relies on the order of eItemType: whatever stands at or before Ring is treated as equipment,
    // so a new kind put in there gets these sections.
    if (type <= eItemType::Ring) return Equipment;
    if (type == eItemType::SoulStone) return SoulStone;
    if (type == eItemType::Design) return Design;
    return Others;
}

// Cards

Array<CONT_EFFECT, 4> BestOptions(const CItemData& card) {
    // Slot i of the table fills entry i and is never moved up, because LinesOf tells the two
    // groups apart by position. For each slot the first kind listed is taken at its highest value.
    Array<CONT_EFFECT, 4> options;
    for (int i = 0; i < std::ssize(options); ++i)
        if (Row<CItemOptionData> kinds = ItemOptionTbl::GetData(card.aItemOpt[i].option))
            options[i] = CItem::ConvertOptionEffToContEff(kinds->aOption[0].nOption, kinds->aOption[0].fMax);
    return options;
}

void AddCardOptions(Sheet& sheet, std::string_view strFor, std::span<const CONT_EFFECT> options) {
    // Checked before the title goes in, so that no title stands without options.
    if (std::ranges::none_of(options, IsEffect)) return;
    sheet.push_back(Title(KW::Get(strFor)));
    AddOptions(sheet, options);
}

}

void AddSet(List<ItemLine>& lines, const SetItemData& set, std::ptrdiff_t nWorn) {
    lines.push_back(Title(KW::Get("STR_SetItem01")));
    // The first entry needs two pieces, the next three and so on. With nWorn 3 the lines for 2 and
    // 3 are green and the one for 4 is gray. The first empty entry ends the list.
    for (int nPieces = 2; const CONT_EFFECT& effect : set.EffData | std::views::take_while(IsEffect)) {
        ItemLine line = Option(effect);
        line.strName = fmt::format("{}{} {}", KW::Get("STR_SetItem00"), nPieces, line.strName);
        line.color = nWorn >= nPieces ? Green : Gray;
        lines.push_back(std::move(line));
        ++nPieces;
    }
}

List<ItemLine> LinesOf(const CItem& item, eTTSide side) {
    Sheet sheet;
    for (Section add : SectionsOf(item.m_Tbl->itemType)) add(sheet, item, side);
    return sheet;
}

List<ItemLine> LinesOf(const CCard& card) {
    Sheet sheet;
    // Serial 0 marks a card that nobody owns.
    Array<CONT_EFFECT, 4> options = card.m_Data.Serial != 0 ? card.m_aOption : BestOptions(*card.m_Tbl);
    AddCardOptions(sheet, "STR_CARDTOOLTIP_00", std::span(options).first(2));
    AddCardOptions(sheet, "STR_CARDTOOLTIP_01", std::span(options).last(2));
    return sheet;
}
