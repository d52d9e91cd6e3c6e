/*
 * Draws the soul scroll panel and carries its buttons through to the server and back. A press on a
 * closed place leads to a question about gems, and its "yes" sends the request; a press on an open
 * place shows the stone in it or offers stones to put in. The place in question waits in
 * nChosenPage and nChosenSlot, because the commands that send take no place of their own. What was
 * asked for is kept as an Order until the reply comes, which then pays the price, changes the
 * user's data and redraws. The locks in User::aSoulScroll decide what can be pressed.
 */
#include "tooltips/TooltipSoulScroll.h"

#include "core/Utility.h"
#include "core/debug/CpDebug.h"
#include "data/KW.h"
#include "data/tables/StageTbl.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "inventory/Redraw.h"
#include "net/Ask.h"
#include "player/Forgets.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CItem.h"
#include "tooltips/CpUI_ItemLines.h"
#include "tooltips/TooltipItem.h"
#include "ui/Figures.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

#include <ranges>

namespace {

constexpr int Pages = 4, Slots = 5;

// Where a page can help, in the order of the menu.
struct StageChoice {
    eStageType type;
    std::string_view strName;
};
// The position in this table counts: the menu rows are named from it, Cmd_SS_SelectStageType takes
// it as nChoice, and m_aStage gets its size from it. A new entry needs a row in the template as
// well.
constexpr StageChoice choices[] = {
    {eStageType::Raid, "STR_MENU_RAID"},         {eStageType::EndlessDungeon, "STR_MESSAGE_74"},
    {eStageType::BattleArena, "STR_MESSAGE_31"}, {eStageType::Labyrinth, "STR_LABYRINTH00"},
    {eStageType::Normal, "STR_MENU_EXPLORE"},    {eStageType::GuildRaid, "STR_GUILD72"},
    {eStageType::GuildWar, "STR_GUILD74"},
};
// None while nothing is chosen.
const StageChoice* ChoiceOf(int nPage) {
    auto type = static_cast<eStageType>(int(User::aSoulScroll[nPage]->m_Data.byType));
    // The result points into choices, so callers may compare it by address or subtract the start
    // of the table to get the row.
    auto choice = std::ranges::find(choices, type, &StageChoice::type);
    return choice == std::end(choices) ? nullptr : choice;
}

// The place that the player has chosen last, or is being asked about.
int nChosenPage = 0, nChosenSlot = 0;
// What the server is to do there, and for how much.
struct Order {
    int nPage = 0, nSlot = 0, nPrice = 0;
};
// A price of 0 means that nothing is awaited. The replies rely on this to ignore an answer that
// has no order behind it.
Order takenOut, unlocked;
bool bLookedAt = false; // since the login

// The orders go together with the chosen place: one left over would let a later reply charge for
// something asked before the reset.
const Forgets forgets{[] {
    TooltipSoulScroll::m_eScrollPage = nChosenPage = nChosenSlot = 0;
    takenOut = unlocked = {};
    bLookedAt = false;
}};

enum eLock { Unlock, Lock }; // anything else: the server hasn't told yet
// Gives a reference, so the same call reads a lock and opens it. It checks no range; nPage must be
// 0 to 3 and nSlot 0 to 4.
U8& LockOf(int nPage, int nSlot) { return User::aSoulScroll[nPage]->m_Data.aLock[nSlot]; }
// The slot is checked before LockOf uses it as an index, but nPage has to be valid already. A lock
// that the server hasn't told yet counts as closed.
bool IsOpen(int nPage, int nSlot) { return nSlot >= 0 && nSlot < Slots && LockOf(nPage, nSlot) == Unlock; }

// Places open one after the other, and a page after the last place of the one before.
bool IsNext(int nPage, int nSlot) {
    // Place 3 of page 2 needs place 2 of the same page. Place 0 of page 1 needs place 4 of page 0,
    // and place 0 of page 0 needs nothing.
    if (nSlot > 0) return IsOpen(nPage, nSlot - 1);
    return nPage == 0 || IsOpen(nPage - 1, Slots - 1);
}

// Asks whether to open a locked place for gems. While another question is open it returns before
// touching the chosen place, so that the "yes" of that question still means the place it was asked
// about.
void AskForGems(int nPage, int nSlot) {
    if (LockOf(nPage, nSlot) != Lock || MsgBox::bShow()) return;
    int nPrice = SoulScrollPlaces[nPage][nSlot].nGem, nGem = User::data.nGem;
    // Place 0 stands for its whole page and gets the page's wording. With a price of 50, 50 gems
    // are enough for the UseGem question, while 49 lead to BuyGem.
    bool bPage = nSlot == 0, bEnough = nGem >= nPrice;
    std::string_view strQuestion = !bEnough ? "STR_REFRESHSTORE_11" : bPage ? "STR_SOUL06" : "STR_SOUL10";
    nChosenPage = nPage;
    nChosenSlot = nSlot;
    MsgBox::Open(bEnough ? eMsgBoxType::UseGem : eMsgBoxType::BuyGem, Format(KW::Get(strQuestion), nPrice),
                 KW::Get(bPage ? "STR_SOUL12" : "STR_SOUL13"), eCmd::TI_SendUnlockSSSlot, eCmd::CloseMsgBox,
                 "default", "default", "default", nGem, nPrice);
}

void OpenPlace(int nPage, int nSlot) {
    if (!IsNext(nPage, nSlot)) return MsgBox::Notice(KW::Get(nSlot > 0 ? "STR_SOUL16" : "STR_SOUL11"));
    AskForGems(nPage, nSlot);
}

// Stones of the slot's element, beside the scroll.
void OfferStones(int nSlot) {
    using Picker = CpUI_InvenItemPopUp;
    // Counts on the stone tabs following FireSS in the order of the slots: slot 2 opens the tab
    // two after FireSS.
    auto tab = static_cast<Picker::eTab>(static_cast<int>(Picker::eTab::FireSS) + nSlot);
    Picker::Close();
    Picker::Show(Picker::eUIState::SoulStoneMix, tab, eTTSide::Right);
    if (UIMgr::CurUIState() != eUI::SoulScroll) TooltipItem::Close(eTTSide::Right);
}

}

