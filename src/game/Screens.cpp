/*
 * Moves the game from one screen to another by a table that gives each screen the steps to open
 * and to hide it. A change records the screen being left if history is wanted, closes passing
 * windows, hides all rows but the target's, then runs the target's preparing steps and its show
 * step, and sets the top bar last. The current state and sub-state are shared by Show and
 * SetHistoryInfo, which has to read them before Show overwrites them. Closing everything at once
 * goes past the table, by a list of its own.
 */
#include "ui/UIMgr.h"

#include "account/CpUI_Openning.h"
#include "account/LogIn.h"
#include "account/Option.h"
#include "account/UserConfirm.h"
#include "arena/BattleArena.h"
#include "arena/CpUI_Area_BattleArena.h"
#include "battle/BattleMsg.h"
#include "battle/CpUI_BattleOption.h"
#include "battle/CpUI_Tutorial_Lose.h"
#include "battle/RewardSys.h"
#include "battle/Stage.h"
#include "battle/Statistics.h"
#include "crafting/CardMix.h"
#include "crafting/CpResetItemOption.h"
#include "crafting/ItemMake.h"
#include "crafting/ItemUpgrade.h"
#include "guild/CpUI_LobbyGuild.h"
#include "guild/Guild.h"
#include "guild/GuildRaid.h"
#include "guild/GuildSkills.h"
#include "guild/GuildStore.h"
#include "guild/GuildWar.h"
#include "heroes/UnitEnchant.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitProfile.h"
#include "heroes/UnitSuccession.h"
#include "heroes/UnitTranscendence.h"
#include "heroes/UnitUpgrade.h"
#include "inventory/CpUI_InvenUnitPopUp.h"
#include "inventory/InvenItem.h"
#include "inventory/InvenUnit.h"
#include "inventory/SoulScroll.h"
#include "lobby/Book.h"
#include "lobby/CLobby.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "lobby/UserProfile.h"
#include "lobby/VipInfo.h"
#include "modes/BattleRecord.h"
#include "modes/DefenseDungeon.h"
#include "modes/EndlessDungeon.h"
#include "modes/EventDungeonMgr.h"
#include "modes/Labyrinth.h"
#include "modes/RaidWating.h"
#include "modes/RealTimeRaid.h"
#include "modes/SelectRaid.h"
#include "modes/TrialTower.h"
#include "modes/WantedSys.h"
#include "party/Party.h"
#include "patch/CpUI_Patch.h"
#include "quests/CpUI_QuestReward.h"
#include "quests/Mission.h"
#include "quests/Quest.h"
#include "social/CharBoard.h"
#include "social/Friend.h"
#include "social/GiftNote.h"
#include "store/CpUI_Store.h"
#include "store/RefreshStore.h"
#include "store/Store.h"
#include "tooltips/TooltipExplore.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipSoulScroll.h"
#include "tooltips/TooltipUnit.h"
#include "ui/Connecting.h"
#include "ui/MsgBox.h"
#include "ui/Remembers.h"
#include "ui/Window.h"
#include "world/AreaMap.h"
#include "world/BattleInfo.h"
#include "world/WorldMap.h"

