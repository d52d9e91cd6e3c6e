/*
 * Decides where Back leads once no overlay has taken the press. UIMgr::Return first asks the
 * current screen's entry in Rules, which may close something of its own or go to the lobby; true
 * ends the press. Otherwise the history is searched from its newest entry, and those that
 * ProcReturn refuses are dropped for good. Some entries, such as the lobby or a finished battle,
 * end the search early. The accepted entry is taken off and shown; if none is left, a player who
 * is logged in lands in the lobby.
 */
#include "ui/UIMgr.h"

#include "account/CpUI_UserConfirm.h"
#include "account/LoginSelect.h"
#include "account/TollavenQuit.h"
#include "account/UserConfirm.h"
#include "arena/BattleArena.h"
#include "battle/CpUI_BattleOption.h"
#include "battle/Stage.h"
#include "core/Game.h"
#include "game/Main.h"
#include "guild/Guild.h"
#include "heroes/Growth.h"
#include "heroes/MedalUpgrade.h"
#include "heroes/UnitProfile.h"
#include "inventory/CpUI_InvenCardPopUp.h"
#include "inventory/CpUI_Inven_SoulStone_Popup.h"
#include "inventory/CpUI_RecommendItem.h"
#include "inventory/Kinds.h"
#include "modes/CpUI_HallOfHeroes.h"
#include "modes/RealTimeRaid.h"
#include "party/CpUI_Party.h"
#include "party/EditParty.h"
#include "platform/app/App.h"
#include "player/User.h"
#include "scenes/SceneMgr.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipSoulScroll.h"
#include "tooltips/TooltipUnit.h"
#include "ui/commands/Commands.h"

