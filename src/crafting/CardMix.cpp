/*
 * Keeps the serials of the cards chosen for a mix in slots that two windows read, and takes the
 * mix from the choice to the server's answer. The card picker fills a slot, a click empties it,
 * and after either the newer window draws materials, outcomes and cost again from the slots.
 * Sending checks cards and gold here first, then passes the serials on. The answer sets the gold,
 * clears the used cards and adds the new one, and only if it is still awaited does it go on to the
 * reward.
 */
#include "crafting/CardMix.h"

#include "core/debug/CpDebug.h"
#include "core/resources/SoundMgr.h"
#include "crafting/Mixing.h"
#include "inventory/CpUI_InvenCardPopUp.h"
#include "inventory/InvenItem.h"
#include "inventory/Redraw.h"
#include "net/Ask.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "rewards/CpUI_Store_Reward.h"
#include "store/Store.h"
#include "ui/CpTweenCmd.h"
#include "ui/MsgBox.h"
#include "ui/PlaceInRow.h"
#include "ui/commands/Commands.h"
#include "ui/slots/ChosenSlots.h"

namespace {

ChosenSlots<Mixing::Materials> m_aMaterialCard{Owned::Cards};

// The card in a slot; none when it is empty or the player has lost the card meanwhile.
Shared<CCard> CardAt(int nSlot) { return User::GetCard(m_aMaterialCard[nSlot].Serial); }

// Leaves out empty slots, so its size is the number of chosen cards still owned, and a row's place
// is not its slot: with slots 0 and 2 filled, row 1 belongs to slot 2.
List<Row<CItemData>> Chosen() {
    List<Row<CItemData>> rows;
    for (int i = 0; i < Mixing::Materials; ++i)
        if (Shared<CCard> card = CardAt(i)) rows.push_back(card->m_Tbl);
    return rows;
}

}

class CpUI_CardMix : public Window<CpUI_CardMix> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_CardMix",
                                     .eRoot = eUIRoot::Normal,
                                     .vPos{0, 0, -15},
                                     .bFadeIn = false,
                                     .bStays = true};

    static void Show(bool bShow) {
        if (!bShow) return Close(true);
        if (Open()) UpdateUI();
    }
    static void UpdateUI() {
        // Callers need not ask whether the window exists; without one there is nothing to draw.
        if (!m_This) return;
        m_This->ShowMaterials();
        m_This->ShowOutcomes();
        m_This->m_ulCardMixCost->SetText(ToText(Mixing::CostOf(Chosen()), "n0"));
    }

    Array<Ref<CpUI_CardSlot>, Mixing::Materials> m_aMaterialCard;
    struct Result {
        Ref<Object> m_goResult;
        Ref<CpUI_CardSlot> m_Card;
        Ref<Sprite> m_usRandom;
        Ref<Label> m_ulRate;
        FIELDS(m_goResult, m_Card, m_usRandom, m_ulRate)
    };
    Array<Result, 2> m_aResult;
    Ref<Label> m_ulCardMixCost, m_ulKW_SelectCard;
    FIELDS(m_aMaterialCard, m_aResult, m_ulCardMixCost, m_ulKW_SelectCard)

private:
    void ShowMaterials() {
        for (int i = 0; i < Mixing::Materials; ++i) {
            Shared<CCard> card = CardAt(i);
            m_aMaterialCard[i]->SetActive(static_cast<bool>(card));
            m_aMaterialCard[i]->UpdateData(card);
        }
        m_ulKW_SelectCard->SetActive(Chosen().empty());
    }
    void ShowOutcomes() {
        constexpr float Between = 250;
        List<Mixing::Outcome> outcomes = Mixing::OutcomesOf(Chosen());
        auto nCount = static_cast<int>(outcomes.size());
        // Goes over the places, not the outcomes: a place without an outcome is hidden, and the
        // continue below keeps outcomes[i] in range. With one outcome, place 0 is filled and place
        // 1 is hidden.
        for (int i = 0; i < std::ssize(m_aResult); ++i) {
            const Result& place = m_aResult[i];
            place.m_goResult->SetActive(i < nCount);
            if (i >= nCount) continue;
            place.m_goResult->SetX(PlaceInRow(i, nCount, Between));
            // An outcome may name no card; then the random picture stands where the card would be.
            // The rate is shown either way.
            place.m_Card->SetActive(static_cast<bool>(outcomes[i].result));
            place.m_Card->UpdateData(outcomes[i].result);
            place.m_usRandom->SetActive(!outcomes[i].result);
            place.m_ulRate->SetText(fmt::format("{}%", outcomes[i].nRate));
        }
    }
};
REGISTER(CpUI_CardMix)

