/*
 * Runs the guild store: it shows goods with price and lock, and starts a purchase when a row is
 * tapped. Lock and tap both go through IsOpenTo, so what looks locked can't be bought. Show fills
 * the header and starts the list, whose callback fills the slots; a tap arrives as a row number
 * and is turned back into goods.
 */
#include "guild/CpUI_Guild_Store.h"

#include "arena/BattleArena.h"
#include "core/Utility.h"
#include "guild/Guild.h"
#include "guild/GuildStore.h"
#include "player/User.h"
#include "store/Goods.h"
#include "store/Store.h"
#include "ui/CpTweenCmd.h"
#include "ui/Rows.h"
#include "ui/commands/Commands.h"

REGISTER(CpUI_GuildStore_Slot)
REGISTER(CpUI_Guild_Store)

// Whoever has left the guild while the store was open finds everything locked.
static bool IsOpenTo(const Shared<GUILD_MEMBER_DATA>& member, const CStoreData& goods) {
    // Reaching the number exactly is enough: 500 points open goods that ask for 500, 499 do not.
    // The null test has to stand first.
    return member && member->nGuildPoint >= goods.nGuildPoint;
}

void CpUI_GuildStore_Slot::Update_Slot(const CStoreData& goods) {
    m_Goods->UpdateData(ShownReward::Of(goods.itemType, goods.GachaCode, ToWhole<int>(goods.fValue)));
    Utility::SetTextWithFont(m_ulName, goods.Name[CurLanguage]);
    m_ulCost->SetText(ToText(ToWhole<int>(goods.fCost), "n0"));
    m_usCoin->SetPicture(Goods::MoneyPicture(goods.emoney));
    // The player's record is fetched again for each slot, so a refilled row shows the lock as it
    // is now.
    m_goLock->SetActive(!IsOpenTo(Guild::GetMyGuildInfo(), goods));
    m_ulGuildPoint->SetText(ToText(goods.nGuildPoint, "n0"));
}

void CpUI_Guild_Store::Show(bool bShow) {
    if (!bShow) return Close();
    if (!Open()) return;
    eBA_Class rank = BattleArena::GetArenaClass(User::BattleArenaData.nRanking);
    CpTweenCmd::Texture(m_This->m_utRank, "UITexture_Icon_Rank", BattleArena::GetArenaClassSpriteName(rank));
    // Without an own record the label keeps its former text, while the goods are still listed.
    if (Shared<GUILD_MEMBER_DATA> me = Guild::GetMyGuildInfo())
        m_This->m_ulLevel->SetText(ToText(me->nGuildPoint, "n0"));
    m_This->m_CpUIList->ShowFromStart(static_cast<int>(StoreTbl::m_aGuildStore.size()));
}

void CpUI_Guild_Store::OnCreated() {
    MakeRows<CpUI_GuildStore_Slot>(&m_CpUIList->Owner(), "Guild_Store_Slot", m_aSelectGachaSlot);
    m_CpUIList->onUpdateList = [this](int nListIdx, int nDataIdx) {
        const Ref<CpUI_GuildStore_Slot>& slot = m_aSelectGachaSlot[nListIdx];
        if (auto* goods = EntryFor(slot, StoreTbl::m_aGuildStore, nDataIdx)) slot->Update_Slot(**goods);
    };
}

void Guild::GuildStoreOpen(bool bShow) { CpUI_Guild_Store::Show(bShow); }

void Guild::GuildStoreSelectSlot(int nRow) {
    Shared<GUILD_MEMBER_DATA> me = GetMyGuildInfo();
    // The window must be open, as the row number only means something through its list.
    if (!me || !CpUI_Guild_Store::IsShow()) return;
    auto* goods = EntryOf(CpUI_Guild_Store::m_This->m_CpUIList, nRow, StoreTbl::m_aGuildStore);
    if (!goods) return;
    // Tested again at the tap, because membership and points may have changed since the row was
    // drawn.
    if (!IsOpenTo(me, **goods)) return MsgBox::Mention(KW::Get("STR_GUILD82"));
    // The checks run from left to right and the first to fail ends the attempt. The question is
    // asked only if no message box is up by then.
    if (Store::InvenCheck(*goods) && Store::CheckMoney(*goods) && !MsgBox::bShow()) Store::AskToBuy(*goods);
}

void Cmd_GD_Store_Open() { UIMgr::Show(eUI::GuildStore); }
void Cmd_GD_Store_SelectSlot(int nRow) { Guild::GuildStoreSelectSlot(nRow); }
void Cmd_GD_CoinTap() { MsgBox::Notice(KW::Get("STR_GUILD77")); }