namespace {

void ToLobby(bool bMustLoad = false) { SceneMgr::ChangeScene(eScene::Lobby, eUI::Lobby, bMustLoad, 0); }

bool CloseRecommendation() {
    if (!TooltipUnit::IsShowRecommend()) return false;
    CpUI_RecommendItem::Show(false);
    return true;
}

// An item's page, and beside it what the player has opened from there.
bool CloseSecondPage() {
    // Needs both sides open and closes only the right one. A page that stands alone is left to the
    // rest of the rule.
    if (!TooltipItem::IsShow(eTTSide::Left) || !TooltipItem::IsShow(eTTSide::Right)) return false;
    Cmd_TI_CloseTooltip_Item(TooltipItem::GetThis(eTTSide::Right));
    return true;
}

// What the Back key does on a screen before it leads to an earlier one. True when that is all.

// Before the login there is nowhere to go back to. Whoever chooses how to log in may leave.
bool BeforeLogin(int) {
    // The answer is true even with no choice on show, so the history isn't touched before the
    // login.
    if (LoginSelect::IsShow()) TollavenQuit::Btn_OpenTollavenQuit();
    return true;
}

// Serves as a rule itself and as the end of others, after &&, hence a bool that is always true.
// The substate isn't used, so those callers pass 0.
bool StraightToLobby(int) {
    ToLobby();
    return true;
}

bool InLobby(int) {
    TollavenQuit::Btn_OpenTollavenQuit();
    if (Game::m_bGameOut) App::Quit();
    return true;
}

bool InHallOfHeroes(int) {
    // In its other states this is false, and the history decides.
    return CpUI_HallOfHeroes::m_UIState == CpUI_HallOfHeroes::eUIState::Default && StraightToLobby(0);
}

bool InInventory(int nSubState) {
    // The chain stops at the first that had something to close, so each press takes away one
    // thing.
    if (CloseRecommendation() || InvenItem::LeaveWorkshop() || CloseSecondPage()) return true;
    if (InvenItem::HasCompanions() || TooltipSoulScroll::IsShow()) {
        TooltipSoulScroll::Show(false);
        InvenItem::CloseCompanions();
        // Shows the same tab once more, now without the pages beside it.
        UIMgr::Show(eUI::Inven_Item, nSubState);
        return true;
    }
    // From selling and the like the player goes back to looking.
    if (State now = OpenState(); now.work != eWork::Browse) {
        // The tab stays the same and only the work changes, from selling back to looking.
        UIMgr::Show(eUI::Inven_Item, KindOf(now.tab).browse, false);
        return true;
    }
    // Only the tab of items leads straight to the lobby; from the others the search goes through
    // the history.
    return InvenItem::UISubState() == InvenItem::eUISubState::Item && StraightToLobby(0);
}

bool InHeroProfile(int) {
    if (CloseRecommendation() || InvenItem::LeaveWorkshop()) return true;
    if (MedalUpgrade::IsShow()) {
        MedalUpgrade::Show(false);
        return true;
    }
    // One thing after the other, as by their own crosses.
    if (TooltipItem::IsShow(eTTSide::Right)) {
        Cmd_TI_CloseTooltip_Item(TooltipItem::GetThis(eTTSide::Right));
        return true;
    }
    if (CpUI_InvenCardPopUp::IsShow()) {
        UnitProfile::ProcCloseInvenCardPopUp();
        return true;
    }
    // With nothing left to close the profile itself is left, by way of the history.
    if (!InvenItem::HasCompanions()) return false;
    InvenItem::CloseCompanions();
    // Put back to zero together with the pages. This takes a press of its own; only the next one
    // leaves the profile.
    UnitProfile::m_tTempEquipItemSerial = 0;
    TooltipUnit::ShowActorAndTopLayer(true);
    return true;
}

bool InParty(int) {
    if (Party::CancelChoice()) return true;
    if (CpUI_Party::IsEditing(CpUI_Party::UIState)) Party::MakeTempParty();
    // A refusal to leave is answered with true, or the history would lead the player away all the
    // same.
    if (!Party::ProcLeaveUI(false)) return true;
    // Hero management goes to the lobby; from editing, the history finds the way.
    return CpUI_Party::UIState == CpUI_Party::eState::HeroManagement && StraightToLobby(0);
}

bool InBattle(int) {
    constexpr int OpeningIsOver = 6;
    bool bRaid = Stage::m_Stage && Stage::m_Stage->tbl->StageType == eStageType::Raid;
    // A raid's opening is skipped first. After it, and in other battles, Back opens and closes the
    // options.
    if (bRaid && Stage::m_nOpeningType != OpeningIsOver)
        Cmd_BT_SkipRaidOpenning();
    else
        CpUI_BattleOption::Show(!CpUI_BattleOption::IsShow(), true);
    // Back alone doesn't leave a battle: true keeps the history out of it.
    return true;
}

bool InBounties(int) {
    if (SceneMgr::CurScene() != eScene::Lobby) return StraightToLobby(0);
    UIMgr::Show(eUI::Lobby);
    return true;
}

bool InBook(int) {
    if (TooltipItem::IsShow(eTTSide::Right)) {
        TooltipItem::Close(eTTSide::Right);
        return true;
    }
    // While a hero's page is open this is false and the history leads on; without one the way is
    // to the lobby.
    return !TooltipUnit::IsShow() && StraightToLobby(0);
}

bool InSoulScrolls(int) {
    // Closed at each press without using it up; what follows still gets its turn.
    CpUI_Inven_SoulStone_Popup::Show(false);
    if (InvenItem::LeaveWorkshop()) return true;
    if (!InvenItem::HasCompanions()) return false;
    InvenItem::CloseCompanions();
    return true;
}

bool InRaidRoom(int) {
    // The room is left first, then false sends the player on to an earlier screen. ProcReturn
    // refuses the room as a target, so he can't land in it again.
    RealTimeRaid::LeaveDungeon();
    return false;
}

// Nobody gets from here to the lobby without having logged in.
bool InTerms(int) {
    using enum CpUI_UserConfirm::eUIState;
    if (!UserConfirm::IsShow()) return BeforeLogin(0);
    // IsShow has to be asked before this, as m_This is used without a check.
    if (CpUI_UserConfirm::m_This->CloseBox()) return true;
    switch (CpUI_UserConfirm::m_This->m_eUIState) {
    case Confirm: TollavenQuit::Btn_OpenTollavenQuit(); break; // nobody logs in without having agreed
    case Transfer:
    case TollavenLogin:
        // The terms give way to the choice of login, so the next press falls to BeforeLogin.
        UserConfirm::Show(false, Confirm);
        LoginSelect::Show(true, LoginSelect::eUIState::FirstLogin);
        break;
    case Detail_Service:
    case Detail_Info: UserConfirm::Btn_DetailClose(); break;
    // Any other page goes back to the login page, and the press after that to the choice of login.
    default: UserConfirm::Show(true, TollavenLogin);
    }
    return true;
}

struct Rule {
    eUI state;
    // True ends the press; false lets UIMgr::Return search the history.
    bool (*back)(int nSubState);
};
// The first entry for a state is the one used, so a second would be ignored. Screens without an
// entry go straight to the history.
constexpr Rule Rules[] = {
    {eUI::Patch, BeforeLogin},
    {eUI::Lobby, InLobby},
    {eUI::BattleInfo, StraightToLobby},
    {eUI::EndlessDungeon, StraightToLobby},
    {eUI::Labyrinth, StraightToLobby},
    {eUI::BattleRecord, InHallOfHeroes},
    {eUI::Inven_Item, InInventory},
    {eUI::UnitProfile, InHeroProfile},
    {eUI::Party, InParty},
    {eUI::Battle, InBattle},
    {eUI::BattleArena, StraightToLobby},
    {eUI::Wanted, InBounties},
    {eUI::Book, InBook},
    {eUI::SoulScroll, InSoulScrolls},
    {eUI::RealRaidWating, InRaidRoom},
    {eUI::TollavenLogin, InTerms},
};

// From a screen to which the player came out of a battle. False when the way back goes on.
bool BackFromBattle(eUI current, SubState nSubState) {
    using enum CpUI_Party::eState;
    if (current == eUI::Party) {
        switch (static_cast<CpUI_Party::eState>(nSubState)) {
        case EditBattleArenaParty:
        // No screen is shown from here: the request goes out and the press ends.
        case EnterBattleArena_Atk: BattleArena::SendBattleArenaUserRankReq(0); break;
        case EnterWanted: UIMgr::Show(eUI::Wanted); break;
        case EnterRaid: UIMgr::Show(eUI::BattleInfo); break;
        default: SceneMgr::ChangeScene(eScene::Lobby, eUI::World, true, 0);
        }
        return true;
    }
    if (current == eUI::BattleRecord) {
        SceneMgr::ChangeScene(eScene::Lobby, eUI::BattleRecord, true, 0);
        return true;
    }
    // Only a battle that has come to its reward or its end leads to the lobby here. Otherwise
    // false leaves the entry to ProcReturn.
    if (Stage::m_eState != Stage::eState::Reward && Stage::m_eState != Stage::eState::End) return false;
    ToLobby(true);
    return true;
}

// Whoever has left his guild, or had to, doesn't come back into its rooms.
bool IsClosedRoomOfGuild(eUI state, SubState nSubState) {
    // Of the guild screen only its lobby is closed to others. The second half relies on the order
    // of eUI: the states after Guild up to GuildWarInfo must all be the guild's, so a new state
    // put between them counts as one of its rooms.
    bool bRoom = state == eUI::Guild ? Guild::eUIGuild(nSubState) == Guild::eUIGuild::Lobby
                                     : state > eUI::Guild && state <= eUI::GuildWarInfo;
    return bRoom && !Guild::IsGuild();
}

bool MayReturnInInventory(InvenItem::eUISubState from, InvenItem::eUISubState to) {
    using enum InvenItem::eUISubState;
    constexpr InvenItem::eUISubState selling[] = {Sell_Item,  Sell_Card,      Dismantle_Item,     Sell_Piece,
                                                  Sell_Medal, Sell_SoulStone, Dismantle_SoulStone};
    constexpr InvenItem::eUISubState tabs[] = {Card, Essence, Piece, Medal, SoulStone};
    // From Sell_Item to Item passes both tests. From Card to Item fails the second, so tabs aren't
    // walked back one by one, and an entry for Sell_Item is refused wherever the player stands.
    return std::ranges::find(selling, to) == std::end(selling) &&
           std::ranges::find(tabs, from) == std::end(tabs);
}

bool MayReturnInParty(CpUI_Party::eState from, CpUI_Party::eState to) {
    using enum CpUI_Party::eState;
    // From EditParty to HeroManagement is allowed; from SelectLeader to EditParty is not.
    return from == EditParty && to != EditParty && to != SelectLeader;
}

}

