#pragma once

#include "data/KW.h"
#include "platform/render/Camera.h"
#include "platform/ui/InputField.h"
#include "ui/Window.h"
#include "ui/commands/eCmd.h"
#include "ui/slots/CpUI_ItemSlot.h"

#include <any>

// The game's message box, of which there is one at a time. It keeps every touch from what lies below it, and
// its buttons run commands:
//
//     MsgBox::Notice(KW::Get("STR_MSG_FULL"));
//
// A command that must be confirmed asks first. The question's "yes" runs it again, with the box still open:
//
//     void Cmd_GD_Leave() {
//         if (!MsgBox::bShow()) return MsgBox::Ask(KW::Get("STR_MSG_GUILD23"), eCmd::GD_Leave);
//         Guild::SendLeave();
//     }
//
// When he answers, something else may be open or chosen. So the question keeps what it is about, and "yes"
// goes by that:
//
//     UNIT_ENCHANT_REQ_C_TO_S req;
//     req.EnchantUnit = m_lBaseUnit;
//     req = MsgBox::SubjectOr(req);
//     …
//     if (!MsgBox::bShow()) {
//         MsgBox::Ask(KW::Get("STR_ENHANCE01"), eCmd::UEN_ClickUnitEnchant);
//         return MsgBox::SetSubject(req);
//     }
//     Net::SendOnce(req);

enum class eMsgBoxType {
    OneButton,
    TwoButton,
    OneButtonWithImg, // these two stand a little higher
    TwoButtonWithImg,
    UseSp, // too little stamina: a potion of the player's, or one from the store
    BuySp,
    UseAp, // the same for action points
    BuyAp,
    Input,  // strItemCode stands in the field until something is typed
    Price,  // goods with their icon
    UseGem, // nPrice, and the player's gems in nItemCnt
    BuyGem,
    ConfirmItem, // an item with its icon
    ConfirmItem_TwoBtn,
    BattleArenaFirstReward,   // strMsg is the code of the class that was reached
    BattleArenaCalssUpReward, // the same
    BattleArenaSeasonReward,  // for the last season's rank
    GiftItem,                 // an item, or a hero
    GuildStore,
    GuildStoreConfirmItem,
    Dev, // only closes the box that is open
    CNT
};

class MsgBox : public Window<MsgBox> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Prefabs/UI/pf_MsgBox",
                                     .eRoot = eUIRoot::Normal,
                                     .bFadeIn = false,
                                     .bStays = true,
                                     .strMissing = "리소스 없음 Prefabs/UI/pf_MsgBox"};

    // A text, and a button that closes the box.
    static void Notice(std::string_view strMsg) { Open(eMsgBoxType::OneButton, strMsg); }
    // The same, unless there is a box already: for what the player may press again and again.
    static void Mention(std::string_view strMsg) {
        if (!bShow()) Notice(strMsg);
    }
    // Something went wrong that the player can't help. Behind a sentence for him stands what support asks
    // for.
    static void Fail(std::string_view strWhat) {
        Notice(fmt::format("{}\n({})", KW::Get("STR_REFUSED"), strWhat));
    }
    // A question. "Yes" runs the command with these values, and with the component that its button has.
    static void Ask(std::string_view strMsg, eCmd yes, std::initializer_list<int> aValue = {},
                    const Ref<Component>& component = {});
    // The same for a text of at most so many letters, which the command finds in GetStringLabel.
    static void AskForText(std::string_view strMsg, eCmd yes, int nMost, std::string_view strOld = {});
    // Any box. Takes the place of the open one, whose commands never run; behind news, a question waits.
    // "default" stands for the usual text, and for no title; a box with one button runs LbtnCmd.
    static void Open(eMsgBoxType eType, std::string_view strMsg, std::string_view strTitle = "default",
                     eCmd LbtnCmd = eCmd::CloseMsgBox, eCmd RbtnCmd = eCmd::CloseMsgBox,
                     std::string_view LbtnText = "default", std::string_view RbtnText = "default",
                     std::string_view strItemCode = "default", int nItemCnt = -1, int nPrice = -1,
                     std::string_view strIconCode = "default", eGrade eItemGrade = eGrade::CNT);

    // Also true while the command of a pressed button runs.
    static bool bShow() { return static_cast<bool>(m_This); }
    // With a short fade, or at once.
    static void Close(bool bNoDelay = false);

    enum class eButton { Left, Middle, Right, CNT };
    struct BUTTON {
        Ref<Object> gameObject;
        eCmd cmd = eCmd::CNT;
        // What the command gets
        Array<int, 5> aCmdValue{};
        std::string cmdStrValue;
        Ref<Component> cmdComponent;
        FIELDS(gameObject)
    };
    // Of the open box, to give their commands more values.
    static Array<BUTTON, 3>& Btn() { return m_This->m_aBtn; }
    // None without a box.
    static Ref<Object> Getbutton(eButton type);

    // What the open question is about: a request, or a serial. Without one of this kind, what is given here.
    template <class T> static void SetSubject(const T& subject) {
        if (m_This) m_This->m_Subject = subject;
    }
    template <class T> static T SubjectOr(const T& other) {
        const T* subject = m_This ? std::any_cast<T>(&m_This->m_Subject) : nullptr;
        return subject ? *subject : other;
    }

    // The field of a box of the kind Input; none, and an empty text, when there is no such box.
    static Ref<InputField> Input();
    static std::string GetStringLabel();

    // How dark it makes what lies below, from 0 to 1; also while it fades.
    static float Shade();

    // Which cameras it lies above.
    static constexpr int OverWhoTalks = 70;
    static void SetCamDepth(int nDepth);

    // A press on a box.
    static void ProcBtnCmd(eButton button, const Ref<Component>& component);
    // While the command of a pressed button runs: when the box was opened, in real time.
    static std::optional<float> AskedAt() { return m_AskedAt; }
    // As if he had pressed the only one; false where there are two, or no box.
    static bool PressOnlyButton();
    // Whether that does more than close the box.
    static bool IsOnlyButtonWayOn();

    Ref<Object> m_Box;
    Ref<Object> m_goTitle;
    Ref<Label> m_Title, m_Msg, m_StoreMsg;
    Ref<Sprite> m_Frame, m_FrameDeco;
    Ref<InputField> m_Input;
    Ref<CpUI_ItemSlot> m_SlotItem;
    Ref<Object> m_BattlrArenaReward;
    Ref<Camera> m_Cam;
    float m_fButton_Correction = -40; // from the frame's lower edge to the buttons
    float m_fInputBox_Correction = 0; // more height for the decoration
    Array<BUTTON, 3> m_aBtn;          // by eButton
    bool m_bLast = false;             // no other box closes it or takes its place, see ui/LastWord.h
    // Of the arena's rewards
    Ref<Label> label_reward_text0, label_reward_text1, label_reward_value, label_arena_grade;
    FIELDS(m_Box, m_goTitle, m_Title, m_Msg, m_StoreMsg, m_Frame, m_FrameDeco, m_Input, m_SlotItem,
           m_BattlrArenaReward, m_Cam, m_fButton_Correction, m_fInputBox_Correction, m_aBtn,
           label_reward_text0, label_reward_text1, label_reward_value, label_arena_grade)

private:
    void _Close(bool bNoDelay);

    std::any m_Subject;
    float m_fSince = 0; // in real time
    static inline std::optional<float> m_AskedAt;
    static inline Ref<MsgBox> m_Last; // also while it fades
};
