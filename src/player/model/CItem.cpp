/*
 * Keeps an item's record, table rows and derived effects in step. UpdateItem takes the record and
 * derives options and upgrades from it; TakeCard then fills the sockets whose serials that record
 * names. Effects and SetEffects gather the results for whoever wears the items. Options become
 * effects through a table that is built from the names of both enums during compilation.
 */
#include "player/model/CItem.h"

#include "core/Def.h"
#include "data/tables/EquipUpgradeTbl.h"

// Empties the object in place, so that all who share it see the empty place.
void CItem::Init() {
    static const CItem empty;
    *this = empty;
}

void CItem::SetCount(int nCount) {
    m_Data.nCount = nCount;
    // Using up a stack also drops the table row, so IsValid turns false.
    if (nCount < 1) Init();
}

void CItem::Copy(const Shared<CItem>& item) {
    if (item) *this = *item;
}

bool CItem::Swarp(const Shared<CItem>& item) {
    if (item) std::swap(*this, *item);
    return static_cast<bool>(item);
}

// Stores the record first, because the options and upgrades are read from it. Without a row the
// former set stays, and without an upgrade so do the former upgrade values, which is why a place
// needs Init before another item takes it.
void CItem::UpdateItem(const ITEM_DATA& data, Row<CItemData> tbl) {
    m_Data = data;
    m_Tbl = tbl;
    if (tbl) m_SetTbl = SetItemTbl::GetData(tbl->SetItemCode);
    for (int i = 0; i < std::ssize(m_aOption); ++i)
        m_aOption[i] = ConvertOptionEffToContEff(eOptionEff(m_Data.aOptionType[i]), m_Data.aOptionValue[i]);
    // The range protects the index in UpdateUpgrade, where upgrade 1 reads aPlus[0].
    if (tbl && m_Data.byUpgrade >= 1 && m_Data.byUpgrade <= Def::ITEM_UPGRADE_MAX) UpdateUpgrade();
    for (Own<CCard>& card : m_aCard)
        if (card->IsValid()) card->UpdateCard();
}

void CItem::UpdateUpgrade() {
    static constexpr std::uint8_t None = 255;
    if (Row<CEquipUpgradeData> upgrade = EquipUpgradeTbl::GetData(m_Tbl->UpgradeCode))
        m_fUpAddValue = static_cast<float>(upgrade->aPlus[m_Data.byUpgrade - 1]);
    for (int i = 0; i < std::ssize(m_aUpExOption); ++i)
        if (m_Data.aUpExOptionType[i] != None)
            m_aUpExOption[i] =
                ConvertOptionEffToContEff(eOptionEff(m_Data.aUpExOptionType[i]), m_Data.aUpExOptionValue[i]);
}

// Needs the item's record to be in place, since the serials come from there. A card whose serial
// stands second in CardSerial goes into m_aCard[1].
bool CItem::TakeCard(const CARD_DATA& card) {
    auto socket = std::ranges::find(m_Data.CardSerial, card.Serial);
    // Serial 0 has to be refused, or it would match a socket that holds no card.
    if (card.Serial == 0 || socket == m_Data.CardSerial.end()) return false;
    Row<CItemData> tbl = ItemTbl::GetData(card.wIdx);
    if (!tbl) return false;
    Own<CCard>& place = m_aCard[socket - m_Data.CardSerial.begin()];
    place->m_Data = card;
    place->m_Tbl = tbl;
    place->UpdateCard();
    return true;
}

// The item must have a row. The spans point into the item and its cards, so they hold only while
// those live and stay unchanged.
Array<std::span<const CONT_EFFECT>, 4> CItem::Effects() const {
    // A card has two options for weapons and rings, and two for armour and necklaces.
    bool strikes = m_Tbl->itemType == eItemType::Weapon || m_Tbl->itemType == eItemType::Ring;
    auto ofCard = [&](const Own<CCard>& card) {
        // Weapons and rings take options 0 and 1, other items 2 and 3; an empty socket gives an
        // empty span.
        return std::span<const CONT_EFFECT>(card->m_aOption)
            .subspan(strikes ? 0 : 2, card->IsValid() ? 2 : 0);
    };
    return {m_aOption, ofCard(m_aCard[0]), ofCard(m_aCard[1]), m_aUpExOption};
}

