/*
 * These are the handlers that UI commands reach while their features are unbuilt. Apart from
 * Cmd_LI_OpenLogIn, each one drops its arguments, calls NotBuiltYet and returns, so these handlers
 * share no state and need no order of calls. Cmd_LI_OpenLogIn does real work on a first run and
 * uses the "Install" setting to recognise later ones. The handlers are free functions with void
 * results, so a caller can't learn from the call that nothing happened. The stage and battle group
 * is defined again under PENDING in Battle.cpp, and the two sets have to keep the same signatures.
 */
#include "ui/commands/Commands.h"

#include "core/Main.h"
#include "core/patch/CpUI_Patch.h"
#include "pending/NotBuiltYet.h"
#include "platform/settings/Settings.h"

// Commands of features that aren't built yet. Whoever builds one takes its handler out of here.

// Account, login and options
void Cmd_RetryGoogleAuthenticate() { NotBuiltYet(); }
// A handler has to leave this file when its real body arrives elsewhere, because two ordinary
// definitions of one function break the one-definition rule and normally fail at link time. The
// name and parameter types must also match the header exactly: a different parameter list would
// define a new overload and leave the declared one without a body.
void Cmd_TUI_UserConfirm_Key() { NotBuiltYet(); }
void Cmd_UC_Detail(int) { NotBuiltYet(); }
void Cmd_UC_DetailClose() { NotBuiltYet(); }
// The int goes to the single confirm handlers, while Cmd_UC_Confirm_All takes none. A real body
// for the latter has to find its entries in state outside the call.
void Cmd_UC_Confirm(int) { NotBuiltYet(); }
void Cmd_UC_Confirm_AD(int) { NotBuiltYet(); }
void Cmd_UC_Confirm_All() { NotBuiltYet(); }
void Cmd_UC_CloseAlert() { NotBuiltYet(); }
void Cmd_UCK_Close() { NotBuiltYet(); }
void Cmd_UCK_Close_Attendance() { NotBuiltYet(); }
void Cmd_UCK_Confirm() { NotBuiltYet(); }
void Cmd_StartGame() { NotBuiltYet(); }
// Opens the language screen on the first run and falls back to the placeholder afterwards. With no
// "Install" setting, the call shows the patch UI in its Language state and then stores the
// setting. The next call finds the setting and goes to NotBuiltYet instead. The int argument plays
// no part in the choice.
void Cmd_LI_OpenLogIn(int) {
    // Only the presence of the key is tested, so the stored number doesn't affect this branch.
    // Returning a call from a void function is legal because NotBuiltYet itself returns void. The
    // early return also keeps a later run from overwriting the stored language.
    if (Settings::Has("Install")) return NotBuiltYet();
    // Showing comes before storing, so if Show throws, the setting isn't written and the next call
    // takes the first-run path again.
    CpUI_Patch::Show(true, CpUI_Patch::eUIState::Language);
    // This line ends the first-run path for later calls. The language is read after Show has
    // returned, so a change made during Show would be the one saved, while a choice made later
    // isn't picked up here. The cast is needed if m_eLanguage is a scoped enum, which doesn't
    // convert to int by itself.
    Settings::Set("Install", static_cast<int>(Main::m_eLanguage));
}
void Cmd_LI_TermsToLogIn() { NotBuiltYet(); }
void Cmd_LI_LogIn() { NotBuiltYet(); }
void Cmd_LI_RegistAccount() { NotBuiltYet(); }
void Cmd_LI_GoogleLogin() { NotBuiltYet(); }
void Cmd_DL_LoginSelect(int) { NotBuiltYet(); }
// Cmd_DL_Transfer and Cmd_DL_TransferAdmit are separate commands without arguments. Nothing here
// makes one depend on the other, so a real body must check for itself that any earlier step has
// taken place.
void Cmd_DL_Transfer() { NotBuiltYet(); }
void Cmd_DL_GameStart() { NotBuiltYet(); }
void Cmd_DL_TransferAdmit() { NotBuiltYet(); }
void Cmd_DL_TollavenLogin() { NotBuiltYet(); }
void Cmd_DL_ProcTollavenLogin() { NotBuiltYet(); }
void Cmd_DL_ForgetID() { NotBuiltYet(); }
void Cmd_DL_ForgetPass() { NotBuiltYet(); }
void Cmd_DL_MakeAccount() { NotBuiltYet(); }
void Cmd_DL_ProcMakeAccount() { NotBuiltYet(); }
void Cmd_DL_MsgBoxClose() { NotBuiltYet(); }

// Stage and battle
void Cmd_EnterMission(int, int) { NotBuiltYet(); }
// From here to Cmd_CloseStatistics the handlers match those in Battle.cpp one for one, in the same
// order. Moving a real battle command in means looking at both files.
void Cmd_ToExplore() { NotBuiltYet(); }
void Cmd_EndBattle() { NotBuiltYet(); }
void Cmd_CloseReward() { NotBuiltYet(); }
void Cmd_Toggle_Battle_Fast() { NotBuiltYet(); }
void Cmd_Toggle_Battle_Fastest() { NotBuiltYet(); }
void Cmd_Toggle_Battle_Auto() { NotBuiltYet(); }
// Two unnamed ints give the compiler no way to notice swapped arguments. Take their order from the
// declaration and the callers before giving this a body.
void Cmd_UseSkill(int, int) { NotBuiltYet(); }
void Cmd_ReleaseSkillReserve() { NotBuiltYet(); }
void Cmd_Use_SpecialCombo() { NotBuiltYet(); }
void Cmd_MissionEnd() { NotBuiltYet(); }
// Cmd_Toggle_Auto_RePlay, Cmd_Proc_Auto_RePlay and Cmd_Set_Auto_Replay_False take no arguments, so
// any replay flag they come to share has to live outside them. Note the two spellings, RePlay and
// Replay, when searching: names are case-sensitive.
void Cmd_Toggle_Auto_RePlay() { NotBuiltYet(); }
void Cmd_Proc_Auto_RePlay() { NotBuiltYet(); }
void Cmd_Set_Auto_Replay_False() { NotBuiltYet(); }
void Cmd_BT_ChangeCamera() { NotBuiltYet(); }
void Cmd_BT_SkipRaidOpenning() { NotBuiltYet(); }
void Cmd_BT_AllSelect() { NotBuiltYet(); }
void Cmd_BT_SpeedUp() { NotBuiltYet(); }
void Cmd_Battle_Pause(int) { NotBuiltYet(); }
// Cmd_SC_Option_ToWorld and Cmd_SC_ToWorld are separate functions with the same signature. Calling
// one in place of the other compiles, so check the full name at the call site.
void Cmd_SC_Option_ToWorld() { NotBuiltYet(); }
void Cmd_BF_ToMoveUI(int) { NotBuiltYet(); }
void Cmd_SC_ToLobby() { NotBuiltYet(); }
void Cmd_SC_ToWorld() { NotBuiltYet(); }
void Cmd_SC_BattleList(int) { NotBuiltYet(); }
void Cmd_SC_ExploreContinue() { NotBuiltYet(); }
void Cmd_SC_GoToNextStage() { NotBuiltYet(); }
void Cmd_SC_GoToNextFloor() { NotBuiltYet(); }
void Cmd_SC_Continue() { NotBuiltYet(); }
void Cmd_SC_ButtonCombine(int, int) { NotBuiltYet(); }
void Cmd_SC_StageMaxLvReward() { NotBuiltYet(); }
void Cmd_SC_ToGuildRaid() { NotBuiltYet(); }
void Cmd_OpenStatistics(int) { NotBuiltYet(); }
void Cmd_CloseStatistics() { NotBuiltYet(); }

