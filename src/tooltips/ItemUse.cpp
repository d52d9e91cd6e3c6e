/*
 * Carries out the use of the item in a panel and deals with the server's answers. Cmd_TI_UseItem
 * finds the owned item again by its serial and hands it to the function that the table lists for
 * its kind; pieces have a command of their own. Before a request goes out, the client checks what
 * it can and tells the player what is lacking. Possessions change only in the Recv functions, once
 * the server has answered, and what was won is shown only if the answer is still awaited.
 */
#include "battle/RewardSys.h"
#include "data/KW.h"
#include "data/tables/GachaTbl.h"
#include "data/tables/ItemMakeDataTbl.h"
#include "inventory/Kinds.h"
#include "inventory/Redraw.h"
#include "net/Ask.h"
#include "net/protocol/NetResult.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "rewards/CpUI_Store_Reward.h"
#include "store/CpUI_SelectGacha.h"
#include "store/Store.h"
#include "tooltips/TooltipItem.h"
#include "ui/MsgBox.h"
#include "ui/News.h"
#include "ui/commands/Commands.h"

// Uses what an item's panel shows, each kind in its own way: boxes are opened, potions drunk, essences made
// into something, pieces into a hero. The server decides what comes of it.

namespace {

using enum eTTSide;

// Common to both potions: the caller says whether the bar is full and which request to send. With
// a full bar, a potion that fills up is refused with a notice; one with a fixed amount is sent all
// the same.
void Drink(const Shared<CItem>& potion, bool bFull, std::string_view strFull,
           void (*send)(const Shared<CItem>&)) {
    // Those that fill up have a negative value.
    if (potion->m_Tbl->nFuncValue < 0 && bFull) return MsgBox::Notice(KW::Get(strFull));
    send(potion);
}
void DrinkSp(const Shared<CItem>& potion) {
    Drink(potion, User::data.nSp >= User::data.nSpMax, "STR_MSG_SPMSG02", InvenItem::SendUseSpPotion);
}
void DrinkAp(const Shared<CItem>& potion) {
    Drink(potion, User::data.nAp >= User::data.nApMax, "STR_MSG_APMSG02", InvenItem::SendUseApPotion);
}

void SendUseRandomBox(const Shared<CItem>& box) {
    // For a box, makeCode is a key into GachaTbl. Without a row there nothing is sent.
    if (!GachaTbl::GetData(box->m_Tbl->makeCode)) return;
    ITEM_USE_RANDOMBOX_REQ_C_TO_S req;
    req.ItemSerial = box->m_Data.Serial;
    Net::SendOnce(req);
}

void SendUseVipExp(const Shared<CItem>& item) {
    ITEM_USE_VIPEXP_REQ_C_TO_S req;
    req.ItemSerial = item->m_Data.Serial;
    Net::SendOnce(req);
}

void ChooseFromJewel(const Shared<CItem>& jewel) {
    // Nothing is sent yet. The window takes the jewel from these fields, so they are set before it
    // is shown.
    CpUI_SelectGacha::Serial = jewel->m_Data.Serial;
    CpUI_SelectGacha::m_CItemData = jewel->m_Tbl;
    CpUI_SelectGacha::Show(true);
}

void SendItemMix(const Shared<CItem>& essence) {
    constexpr int FromEssence = 2;
    Row<CItemMakeData> recipe = ItemMakeDataTbl::GetData(essence->m_Tbl->makeCode);
    if (!recipe) return;
    const auto& material = recipe->aInfo.material.aItem[0];
    // Counts what the player owns of the first material. The request itself names just the essence
    // that was shown.
    if (User::GetEssenceCnt(material.code) < material.nCnt)
        return MsgBox::Notice(Format(KW::Get("STR_EXTRACTION_08"), material.nCnt));
    ITEM_MAKE_REQ_C_TO_S req;
    req.byMakeIdx = FromEssence;
    req.aSerial[0] = essence->m_Data.Serial;
    Net::SendOnce(req);
}

struct Use {
    eItemType type;
    void (*use)(const Shared<CItem>& item);
};
constexpr Use uses[] = {
    {eItemType::RandomBox, SendUseRandomBox}, {eItemType::SpPotion, DrinkSp},
    {eItemType::ApPotion, DrinkAp},           {eItemType::Essence, SendItemMix},
    {eItemType::MagicJewel, ChooseFromJewel}, {eItemType::VipExp, SendUseVipExp},
};

}

void Cmd_TI_UseItem(Ref<Component> component) {
    Ref<TooltipItem> panel = As<TooltipItem>(component);
    if (!panel) return;
    const CItemData& tbl = *TooltipItem::aItemTbl[panel->m_eSide];
    // Cards and soul stones lead to a mixing screen and need no item looked up, so they leave
    // before the table is searched.
    if (tbl.itemType == eItemType::Card) return InvenItem::ProcShowCardMix();
    if (tbl.itemType == eItemType::SoulStone) return Cmd_II_ShowMixMenu();
    std::int64_t Serial = TooltipItem::aItem[panel->m_eSide]->m_Data.Serial;
    // The panel may show something that is gone by now, and essences are kept apart from other
    // items. A null result ends the command quietly.
    Shared<CItem> item =
        tbl.itemType == eItemType::Essence ? User::GetEssence(Serial) : User::GetItem(Serial);
    auto way = std::ranges::find(uses, tbl.itemType, &Use::type);
    if (!item || way == std::end(uses)) return;
    // Part of a larger stack stays behind, so sorting is held off here; RecvUseVipExpRes turns it
    // on again.
    if (item->m_Data.nCount > 1) InvenItem::m_bSort = false;
    way->use(item);
}