// One button for a page. Its lock follows the first place of that page, since opening that place
// opens the page.
class CpUI_SoulPage : public Component {
public:
    Ref<Sprite> m_usSelect;
    Ref<Object> m_goLock;
    Ref<Label> m_ulLock;
    FIELDS(m_usSelect, m_goLock, m_ulLock)
};
REGISTER(CpUI_SoulPage)

class CpUI_SoulPlace : public Component {
public:
    Ref<CpUI_ItemSlot> m_Stone;
    // At most one of the two is visible: the plus on an open, empty place, the lock on a closed
    // one. An open place with a stone shows neither.
    Ref<Object> m_goPlus, m_goLock;
    Ref<Label> m_ulLock;
    FIELDS(m_Stone, m_goPlus, m_goLock, m_ulLock)
};
REGISTER(CpUI_SoulPlace)

// A kind of stage, and the page that helps there.
class CpUI_SoulStage : public Component {
public:
    Ref<Label> m_ulName;
    Ref<Sprite> m_usUse;
    FIELDS(m_ulName, m_usUse)
};
REGISTER(CpUI_SoulStage)

class CpUI_TooltipSoulScroll : public Window<CpUI_TooltipSoulScroll> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "pf_Tooltip_SoulScroll", .vPos{0, 0, -10}, .bStays = true};

    using Window::Close;
    using Window::Open;

    void OnCreated() override { bLookedAt = true; }

    void UpdateUI() {
        int nPage = TooltipSoulScroll::m_eScrollPage;
        // The names count from 1 and the pages from 0, so page 0 is called by STR_SOUL01.
        Utility::SetTextWithFont(m_ulScrollName, KW::Get(fmt::format("STR_SOUL0{}", nPage + 1)));
        for (int i = 0; i < Pages; ++i) {
            bool bOpen = IsOpen(i, 0);
            m_aPage[i]->m_usSelect->SetActive(i == nPage);
            m_aPage[i]->m_goLock->SetActive(!bOpen);
            m_aPage[i]->m_ulLock->SetText(AtLevel(SoulScrollPlaces[i][0].nLevel));
        }
        for (int i = 0; i < Slots; ++i) {
            // The entry is there even for an empty place; IsValid tells whether it holds a stone,
            // so there is no test for null.
            const Shared<CItem>& stone = User::aSoulScroll[nPage]->m_aEquip[i];
            bool bOpen = IsOpen(nPage, i);
            m_aPlace[i]->m_Stone->UpdateData(stone);
            m_aPlace[i]->m_goPlus->SetActive(bOpen && !stone->IsValid());
            m_aPlace[i]->m_goLock->SetActive(!bOpen);
            m_aPlace[i]->m_ulLock->SetText(AtLevel(SoulScrollPlaces[nPage][i].nLevel));
        }
        UpdateUI_StageMenu();
        UpdateUI_Attribute();
    }

    void UpdateUI_Attribute() {
        CSoulScroll& scroll = *User::aSoulScroll[TooltipSoulScroll::m_eScrollPage];
        // Has to come before the loop, which reads the effects of the page from m_aContEffect.
        scroll.UpdateAbility();
        List<ItemLine> lines;
        for (const CONT_EFFECT& effect : scroll.m_aContEffect | std::views::filter(&CONT_EFFECT::IsActive))
            lines.push_back({.strName = std::string(TooltipItem::GetOptionString(effect.eEffect)),
                             .strValue = TooltipItem::GetValueString(effect)});
        m_goAttribute->SetActive(!lines.empty());
        m_goNoAttribute->SetActive(lines.empty());
        m_Attribute->UpdateUI(lines, true);
    }

    void UpdateUI_StageMenu() {
        const StageChoice* own = ChoiceOf(TooltipSoulScroll::m_eScrollPage);
        Utility::SetTextWithFont(m_ulStageMenu, KW::Get(own ? own->strName : "STR_SOUL17"));
        m_goExpandMenu->SetActive(m_bStageToggle);
        // Clears the marks before setting them anew; otherwise a page that has moved to another
        // stage would leave its mark on the old one.
        for (const Ref<CpUI_SoulStage>& stage : m_aStage) stage->m_usUse->SetActive(false);
        for (std::size_t i = 0; i < m_aStage.size(); ++i)
            Utility::SetTextWithFont(m_aStage[i]->m_ulName, KW::Get(choices[i].strName));
        for (int i = 0; i < Pages; ++i) {
            const StageChoice* choice = ChoiceOf(i);
            if (!choice) continue;
            // The distance from the start of choices is the row. Labyrinth is entry 3, so if page
            // 1 is bound to it, m_aStage[3] gets the picture scroll_01.
            const Ref<Sprite>& mark = m_aStage[static_cast<std::size_t>(choice - choices)]->m_usUse;
            mark->SetPicture(fmt::format("scroll_0{}", i));
            mark->SetActive(true);
        }
    }

    void ShowStageMenu(bool bShow) {
        m_bStageToggle = bShow;
        UpdateUI_StageMenu();
        // Both functions go through m_This instead of holding on to this window, and the first one
        // tests it, so the condition is simply false once the window is gone.
        OverScreen::Add([] { return m_This && m_This->m_bStageToggle; },
                        [] { m_This->ShowStageMenu(false); });
    }

    Array<Ref<CpUI_SoulPage>, Pages> m_aPage;
    Array<Ref<CpUI_SoulPlace>, Slots> m_aPlace; // by eSoulScrollEquipSlot
    Array<Ref<CpUI_SoulStage>, std::size(choices)> m_aStage;
    Ref<Label> m_ulScrollName, m_ulStageMenu;
    Ref<Object> m_goExpandMenu;
    Ref<CpUI_ItemLines> m_Attribute;            // what all stones of the page do together
    Ref<Object> m_goAttribute, m_goNoAttribute; // one of them is shown
    FIELDS(m_aPage, m_aPlace, m_aStage, m_ulScrollName, m_ulStageMenu, m_goExpandMenu, m_Attribute,
           m_goAttribute, m_goNoAttribute)

    bool m_bStageToggle = false;
};
REGISTER(CpUI_TooltipSoulScroll)

