/*
 * Shows a hero or a pet of the book in the profile window and sells him for hero coins. ShowHero
 * fills m_unitInfo and hands it to UnitProfile; the commands for grade, level and skills then
 * change that one and refresh what is on the screen. Buying takes two rounds: the server is asked
 * whether he can be bought, its reply opens a question, and a yes sends the order. The reply to
 * the order doesn't name the unit, so m_Ordered carries it across.
 */
#include "battle/units/SkillSys.h"
#include "heroes/CpUI_UnitProfile.h"
#include "heroes/UnitProfile.h"
#include "lobby/Book.h"
#include "lobby/CLobby.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "net/Ask.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "rewards/CpUI_Store_Reward.h"
#include "social/Chatting.h"
#include "store/Store.h"
#include "tooltips/TooltipUnit.h"
#include "ui/Figures.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// The hero or the pet that the book shows: nobody's, without equipment. The player tries out grades, levels
// and skills, and can buy him.

namespace {

enum eBtnUpDown { UP, DOWN };
enum eBtnLeftRight { LEFT, RIGHT };

Own<CUnitInfo> m_unitInfo;
// Counts places of the HERO page, blanks included. Pets leave it as it is.
int m_unitIdx = 0;        // his place among the heroes
Row<CUnitData> m_Ordered; // who has been paid for; the reply doesn't say

void ShowProfile() { UnitProfile::Show(true, static_cast<int>(UnitProfile::eType::Book)); }

// Everybody starts at level 1 with each skill at 1, so nothing tried out on the one before carries
// over.
void SetUnit(Row<CUnitData> unit) {
    UNIT_DATA data{.wIdx = U16(unit->wIdx), .byLevel = U8(1)};
    data.aSkillLevel.fill(I32(1));
    m_unitInfo->Init();
    m_unitInfo->UpdateData(data, false);
}

// The grades of a hero are neighbours in the table.
Row<CUnitData> InGrade(const CUnitData& unit, int nGrade) {
    // From a row with wIdx 102 and grade 1, grade 3 is at 102 + 3 - 1 = 104. The row there may be
    // none or somebody else's, which is why GoodsOf compares the base codes.
    return UnitTbl::GetData(static_cast<std::uint16_t>(unit.wIdx + nGrade - static_cast<int>(unit.grade)));
}

// Skills go no further than the hero's level lets them.
void CheckAllSkillLevel() {
    for (int nSlot : {0, 1, 2, 3, 6}) {
        // A skill that can still go up is within the limit and stays. One that can't may be at the
        // limit or beyond it, so it is counted up again from 1. If the hero's level allows 4, a
        // skill at 7 ends at 4, and one at 4 comes back to 4.
        if (!m_unitInfo->aSkill[nSlot].IsValid() || SkillSys::CanSkillLvUp(*m_unitInfo, nSlot)) continue;
        I32& level = m_unitInfo->data.aSkillLevel[nSlot];
        level = 1;
        while (level < SkillSys::GetSkillLvMax(nSlot, 0) && SkillSys::CanSkillLvUp(*m_unitInfo, nSlot))
            level += 1;
    }
}

}

void Book::ShowHero(int nPlace, Row<CUnitData> unit) {
    // A pet's place belongs to another page, and Cmd_BK_ClickNext would take it for a hero's.
    if (UISubState == eUISubState::HERO) m_unitIdx = nPlace;
    SetUnit(unit);
    UnitProfile::m_UnitInfo = m_unitInfo;
    UIMgr::Show(eUI::UnitProfile, UnitProfile::eType::Book);
}

void Cmd_BK_ClickClose_Unit() {
    CpUI_UnitProfile::UpdateUI_State_Reset();
    UIMgr::Return();
}

void Cmd_BK_ClickGrade(int nDown) {
    if (!m_unitInfo->IsValid()) return;
    auto nGrade = static_cast<int>(m_unitInfo->tbl->grade) + (nDown == UP ? 1 : nDown == DOWN ? -1 : 0);
    // Checked before the lookup, as a grade outside the range would lead to the row of a neighbour
    // in the table.
    bool bGrade = nGrade >= 0 && nGrade < static_cast<int>(eGrade::CNT);
    Row<CUnitData> unit = bGrade ? InGrade(*m_unitInfo->tbl, nGrade) : nullptr;
    if (!unit) return;
    // A copy with the new row goes through UpdateData, so the levels tried out so far are kept
    // across grades.
    UNIT_DATA data = m_unitInfo->data;
    data.wIdx = unit->wIdx;
    // A lower grade may end at a lower level: with level 40 and a maximum of 30 he goes on at 30.
    data.byLevel = std::min<int>(data.byLevel, CUnitInfo::GetMaxLevel(unit->grade));
    m_unitInfo->UpdateData(data, false);
    // Only after the level is settled, because the skills are measured against it.
    CheckAllSkillLevel();
    ShowProfile();
}

void Cmd_BK_ClickLevel(int nDown) {
    if (!m_unitInfo->IsValid()) return;
    U8& level = m_unitInfo->data.byLevel;
    if (nDown == DOWN && level > 1) level -= 1;
    if (nDown == UP && level < CUnitInfo::GetMaxLevel(m_unitInfo->tbl->grade)) level += 1;
    // A step down may leave skills higher than the new level allows.
    CheckAllSkillLevel();
    TooltipUnit::UpdateUI_Lv(m_unitInfo);
}