static void Reveal(std::span<const REWARD_S> rewards) {
    constexpr int FirstFood = 30000; // heroes that only serve to strengthen others
    CpUI_SelectGacha::Show(false);
    // Expects at least one reward, and room in m_aReward for all of them. The copy is made
    // whichever way they are shown.
    std::ranges::copy(rewards, RewardSys::m_aReward.begin());
    const REWARD_S& first = rewards[0];
    // The first reward alone decides: a unit numbered 1 to 29999 gets the hero's reveal, while
    // 30000 and up, or anything else, goes to the list of rewards.
    if (first.byType == int(eRewardType::Unit) && first.wIdx > 0 && first.wIdx < FirstFood)
        Store::RevealHero(UnitTbl::GetData(first.wIdx));
    else
        RewardSys::Begin(RewardSys::eType::Reward);
}

void TooltipItem::RecvUseRandomBoxRes(const ITEM_USE_RANDOMBOX_RES_S_TO_C& recv) {
    // The rewards are booked whether or not the player is still waiting; only the show depends on
    // that.
    for (const REWARD_S& reward : recv.aReward) User::AddReward(reward);
    if (Net::IsAwaited()) Reveal(recv.aReward);
    TakeAway(KindOf(eShowType::ITEM), recv.randomBox.Serial, recv.randomBox.nCnt);
    RedrawPossessions();
}

void TooltipItem::RecvUseVipExpRes(const ITEM_USE_VIPEXP_RES_S_TO_C& recv) {
    Shared<CItem> item = User::GetItem(recv.ItemSerial);
    if (!item) return;
    // Read before the item is taken away, since the message at the end names this number.
    int nUsed = item->m_Data.nCount;
    TakeAway(KindOf(eShowType::ITEM), recv.ItemSerial);
    InvenItem::m_bSort = true;
    RedrawPossessions();
    News::Tell(Format(KW::Get("STR_NVIP26"), nUsed));
}

void Cmd_TI_MakePiece() {
    Row<CItemData> piece = TooltipItem::aItemTbl[Right];
    // A missing piece and a missing recipe both end as null and share one message.
    Row<CItemMakeData> recipe = piece ? ItemMakeDataTbl::GetData(piece->makeCode) : nullptr;
    if (!recipe) return MsgBox::Fail(KW::Get("STR_PIECE_08"));
    if (!UnitTbl::GetData(recipe->aInfo.resultItem)) return MsgBox::Fail(KW::Get("STR_PIECE_09"));
    const auto& material = recipe->aInfo.material.aItem[0];
    if (User::GetPieceCnt(piece) < material.nCnt) return MsgBox::Notice(KW::Get("STR_PIECE_04"));
    MAKE_PIECE_REQ_C_TO_S req;
    // The first valid stack with the right code is chosen: once aSerial[0] is no longer 0, later
    // ones are passed over.
    for (const Shared<CItem>& owned : User::Piece)
        if (owned->IsValid() && owned->m_Tbl->code == material.code && req.aSerial[0] == 0)
            req.aSerial[0] = owned->m_Data.Serial;
    Net::SendOnce(req);
}

void TooltipItem::RecvMakePiece(const MAKE_PIECE_RES_S_TO_C& recv) {
    using enum NET_RESULT;
    static constexpr std::pair<NET_RESULT, std::string_view> refusals[] = {
        {RES_MAKE_PIECE_GET_PIECE_FAILED, "STR_PIECE_06"},
        {RES_MAKE_PIECE_PIECE_TABLE_FAILED, "STR_PIECE_07"},
        {RES_MAKE_PIECE_MAKE_TABLE_FAILED, "STR_PIECE_08"},
        {RES_MAKE_PIECE_RESULT_TABLE_FAILED, "STR_PIECE_09"},
    };
    auto result = static_cast<NET_RESULT>(int(recv.nResult));
    // A result that isn't listed goes on below, where a piece the player doesn't have ends it.
    for (auto [refusal, strKey] : refusals)
        if (result == refusal) return MsgBox::Fail(KW::Get(strKey));
    if (!User::GetPiece(recv.Item.Serial)) return;
    TakeAway(KindOf(eShowType::PIECE), recv.Item.Serial, recv.Item.nCnt);
    RedrawPossessions();
    // By now the possessions are up to date, so an answer nobody waits for just skips closing the
    // panel and revealing the hero.
    if (!Net::IsAwaited()) return;
    Close(Right);
    Store::RevealHero(UnitTbl::GetData(recv.wIdx));
}