// World map, areas and parties
void Cmd_ToArea(const std::string&, int) { NotBuiltYet(); }
// This takes only an int, while Cmd_ToArea takes a string and an int. The two aren't overloads of
// one another, and a caller has to pick by name.
void Cmd_OpenArea(int) { NotBuiltYet(); }
void Cmd_PT_OpenLabyrinth() { NotBuiltYet(); }
void Cmd_PT_OpenTrialTower() { NotBuiltYet(); }
void Cmd_PT_OpenEventDungeon() { NotBuiltYet(); }
void Cmd_AM_ClickMission(int) { NotBuiltYet(); }
void Cmd_AM_StartExplore() { NotBuiltYet(); }
void Cmd_AM_SelectFriend(int) { NotBuiltYet(); }
void Cmd_AM_OpenBattleArenaUI(int) { NotBuiltYet(); }
void Cmd_AM_CloseStageInfo() { NotBuiltYet(); }
void Cmd_AM_NextArea() { NotBuiltYet(); }
void Cmd_AM_PrevArea() { NotBuiltYet(); }
void Cmd_AM_ToStageInfo(int) { NotBuiltYet(); }
void Cmd_AM_ToggleDifficultLv() { NotBuiltYet(); }
void Cmd_AM_SelectDifficultLv(int) { NotBuiltYet(); }
// The plain and the _5 form are two commands rather than one with a count, so a change to quick
// battle behaviour has to reach both.
void Cmd_AM_UseQuickBattle() { NotBuiltYet(); }
void Cmd_AM_UseQuickBattle_5() { NotBuiltYet(); }
void Cmd_AM_CloseQuickBattleReward() { NotBuiltYet(); }
// The string arrives by const reference. If the caller passes a literal, the temporary string
// lasts only until the end of the full expression, so a body that needs the name later, for
// instance after a scene load, has to keep a copy.
void Cmd_AM_MoveWorld(const std::string&, int) { NotBuiltYet(); }
void Cmd_AM_ToValcrest() { NotBuiltYet(); }
void Cmd_AM_Gift_Win(int) { NotBuiltYet(); }
void Cmd_AM_Get_Gift() { NotBuiltYet(); }
void Cmd_AM_KW_ReceiveReward() { NotBuiltYet(); }
void Cmd_PT_OpenPartyTutorial() { NotBuiltYet(); }
// The PT prefix covers more than party editing: commands that open a labyrinth, a trial tower and
// an event dungeon carry it too. Search by the whole name, not the prefix, when taking a feature
// out of this list.
void Cmd_PT_OpenPartyForBattleReady(int, int) { NotBuiltYet(); }
void Cmd_PT_StartSellUnit() { NotBuiltYet(); }
void Cmd_PT_SellUnit() { NotBuiltYet(); }
// Some handlers spell it Cancle and others, such as Cmd_US_CancelSuccession, spell it Cancel. The
// spelling is part of the name that callers link against, so changing it here alone leaves the
// declared function without a definition. Search for both forms.
void Cmd_PT_CancleSellUnit() { NotBuiltYet(); }
void Cmd_PT_EditParty() { NotBuiltYet(); }
// Cmd_PT_EditParty, Cmd_PT_ApplyEditParty and Cmd_PT_CancleEditParty receive nothing from the
// caller. A pending edit therefore has to be held in shared state, and a real apply or cancel must
// cope with being called when no edit was started.
void Cmd_PT_ApplyEditParty() { NotBuiltYet(); }
void Cmd_PT_CancleEditParty() { NotBuiltYet(); }
void Cmd_PT_StartExtractUnit() { NotBuiltYet(); }
void Cmd_PT_ApplyExtractUnit() { NotBuiltYet(); }
void Cmd_PT_CancleExtractUnit() { NotBuiltYet(); }
void Cmd_PT_BuyGP() { NotBuiltYet(); }
void Cmd_PT_ShowExtractReward() { NotBuiltYet(); }
void Cmd_PT_CloseReward() { NotBuiltYet(); }
void Cmd_ToParty(int) { NotBuiltYet(); }
void Cmd_NextParty() { NotBuiltYet(); }
void Cmd_PrevParty() { NotBuiltYet(); }
void Cmd_SelectParty(int) { NotBuiltYet(); }
void Cmd_ClickPartyMember(int) { NotBuiltYet(); }
void Cmd_PT_AutoParty() { NotBuiltYet(); }
void Cmd_PT_SimpleAutoParty() { NotBuiltYet(); }
// Cmd_ClickUnitSlot, Cmd_PT_ClickUnitSlot, Cmd_IUP_ClickUnitSlot and Cmd_TU_ClickUnitSlot all take
// one int and differ only by prefix. A wrong prefix compiles and sends the slot to another
// screen's handler.
void Cmd_PT_ClickUnitSlot(int) { NotBuiltYet(); }
void Cmd_PT_EnterBattle() { NotBuiltYet(); }
void Cmd_PT_EnterEndlessDungeon() { NotBuiltYet(); }
void Cmd_PT_SelectSlime() { NotBuiltYet(); }
void Cmd_PT_SelectTab(int) { NotBuiltYet(); }
void Cmd_CU_OpenCollection() { NotBuiltYet(); }
void Cmd_GU_OpenGuild() { NotBuiltYet(); }
void Cmd_AU_OpenAuction() { NotBuiltYet(); }