namespace TooltipSoulScroll {

void Show(bool bShow) {
    if (!bShow) return CpUI_TooltipSoulScroll::Close();
    if (CpUI_TooltipSoulScroll::Open()) UpdateUI();
}
bool IsShow() { return CpUI_TooltipSoulScroll::IsShow(); }
void UpdateUI() {
    if (CpUI_TooltipSoulScroll::m_This) CpUI_TooltipSoulScroll::m_This->UpdateUI();
}

// Opens by level alone, without gems or a request, and doesn't look at the place before. It closes
// nothing again and doesn't redraw.
void SoulScrollUnlockRefresh() {
    for (int nPage = 0; nPage < Pages; ++nPage)
        for (int nSlot = 0; nSlot < Slots; ++nSlot)
            if (User::data.byLevel >= SoulScrollPlaces[nPage][nSlot].nLevel) LockOf(nPage, nSlot) = Unlock;
}

// True until the window is created, which is when OnCreated sets the mark.
bool UpdateNewAlram() { return !bLookedAt; }

void ProcSendEquipSoulStone(const Ref<Component>& component) {
    IsShow() ? TooltipItem::SendEquipSoulStone(component) : Show(true);
}

// Searches the places of all pages for the stone. If none holds this Serial, the former choice
// stays.
void ChooseStone(std::int64_t Serial) {
    for (int nPage = 0; nPage < Pages; ++nPage)
        for (int nSlot = 0; nSlot < Slots; ++nSlot)
            if (User::aSoulScroll[nPage]->m_aEquip[nSlot]->m_Data.Serial == Serial) {
                nChosenPage = nPage;
                nChosenSlot = nSlot;
            }
}

void ProcSendUnequipSoulStone() {
    const Shared<CItem>& stone = User::aSoulScroll[nChosenPage]->m_aEquip[nChosenSlot];
    if (!stone->IsValid()) return;
    // The reply puts the stone into a free slot of the player's, so without one nothing is sent.
    if (User::FindEmptySoulStoneSlot() < 0) return MsgBox::Notice(KW::Get("STR_SOUL15"));

    UNEQUIP_SOULSTONE_REQ_C_TO_S req;
    req.byIdx = nChosenPage;
    req.byUnequipSlot = nChosenSlot;
    req.aItemSerial = stone->m_Data.Serial;
    // The price is worked out while the stone is still in its place, for the reply doesn't bring
    // it. A grade with the number 2 costs three times SOUL_STONE_UNEQUIP_COST.
    Order order{nChosenPage, nChosenSlot, PriceOfTakingOut(stone->m_Tbl->nGrade)};
    // Kept only if the request has gone out, so that a press which SendOnce turns down doesn't
    // overwrite an order still waiting.
    if (Net::SendOnce(req)) takenOut = order;
}

// Neither reply says what it has cost. It counts from now on, for balances that have come before it don't
// know of it yet.
void RecvStoneTakenOut(const UNEQUIP_SOULSTONE_RES_S_TO_C&) {
    // Takes the order and clears it in one step: a second reply finds the price 0 and changes
    // nothing.
    const auto [nPage, nSlot, nPrice] = std::exchange(takenOut, {});
    CSoulScroll& scroll = *User::aSoulScroll[nPage];
    // Looked up again instead of remembered from the request, since the player's stones may have
    // changed in between.
    int nFree = User::FindEmptySoulStoneSlot();
    if (nPrice == 0 || nFree < 0) return;
    User::SetMoney(eMoneyType::Gold, User::data.nMoney - nPrice);
    User::SoulStone[nFree]->Swarp(scroll.m_aEquip[nSlot]);
    // The scroll's data names the stone a second time, beside m_aEquip, and must be emptied along
    // with it.
    scroll.m_Data.aEquip[nSlot] = 0;
    if (Net::IsAwaited()) TooltipItem::Close(eTTSide::Left);
    RedrawPossessions();
}

void RecvPlaceUnlocked(const SOULSCORLL_UNLOCK_RES_S_TO_C&) {
    // Place and price come from the order, cleared here as in RecvStoneTakenOut.
    const auto [nPage, nSlot, nPrice] = std::exchange(unlocked, {});
    if (nPrice == 0) return;
    User::SetMoney(eMoneyType::Gem, User::data.nGem - nPrice);
    LockOf(nPage, nSlot) = Unlock;
    RedrawPossessions();
}

}

