/*
 * Decides what layout, title and frame the top bar has on each screen. FindTrayScreen looks a
 * screen up in one constant table, and Title then gives either the text of a fixed key or the
 * result of a function from the first half of the code. Those functions read the current state of
 * the screen's own module, such as the party's UIState, so a title is right for the moment at
 * which it is asked for and has to be asked for again when that state changes.
 */
#include "lobby/TrayScreens.h"

#include "data/KW.h"
#include "heroes/CpUI_UnitEvolution.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitProfile.h"
#include "heroes/UnitSuccession.h"
#include "heroes/UnitTranscendence.h"
#include "heroes/UnitUpgrade.h"
#include "inventory/Kinds.h"
#include "party/CpUI_Party.h"
#include "player/User.h"
#include "player/model/CArea.h"
#include "world/CpUI_BattleInfo.h"

namespace {

// The comparisons rest on the order of eUIState. A state added between two bounds takes the title
// of that range, and one outside all three ranges gets the last title.
std::string_view OfRanking() {
    using enum CpUI_BattleInfo::eUIState;
    auto state = CpUI_BattleInfo::m_UIState;
    if (state >= Guild_Raid_Member && state <= KingdomWar_Help) return KW::Get("STR_MESSAGE_34");
    if (state >= EndlessDungeon_Rank_Friend && state <= EndlessDungeon_StageInfo)
        return KW::Get("STR_TITLE_04");
    if (state >= Real_Raid_Rank_Friend && state <= Real_Raid_Reward) return KW::Get("STR_RAID_SELECT03");
    return KW::Get("STR_TITLE_05");
}

// Before an area is chosen CurArea is null, and the title is empty instead of a read through null.
std::string_view OfArea() { return User::CurArea ? User::CurArea->tbl->Name[CurLanguage] : ""; }

// Selling has a title of its own; any other work in the inventory shares the general one.
std::string_view OfInventory() {
    return KW::Get(OpenState().work == eWork::Sell ? "STR_TITLE_16" : "STR_TITLE_02");
}

// Where heroes and pets grow
std::string_view ForPet(bool bPet, std::string_view strPet, std::string_view strHero) {
    // Both arguments are keys, and the text is looked up here, so callers must not pass finished
    // text.
    return KW::Get(bPet ? strPet : strHero);
}
std::string_view OfUpgrade() {
    return ForPet(UnitUpgrade::m_eUpGradeUnit == UnitUpgrade::eUpGradeUnit::Pet, "STR_PET02", "STR_TITLE_12");
}
std::string_view OfSuccession() {
    return ForPet(UnitSuccession::m_eUnit == eUnitDataType::Pet, "STR_PET22", "STR_SUCCESSION_08");
}
// The state picks among three titles for heroes: changing, awakening and, for every state outside
// those two ranges, plain evolution. A pet takes its own title whatever the state is. As with the
// rankings, the ranges depend on the order of the enum.
std::string_view OfEvolution() {
    using enum CpUI_UnitEvolution::eState;
    auto state = CpUI_UnitEvolution::UIState;
    std::string_view strHero = state >= Change_BaseUnit && state <= Change_Default   ? "STR_CHANGE_HERO00"
                               : state >= Awaken_BaseUnit && state <= Awaken_Default ? "STR_AROUSAL00"
                                                                                     : "STR_TITLE_11";
    return ForPet(UnitEvolution::m_eUnit == eUnitDataType::Pet, "STR_PET16", strHero);
}
// Enchanting has no unit kind of its own here and reads the one in UnitEvolution, so a pet sees
// the same title on both screens.
std::string_view OfEnchant() {
    return ForPet(UnitEvolution::m_eUnit == eUnitDataType::Pet, "STR_PET16", "STR_ENHANCE00");
}
std::string_view OfTranscendence() {
    return ForPet(UnitTranscendence::m_eUnit == eUnitDataType::Pet, "STR_PET09", "STR_TRANSCENDENCE_07");
}
// The unit may be null or lack a table row, and both are tested before the type is read. Either
// case counts as a hero and gives STR_TITLE_30.
std::string_view OfProfile() {
    const Shared<CUnitInfo>& unit = UnitProfile::m_UnitInfo;
    return ForPet(unit && unit->tbl && unit->tbl->unitDataType == eUnitDataType::Pet, "STR_PET00",
                  "STR_TITLE_30");
}

// Several states share a title because the player does the same kind of thing in them. A state
// without a case of its own falls to the default, so a new one shows STR_TITLE_01 until it is
// listed.
std::string_view OfParty() {
    using enum CpUI_Party::eState;
    switch (CpUI_Party::UIState) {
    case SelectLeader: return KW::Get("STR_MENU_LEADER");
    case SelectFriend:
    case EnterWanted: return KW::Get("STR_TITLE_27");
    case SellHero: return KW::Get("STR_TITLE_29");
    case ExtractHero: return KW::Get("STR_EXTRACTION_00");
    case HeroManagement:
    case EditBattleArenaParty:
    case EnterRaid:
    case EnterEndlessDungeon:
    case EnterBattleArena_Atk:
    case EnterHallOfHeroes: return KW::Get("STR_TITLE_28");
    default: return KW::Get("STR_TITLE_01");
    }
}

using enum eTrayLayout;
// Gives the bare flag at the end of a row a readable name.
constexpr bool Framed = true;

// The fields are given by position, which is why nullptr is written out wherever Framed follows. A
// row with {} for its key must have a function, because Title would otherwise look up an empty
// key. The search stops at the first match, so a second row for the same screen would have no
// effect. A screen that is to show the bar needs a row here.
constexpr TrayScreen Screens[] = {
    {eUI::Lobby, Lobby, "STR_RETURN", nullptr, Framed},
    {eUI::BattleInfo, Standard, {}, OfRanking},
    {eUI::BattleRecord, Standard, "STR_TITLE_26"},
    {eUI::World, Standard, {}, OfArea, Framed},
    {eUI::Inven_Item, Standard, {}, OfInventory},
    {eUI::UnitUpgrade, Standard, {}, OfUpgrade},
    {eUI::UnitSuccession, Standard, {}, OfSuccession},
    {eUI::UnitEvolution, Standard, {}, OfEvolution},
    {eUI::UnitEnchant, Standard, {}, OfEnchant},
    {eUI::UnitTranscendence, Standard, {}, OfTranscendence},
    {eUI::UnitProfile, Standard, {}, OfProfile},
    {eUI::UserProfile, Profile, "STR_TITLE_25"},
    {eUI::Party, Standard, {}, OfParty},
    {eUI::Quest, Standard, "STR_TITLE_18"},
    {eUI::Friend, Profile, "STR_TITLE_17"},
    {eUI::GiftNote, Standard, "STR_MENU_POST"},
    {eUI::Store, Shop, "STR_TITLE_03"},
    {eUI::BattleArena, Standard, "STR_TITLE_07"},
    {eUI::Wanted, Standard, "STR_TITLE_06"},
    {eUI::EndlessDungeon, Standard, "STR_TITLE_04"},
    {eUI::Labyrinth, Standard, "STR_LABYRINTH00"},
    {eUI::Book, Shop, "STR_BOOK01"},
    {eUI::TrialTower, Standard, "STR_TRIALTOWER01", nullptr, Framed},
    {eUI::EventDungeon, Standard, "STR_EVENTDG_TITEL00"},
    {eUI::Guild, Guild, "STR_GUILD07", nullptr, Framed},
    {eUI::GuildManager, Guild, "STR_GUILD08", nullptr, Framed},
    {eUI::GuildStore, Guild, "STR_GUILDSTORE00", nullptr, Framed},
    {eUI::GuildSkill, Guild, "STR_GUILD44", nullptr, Framed},
    {eUI::GuildWar, Guild, "STR_GUILD71", nullptr, Framed},
    {eUI::GuildRaid, Guild, "STR_GUILD72", nullptr, Framed},
    {eUI::GuildWarInfo, Guild, "STR_GUILD71", nullptr, Framed},
    {eUI::DefenseDungeon, Standard, "STR_DefenseDungeon_00"},
    {eUI::CharBoard, Shop, "STR_BOOK01"},
    {eUI::RefreshStore, RefreshShop, "STR_RESTORE00"},
    {eUI::VipInfo, Standard, "STR_NVIP01"},
    {eUI::SelectRaid, Standard, "STR_TITLE_05"},
    {eUI::RealTimeRaid, Standard, "STR_RAID_SELECT03"},
    {eUI::SoulScroll, Standard, "STR_SOUL00"},
    {eUI::RealRaidWating, Standard, "STR_RAID_SELECT03"},
};

}

// The function wins where there is one, and the key is then not looked at. Nothing is cached, so
// each call reflects the present state and language.
std::string_view TrayScreen::Title() const { return findTitle ? findTitle() : KW::Get(strTitle); }

// The result points into the constant table, so it stays valid for the whole run and nobody has to
// free it. Callers must test for null before asking for the title.
const TrayScreen* FindTrayScreen(eUI state) {
    auto found = std::ranges::find(Screens, state, &TrayScreen::state);
    return found == std::end(Screens) ? nullptr : found;
}