// Inventory, item tooltips and crafting
void Cmd_ClickUnitSlot(int) { NotBuiltYet(); }
void Cmd_SellUnit() { NotBuiltYet(); }
void Cmd_InvenUnit_AddSlot() { NotBuiltYet(); }
void Cmd_OpenInven_Item(int) { NotBuiltYet(); }
void Cmd_ClickItemSlot(int) { NotBuiltYet(); }
// The card slot handlers under II, ICP, IC, CE and CM take one int, while Cmd_UP_ClickCardSlot
// takes two. Only a mix-up with the last is caught by the compiler.
void Cmd_II_ClickCardSlot(int) { NotBuiltYet(); }
void Cmd_II_ShowSellMenu() { NotBuiltYet(); }
void Cmd_II_ChangeEsence() { NotBuiltYet(); }
// No item is passed in, so a real body has to read the selection from elsewhere and decide what an
// empty selection means. The same goes for Cmd_II_DismantleItem.
void Cmd_II_SellItem() { NotBuiltYet(); }
void Cmd_II_CancleSellItem() { NotBuiltYet(); }
void Cmd_II_DismantleItem() { NotBuiltYet(); }
void Cmd_InvenItem_AddSlot() { NotBuiltYet(); }
void Cmd_II_ClickEssenceSlot(int) { NotBuiltYet(); }
void Cmd_ItemResetOptionClose() { NotBuiltYet(); }
void Cmd_ItemResetOp(int) { NotBuiltYet(); }
void Cmd_ResetItemOp() { NotBuiltYet(); }
void Cmd_II_ExEssenceClose() { NotBuiltYet(); }
void Cmd_II_ExEssenceSelect(int) { NotBuiltYet(); }
// The unnamed int leaves open whether it is a new count or a step to add. Settle that from the
// callers before writing the body, since both readings compile.
void Cmd_II_ExEssenceCountChange(int) { NotBuiltYet(); }
void Cmd_II_ExEssenceChange() { NotBuiltYet(); }
void Cmd_II_ExEssenceChangeCheck() { NotBuiltYet(); }
void Cmd_II_SelectItem() { NotBuiltYet(); }
void Cmd_II_ClickPieceSlot(int) { NotBuiltYet(); }
void Cmd_II_ShowMakePieceMenu() { NotBuiltYet(); }
void Cmd_II_ClickMedalSlot(int) { NotBuiltYet(); }
void Cmd_II_ShowMixMenu() { NotBuiltYet(); }
void Cmd_IIP_OpenInvenItemPopUp(int) { NotBuiltYet(); }
void Cmd_IIP_CloseInvenItemPopUp() { NotBuiltYet(); }
void Cmd_IIP_ClickItemSlot(int) { NotBuiltYet(); }
void Cmd_ICP_OpenInvenCardPopUp() { NotBuiltYet(); }
void Cmd_ICP_CloseInvenCardPopUp() { NotBuiltYet(); }
void Cmd_ICP_ClickCardSlot(int) { NotBuiltYet(); }
void Cmd_ToggleInvenSort(int) { NotBuiltYet(); }
void Cmd_ClickSortMenu(int) { NotBuiltYet(); }
void Cmd_ToggleSortHighLow(int) { NotBuiltYet(); }
// This is a separate command from Cmd_ToggleSortHighLow with the same single int, so a sort order
// shared by both has to be kept outside them.
void Cmd_ToggleSortHighLowInven(int) { NotBuiltYet(); }
void Cmd_IS_ClickSortBtn(int) { NotBuiltYet(); }
// Ref<Component> is passed by value, so the handler has its own Ref for the length of the call,
// and reassigning it wouldn't change the caller's. Nothing here checks it for being empty; a real
// body has to do that before using it.
void Cmd_TI_EquipItem(Ref<Component>) { NotBuiltYet(); }
// Unlike Cmd_TI_EquipItem, this takes no component, so a shared implementation needs another way
// to find its target. Cmd_TI_TutoItemUpgrade differs from Cmd_TI_ItemUpgrade in the same way.
void Cmd_TI_TutoEquipItem() { NotBuiltYet(); }
void Cmd_TI_UnequipItem(Ref<Component>) { NotBuiltYet(); }
void Cmd_TI_CloseTooltip_Item(Ref<Component>) { NotBuiltYet(); }
// The capital E in UnEquipCard differs from Cmd_TI_UnequipItem and Cmd_TI_UnequipSoulStone. Names
// are case-sensitive, so a search for one form misses the other.
void Cmd_TI_UnEquipCard(Ref<Component>, int) { NotBuiltYet(); }
void Cmd_TI_UnlockCardSlot(Ref<Component>, int) { NotBuiltYet(); }
void Cmd_TI_ItemUpgrade(Ref<Component>) { NotBuiltYet(); }
void Cmd_TI_TutoItemUpgrade() { NotBuiltYet(); }
void Cmd_TI_MakeItem() { NotBuiltYet(); }
void Cmd_TI_UseItem(Ref<Component>) { NotBuiltYet(); }
void Cmd_TI_ItemDismantle(Ref<Component>) { NotBuiltYet(); }
void Cmd_TI_ItemResetOption(Ref<Component>) { NotBuiltYet(); }
void Cmd_TI_SellItem_Direct(Ref<Component>) { NotBuiltYet(); }
void Cmd_TI_OpenExploreInfo(Ref<Component>) { NotBuiltYet(); }
void Cmd_TI_CloseExploreInfo() { NotBuiltYet(); }
void Cmd_TI_MakePiece() { NotBuiltYet(); }
void Cmd_TI_EquipSoulStone(Ref<Component>) { NotBuiltYet(); }
// Equipping a soul stone passes a component, but unequipping passes nothing. For items, both
// directions receive one, so the two pairs can't share a signature.
void Cmd_TI_UnequipSoulStone() { NotBuiltYet(); }
void Cmd_TI_UnlockSoulStoneSlot(int) { NotBuiltYet(); }
// The slot number reaches Cmd_TI_UnlockSoulStoneSlot but not this handler. If the two become steps
// of one action, the first has to save the number before this one runs.
void Cmd_TI_SendUnlockSSSlot() { NotBuiltYet(); }
void Cmd_TE_ToStageInfo(int) { NotBuiltYet(); }
void Cmd_IC_ClickCardSlot(int) { NotBuiltYet(); }
void Cmd_IC_EquipCard() { NotBuiltYet(); }
void Cmd_InvenCard_AddSlot() { NotBuiltYet(); }
void Cmd_CE_ClickCardSlot(int) { NotBuiltYet(); }
void Cmd_CE_UnlockCardSlot(int) { NotBuiltYet(); }
void Cmd_IU_CloseItemUpgrade() { NotBuiltYet(); }
void Cmd_IU_ClickItemSlot(int) { NotBuiltYet(); }
void Cmd_IU_SendUpgradeItem() { NotBuiltYet(); }
void Cmd_IU_InitUI() { NotBuiltYet(); }
void Cmd_IM_ClickMaterialItem(int, int) { NotBuiltYet(); }
void Cmd_ClickResultItem(int) { NotBuiltYet(); }
void Cmd_ClickSendItemMake(int) { NotBuiltYet(); }
// Cmd_ClickSendItemMake receives an int and this one receives nothing. Any choice carried between
// them has to be stored, and this body must handle the case where none was stored.
void Cmd_ProcSendItemMake() { NotBuiltYet(); }
void Cmd_UpdateItemList(int) { NotBuiltYet(); }
void Cmd_ClickItemListTree(int) { NotBuiltYet(); }
void Cmd_RevertItemList() { NotBuiltYet(); }
void Cmd_IM_CheckUnit() { NotBuiltYet(); }
void Cmd_SS_OpenSoulScroll() { NotBuiltYet(); }
void Cmd_SS_CloseSoulScroll() { NotBuiltYet(); }
void Cmd_SS_ChangeSoulScroll(int) { NotBuiltYet(); }
void Cmd_SS_SelectStageType(int) { NotBuiltYet(); }
void Cmd_SS_ToggleStageType() { NotBuiltYet(); }
void Cmd_CM_OpenCardMix() { NotBuiltYet(); }
void Cmd_CM_CloseCardMix() { NotBuiltYet(); }
// The open, close and process commands for card mixing take no arguments, and only the slot click
// has an int. The soul stone mix group below has the same shape, so the chosen slots belong in
// state that outlives a single click.
void Cmd_CM_ProcCardMix() { NotBuiltYet(); }
void Cmd_CM_ClickCardSlot(int) { NotBuiltYet(); }
void Cmd_SSM_OpenSoulStoneMix() { NotBuiltYet(); }
void Cmd_SSM_CloseSoulStoneMix() { NotBuiltYet(); }
void Cmd_SSM_ProcSoulStoneMix() { NotBuiltYet(); }
void Cmd_SSM_ClickSoulStoneSlot(int) { NotBuiltYet(); }
void Cmd_ClickSellBox(int) { NotBuiltYet(); }