// Its buttons

void Cmd_TU_ClickSoulStoneEquipSlot(int nSlot) {
    int nPage = TooltipSoulScroll::m_eScrollPage;
    if (!IsOpen(nPage, nSlot)) return OpenPlace(nPage, nSlot);
    // Remembered before the item's panel opens, for ProcSendUnequipSoulStone takes the stone from
    // the chosen place.
    nChosenPage = nPage;
    nChosenSlot = nSlot;
    const Shared<CItem>& stone = User::aSoulScroll[nPage]->m_aEquip[nSlot];
    if (stone->IsValid())
        TooltipItem::Show(stone, TooltipItem::eUIState::Default, eTTSide::Left);
    else
        OfferStones(nSlot);
}

void Cmd_SS_ChangeSoulScroll(int nPage) {
    if (nPage < 0 || nPage >= Pages) return;
    // A closed page isn't turned to; the press becomes an offer to open its first place.
    if (!IsOpen(nPage, 0)) return OpenPlace(nPage, 0);
    TooltipSoulScroll::m_eScrollPage = nPage;
    TooltipSoulScroll::UpdateUI();
}

void Cmd_TI_UnlockSoulStoneSlot(int nSlot) {
    int nPage = TooltipSoulScroll::m_eScrollPage;
    // Unlike OpenPlace, this says nothing when the place before is still closed.
    if (nSlot >= 0 && nSlot < Slots && IsNext(nPage, nSlot)) AskForGems(nPage, nSlot);
}