// The older window, which shows the first two of them.
class CpUI_InvenItem_CardMix : public Window<CpUI_InvenItem_CardMix> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "pf_Inven_Item_CardMix", .eRoot = eUIRoot::Normal, .bFadeIn = false, .bStays = true};

    static void Show(bool bShow, bool bDestroyImmediately) {
        if (!bShow) return Close(bDestroyImmediately);
        if (Open()) m_This->UpdateUI();
    }
    void UpdateUI() {
        for (int i = 0; i < std::ssize(m_aCardSlot); ++i) {
            Shared<CCard> card = CardAt(i);
            m_aCardSlot[i]->SetActive(static_cast<bool>(card));
            m_aCardSlot[i]->UpdateData(card);
            m_aCardEffect[i]->SetActive(static_cast<bool>(card));
        }
        // Asks only for the two cards that this window shows. SendCardMix counts all the materials
        // itself.
        bool bReady = CardAt(0) && CardAt(1);
        if (bReady)
            CpTweenCmd::SetAlpha(m_BGEffect, m_BGEffect, 1, 1, 0, 0, Curve::EaseInOut, PlayStyle::PingPong);
        else
            CpTweenCmd::Alpha(m_BGEffect, 0.5f, 0, 0, Curve::EaseInOut);
        m_BtnSprite->SetPicture(bReady ? "Button" : "ButtonGray");
        m_BtnLabel->SetText(KW::Get("STR_CARDMIX_15_2"));
    }

    Array<Ref<CpUI_CardSlot>, 2> m_aCardSlot;
    Array<Ref<Sprite>, 2> m_aCardEffect;
    Ref<Sprite> m_BGEffect, m_BtnSprite;
    Ref<Label> m_BtnLabel;
    FIELDS(m_aCardSlot, m_aCardEffect, m_BGEffect, m_BtnSprite, m_BtnLabel)
};
REGISTER(CpUI_InvenItem_CardMix)
void CardMix::ShowOlder(bool bShow, bool bDestroyImmediately) {
    CpUI_InvenItem_CardMix::Show(bShow, bDestroyImmediately);
}

bool CardMix::IsShow() { return CpUI_CardMix::IsShow(); }
void CardMix::Show(bool bShow) {
    // Must come before the window is shown, since it draws from the slots as it opens.
    m_aMaterialCard.Clear();
    CpUI_CardMix::Show(bShow);
}

bool CardMix::IsInSelectedCards(std::int64_t Serial) { return m_aMaterialCard.Has(Serial); }

void CardMix::ProcSelectCardInInvenCardPopUp(const Shared<CCard>& card) {
    // While the newer window is closed nothing is chosen, and one card can never fill two slots.
    if (!card || !IsShow() || IsInSelectedCards(card->m_Data.Serial)) return;
    m_aMaterialCard.Put(card->m_Data.Serial);
    CpUI_CardMix::UpdateUI();
}

void CardMix::ClickCardSlot(int nSlotIdx) {
    m_aMaterialCard.TakeBack(nSlotIdx);
    CpUI_CardMix::UpdateUI();
}

void CardMix::SendCardMix() {
    // Each slot gives at most one row, so passing this means that every slot holds a card still
    // owned. A card lost since it was chosen makes the count too small, and its serial is not
    // sent.
    if (Chosen().size() < Mixing::Materials) return MsgBox::Notice(KW::Get("STR_MSG_CARDMIX_01"));
    // Gold equal to the cost is enough.
    if (User::data.nMoney < Mixing::CostOf(Chosen())) return MsgBox::Notice(KW::Get("HT_FRIEND_7_24"));
    CpDebug::Log("SendCardMix");
    CARD_MIX_REQ_C_TO_S req;
    for (int i = 0; i < Mixing::Materials; ++i) req.aCardSerial[i] = m_aMaterialCard[i].Serial;
    // The sound belongs to a request that really went out; when SendOnce declines, the click stays
    // silent.
    if (Net::SendOnce(req)) SoundMgr::PlayUIEffectSound("CardMix_Select");
}

void CardMix::RecvCardMix(const CARD_MIX_RES_S_TO_C& recv) {
    // The answer carries the new total, not the price, so it replaces the old amount.
    User::SetMoney(eMoneyType::Gold, recv.nMoney);
    // A used card is emptied in its place, and a serial that is no longer found is passed over.
    for (std::int64_t Serial : recv.aRemoveCard)
        if (Shared<CCard> card = User::GetCard(Serial)) card->Init();
    // An index of 0 means that no card came with the answer.
    if (recv.ResultCard.wIdx != 0) User::AddCard(recv.ResultCard, true);

    CpUI_CardMix::UpdateUI();
    RedrawPossessions();
    // Cards and gold are up to date by now, whoever waits. What follows opens or changes windows,
    // which would disturb a player who has gone on to something else.
    if (!Net::IsAwaited()) return;
    if (UIMgr::CurUIState() == eUI::Inven_Item) InvenItem::Show(true, InvenItem::eUISubState::Card);
    if (CpUI_InvenCardPopUp::IsShow()) {
        // Empties the slots before the picker lists its cards again, because the picker leaves out
        // whatever is in them.
        Show(true);
        CpUI_InvenCardPopUp::UpdateUI_CardList(false);
    }
    Store::m_CardTbl = ItemTbl::GetData(recv.ResultCard.wIdx);
    if (Store::m_CardTbl) CpUI_Store_Reward::Show(true, eRewardType::Card);
}

void Cmd_CM_CloseCardMix() { InvenItem::LeaveWorkshop(); }
void Cmd_CM_ProcCardMix() { CardMix::SendCardMix(); }
void Cmd_CM_ClickCardSlot(int nSlot) {
    // One command serves both places where the slots appear; the state of the UI tells whose click
    // it is.
    UIMgr::CurUIState() == eUI::Inven_Item ? InvenItem::ProcClickCardMixCardSlot(nSlot)
                                           : CardMix::ClickCardSlot(nSlot);
}
