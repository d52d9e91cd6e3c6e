/*
 * Collects medals for the hero whose panel is open, sends them to the server and applies its
 * answer. The picks are kept in m_aItem as serials and counts, while the medals themselves stay
 * with the player until the reply arrives; slots, cost and free counts are worked out from both.
 * Picking and taking back end in Redraw, so that the window and the picker agree. The level and
 * experience in the reply replace the hero's own, and the earlier values serve only the effect.
 */
#include "heroes/MedalUpgrade.h"

#include "data/KW.h"
#include "data/tables/ExpTbl.h"
#include "heroes/AbilitySources.h"
#include "heroes/CpUI_MedalUpgrade.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "inventory/CpUI_RecommendItem.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "lobby/CpUI_UserProfile.h"
#include "net/Ask.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "tooltips/TooltipUnit.h"
#include "ui/CpUI_SelectBox.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"
#include "ui/slots/ChosenSlots.h"

using Picker = CpUI_InvenItemPopUp;

static ChosenSlots<MedalUpgrade::Slots> m_aItem{Owned::Medals};

// The picker is refreshed even when the window is closed; the hero is only read while it is open.
static void Redraw() {
    if (MedalUpgrade::IsShow()) CpUI_MedalUpgrade::m_This->UpdateUI(*TooltipUnit::m_UnitInfo);
    Picker::UpdateUI_ItemList(false);
}

// Tells the player by itself, so it belongs last in a condition, after the silent reasons to stop.
static bool HasAll(const CUnitInfo& hero) {
    if (hero.data.wMedalLevel < MedalUpgrade::LastLevel) return false;
    MsgBox::Notice(KW::Get("STR_GRADE0013"));
    return true;
}

// Only heroes have medals.
void MedalUpgrade::Show(bool bShow) {
    // Opening and closing both begin with no medals chosen, even if the rest is then skipped.
    m_aItem.Clear();
    if (bShow) {
        if (!TooltipUnit::m_UnitInfo || !TooltipUnit::m_UnitInfo->IsValid()) return;
        TooltipUnit::ShowActorAndTopLayer(false);
        return CpUI_MedalUpgrade::Show(true);
    }
    // Callers may close a window that isn't open; the actor and the top layer are then left alone.
    if (!IsShow()) return;
    CpUI_MedalUpgrade::Show(false);
    if (Picker::m_eUIState == Picker::eUIState::MedalUpgrade) Picker::Close();
    TooltipUnit::ShowActorAndTopLayer(true);
}
bool MedalUpgrade::IsShow() { return CpUI_MedalUpgrade::IsShow(); }

void Cmd_TU_OpenMedalUpgrade() {
    if (CpUI_UserProfile::IsShow()) return;
    MedalUpgrade::Show(true);
    // Without a valid hero nothing has opened, and the other panels have to stay as they are.
    if (!MedalUpgrade::IsShow()) return;
    // The list of medals takes their place.
    TooltipItem::Close(eTTSide::Right);
    CpUI_RecommendItem::Show(false);
    Picker::Show(Picker::eUIState::MedalUpgrade, Picker::eTab::Weapon, eTTSide::Right);
    Picker::ChangePos(eTTSide::Right);
}
void Cmd_TU_CloseMedalUpgrade() { MedalUpgrade::Show(false); }

// Choosing medals

static void Choose(std::int64_t Serial, int nCnt) {
    // Looked up anew, since the count box may answer after the medal has gone or the window has
    // closed.
    Shared<CItem> medal = User::GetMedal(Serial);
    if (!medal || !MedalUpgrade::IsShow()) return;
    if (!m_aItem.Add(Serial, nCnt)) return MsgBox::Notice(KW::Get("STR_UNITUPGRADE_WARNING2"));
    Redraw();
}

void MedalUpgrade::ProcSelectItemInInvenItemPopUp(const Shared<CItem>& medal) {
    if (!medal || !IsShow() || FreeCount(*medal) < 1 || HasAll(*TooltipUnit::m_UnitInfo)) return;
    std::int64_t Serial = medal->m_Data.Serial;
    if (FreeCount(*medal) == 1) return Choose(Serial, 1);
    // The box gets the serial and not the medal, and asks for the free count through it; a stack
    // that has vanished gives 0.
    CpUI_SelectBox::Show(
        [Serial] {
            Shared<CItem> stack = User::GetMedal(Serial);
            return stack ? FreeCount(*stack) : 0;
        },
        [Serial](int nCnt) { Choose(Serial, nCnt); });
}