void Cmd_TI_SendUnlockSSSlot() {
    int nPrice = SoulScrollPlaces[nChosenPage][nChosenSlot].nGem;
    // Checked again, because the lock and the gems may have changed while the question was open.
    // The question for too few gems carries this command too, and ends here as long as they don't
    // suffice.
    if (LockOf(nChosenPage, nChosenSlot) != Lock || User::data.nGem < nPrice) return;
    SOULSCROLL_UNLOCK_REQ_C_TO_S req;
    req.byIdx = nChosenPage;
    req.byUnlockSlot = nChosenSlot;
    Order order{nChosenPage, nChosenSlot, nPrice};
    if (Net::SendOnce(req)) unlocked = order;
}

void Cmd_TI_EquipSoulStone(Ref<Component> component) { TooltipSoulScroll::ProcSendEquipSoulStone(component); }
void Cmd_TI_UnequipSoulStone() { TooltipSoulScroll::ProcSendUnequipSoulStone(); }

void Cmd_SS_ToggleStageType() {
    if (Ref<CpUI_TooltipSoulScroll> window = CpUI_TooltipSoulScroll::m_This)
        window->ShowStageMenu(!window->m_bStageToggle);
}

// Two pages never help in the same place.
void Cmd_SS_SelectStageType(int nChoice) {
    if (!CpUI_TooltipSoulScroll::m_This || nChoice < 0 || nChoice >= std::ssize(choices)) return;
    CpUI_TooltipSoulScroll::m_This->ShowStageMenu(false);
    // The page shown is among those compared, so choosing its own stage again sends nothing
    // either.
    for (int i = 0; i < Pages; ++i)
        if (ChoiceOf(i) == &choices[nChoice]) return CpDebug::Log("Already Stage Type");
    int nPage = TooltipSoulScroll::m_eScrollPage;
    SOULSCROLL_STAGE_REQ_C_TO_S req;
    req.byIdx = nPage;
    req.byType = static_cast<int>(choices[nChoice].type);
    // Written without waiting for a reply, so that the redraw below shows the new stage and the
    // next choice is compared with it.
    User::aSoulScroll[nPage]->m_Data.byType = req.byType;
    Net::SendShown(req);
    TooltipSoulScroll::UpdateUI();
}