void UIMgr::Return() {
    auto rule = std::ranges::find(Rules, m_CurUIState, &Rule::state);
    if (rule != std::end(Rules) && rule->back(m_nCurUISubState)) return;

    // A refused entry is dropped by the loop's own step; break skips that step and leaves the
    // accepted one in place for the code below.
    for (; !m_aUIHistory.empty(); m_aUIHistory.pop_back()) {
        eUI last = m_aUIHistory.back().state;
        if (last == eUI::Lobby || last == eUI::RefreshStore) return ToLobby();
        if (last == eUI::Party && m_CurUIState == eUI::World) return ToLobby(true);
        if (last == eUI::Battle && BackFromBattle(m_CurUIState, m_nCurUISubState)) return;
        // The screens before the login are no target: the press ends and the current screen stays.
        if (last == eUI::TollavenLogin) return;
        if (ProcReturn()) break;
    }
    // The returns above skip this, so the flag falls only when the history has been followed or
    // used up.
    User::bAutoReplay = false;
    // Whoever is in the game doesn't log in once more.
    if (m_aUIHistory.empty() && User::m_NetState == eNetState::UserInfoRecvComplete) return ToLobby();
    // Keeps its default values when there is no history and no login; Show then gets those.
    sUIHistory last;
    if (!m_aUIHistory.empty()) {
        // Copied before the pop, which destroys the entry.
        last = m_aUIHistory.back();
        m_aUIHistory.pop_back();
    }
    // Runs before Show, so that the screen opens with its state already put back.
    if (last.restore) last.restore();
    Show(last.state, last.nSubState, false);
}

