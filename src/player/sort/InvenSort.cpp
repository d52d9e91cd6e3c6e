/*
 * Keeps the player's sort choices in a single setting and passes a request to sort on to the
 * function for its kind. Init, Save and Load all go through Choices(), so its order is the format
 * of the stored text: moving an entry would make remembered numbers land in the wrong choice.
 */
#include "player/sort/InvenSort.h"

#include "platform/base/ReadValue.h"
#include "platform/settings/Settings.h"

static constexpr std::string_view INVEN_SORT = "NEW_INVEN_SORT";

// In the order of the setting, which is their numbers with commas between them.
static auto Choices() {
    using namespace InvenSort;
    // A tuple of references, so that assigning to it or reading into it changes the variables
    // themselves.
    return std::tie(m_Sort_Unit, m_Sort_Unit_HighLow, m_Sort_Item, m_Sort_Item_HighLow, m_Sort_Card,
                    m_Sort_Card_HighLow, m_Sort_Piece, m_Sort_Piece_HighLow, m_Sort_SoulStone,
                    m_Sort_SoulStone_HighLow);
}

void InvenSort::Init() {
    if (!Settings::Has(INVEN_SORT)) {
        using enum eHighLow;
        // Saved as "1,0,0,0,0,0,1,0,1,0", since Grade is 1 for units but 0 for items and cards,
        // and Date is 1 for items.
        Choices() = std::tuple(eSortUnit::Grade, High, eSortItem::Grade, High, eSortCard::Grade, High,
                               eSortItem::Date, High, eSortItem::Date, High);
        Save();
    }
    Load();
}

void InvenSort::Save() {
    std::apply(
        [](auto... choices) {
            std::array numbers{static_cast<int>(choices)...};
            Settings::Set(INVEN_SORT, fmt::format("{}", fmt::join(numbers, ",")));
        },
        Choices());
}

// A choice that is missing or can't be read stays as it was.
void InvenSort::Load() {
    if (!Settings::Has(INVEN_SORT)) Save();
    List<std::string> fields = Split(Settings::Text(INVEN_SORT), ',');
    std::size_t at = 0;
    auto take = [&](auto& choice) {
        if (at < fields.size()) ReadValue(fields[at], choice);
        // Counts on even when a field can't be read, so that the later ones still reach their own
        // choices.
        ++at;
    };
    std::apply([&](auto&... choices) { (take(choices), ...); }, Choices());
}

void InvenSort::Sort(eInven kind) {
    switch (kind) {
    case eInven::eUnit: return Sort_Unit();
    case eInven::eItem: return Sort_Item();
    case eInven::eCard: return Sort_Card();
    case eInven::eUnitUpgrade: return IsPetGrowing() ? Sort_Item() : Sort_Unit();
    case eInven::ePiece: return Sort_Piece();
    case eInven::eSoulStone: return Sort_SoulStone();
    case eInven::CNT: return;
    }
}