namespace {

// Made once per UIMgr::Show and handed to hide and show steps alike. In a hide step, sub is
// therefore the sub-state of the screen that comes: leaving Friend for Party with sub-state 2
// calls Friend::Show(false, 2).
struct Opening {
    SubState sub;
    int nUnitIdx;
    // The player goes from one way of strengthening a hero to another.
    bool bGrowth;
};
using Step = void (*)(const Opening& o);

// What lies over earlier screens and goes before a new one comes.
void HeroPanel(const Opening&) { TooltipUnit::Show(false, {}, TooltipUnit::eState::Default); }
void Banner(const Opening&) { BattleMsg::Show(false, BattleMsg::eType::CNT); }
void Making(const Opening&) { ItemMake::Show(false, ItemMake::eUISubState::Default); }
void Upgrading(const Opening&) { ItemUpgrade::Show(false); }
void Box(const Opening&) {
    if (MsgBox::bShow()) MsgBox::Close(false);
}
// Runs before Store::Show, so m_UIState is compared before the new store opens. Asking for the
// store it already names leaves the hero panel alone.
void HeroPanelOfOtherStores(const Opening& o) {
    if (eStore(o.sub) != CpUI_Store::m_UIState) HeroPanel(o);
}
// Closes nothing. It stands among these steps so that the guild alarm is checked before
// Guild::Show opens the window.
void RedDots(const Opening&) { CpUI_LobbyGuild::Check_GuildAlarm(); }

// The steps are plain function pointers, so the lambdas in the table can't capture; what changes
// from call to call has to reach them through Opening.
struct GameScreen {
    eUI state;
    // False makes ShowTopBar hide the bar, not leave it as the last screen had it.
    bool bTopBar;
    // Run from left to right before show. Unfilled places are null and get skipped: Guild has
    // three steps and leaves two places empty. A sixth step needs a larger array.
    std::array<Step, 5> closesFirst;
    // Also called when this screen is already the current one, for instance to change its
    // sub-state, and then with no hide before it.
    Step show;
    // Called whenever another screen opens, whether this one was open or not, so it has to cope
    // with a window that is already closed.
    Step hide;
    // What it is about right now, where the sub-state doesn't tell: gives what brings that back.
    std::function<void()> (*keep)() = nullptr;
};

// The order in which they are hidden.
#define DO(call) []([[maybe_unused]] const Opening& o) { call; }
// Rows are found by their state, so moving one changes only when it is hidden. An empty DO() still
// makes a function that does nothing; this matters because show and hide are called without a null
// check, unlike the entries of closesFirst.
constexpr GameScreen Screens[] = {
    // clang-format off
    {eUI::LogIn, false, {},
        DO(LogIn::Show(true, o.sub)),
        DO(LogIn::Show(false, LogIn::eUISubState::CNT))},
    {eUI::Patch, false, {},
        DO(CpUI_Patch::Show(true, o.sub)),
        DO(CpUI_Patch::Show(false))},
    {eUI::World, true, {HeroPanel, Banner},
        DO(WorldMap::Show(true, o.sub)),
        DO(CpUI_Area_BattleArena::Show(false); WorldMap::Show(false, 0)), Remembers::All},
    {eUI::Lobby, true, {HeroPanel, Making, Banner},
        DO(CLobby::Show(true)),
        DO(CLobby::Show(false))},
    {eUI::BattleInfo, true, {Banner},
        DO(BattleInfo::Show(true, o.sub, false)),
        DO(BattleInfo::Show(false, 0, false))},
    {eUI::BattleRecord, true, {Banner},
        DO(BattleRecord::Show(true, o.sub)),
        DO(BattleRecord::Show(false, 0))},
    {eUI::Inven_Item, true, {Banner, Upgrading},
        DO(InvenItem::Show(true, o.sub)),
        DO(InvenItem::Show(false))},
    {eUI::UnitUpgrade, true, {HeroPanel},
        DO(UnitUpgrade::Show(true, o.sub, o.bGrowth)),
        DO(UnitUpgrade::Show(false, 0, o.bGrowth))},
    {eUI::UnitEvolution, true, {HeroPanel},
        DO(UnitEvolution::Show(true, o.sub, false)),
        DO(UnitEvolution::Show(false, 0, false))},
    {eUI::UnitSuccession, true, {HeroPanel},
        DO(UnitSuccession::Show(true)),
        DO(UnitSuccession::Show(false))},
    {eUI::UnitEnchant, true, {HeroPanel},
        DO(UnitEnchant::Show(true, o.sub)),
        DO(UnitEnchant::Show(false, 0))},
    {eUI::UnitTranscendence, true, {HeroPanel},
        DO(UnitTranscendence::Show(true)),
        DO(UnitTranscendence::Show(false))},
    {eUI::UnitProfile, true, {},
        DO(UnitProfile::Show(true, o.sub)),
        DO(UnitProfile::Show(false, 0))},
    {eUI::UserProfile, true, {},
        DO(UserProfile::Show(true, o.sub, false)),
        DO(UserProfile::Show(false, 0, false)), UserProfile::KeepVisit},
    {eUI::Quest, true, {HeroPanel},
        DO(Quest::Show(true, Quest::eWinType::Quest, o.sub)),
        DO(Quest::Show(false, Quest::eWinType::Quest, o.sub))},
    {eUI::Friend, true, {HeroPanel, Banner},
        DO(Friend::Show(true, o.sub)),
        DO(Friend::Show(false, o.sub))},
    {eUI::GiftNote, true, {HeroPanel},
        DO(GiftNote::Show(true, o.sub)),
        DO(GiftNote::Show(false, o.sub))},
    {eUI::Party, true, {Box, Banner},
        DO(Party::Show(true, o.sub, false)),
        DO(Party::Show(false, 0, false)), Party::KeepPurpose},
    {eUI::Battle, false, {},
        DO(Stage::ShowBattle(true, o.sub, false)),
        DO(Stage::ShowBattle(false, 0, false))},
    {eUI::StageClear, false, {},
        DO(Stage::ShowStageClear(true, false)),
        DO(Stage::ShowStageClear(false, false))},
    {eUI::Store, true, {Banner, HeroPanelOfOtherStores},
        DO(Store::Show(true, o.sub)),
        DO(Store::Show(false, 0))},
    {eUI::BattleArena, true, {},
        DO(BattleArena::Show(true)),
        DO(BattleArena::Show(false))},
    {eUI::Wanted, true, {},
        DO(WantedSys::Show(true)),
        DO(WantedSys::Show(false))},
    {eUI::EndlessDungeon, true, {},
        DO(EndlessDungeon::Show(true, o.sub, false)),
        DO(EndlessDungeon::Show(false, 0, false))},
    {eUI::Labyrinth, true, {},
        DO(Labyrinth::Show(true)),
        DO(Labyrinth::Show(false))},
    {eUI::TrialTower, true, {},
        DO(TrialTower::Show(true)),
        DO(TrialTower::Show(false))},
    {eUI::EventDungeon, true, {},
        DO(EventDungeonMgr::Show(true)),
        DO(EventDungeonMgr::Show(false))},
    // The commands that lead there open the window.
    {eUI::ItemResetOption, false, {},
        DO(),
        DO(CpResetItemOption::Show(false, CpResetItemOption::eUIType::ResetOption, {}))},
    {eUI::Book, true, {},
        DO(Book::Show(true)),
        DO(Book::Show(false))},
    {eUI::Guild, true, {HeroPanel, Banner, RedDots},
        DO(Guild::Show(true, o.sub)),
        DO(Guild::Show(false, 0); Guild::Show(false, 4))},
    {eUI::GuildManager, true, {HeroPanel, Banner},
        DO(Guild::GuildManagerShow(true, o.sub, false)),
        DO(Guild::GuildManagerShow(false, 0, false))},
    {eUI::GuildStore, true, {},
        DO(Guild::GuildStoreOpen(true)),
        DO(Guild::GuildStoreOpen(false))},
    {eUI::GuildSkill, true, {},
        DO(Guild::GuildSkillOpen(true)),
        DO(Guild::GuildSkillOpen(false))},
    {eUI::GuildWar, true, {},
        DO(Guild::GuildWarOpen(true, o.sub)),
        DO(Guild::GuildWarOpen(false, 0))},
    {eUI::GuildRaid, true, {},
        DO(Guild::GuildRaidOpen(true, o.sub)),
        DO(Guild::GuildRaidOpen(false, 0))},
    {eUI::GuildWarInfo, true, {},
        DO(Guild::GuildWarInfoOpen(true)),
        DO(Guild::GuildWarInfoOpen(false))},
    {eUI::DefenseDungeon, true, {},
        DO(DefenseDungeon::Show(true)),
        DO(DefenseDungeon::Show(false))},
    {eUI::CharBoard, true, {},
        DO(CharBoard::Show(true)),
        DO(CharBoard::Show(false))},
    {eUI::RefreshStore, true, {},
        DO(RefreshStore::Show(true, o.sub)),
        DO(RefreshStore::Show(false, 0))},
    {eUI::VipInfo, true, {},
        DO(VipInfo::Show(true)),
        DO(VipInfo::Show(false))},
    {eUI::SelectRaid, true, {},
        DO(SelectRaid::Show(true)),
        DO(SelectRaid::Show(false))},
    {eUI::RealTimeRaid, true, {},
        DO(RealTimeRaid::Show(true, false)),
        DO(RealTimeRaid::Show(false, false))},
    {eUI::Missioin, false, {},
        DO(Mission::Show(true, 0)),
        DO(Mission::Show(false, 0))},
    {eUI::SoulScroll, true, {},
        DO(SoulScroll::Show(true)),
        DO(SoulScroll::Show(false))},
    {eUI::RealRaidWating, true, {},
        DO(RaidWating::Show(true)),
        DO(RaidWating::Show(false))},
    {eUI::EventQuest, false, {},
        DO(Quest::Show(true, Quest::eWinType::SpecialEvent, 1)),
        DO(Quest::Show(false, Quest::eWinType::SpecialEvent, 1))},
    {eUI::TollavenLogin, false, {},
        DO(UserConfirm::Show(true, o.sub)),
        DO(UserConfirm::Show(false, CpUI_UserConfirm::eUIState::Confirm))},
    // Closes by itself.
    {eUI::Opening, false, {HeroPanel},
        DO(CpUI_Openning::Show(true, 2)),
        DO()},
    // clang-format on
};
#undef DO
// A new state that raises CNT stops the build until the table has grown too. Just the number of
// rows is compared, not which states they name.
static_assert(std::size(Screens) == static_cast<std::size_t>(eUI::CNT));

// Runs at every Show, even if only the sub-state changes. The stage clear window is closed here
// also when it is the target, which works because the target's show step comes later.
void CloseWhatPasses() {
    Statistics::Show(false, 0);
    AreaMap::Show(false);
    Stage::ShowStageClear(false, false);
    RewardSys::End();
    CpUI_QuestReward::Show(false, nullptr);
    CpUI_BattleOption::Show(false, true);
    CpUI_Tutorial_Lose::Show(false);
    TooltipExplore::Show(false, nullptr);
}

// Relies on the order of eUI: a state inserted between these two would count as one that opens
// from UnitUpgrade.
bool OpensFromUpgrade(eUI state) { return state >= eUI::UnitSuccession && state <= eUI::UnitTranscendence; }

void ShowTopBar(eUI state, const GameScreen& screen, int nSubState) {
    // A profile opened from the book keeps the book's top bar: UnitProfile with sub-state Book
    // passes eUI::Book on, with any other sub-state eUI::UnitProfile.
    bool bFromBook = state == eUI::UnitProfile && nSubState == static_cast<int>(UnitProfile::eType::Book);
    if (screen.bTopBar)
        CpUI_TrayUserInfo::Show(true, bFromBook ? eUI::Book : state, false);
    else
        CpUI_TrayUserInfo::Show(false, eUI::LogIn, false);
}

}