// Heroes
void Cmd_IUP_Open(int, int) { NotBuiltYet(); }
void Cmd_IUP_Close() { NotBuiltYet(); }
void Cmd_IUP_ClickUnitSlot(int) { NotBuiltYet(); }
void Cmd_IUP_ToggleInfo() { NotBuiltYet(); }
void Cmd_TU_ClickEquipSlot(int) { NotBuiltYet(); }
void Cmd_TU_ClickSoulStoneEquipSlot(int) { NotBuiltYet(); }
void Cmd_TU_CloseTooltipUnit() { NotBuiltYet(); }
void Cmd_TU_ShowEvolutionTooltip(int) { NotBuiltYet(); }
void Cmd_TU_ClickUnitSlot(int) { NotBuiltYet(); }
void Cmd_TU_OpenHeroPromotion(int) { NotBuiltYet(); }
// Cmd_TU_OpenHeroSuccession and Cmd_US_OpenUnitSuccession are independent commands that each take
// one int. Building one leaves the other as a placeholder. Promotion and evolution, and the two
// transcendence openers, are also separate functions.
void Cmd_TU_OpenHeroSuccession(int) { NotBuiltYet(); }
void Cmd_TU_OpenHeroTranscendence(int) { NotBuiltYet(); }
void Cmd_TU_AutoEquip(int) { NotBuiltYet(); }
void Cmd_TU_Recommend_Close() { NotBuiltYet(); }
void Cmd_TU_SortToggle() { NotBuiltYet(); }
void Cmd_TU_SetSortType(int) { NotBuiltYet(); }
void Cmd_TU_SetBestEquip() { NotBuiltYet(); }
void Cmd_TU_OpenMedalUpgrade() { NotBuiltYet(); }
void Cmd_TU_CloseMedalUpgrade() { NotBuiltYet(); }
void Cmd_TU_SendMedalUpgrade() { NotBuiltYet(); }
void Cmd_UP_CloseUnitProfile() { NotBuiltYet(); }
void Cmd_UP_ClickUnitProfileTab(int) { NotBuiltYet(); }
// The UP prefix is used for two sets of names, the unit profile here and the user profile from
// Cmd_UP_OpenUserProfile on. Removing every Cmd_UP_ handler for one feature would also take out
// the other's.
void Cmd_UP_ClickCardSlot(int, int) { NotBuiltYet(); }
void Cmd_UP_UnlockCardSlot(int, int) { NotBuiltYet(); }
void Cmd_UP_SkillLevelUp(int) { NotBuiltYet(); }
void Cmd_OpenUnitUpgrade(int) { NotBuiltYet(); }
void Cmd_UpgradeUnit() { NotBuiltYet(); }
void Cmd_UU_SelectUnit(int) { NotBuiltYet(); }
void Cmd_UU_UnSelectUnit(int) { NotBuiltYet(); }
void Cmd_UU_CloseResult() { NotBuiltYet(); }
void Cmd_UU_ResetUnit(int) { NotBuiltYet(); }
void Cmd_UE_OpenUnitEvolution(int) { NotBuiltYet(); }
void Cmd_UE_ClickMaterialItem(int) { NotBuiltYet(); }
void Cmd_UE_ClickResultUnit(int) { NotBuiltYet(); }
void Cmd_UE_OpenUnitList(int, int) { NotBuiltYet(); }
void Cmd_UE_CheckEvol() { NotBuiltYet(); }
// The succession commands and the UT transcendence commands mirror each other: open, click, check
// equipment, check the action and cancel. Only the opener gets an int, so the later steps depend
// on what it has saved, and each must handle a call that comes without it.
void Cmd_US_OpenUnitSuccession(int) { NotBuiltYet(); }
void Cmd_US_ClickSuccession() { NotBuiltYet(); }
void Cmd_US_CheckEquip() { NotBuiltYet(); }
void Cmd_US_CheckSuccession() { NotBuiltYet(); }
void Cmd_US_CancelSuccession() { NotBuiltYet(); }
void Cmd_UEN_OpenUnitEnchant(int) { NotBuiltYet(); }
void Cmd_UEN_ClickUnitEnchant() { NotBuiltYet(); }
void Cmd_UT_OpenUnitTranscendence(int) { NotBuiltYet(); }
void Cmd_UT_ClickTranscendence() { NotBuiltYet(); }
void Cmd_UT_CheckEquip() { NotBuiltYet(); }
void Cmd_UT_CheckTranscendence() { NotBuiltYet(); }
void Cmd_UT_CancelTranscendence() { NotBuiltYet(); }
void Cmd_UP_OpenUserProfile() { NotBuiltYet(); }
void Cmd_UP_ClickUnitIcon(int) { NotBuiltYet(); }
void Cmd_UP_EditComment() { NotBuiltYet(); }
void Cmd_UP_SendNote() { NotBuiltYet(); }
void Cmd_UP_ClickLeaderUnitButton() { NotBuiltYet(); }

