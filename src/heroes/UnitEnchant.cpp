/*
 * Takes an enchantment from the choice of a hero to the server's answer. The picker stores his
 * serial, the request weighs the cost against what the player has, and the answer overwrites gold,
 * pieces and hero. SendUnitEnchantReq is entered twice: first it opens a question, and the command
 * behind that question leads back to it to send.
 */
#include "heroes/UnitEnchant.h"

#include "data/KW.h"
#include "heroes/CpUI_UnitEnchant.h"
#include "heroes/Growth.h"
#include "inventory/Redraw.h"
#include "net/Ask.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CItem.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

using eUIState = CpUI_InvenUnitPopUp::eUIState;

void UnitEnchant::Show(bool bShow, int nState) {
    CpUI_UnitEnchant::Show(bShow, static_cast<CpUI_UnitEnchant::eState>(nState));
}

UnitEnchant::Cost UnitEnchant::CostOf(int nEnchant) {
    // The index is the enchantment to be reached, so the first row stays blank and a higher Most
    // needs more rows.
    constexpr Cost costs[] = {{},
                              {5000, 5},
                              {20000, 20},
                              {35000, 35},
                              {50000, 50},
                              {75000, 75},
                              {100000, 100},
                              {250000, 125},
                              {500000, 150},
                              {750000, 175},
                              {1000000, 200}};
    return nEnchant > 0 && nEnchant <= Most ? costs[nEnchant] : Cost();
}

UnitEnchant::Need UnitEnchant::NeedOf(const CUnitInfo& hero) {
    if (hero.IsPet() || hero.data.byEnchant >= Most) return {};
    Row<CItemData> piece = ItemTbl::GetData(hero.tbl->strEnchantMaterial);
    // A hero at 3 is priced by row 4: 50000 gold and 50 pieces. If he has 30 of his own, 20 are
    // missing, and the pieces for everybody must cover those.
    return {CostOf(hero.data.byEnchant + 1), piece, piece ? User::GetPieceCnt(piece) : 0,
            User::GetPieceCnt(PieceForAll)};
}

// Choosing

void UnitEnchant::ProcClickInvenUnitPopUpSlot(int nUIIdx) {
    Shared<CUnitInfo> unit = CpUI_InvenUnitPopUp::GetUnitByUIIdx(nUIIdx);
    if (!unit || !CpUI_UnitEnchant::m_This) return;
    m_lBaseUnit = unit->data.Serial;
    Growth::ClosePicker();
    CpUI_UnitEnchant::Show(true, CpUI_UnitEnchant::eState::BaseUnit);
}

// The request

void UnitEnchant::SendUnitEnchantReq() {
    UNIT_ENCHANT_REQ_C_TO_S req;
    req.EnchantUnit = m_lBaseUnit;
    // The request kept with the question takes precedence, and the checks below look at its hero.
    // They run on both passes, since gold or pieces may have gone while the question was open.
    req = MsgBox::SubjectOr(req);
    Shared<CUnitInfo> hero = User::GetUnit(req.EnchantUnit);
    if (!hero || !hero->IsValid() || hero->data.byEnchant >= Most) return;
    Need need = NeedOf(*hero);
    if (!need.piece) return MsgBox::Notice(KW::Get("STR_ENHANCE07"));
    if (User::data.nMoney < need.nGold) return MsgBox::Notice(KW::Get("STR_ENHANCE04"));
    if (!need.HasPieces()) return MsgBox::Notice(KW::Get("STR_ENHANCE03"));
    if (!MsgBox::bShow()) {
        MsgBox::Ask(need.Missing() == 0 ? std::string(KW::Get("STR_ENHANCE01"))
                                        : Format(KW::Get("STR_ENHANCE02"), need.Missing()),
                    eCmd::UEN_ClickUnitEnchant);
        return MsgBox::SetSubject(req);
    }
    Net::SendOnce(req);
}

void UnitEnchant::RecvUnitEnchantRes(const UNIT_ENCHANT_RES_S_TO_C& recv) {
    User::SetMoney(eMoneyType::Gold, recv.nMoney);
    // The server sends what is left, so counts are set and not subtracted. This comes before the
    // redraw, which would show the old ones otherwise.
    for (const ITEM_S_S& left : recv.aMatItem)
        if (Shared<CItem> piece = User::GetPiece(left.Serial)) piece->SetCount(left.nCnt);
    Shared<CUnitInfo> hero = Growth::Grow(recv.EnchantUnit, false);
    RedrawPossessions();
    if (hero && Net::IsAwaited() && CpUI_UnitEnchant::m_This) CpUI_UnitEnchant::m_This->Celebrate();
}

void Cmd_UEN_OpenUnitEnchant(int nState) { UIMgr::Show(eUI::UnitEnchant, nState); }
void Cmd_UEN_ClickUnitEnchant() { UnitEnchant::SendUnitEnchantReq(); }