void UIMgr::Show(eUI state, SubState nSubState, bool bHistory, int nUnitIdx) {
    // Has to come first: it pushes the state and sub-state that the next lines overwrite, and
    // calls keep while the old screen has not been hidden yet.
    if (bHistory) SetHistoryInfo(state);
    // From here on m_CurUIState names the new screen, though the old one is still to be hidden.
    // The comparisons below need old for that reason.
    eUI old = std::exchange(m_CurUIState, state);
    m_nCurUISubState = nSubState;
    if (state != old) OverScreen::LeaveAll();

    CloseWhatPasses();
    // The item tooltip may stay open in the store and in the item inventory, except when the
    // inventory opens for selling. Elsewhere it is closed, even if the screen stays the same.
    bool bKeepsTooltip =
        state == eUI::Store ||
        (state == eUI::Inven_Item && nSubState != static_cast<int>(InvenItem::eUISubState::Sell_Item));
    if (!bKeepsTooltip) TooltipItem::Close(eTTSide::Right);
    // A mere change of sub-state leaves this pop-up open, unlike the windows of CloseWhatPasses.
    if (state != old) CpUI_InvenUnitPopUp::Show(false, CpUI_InvenUnitPopUp::eUIState::Default);
    // Skipped when the party screen only changes its sub-state. On entering, it runs before the
    // old screen is hidden and before Party::Show.
    if (state == eUI::Party && old != eUI::Party) Party::ProcEnterUI();

    // True in both directions between UnitUpgrade and its neighbours: going to UnitTranscendence,
    // UnitUpgrade's hide step gets true, and coming back its show step does. From UnitSuccession
    // straight to UnitTranscendence it is false, as UnitUpgrade is on neither side.
    Opening opening{nSubState, nUnitIdx,
                    (old == eUI::UnitUpgrade && OpensFromUpgrade(state)) ||
                        (OpensFromUpgrade(old) && state == eUI::UnitUpgrade)};
    // The target is left out, so showing the current screen again doesn't close it in between.
    // Each hide step gets a Guard call of its own, under the name of its screen.
    for (const GameScreen& other : Screens)
        if (other.state != state) Guard(NameOf(other.state), [&] { other.hide(opening); });

    // A state without a row, such as eUI::CNT, ends here: by now all screens are hidden, and the
    // top bar stays as it was.
    auto screen = std::ranges::find(Screens, state, &GameScreen::state);
    if (screen == std::end(Screens)) return;
    // Taken before the steps run, because they may change it. If it is 2 here and 3 after show,
    // ForgetSince still gets 2.
    std::size_t nOver = OverScreen::Count();
    // The top bar leads away from a screen that doesn't open.
    Guard(NameOf(state), [&] {
        for (Step close : screen->closesFirst)
            if (close) close(opening);
        screen->show(opening);
    });
    OverScreen::ForgetSince(nOver);
    ShowTopBar(state, *screen, nSubState);
}