// Store
void Cmd_ToRefreshStore(int) { NotBuiltYet(); }
// Cmd_SelectGacha takes an int, but Cmd_SelectGachaRequest takes none, so the request has to find
// the selection in stored state.
void Cmd_SelectGacha(int) { NotBuiltYet(); }
void Cmd_SelectGachaClose() { NotBuiltYet(); }
void Cmd_SelectGachaRequest() { NotBuiltYet(); }
void Cmd_OpenStore(int) { NotBuiltYet(); }
void Cmd_CloseStore() { NotBuiltYet(); }
void Cmd_StoreHelp(int, int) { NotBuiltYet(); }
void Cmd_CloseStoreReward() { NotBuiltYet(); }
void Cmd_UseStore(int) { NotBuiltYet(); }
void Cmd_ST_OpenSelectMarket() { NotBuiltYet(); }
void Cmd_ST_UseStoreByPCoin() { NotBuiltYet(); }
void Cmd_Tuto_Ghaca() { NotBuiltYet(); }
void Cmd_OpenStoreFriendList(int) { NotBuiltYet(); }
void Cmd_SelectFriendFromFriendList(int) { NotBuiltYet(); }
void Cmd_OpenGiftBox() { NotBuiltYet(); }
// Cmd_UseStore and Cmd_SendUseStore have the same signature, so the compiler won't catch one used
// for the other. Check which of them a button is bound to before moving any purchase logic.
void Cmd_SendUseStore(int) { NotBuiltYet(); }
void Cmd_SelectStore(int, int) { NotBuiltYet(); }
void Cmd_SkipStoreEffect() { NotBuiltYet(); }
void Cmd_PackageClose() { NotBuiltYet(); }
void Cmd_ST_SkipStoreResult() { NotBuiltYet(); }
void Cmd_CloseStorePopUp() { NotBuiltYet(); }
void Cmd_ML_OpenInfo() { NotBuiltYet(); }
void Cmd_ML_CloseInfo() { NotBuiltYet(); }
void Cmd_ML_OpenGiftInfo(int) { NotBuiltYet(); }
void Cmd_ML_CloseGiftInfo() { NotBuiltYet(); }
void Cmd_ML_GetGift() { NotBuiltYet(); }
// The four OpenForce commands encode their tab in the name and take no argument, while
// Cmd_RE_SelectTab takes an int. A new tab of the first kind needs a new function and declaration.
void Cmd_OpenForceItemTab_AP() { NotBuiltYet(); }
void Cmd_OpenForceItemTab_SP() { NotBuiltYet(); }
void Cmd_OpenForceGemTab() { NotBuiltYet(); }
void Cmd_OpenForceGoldTab() { NotBuiltYet(); }
void Cmd_RE_Store_SelectSlot(int) { NotBuiltYet(); }
void Cmd_RE_SelectTab(int) { NotBuiltYet(); }
void Cmd_RE_Product_Renewal() { NotBuiltYet(); }