List<CONT_EFFECT> CItem::SetEffects(std::span<const Own<CItem>> worn) {
    List<CONT_EFFECT> effects;
    for (std::size_t i = 0; i < worn.size(); ++i) {
        if (!worn[i]->IsValid() || !worn[i]->m_SetTbl) continue;
        auto sameSet = [&](const Own<CItem>& item) {
            return item->IsValid() && item->m_SetTbl == worn[i]->m_SetTbl;
        };
        // Counts the earlier items of the same set. Of three, the first adds nothing, the second
        // EffData[0] and the third EffData[1].
        auto before = std::ranges::count_if(worn.first(i), sameSet);
        if (before > 0) effects.push_back(worn[i]->m_SetTbl->EffData[before - 1]);
    }
    return effects;
}

namespace {

struct OptionMeaning {
    eContEff effect = eContEff::CNT;
    bool multiplies = false;
};

// An option bears the name of its effect, with _Multi when it multiplies; these are the exceptions.
constexpr std::pair<std::string_view, std::string_view> otherNames[] = {
    {"ReduceCoolTimeByHit", "ReduceCooltimeByHit"},
    {"SkillShield", "ImmuneSkill"},
    {"AddDmgToBasin", "AddDmgToFenlow"},
    {"ReduceDmgByBasin", "ReduceDmgByFenlow"},
};
// These multiply although their names lack the suffix.
constexpr eOptionEff multiplyAnyway[] = {
    eOptionEff::AttackSpeed,
    eOptionEff::HitRate,
    eOptionEff::DodgeRate,
    eOptionEff::CriticalRate,
    eOptionEff::GainGold,
    eOptionEff::GainItem,
    eOptionEff::GainUnitExp,
    eOptionEff::TargetRecoveryRateByHit,
    eOptionEff::APDmgOnHitAfterSkill,
    eOptionEff::ADDmgOnHitAfterSkill,
    eOptionEff::Resurrect,
};

// Finds the effect by name. The suffix is removed first, so otherNames needs only the plain names.
// Since this runs during compilation, reaching the throw stops the build, and an option without a
// matching effect cannot go unnoticed.
consteval OptionMeaning FindMeaning(eOptionEff option) {
    constexpr std::string_view Suffix = "_Multi";
    std::string_view name = EnumNames<eOptionEff>[static_cast<std::size_t>(option)];
    bool multiplies = std::ranges::find(multiplyAnyway, option) != std::end(multiplyAnyway);
    if (name.ends_with(Suffix)) {
        name.remove_suffix(Suffix.size());
        multiplies = true;
    }
    for (auto [optionName, effectName] : otherNames)
        if (name == optionName) name = effectName;
    auto found = std::ranges::find(EnumNames<eContEff>, name);
    if (found == EnumNames<eContEff>.end()) throw "an option without an effect";
    return {static_cast<eContEff>(found - EnumNames<eContEff>.begin()), multiplies};
}

// Has one entry for each number below CNT, so the option itself is the index.
constexpr auto meanings = []<std::size_t... I>(std::index_sequence<I...>) {
    return Array<OptionMeaning, sizeof...(I)>{FindMeaning(static_cast<eOptionEff>(I))...};
}
(std::make_index_sequence<static_cast<std::size_t>(eOptionEff::CNT)>());

}

CONT_EFFECT CItem::ConvertOptionEffToContEff(eOptionEff type, float fValue) {
    CONT_EFFECT effect;
    // Keeps unknown kinds from reading past the table; they give an effect of no kind.
    if (type >= eOptionEff::CNT) return effect;
    effect.eEffect = meanings[type].effect;
    // The shield ignores the option's value and sets both fields to 1.
    if (type == eOptionEff::SkillShield)
        effect.fAddValue = effect.fFunc = 1;
    else
        (meanings[type].multiplies ? effect.fMultiValue : effect.fAddValue) = fValue;
    return effect;
}

int CItem::CalcResetOptionCost(int nGrade, int nUpRate, int nResetCount) {
    static constexpr Array<int, 6> base{5000, 10000, 20000, 50000, 100000, 200000};
    static constexpr Array<int, 6> step{1000, 2000, 4000, 10000, 20000, 40000};
    if (nGrade < 0 || nGrade >= std::ssize(base)) return 0;
    int doublings = std::clamp(nResetCount, 0, 6);
    // Five levels make one step, and the price doubles with each change up to six times. Grade 2
    // at level 12 after 3 changes costs (20000 + 2 * 4000) * 8 = 224000.
    return (base[nGrade] + nUpRate / 5 * step[nGrade]) << doublings;
}
