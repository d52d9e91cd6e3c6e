#pragma once

#include "net/protocol/Guild.h"
#include "platform/base/Shared.h"
#include "platform/ui/Label.h"
#include "platform/ui/Sprite.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"

// The guild as its members see it: what it has reached, who belongs to it, what each of them has done for it
// today, and who asks to join.

class CpUI_Guild_Info_Item;

class CpUI_Guild_Manager : public Window<CpUI_Guild_Manager> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Guild_Manager"};

    enum class eUIGuildManager { Manager, Attend, Contribute, Ask, CNT };

    static void Show(bool bShow, SubState nState = 0);
    // Shows what has changed. Nothing happens while it is closed.
    static void Redraw();

    // 0 while the player reads the notice, 1 for how the guild introduces itself.
    static inline std::uint8_t m_byLetterState = 0;
    // Who asks to join in this row; none for an empty one, and while the window is closed.
    static Shared<GUILD_MEMBER_DATA> AskerAt(int nRow);

    static void TapChangeNoticeIntro(int nValue);
    static void TapChangeSorting(int nValue);

    void OnCreated() override;

    Array<Ref<Sprite>, 4> m_usTab; // by eUIGuildManager
    Ref<Object> m_goManagerList, m_goAskList;
    Ref<CpUIList> m_CpUIListManager, m_CpUIListAsk;
    Ref<Object> m_goNobodyAsks;
    Array<Ref<Object>, 3> m_usSorting; // the marks of the orders, by Guild::eMemberSorting

    Ref<Object> m_goNormal; // the frame on the left; those who ask to join stand alone

    // What the guild has reached
    Ref<Object> m_goGuildInfo;
    Ref<Label> m_ulGuildName, m_ulGuildLv, m_ulMemberCnt, m_ulPoint, m_ulSkillPoint, m_ulGuildNotice;
    Ref<Sprite> m_usGage;
    Ref<Label> m_ulPersent;
    Ref<Object> m_goBtnLvUp; // in place of the gauge, for the master

    // For those who run it
    Ref<Object> m_goManager;
    Ref<Object> m_usBtnNotice, m_usBtnIntro; // which of both texts is shown
    Ref<Object> m_goBtnNotice, m_goBtnAuto, m_goAutoCheckMarck;
    Ref<Label> m_ulBtnSecede;

    Ref<Object> m_goAttend;
    Ref<Label> m_ulAttendNum1, m_ulAttendNum2, m_ulAttendGrade; // today, yesterday, today's reward so far
    Ref<Sprite> m_usBtnAttend, m_usBtnAttendReward;

    Ref<Object> m_goContribute;
    Array<Ref<Label>, 3> m_ulContributeCost, m_ulContributeGP, m_ulContributeGC;
    Array<Ref<Sprite>, 3> m_usBtnContribute;
    Ref<Label> m_ulContributeCount;

    FIELDS(m_usTab, m_goManagerList, m_goAskList, m_CpUIListManager, m_CpUIListAsk, m_goNobodyAsks,
           m_usSorting, m_goNormal, m_goGuildInfo, m_ulGuildName, m_ulGuildLv, m_ulMemberCnt, m_ulPoint,
           m_ulSkillPoint, m_ulGuildNotice, m_usGage, m_ulPersent, m_goBtnLvUp, m_goManager, m_usBtnNotice,
           m_usBtnIntro, m_goBtnNotice, m_goBtnAuto, m_goAutoCheckMarck, m_ulBtnSecede, m_goAttend,
           m_ulAttendNum1, m_ulAttendNum2, m_ulAttendGrade, m_usBtnAttend, m_usBtnAttendReward,
           m_goContribute, m_ulContributeCost, m_ulContributeGP, m_ulContributeGC, m_usBtnContribute,
           m_ulContributeCount)

private:
    void UpdateUI(eUIGuildManager tab);
    void UpdateUI_Info();
    void UpdateUI_Exp();
    void UpdateUI_Manager();
    void UpdateUI_Attend();
    void UpdateUI_Contribute();
    void UpdateUI_Slot_Manager(int nListIdx, int nDataIdx);
    void UpdateUI_Slot_Ask(int nListIdx, int nDataIdx);

    eUIGuildManager m_UIState = eUIGuildManager::CNT;
    Array<Ref<CpUI_Guild_Info_Item>, 10> m_aManagerItem, m_aAskItem;
};