// Dungeons, raids, bounties and the hall of heroes
void Cmd_ToWanted() { NotBuiltYet(); }
void Cmd_BR_OpenBattleRecord(int) { NotBuiltYet(); }
// The int comes first and the string second, the reverse of Cmd_ToArea and Cmd_AM_MoveWorld. The
// string is a const reference here too, so copy it if it must outlive the call.
void Cmd_BR_ShowRecordInfo(int, const std::string&) { NotBuiltYet(); }
void Cmd_BR_RefreshBattleRecord() { NotBuiltYet(); }
void Cmd_BR_JoinBattle() { NotBuiltYet(); }
void Cmd_BR_Reward(int) { NotBuiltYet(); }
void Cmd_BR_AdditionalReward(int) { NotBuiltYet(); }
void Cmd_BR_RewardAll() { NotBuiltYet(); }
void Cmd_BR_OpenSummonInfo() { NotBuiltYet(); }
void Cmd_BR_SummonHero() { NotBuiltYet(); }
void Cmd_BR_ClickHero(int) { NotBuiltYet(); }
void Cmd_BR_ShowResetSummonCount() { NotBuiltYet(); }
void Cmd_BR_ShowResetSummonCooldown() { NotBuiltYet(); }
void Cmd_BR_ShowResetSummonLevel() { NotBuiltYet(); }
// Count, cooldown and level each have a ShowReset command and a Reset command. Nothing in the
// signatures ties a reset to its prompt, so a real reset must check its own conditions instead of
// assuming the prompt was shown.
void Cmd_BR_ResetSummonCount() { NotBuiltYet(); }
void Cmd_BR_ResetSummonCooldown() { NotBuiltYet(); }
void Cmd_BR_ResetSummonLevel() { NotBuiltYet(); }
void Cmd_BR_ReceiveReward(int) { NotBuiltYet(); }
void Cmd_BR_ShowSummonHeroReward(int) { NotBuiltYet(); }
void Cmd_BR_RefreshSummonHeroReward() { NotBuiltYet(); }
void Cmd_ED_OpenEndlessDungeonInfo(int) { NotBuiltYet(); }
void Cmd_ED_ReceiveReward() { NotBuiltYet(); }
void Cmd_ED_ShowSelectParty() { NotBuiltYet(); }
void Cmd_ED_Leave() { NotBuiltYet(); }
void Cmd_ED_Giveup() { NotBuiltYet(); }
// The raid is named by a string here, while Cmd_OpenRaidInfo and Cmd_UseRaidObject take ints. A
// body that needs both kinds of key has to map between them.
void Cmd_EnterRaid(const std::string&) { NotBuiltYet(); }
void Cmd_UseRaidObject(int) { NotBuiltYet(); }
void Cmd_OpenRaidInfo(int) { NotBuiltYet(); }
void Cmd_ReceiveRaidReward() { NotBuiltYet(); }
void Cmd_RD_Select_Raid() { NotBuiltYet(); }
void Cmd_RD_OpenPartyRaid() { NotBuiltYet(); }
void Cmd_RD_SelectRTimeRaid_Stage(int) { NotBuiltYet(); }
void Cmd_RD_EnterWait() { NotBuiltYet(); }
void Cmd_RD_Invite_Win(int) { NotBuiltYet(); }
void Cmd_RD_ResetRealRaidCnt() { NotBuiltYet(); }
void Cmd_VisitUser(int) { NotBuiltYet(); }
void Cmd_ToLabyrinth() { NotBuiltYet(); }
void Cmd_ToTrialTower() { NotBuiltYet(); }
void Cmd_TrialTowerUp() { NotBuiltYet(); }
void Cmd_TrialTowerDown() { NotBuiltYet(); }
void Cmd_TrialTowerSelect(int) { NotBuiltYet(); }
void Cmd_TrialModeSelect(int) { NotBuiltYet(); }
void Cmd_ToEventDungeon() { NotBuiltYet(); }
// This ED command sits after Cmd_ToEventDungeon, away from the endless dungeon commands that use
// the same prefix. Don't infer the mode from the two letters alone.
void Cmd_ED_RetryBattle() { NotBuiltYet(); }
void Cmd_WT_EnterWanted(int) { NotBuiltYet(); }
void Cmd_WT_InitRemainCnt() { NotBuiltYet(); }
void Cmd_OpenStrongHold() { NotBuiltYet(); }
void Cmd_DD_Open() { NotBuiltYet(); }
void Cmd_DD_Enter() { NotBuiltYet(); }
void Cmd_DD_Select(int) { NotBuiltYet(); }

// Guild
void Cmd_GD_Open(int) { NotBuiltYet(); }
void Cmd_GD_Create() { NotBuiltYet(); }
void Cmd_GD_RecommendRefresh() { NotBuiltYet(); }
void Cmd_GD_Find() { NotBuiltYet(); }
void Cmd_GD_FindGuild(int) { NotBuiltYet(); }
void Cmd_GD_Join(int) { NotBuiltYet(); }
// Cmd_GD_Join and Cmd_GD_JoinCancle take an int, but this one takes nothing and so needs a stored
// selection.
void Cmd_GD_SelectJoin() { NotBuiltYet(); }
void Cmd_GD_JoinCancle(int) { NotBuiltYet(); }
void Cmd_GD_MGR_Open(int) { NotBuiltYet(); }
void Cmd_GD_State_Change() { NotBuiltYet(); }
void Cmd_GD_Accept(int) { NotBuiltYet(); }
void Cmd_GD_Refusal(int) { NotBuiltYet(); }
void Cmd_GD_Secede() { NotBuiltYet(); }
void Cmd_GD_NoticeChange() { NotBuiltYet(); }
// Neither this nor Cmd_GD_ChangeGrade is told which member is meant. A real body has to take the
// member from stored selection state and refuse to act when there is none.
void Cmd_GD_KickMember() { NotBuiltYet(); }
void Cmd_GD_ChangeGrade() { NotBuiltYet(); }
void Cmd_GD_Store_Open() { NotBuiltYet(); }
void Cmd_GD_Store_SelectSlot(int) { NotBuiltYet(); }
void Cmd_GD_Enter_Raid() { NotBuiltYet(); }
void Cmd_GD_Return_Lobby() { NotBuiltYet(); }
void Cmd_GD_ContributeHelp() { NotBuiltYet(); }
void Cmd_GD_Contribute(int) { NotBuiltYet(); }
void Cmd_GD_AttendHelp() { NotBuiltYet(); }
void Cmd_GD_AttendReward() { NotBuiltYet(); }
void Cmd_GD_Attend() { NotBuiltYet(); }
void Cmd_GD_SkillOpen() { NotBuiltYet(); }
void Cmd_GD_Open_War(int) { NotBuiltYet(); }
// Cmd_GD_Enter_War takes nothing and Cmd_GD_Enter_War_Battle takes an int, so they are distinct
// commands and not overloads.
void Cmd_GD_Enter_War() { NotBuiltYet(); }
void Cmd_GD_SkillReset() { NotBuiltYet(); }
void Cmd_GD_SkillUp(int) { NotBuiltYet(); }
void Cmd_GD_NoticeIntroTap(int) { NotBuiltYet(); }
void Cmd_GD_LvUp() { NotBuiltYet(); }
void Cmd_GD_MemberSorting(int) { NotBuiltYet(); }
void Cmd_GD_InitRemainRaidCnt() { NotBuiltYet(); }
void Cmd_GD_FindGuildWar(int) { NotBuiltYet(); }
void Cmd_GD_Request_War() { NotBuiltYet(); }
void Cmd_GD_Open_Raid(int) { NotBuiltYet(); }
void Cmd_GD_Enter_War_Battle(int) { NotBuiltYet(); }
void Cmd_GD_Raid_Tab(int) { NotBuiltYet(); }
void Cmd_GD_Start_Guild_War() { NotBuiltYet(); }
void Cmd_GD_Request_RaidRank() { NotBuiltYet(); }
void Cmd_GD_Log_Request() { NotBuiltYet(); }
void Cmd_GD_Log_Close() { NotBuiltYet(); }
void Cmd_GD_FindGuildRaid(int) { NotBuiltYet(); }
void Cmd_GD_War_Reward() { NotBuiltYet(); }
void Cmd_GD_Raid_Reward() { NotBuiltYet(); }
void Cmd_GD_CoinTap() { NotBuiltYet(); }
void Cmd_GB_Open() { NotBuiltYet(); }
void Cmd_GB_Writing() { NotBuiltYet(); }
// The int goes to Cmd_GB_ClickDelete, not to this handler. The Cmd_CB_ commands split it the same
// way, so in both groups a delete has to rely on a choice saved earlier.
void Cmd_GB_Delete() { NotBuiltYet(); }
void Cmd_GB_ClickDelete(int) { NotBuiltYet(); }
void Cmd_GB_Close() { NotBuiltYet(); }
void Cmd_GB_NoticeWriting() { NotBuiltYet(); }

