/*
 * Turns a navigation type into the screen that it leads to. A constant table pairs each type with
 * a function that opens the screen and with the guild standing that it asks for. MoveToStage looks
 * up the row, compares that standing with the player's guild and only then runs the function. Ways
 * that take more than one command run them in order, in a helper above the table or in the row's
 * own lambda.
 */
#include "battle/stage/Requests.h"
#include "data/KW.h"
#include "guild/Guild.h"
#include "heroes/Growth.h"
#include "heroes/UnitProfile.h"
#include "lobby/UserProfile.h"
#include "player/User.h"
#include "tooltips/TooltipExplore.h"
#include "ui/MsgBox.h"
#include "ui/UIMgr.h"
#include "ui/commands/Commands.h"
#include "world/WorldMap.h"

// The ways by which quests, missions and items lead the player to the screens that they speak of.

namespace {

using enum eQuestNaviType;

void ShowFace() {
    Shared<CUnitInfo> face = ::UserProfile::OwnFace();
    // Without a valid face the profile is left as it was. Otherwise the unit is set before the
    // screen is shown, so that the screen opens on the player's own face and not on whichever unit
    // was looked at last.
    if (!face || !face->IsValid()) return;
    ::UnitProfile::m_UnitInfo = face;
    UIMgr::Show(eUI::UnitProfile);
}

// The furthest stage, whose party has a place for a friend.
void ChooseLastStage() {
    Cmd_ToWorld();
    std::string strCode = WorldMap::Get_LastStage_Code();
    auto [area, stage] = WorldMap::FindStage(strCode);
    // The world command has run by now, so a missing stage only ends the way early.
    if (!stage) return;
    User::CurArea = area;
    // ProcEnterStage takes the stage's position within its area, not its code: the third entry of
    // aStage gives 2.
    auto nStage = std::ranges::find(area->aStage, stage) - area->aStage.begin();
    Stage::ProcEnterStage(static_cast<int>(nStage));
    Cmd_AM_ClickMission(0);
}

// The command is a template argument, so a lambda without captures can name it and still fit into
// the table. The kind is set before the screen opens, because heroes and pets go through the same
// commands and nothing else tells them apart.
template <auto Open> void Grow(eUnitDataType eUnit) {
    Growth::SetKind(eUnit);
    Open(0);
}
constexpr eUnitDataType Hero = eUnitDataType::Human, Pet = eUnitDataType::Pet;

enum class eFor { All, Members, Others }; // of a guild

// go is a plain function pointer, to which only lambdas without captures convert; this is what
// lets the table be constexpr. A row that names no eWho is open to everybody.
struct Way {
    eQuestNaviType type;
    void (*go)();
    eFor eWho = eFor::All;
};
// The search takes the first row that matches, so each type should stand here once; a second row
// for it would have no effect. The order of the rows is otherwise free.
constexpr Way ways[] = {
    {Endless, [] { Cmd_ED_OpenEndlessDungeonInfo(0); }},
    {Wanted, Cmd_ToWanted},
    {Raid, [] { Cmd_OpenRaidInfo(0); }},
    {HallOfHeroes, [] { Cmd_BR_OpenBattleRecord(0); }},
    {Store, [] { Cmd_OpenStore(5); }},
    {UnitManage, [] { Cmd_PT_OpenPartyForBattleReady(0); }},
    {Friend, [] { Cmd_FR_OpenFriend(0); }},
    {BattleArena, Cmd_ToBattleArena},
    {ToWorld, Cmd_ToWorld},
    {ItemInven, [] { Cmd_OpenInven_Item(0); }},
    {Lobby, Cmd_ToLobby},
    {Labyrinth, Cmd_ToLabyrinth},
    {Guild, [] { Cmd_GD_MGR_Open(0); }, eFor::Members},
    {GuildRaid, [] { Cmd_GD_Open_Raid(0); }, eFor::Members},
    {GuildWar, Cmd_GD_Request_War, eFor::Members},
    {TrialTower, Cmd_ToTrialTower},
    {RefreshStore_Gold, [] { Cmd_ToRefreshStore(0); }},
    {RefreshStore_Guild, [] { Cmd_ToRefreshStore(1); }},
    {RefreshStore_HC, [] { Cmd_ToRefreshStore(2); }},
    {GuildMgr_Contribute, [] { Cmd_GD_MGR_Open(2); }, eFor::Members},
    {GuildMgr_Attends, [] { Cmd_GD_MGR_Open(1); }, eFor::Members},
    {GuildMgr_Ask, [] { Cmd_GD_MGR_Open(3); }, eFor::Members},
    {GuildMgr_Manager, [] { Cmd_GD_MGR_Open(0); }, eFor::Members},
    {DefenseDungeon, Cmd_DD_Open},
    {TrialTower_Hard, [] { Cmd_ToTrialTower(), Cmd_TrialModeSelect(2); }},
    {UnitBoard, [] { Cmd_BK_Open(0), Cmd_BK_ClickUnit(16), Cmd_CB_Open(); }},
    {TooltipUnit, ShowFace},
    {UnitUpgrade, [] { Grow<Cmd_OpenUnitUpgrade>(Hero); }},
    {UnitSuccession, [] { Grow<Cmd_US_OpenUnitSuccession>(Hero); }},
    {UnitEvolution, [] { Grow<Cmd_UE_OpenUnitEvolution>(Hero); }},
    {UnitEnchant, [] { Grow<Cmd_UEN_OpenUnitEnchant>(Hero); }},
    {UnitTranscendence, [] { Grow<Cmd_UT_OpenUnitTranscendence>(Hero); }},
    {PetUpgrade, [] { Grow<Cmd_OpenUnitUpgrade>(Pet); }},
    {PetSuccession, [] { Grow<Cmd_US_OpenUnitSuccession>(Pet); }},
    {PetEvolution, [] { Grow<Cmd_UE_OpenUnitEvolution>(Pet); }},
    {PetEnchant, [] { Grow<Cmd_UT_OpenUnitTranscendence>(Pet); }}, // they are enchanted there
    {Store_Pull_Unit, [] { Cmd_OpenStore(7); }},
    {Inven_Tab_Card, [] { Cmd_OpenInven_Item(1); }},
    {Inven_Tab_Essence, [] { Cmd_OpenInven_Item(2); }},
    {Inven_Tab_Piece, [] { Cmd_OpenInven_Item(8); }},
    {InAppStore, [] { Cmd_OpenStore(1); }},
    {SetLearderMedal, [] { ShowFace(), Cmd_TU_OpenMedalUpgrade(); }},
    {SelectFriend_Battle, ChooseLastStage},
    {Guild_Register, [] { Cmd_GD_Open(0); }, eFor::Others},
    {Store_Pull_Item, [] { Cmd_OpenStore(8); }},
    {Store_Pull_Card, [] { Cmd_OpenStore(9); }},
    {Store_Pull_Pet, [] { Cmd_OpenStore(10); }},
    {Inven_Tab_SoulStone, [] { Cmd_OpenInven_Item(13); }},
    {Win_SoulScroll, Cmd_SS_OpenSoulScroll},
    {RealTimeRaid, [] { Cmd_RD_Select_Raid(), Cmd_OpenRaidInfo(11); }},
};

}

void TooltipExplore::MoveToStage(eQuestNaviType type) {
    auto way = std::ranges::find(ways, type, &Way::type);
    // A type without a row does nothing and says nothing. Stage is one of them, since it needs a
    // place as well as a type.
    if (way == std::end(ways)) return;
    // A guild number of 0 means no guild. With 0, GuildRaid ends in a notice and Guild_Register
    // goes through; with 5 it is the other way round, and ways for All don't care.
    bool bMember = ::Guild::m_Guild.nSeq != 0;
    if (way->eWho == eFor::Members && !bMember) return MsgBox::Notice(KW::Get("STR_QUEST_07"));
    if (way->eWho == eFor::Others && bMember) return MsgBox::Notice(KW::Get("STR_Mission032"));
    way->go();
}
