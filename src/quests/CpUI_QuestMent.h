#pragma once

#include "data/tables/QuestTbl.h"
#include "platform/ui/Label.h"
#include "platform/ui/Sprite.h"
#include "ui/Window.h"
#include "ui/commands/CpCmd.h"

// The box in which people talk, line by line: in quests, in the story and in the tutorial, which can also
// make it point at a button. Each touch runs ProcTutorial, or QU_OpenQuestMent for a quest, which brings the
// next line or closes the box:
//
//     CpUI_QuestMent::m_bLast = true;
//     CpUI_QuestMent::Show(true, tbl->aFinish[0], true);

class CpUI_QuestMent : public Window<CpUI_QuestMent> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_QuestMent",
                                     .eRoot = eUIRoot::Normal,
                                     .vPos{0, 0, -15},
                                     .bFadeIn = false,
                                     .bStays = true};

    // A line, in a new box or in the one that is open. Quests have their own texts.
    static void Show(bool bShow, const sQuestInfo& info = {}, bool bQuest = false);
    // At once. The story's own battle goes on.
    static void Close();

    // Nothing comes after the next line: a quest says so before it shows it, and a touch on it claims the
    // reward.
    static inline bool m_bLast = false;
    // A line stands there from the frame after the one that set it. An earlier touch only completes it; false
    // when there is nothing to complete.
    static bool Skip_Typing();

    // The title of a chapter, by its keys in T_KW. It goes on by itself.
    static void Show_Chapter(bool bShow, std::string_view strTitle = {}, std::string_view strDesc = {});

    // Points at a place of the screen, or at a button of the open message box (MsgBox::eButton), which is all
    // that can be touched then. Without bBG the rest of the screen isn't darkened.
    static void Show_Touch(int nDir, Vec2 centre, Vec2 size, int nMsgBox, bool bBG = true);
    static void Show_HelpMsg(std::string_view strMsg);

    // Its template, from entering a stage to leaving it.
    static void LoadRes();
    static void ReleaseRes();

    void OnUpdate() override;

    struct Speaker {
        Ref<Object> m_goPanel, m_utPortrait;
        Ref<Label> m_ulName, m_ulLine;
        FIELDS(m_goPanel, m_utPortrait, m_ulName, m_ulLine)
    };
    Ref<Object> m_goTalk;               // all that is there while somebody speaks
    Array<Speaker, 2> m_aSpeaker;       // on the left, and on the right
    Ref<Object> m_goNext, m_goTouchEfx; // what the touch leads to: another line, or a reward
    Ref<Object> m_goBG;
    Array<Ref<Sprite>, 4> m_aShade; // left and right of what is pointed at, above and below it
    Ref<Object> m_goSkip;
    Ref<CpCmd> m_Touch;
    Ref<Object> m_goArrow, m_goHand;
    Ref<Object> m_goHelp;
    Ref<Sprite> m_usHelp;
    Ref<Label> m_ulHelp;
    Ref<Object> m_goChapter;
    Ref<Label> m_ulTitle, m_ulDesc;
    FIELDS(m_goTalk, m_aSpeaker, m_goNext, m_goTouchEfx, m_goBG, m_aShade, m_goSkip, m_Touch, m_goArrow,
           m_goHand, m_goHelp, m_usHelp, m_ulHelp, m_goChapter, m_ulTitle, m_ulDesc)

private:
    static Ref<CpUI_QuestMent> OpenEmpty();
};