// Arena
void Cmd_ToBattleArena() { NotBuiltYet(); }
void Cmd_EnterBattleArena() { NotBuiltYet(); }
void Cmd_BA_OpenScore(int) { NotBuiltYet(); }
void Cmd_BA_Receive() { NotBuiltYet(); }
void Cmd_BA_IncreaseBattleArenaScore() { NotBuiltYet(); }
// The Macro form takes an int and the plain form above takes none. They are two functions, so a
// change to how a score is raised has to cover both.
void Cmd_BA_IncreaseBattleArenaScoreMacro(int) { NotBuiltYet(); }
void Cmd_BattleArenaVisitUser(int) { NotBuiltYet(); }
void Cmd_BattleArenaVisitUser2() { NotBuiltYet(); }
// This is the only arena handler here that receives a string. It comes by const reference, so copy
// it before any work that finishes after the call.
void Cmd_BattleArenaGradeUpReward(const std::string&) { NotBuiltYet(); }
void Cmd_BattleArena_Init_Cooltime() { NotBuiltYet(); }
void Cmd_BattleArena_Init_RemainCnt() { NotBuiltYet(); }
void Cmd_BattleArena_Refresh_MatchList() { NotBuiltYet(); }
void Cmd_BattleArena_Show_Ranking() { NotBuiltYet(); }
void Cmd_BattleArena_Show_Record() { NotBuiltYet(); }
void Cmd_BattleArena_Show_Season_Rank() { NotBuiltYet(); }
void Cmd_BattleArena_Show_UserInfo(int) { NotBuiltYet(); }
void Cmd_BattleArena_Close_Ranking() { NotBuiltYet(); }
// The record view is shown by Cmd_BattleArena_Show_Record but closed under the shorter BA prefix,
// whereas the ranking and user info views use the long prefix for both. Look for both prefixes
// when building an arena screen.
void Cmd_BA_Close_Record() { NotBuiltYet(); }
void Cmd_BattleArena_Close_UserInfo() { NotBuiltYet(); }
void Cmd_BA_Move_UserProfile() { NotBuiltYet(); }
void Cmd_BA_Show_EnemyInfo(int) { NotBuiltYet(); }
void Cmd_BA_Show_PlayerInfo() { NotBuiltYet(); }
void Cmd_BA_Show_Preview(int) { NotBuiltYet(); }
void Cmd_BA_Req_SeasonGift() { NotBuiltYet(); }
void Cmd_BA_CloseDefeceInfo() { NotBuiltYet(); }