// Pushes the screen being left, not the one in the parameter. From Lobby to Quest it pushes Lobby;
// from one Quest tab to the next, nothing; from there to Party, Quest with the tab last shown. A
// screen that isn't in the list below, such as Inven_Item, is pushed even when it follows itself.
void UIMgr::SetHistoryInfo(eUI state) {
    // Another tab of these is no way to go back to.
    constexpr eUI tabbed[] = {eUI::UnitUpgrade, eUI::UnitEvolution, eUI::Battle,
                              eUI::Quest,       eUI::Friend,        eUI::GiftNote,
                              eUI::Store,       eUI::Guild,         eUI::GuildManager};
    if (state == m_CurUIState && std::ranges::find(tabbed, state) != std::end(tabbed)) return;
    constexpr std::size_t Longest = 50;
    // The oldest entry makes room: at 50 entries one goes and one comes, so the length stays 50.
    if (m_aUIHistory.size() == Longest) m_aUIHistory.erase(m_aUIHistory.begin());
    // Not each state has a row, and few rows have a keep. In both cases the entry gets an empty
    // function, and state and sub-state are all it holds.
    auto screen = std::ranges::find(Screens, m_CurUIState, &GameScreen::state);
    bool bKeeps = screen != std::end(Screens) && screen->keep;
    m_aUIHistory.push_back({m_CurUIState, m_nCurUISubState, bKeeps ? screen->keep() : nullptr});
}