// Whether the way back may lead from the current screen to the newest entry.
bool UIMgr::ProcReturn() {
    // The history must not be empty here; the loop in Return sees to that.
    const sUIHistory last = m_aUIHistory.back();
    const SubState from = m_nCurUISubState, to = last.nSubState;
    bool bSame = last.state == m_CurUIState;
    // The same screen with the same substate would make the press seem to do nothing.
    if ((bSame && from == to) || last.state == eUI::RealRaidWating) return false;
    if (IsClosedRoomOfGuild(last.state, to)) return false;
    // In town there is no battle to go back to, whatever has ended it.
    if (last.state == eUI::Battle && SceneMgr::CurScene() != eScene::Battle) return false;

    if (Growth::IsScreen(m_CurUIState)) {
        // Screens of growth aren't walked back one by one, so Back leaves them all. The inventory
        // is accepted only with substate 0.
        if (Growth::IsScreen(last.state) || (last.state == eUI::Inven_Item && to != 0)) return false;
        // The profile may have nobody to show any more.
        return last.state != eUI::UnitProfile ||
               (UnitProfile::m_UnitInfo && UnitProfile::m_UnitInfo->IsValid());
    }
    switch (m_CurUIState) {
    case eUI::BattleInfo:
    case eUI::Store:
    case eUI::Quest:
    // These four refuse nothing but further entries of themselves.
    case eUI::GiftNote: return !bSame;
    case eUI::World: return !bSame && last.state != eUI::Battle;
    case eUI::Inven_Item: return !bSame || MayReturnInInventory(from, to);
    case eUI::Party:
        // More than a test: the world map is loaded at this point. As bSame is false then, the
        // answer is true and Return shows the map as well.
        if (last.state == eUI::World) SceneMgr::ChangeScene(eScene::Lobby, eUI::World, true, 0);
        // The battle record is a target only with substate 0.
        if (last.state == eUI::BattleRecord && to != 0) return false;
        return !bSame || MayReturnInParty(from, to);
    // Whatever lies between is dropped until the guild's own screen turns up.
    case eUI::GuildRaid: return last.state == eUI::Guild;
    default: return true;
    }
}