// Quests, tutorial, lobby and collection book
void Cmd_TUI_ToggleQuickMenu() { NotBuiltYet(); }
void Cmd_TUI_TogglePopupMenu() { NotBuiltYet(); }
void Cmd_TUI_OpenPopupMenu() { NotBuiltYet(); }
void Cmd_TUI_ClosePopupMenu() { NotBuiltYet(); }
void Cmd_TUI_ToggleGoogleMenu() { NotBuiltYet(); }
// The close command takes an int just as the open command does, unlike Cmd_QU_CloseQuest and the
// other closers in this group that take none.
void Cmd_AC_CloseAttendance(int) { NotBuiltYet(); }
void Cmd_AC_OpenAttendance(int) { NotBuiltYet(); }
void Cmd_TT_Skip() { NotBuiltYet(); }
void Cmd_QU_OpenQuest(int) { NotBuiltYet(); }
void Cmd_QU_CloseQuest() { NotBuiltYet(); }
void Cmd_QU_ClickTab(int) { NotBuiltYet(); }
void Cmd_QU_ProcReward(int) { NotBuiltYet(); }
void Cmd_QU_CloseQuestInfo() { NotBuiltYet(); }
void Cmd_QU_OpenQuestMent() { NotBuiltYet(); }
void Cmd_QU_RequestStoryQuest() { NotBuiltYet(); }
void Cmd_QU_PopupClose() { NotBuiltYet(); }
void Cmd_QU_StartQuestInfo() { NotBuiltYet(); }
void Cmd_QU_QuestEnd() { NotBuiltYet(); }
void Cmd_QU_QuestNavi(int) { NotBuiltYet(); }
void Cmd_QU_BuyLvUpPackage() { NotBuiltYet(); }
void Cmd_MU_OpenMission() { NotBuiltYet(); }
void Cmd_MU_MissionClose() { NotBuiltYet(); }
void Cmd_MU_TabBtn(int) { NotBuiltYet(); }
void Cmd_MU_ChangePage(int) { NotBuiltYet(); }
void Cmd_MU_OpenProc(int) { NotBuiltYet(); }
// The prefix is Mu here and MU on its neighbours. The declaration and the callers have to use the
// same case, or the name won't resolve.
void Cmd_Mu_GetReward(int) { NotBuiltYet(); }
void Cmd_MU_GoBtn() { NotBuiltYet(); }
void Cmd_EQ_OpenEventQuest() { NotBuiltYet(); }
void Cmd_EQ_CloseEventQuest() { NotBuiltYet(); }
void Cmd_EQ_LeftSlot(int) { NotBuiltYet(); }
void Cmd_ProcTutorial() { NotBuiltYet(); }
void Cmd_OpeningTutorial() { NotBuiltYet(); }
void Cmd_Event_ProcTutorial() { NotBuiltYet(); }
void Cmd_GlacemoorTutorial(int) { NotBuiltYet(); }
// This is the one handler in the file that takes a Ref<Object>; the TI handlers take a
// Ref<Component>. It is passed by value, and a real body should settle what an empty Ref means
// before using it.
void Cmd_TT_ShowToolTip(Ref<Object>, int) { NotBuiltYet(); }
void Cmd_GoldTreeTake() { NotBuiltYet(); }
void Cmd_CR_ConnectRewardTake() { NotBuiltYet(); }
void Cmd_BK_Open(int) { NotBuiltYet(); }
void Cmd_BK_Sort(int) { NotBuiltYet(); }
void Cmd_BK_Tap(int) { NotBuiltYet(); }
void Cmd_BK_ClickUnit(int) { NotBuiltYet(); }
void Cmd_BK_ClickPet(int) { NotBuiltYet(); }
void Cmd_BK_ClickClose_Unit() { NotBuiltYet(); }
void Cmd_BK_ClickGrade(int) { NotBuiltYet(); }
void Cmd_BK_ClickLevel(int) { NotBuiltYet(); }
void Cmd_BK_ClickNext(int) { NotBuiltYet(); }
void Cmd_BK_ClickSkillLevel(int, int) { NotBuiltYet(); }
void Cmd_BK_ClickItem(int) { NotBuiltYet(); }
void Cmd_BK_ClickCard(int) { NotBuiltYet(); }
// Grades have separate commands for units, cards and soul stones, each with one int. Passing a
// grade to the wrong one compiles, so the kind is carried only by the name.
void Cmd_BK_ClickGrade_Card(int) { NotBuiltYet(); }
void Cmd_BK_ClickNext_Card(int) { NotBuiltYet(); }
void Cmd_BK_ClickClose_MakeInfo() { NotBuiltYet(); }
void Cmd_BK_SendCanBuyUnit() { NotBuiltYet(); }
void Cmd_BK_SendBuyUnit() { NotBuiltYet(); }
void Cmd_BK_ClickGrade_SoulStone(int) { NotBuiltYet(); }
void Cmd_VIP_Info_Open() { NotBuiltYet(); }
void Cmd_VIP_Info_Next(int) { NotBuiltYet(); }
void Cmd_VIP_Buff_Open() { NotBuiltYet(); }
void Cmd_VIP_Reward() { NotBuiltYet(); }

// Friends, gifts, notes, chat and hero comments
void Cmd_ShowChatting(int) { NotBuiltYet(); }
void Cmd_ShowChangeChanel() { NotBuiltYet(); }
void Cmd_SendChangeChanel() { NotBuiltYet(); }
// The four CT_Click handlers take one int each and differ only in their last word, so a wrong
// binding isn't caught at compile time.
void Cmd_CT_Click_Normal(int) { NotBuiltYet(); }
void Cmd_CT_Click_Alarm(int) { NotBuiltYet(); }
void Cmd_CT_Click_PopUp(int) { NotBuiltYet(); }
void Cmd_CT_OpenNote() { NotBuiltYet(); }
void Cmd_CT_ChangeChatMode(int, int) { NotBuiltYet(); }
void Cmd_CT_Remove() { NotBuiltYet(); }
void Cmd_CT_Click_Total(int) { NotBuiltYet(); }
void Cmd_FR_OpenFriend(int) { NotBuiltYet(); }
void Cmd_FR_CloseFriend() { NotBuiltYet(); }
void Cmd_FR_FindFriend(int) { NotBuiltYet(); }
void Cmd_FR_InviteFriend(int) { NotBuiltYet(); }
void Cmd_FR_AcceptFriend(int) { NotBuiltYet(); }
void Cmd_FR_RejectFriend(int) { NotBuiltYet(); }
void Cmd_FR_DeleteFriend(int) { NotBuiltYet(); }
void Cmd_FR_HCoinToFriend(int) { NotBuiltYet(); }
void Cmd_FR_OpenNote(int, int) { NotBuiltYet(); }
void Cmd_FR_VisitFriend(int) { NotBuiltYet(); }
void Cmd_GN_Open(int) { NotBuiltYet(); }
void Cmd_GI_SendGift() { NotBuiltYet(); }
void Cmd_GI_ReceiveGift(int) { NotBuiltYet(); }
// One letter separates this from Cmd_GI_ReceiveGift, but the argument count differs, so mixing up
// the two in a direct call fails to compile.
void Cmd_GI_ReceiveGifts() { NotBuiltYet(); }
void Cmd_GI_RefreshGift() { NotBuiltYet(); }
void Cmd_GI_GiftMsgBoxClose() { NotBuiltYet(); }
void Cmd_GI_GiftMsgBoxOpen() { NotBuiltYet(); }
void Cmd_NO_InsertNote() { NotBuiltYet(); }
void Cmd_NO_DeleteNote(int) { NotBuiltYet(); }
void Cmd_NO_ReplyNote(int) { NotBuiltYet(); }
void Cmd_NO_CounterAttack(int) { NotBuiltYet(); }
void Cmd_CB_Open() { NotBuiltYet(); }
void Cmd_CB_Sort(int) { NotBuiltYet(); }
void Cmd_CB_Writing() { NotBuiltYet(); }
void Cmd_CB_Recommend(int) { NotBuiltYet(); }
// As no comment is identified in the call, a real body has to handle a delete with nothing
// selected.
void Cmd_CB_Delete() { NotBuiltYet(); }
void Cmd_CB_ClickDelete(int) { NotBuiltYet(); }
void Cmd_CB_Close() { NotBuiltYet(); }
void Cmd_CB_MoreInfo() { NotBuiltYet(); }
