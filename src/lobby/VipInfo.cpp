/*
 * Opens the VIP window, pages through its grades and asks for the gift of the grade on show, with
 * the window itself holding the current grade.
 */
#include "lobby/VipInfo.h"

#include "lobby/CpUI_VipBuffMsg.h"
#include "lobby/CpUI_VipInfo.h"
#include "net/Net.h"
#include "net/protocol/Bonus.h"
#include "player/User.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// The message about the bonuses is a window of its own and would stay behind if it were not closed
// too.
void VipInfo::Show(bool bShow) {
    CpUI_VipInfo::Show(bShow);
    if (!bShow) CpUI_VipBuffMsg::Show(false);
}

void VipInfo::InfoNext(int nValue) {
    constexpr int First = 2; // nobody looks at the grade that is none
    const Ref<CpUI_VipInfo>& window = CpUI_VipInfo::m_This;
    if (!window) return;
    int nLast = VipTbl::GetCount(), nGrade = window->m_nCurGrade + (nValue ? 1 : -1);
    // Paging wraps at both ends. With 10 grades, going on from 10 gives 11 and so 2, and going
    // back from 2 gives 1 and so 10.
    window->m_nCurGrade = nGrade > nLast ? First : nGrade < First ? nLast : nGrade;
    window->UpdateUI();
}

void VipInfo::SendReward() {
    if (!CpUI_VipInfo::m_This) return;
    int nGrade = CpUI_VipInfo::m_This->m_nCurGrade;
    // A grade above the player's own ends in a notice, and the server isn't asked.
    if (User::data.nVipGrade < nGrade) return MsgBox::Notice(KW::Get("STR_NVIP25"));
    VIP_REWARD_REQ_C_TO_S req;
    req.nIdx = nGrade;
    Net::SendOnce(req);
}

void Cmd_VIP_Info_Open() { UIMgr::Show(eUI::VipInfo); }
void Cmd_VIP_Info_Next(int nValue) { VipInfo::InfoNext(nValue); }
// Works as a switch: the message opens if it isn't there and closes if it is.
void Cmd_VIP_Buff_Open() { CpUI_VipBuffMsg::Show(!CpUI_VipBuffMsg::m_This); }
void Cmd_VIP_Reward() { VipInfo::SendReward(); }