int MedalUpgrade::FreeCount(const CItem& medal) {
    // With 10 in the stack and 4 of them chosen, 6 are still free.
    return medal.m_Data.nCount - m_aItem.CountOf(medal.m_Data.Serial);
}

void MedalUpgrade::ClickItemSlot(int nSlot) {
    m_aItem.TakeBack(nSlot);
    Redraw();
}

MedalUpgrade::Chosen MedalUpgrade::At(int nSlot) {
    ChosenSlot slot = m_aItem[nSlot];
    Shared<CItem> medal = User::GetMedal(slot.Serial);
    // An empty slot and a medal that is no longer there look the same to callers, who test the
    // medal.
    return medal && medal->IsValid() ? Chosen{medal, slot.nCnt} : Chosen();
}

int MedalUpgrade::GetUpgradeCost() {
    int nCost = 0;
    for (int i = 0; i < Slots; ++i)
        if (Chosen chosen = At(i); chosen.medal) nCost += chosen.medal->m_Tbl->nCost * chosen.nCnt;
    // For example, 3 medals at 200 and 2 at 500 make 1600.
    return nCost;
}

int MedalUpgrade::NeedOf(int nLevel) {
    Row<CUnitMedalExpData> row = UnitMedalExpTbl::GetData(nLevel);
    return row ? row->aNeedTotalExp : 0;
}

void Cmd_TU_SendMedalUpgrade() {
    // No new request while the gauge is still filling from the last one.
    if (!MedalUpgrade::IsShow() || CpUI_MedalUpgrade::m_This->IsFilling()) return;
    if (HasAll(*TooltipUnit::m_UnitInfo)) return;
    if (m_aItem.IsEmpty()) return MsgBox::Notice(KW::Get("STR_ITUPGRADE_21_3"));
    if (User::data.nMoney < MedalUpgrade::GetUpgradeCost()) return MsgBox::Notice(KW::Get("HT_FRIEND_7_24"));
    MEDAL_UPGRADE_REQ_C_TO_S req;
    // The first entry names the hero, so the medal in slot 0 travels in entry 1 and the one in
    // slot 4 in entry 5. The reply is read in the same order.
    req.aItem[0].Serial = TooltipUnit::m_UnitInfo->data.Serial;
    for (int i = 0; i < MedalUpgrade::Slots; ++i)
        req.aItem[i + 1] = {I64(m_aItem[i].Serial), I32(m_aItem[i].nCnt)};
    Net::SendOnce(req);
}

// Uses up what the server has taken. Returns the experience that it has given.
static int TakeOver(const MEDAL_S& used) {
    Shared<CItem> medal = User::GetMedal(used.Serial);
    if (!medal || used.nCnt < 1) return 0;
    int nExp = medal->m_Tbl->nExp * used.nCnt;
    medal->SetCount(medal->m_Data.nCount - used.nCnt);
    if (medal->IsValid()) User::AddMedal(medal->m_Data, true);
    return nExp;
}

void MedalUpgrade::RecvItemUpgrade(const MEDAL_UPGRADE_RES_S_TO_C& recv) {
    Shared<CUnitInfo> hero = User::GetUnit(recv.aItem[0].Serial);
    if (!hero) return;
    // Kept before they are overwritten, because the effect starts from them.
    int nPrevLv = hero->data.wMedalLevel, nPrevExp = hero->data.nMedalExp;
    hero->data.wMedalLevel = recv.wLv;
    hero->data.nMedalExp = recv.nExp;
    Strengthen(*hero);
    List<int> aGainExp;
    // Unused entries add 0, so that each gain keeps the place of its slot.
    for (const MEDAL_S& used : std::span(recv.aItem).subspan(1)) aGainExp.push_back(TakeOver(used));
    User::SetMoney(eMoneyType::Gold, recv.nMoney);
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    if (TooltipUnit::m_UnitInfo == hero) TooltipUnit::UpdateUI_Lv(hero);
    // An answer that nobody waits for, about a hero who isn't shown, leaves the present picks
    // alone.
    if (Net::IsAwaited() || TooltipUnit::m_UnitInfo == hero) m_aItem.Clear();
    if (!Net::IsAwaited()) return Redraw();
    if (IsShow())
        CpUI_MedalUpgrade::m_This->Start(
            CpUI_MedalUpgrade::m_This->ItemUpgrade_Efx(hero, nPrevLv, nPrevExp, std::move(aGainExp)));
}