// The list is written out and not taken from Screens, so a new row there isn't closed here until
// it gets its own line. The current state and the history are left as they are.
void UIMgr::DestroyAllUIImmediately() {
    OverScreen::LeaveAll();
    TooltipUnit::Show(false, {}, TooltipUnit::eState::Default);
    TooltipItem::Close(eTTSide::Right);
    TooltipSoulScroll::Show(false);
    BattleMsg::Show(false, BattleMsg::eType::CNT);
    Connecting::Show(false, 10, true);
    LogIn::Show(false, LogIn::eUISubState::LogIn);
    WorldMap::Show(false, 0);
    AreaMap::Show(false);
    // Here and in several calls below, the last argument is true where the table's hide step
    // passes false.
    Stage::ShowBattle(false, 0, true);
    CLobby::Show(false);
    BattleInfo::Show(false, 0, true);
    BattleRecord::Show(false, 0);
    CardMix::Show(false);
    InvenItem::Show(false);
    InvenUnit::Show(false, CpUI_InvenUnit::eState::Default, true);
    UnitUpgrade::Show(false, 0, true);
    UnitEvolution::Show(false, 0, true);
    UnitProfile::Show(false, 0);
    UserProfile::Show(false, 0, true);
    ItemMake::Show(false, ItemMake::eUISubState::Default, true);
    // One class serves two kinds of window, and each has to be closed by its own type.
    Quest::Show(false, Quest::eWinType::Quest, 0);
    Quest::Show(false, Quest::eWinType::SpecialEvent, 0);
    Friend::Show(false, 0);
    Party::Show(false, 0, true);
    Option::Show(false);
    BattleArena::Show(false);
    WantedSys::Show(false);
    Guild::Show(false, 0);
    RewardSys::End();
}