void Cmd_BK_ClickSkillLevel(int nRow, int nDown) {
    // The number from the button is a row of the profile, and SkillSlots says which skill slot
    // stands there. Rows without a skill are ignored.
    List<int> slots = UnitProfile::SkillSlots(*m_unitInfo);
    if (nRow < 0 || nRow >= std::ssize(slots)) return;
    int nSlot = slots[nRow];
    I32& level = m_unitInfo->data.aSkillLevel[nSlot];
    if (nDown == DOWN && level > 1) level -= 1;
    // Two limits hold: the highest level of the slot itself, and what the hero's level allows.
    if (nDown == UP && level < SkillSys::GetSkillLvMax(nSlot, 0) &&
        SkillSys::CanSkillLvUp(*m_unitInfo, nSlot))
        level += 1;
    TooltipUnit::UpdateUI_Lv(m_unitInfo);
}

void Cmd_BK_ClickNext(int nRight) {
    const List<Book::Entry>& heroes = Book::m_aPage[Book::eUISubState::HERO].entries;
    m_unitIdx = Book::Neighbour(heroes, m_unitIdx, nRight == RIGHT);
    // Neighbour hands back the old place when there is nobody to go to, and in an empty page that
    // place doesn't exist.
    if (m_unitIdx >= std::ssize(heroes) || !heroes[m_unitIdx]) return;
    SetUnit(heroes[m_unitIdx].unit);
    ShowProfile();
}

// Buying him

Row<CUnitData> Book::GoodsOf(Row<CUnitData> unit) {
    constexpr int OfHeroes = 2, OfPets = 0;
    if (!unit) return {};
    // Only one grade of each is sold, whichever is being looked at: number 2 for heroes, number 0
    // for pets.
    Row<CUnitData> goods = InGrade(*unit, unit->unitDataType == eUnitDataType::Pet ? OfPets : OfHeroes);
    // A negative nHeroBuy means not for sale. Zero still counts as a price.
    return goods && goods->strBaseCode == unit->strBaseCode && goods->nHeroBuy >= 0 ? goods : nullptr;
}

void Cmd_BK_SendCanBuyUnit() {
    Row<CUnitData> goods = Book::GoodsOf(m_unitInfo->tbl);
    if (!goods) return;
    // The server would ask him about the next one, behind the one that he has paid for.
    const Message Bought = MessageOf<BUY_UNIT_RES_S_TO_C>();
    // While the reply to an order is still out, no new question is asked; the player waits for
    // that reply instead.
    if (Net::IsOnItsWay(LINE::GAME, Bought)) {
        Net::WaitOn(Bought);
        return;
    }
    if (User::data.nHCoin < 1) return MsgBox::Notice(KW::Get("STR_HEROBUYMSG01"));
    BUY_UNIT_CAN_REQ_C_TO_S req;
    req.wIdx = goods->wIdx;
    Net::SendOnce(req);
}

void Book::RecvCanBuyUnit(const BUY_UNIT_CAN_RES_S_TO_C&) {
    Row<CUnitData> goods = GoodsOf(m_unitInfo->tbl);
    // The question only opens for a player who still waits for it and looks at somebody who is
    // sold.
    if (!goods || !Net::IsAwaited()) return;
    bool bPet = goods->unitDataType == eUnitDataType::Pet;
    MsgBox::Ask(Format(KW::Get(bPet ? "STR_HEROBUYMSG02" : "STR_HEROBUYMSG00"), goods->nHeroBuy,
                       fmt::format("{} {}", goods->aName[CurLanguage], Stars(goods->grade))),
                eCmd::BK_SendBuyUnit);
    // The box remembers whom it asks about, for Cmd_BK_SendBuyUnit to pick up.
    MsgBox::SetSubject(goods);
}

void Cmd_BK_SendBuyUnit() {
    Row<CUnitData> goods = MsgBox::SubjectOr(Book::GoodsOf(m_unitInfo->tbl));
    if (!goods) return;
    BUY_UNIT_REQ_C_TO_S req;
    req.wIdx = goods->wIdx;
    // Noted only when the order has really gone out, or a later reply would be credited to the
    // wrong unit.
    if (Net::SendOnce(req)) m_Ordered = goods;
}

// He himself comes with another message.
void Book::RecvBuyUnit(const BUY_UNIT_RES_S_TO_C& recv) {
    User::SetMoney(eMoneyType::HeroCoin, recv.nHCoin);
    // Taken and cleared in one go, so that one order is announced and revealed once at most.
    Row<CUnitData> goods = std::exchange(m_Ordered, nullptr);
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    if (!goods) return;
    if (goods->byChatting == 1) User::Announce(goods);
    // Coins and announcement are due in any case. The reveal is only for a player who still waits.
    if (!Net::IsAwaited()) return;
    Store::m_UnitTbl = goods;
    using Reveal = CpUI_Store_Reward;
    // The windows to return to are listed before the reveal opens: the chat if it is open, and the
    // profile.
    if (Chatting::IsShow()) Reveal::addBackUIList(Reveal::BackUIType::Chatting);
    Reveal::addBackUIList(Reveal::BackUIType::UnitProfile);
    Reveal::Show(true, eRewardType::HeroCoin);
    CLobby::Show(false);
}
