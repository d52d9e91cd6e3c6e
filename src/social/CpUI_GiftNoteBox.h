#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Sprite.h"
#include "player/model/CGift.h"
#include "player/model/CNote.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"

// The player's mailbox: a page of gifts that he can take, and one of notes that others have left him.

class CpUI_Gift_Item : public Component {
public:
    void UpdateUI(const Shared<CGift>& gift);
    void OnUpdate() override; // the time that is left

    Ref<Label> m_UserName, m_Time, m_Message, m_TimeLift, m_GetBtn;
    Ref<CpUI_ItemSlot> m_CpUI_ItemSlot;
    Ref<Object> m_goGetBtn;
    FIELDS(m_UserName, m_Time, m_Message, m_TimeLift, m_GetBtn, m_CpUI_ItemSlot, m_goGetBtn)

private:
    Shared<CGift> m_Gift;
};

class CpUI_Note_Item : public Component {
public:
    void UpdateUI(const CNote& note);

    Ref<Label> m_UserName, m_Time, m_Message, m_ReplyBtn;
    Ref<Sprite> m_MessageIcon;
    Ref<Object> m_goDelBtn, m_goReplyBtn;
    FIELDS(m_UserName, m_Time, m_Message, m_ReplyBtn, m_MessageIcon, m_goDelBtn, m_goReplyBtn)
};

class CpUI_GiftNoteBox : public Window<CpUI_GiftNoteBox> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_GiftNoteBox"};

    enum class eStateGiftNote { Gift, Note, CNT };
    static void Show(bool bShow, SubState nSubState);
    // When there are other gifts or notes. Nothing happens while it is closed.
    static void UpdateUI();

    // What a row shows; none for an empty one, and while the window is closed.
    static Shared<CGift> GiftAt(int nRow);
    static Shared<CNote> NoteAt(int nRow);

    void OnCreated() override;

    Array<Ref<Sprite>, 2> m_aTap; // by eStateGiftNote, like the two below
    Array<Ref<Object>, 2> m_aPage, m_aAlram;
    Ref<CpUIList> m_ulGiftList, m_ulNoteList;
    Ref<Label> m_ulCountValue, m_ulHelpMsg;
    Ref<Object> m_goEmpty;
    Ref<Sprite> m_usTakeAll; // grey as long as there is nothing
    FIELDS(m_aTap, m_aPage, m_aAlram, m_ulGiftList, m_ulNoteList, m_ulCountValue, m_ulHelpMsg, m_goEmpty,
           m_usTakeAll)

private:
    const Ref<CpUIList>& ListShown() const;

    static inline eStateGiftNote m_eState = eStateGiftNote::Gift;

    Array<Ref<CpUI_Gift_Item>, 8> m_aGiftItem;
    Array<Ref<CpUI_Note_Item>, 8> m_aNoteItem;
};
