#pragma once

#include "data/tables/UnitTbl.h"
#include "platform/scene/Object.h"
#include "ui/commands/eCmd.h"

// The game's message box.

enum class eMsgBoxType {
    OneButton,
    TwoButton,
    OneButtonWithImg,
    TwoButtonWithImg,
    UseSp,
    BuySp,
    UseAp,
    BuyAp,
    Input,
    Price,
    UseGem,
    BuyGem,
    ConfirmItem,
    ConfirmItem_TwoBtn,
    BattleArenaFirstReward,
    BattleArenaCalssUpReward,
    BattleArenaSeasonReward,
    GiftItem,
    GuildStore,
    GuildStoreConfirmItem,
    Dev,
    CNT
};

class MsgBox : public Component {
public:
    enum class eButton { Left, Middle, Right, CNT };

    // "default" stands for the usual text, and for no title.
    static void Open(eMsgBoxType eType, std::string_view strMsg, std::string_view strTitle = "default",
                     eCmd LbtnCmd = eCmd::CloseMsgBox, eCmd RbtnCmd = eCmd::CloseMsgBox,
                     std::string_view LbtnText = "default", std::string_view RbtnText = "default",
                     std::string_view strItemCode = "default", int nItemCnt = -1, int nPrice = -1,
                     std::string_view strIconCode = "default", eGrade eItemGrade = eGrade::CNT);
    // A text and a button that closes the box.
    static void Notice(std::string_view strMsg);

    static bool bShow();
    static void Close(bool bNoDelay);
    static void ProcBtnCmd(eButton button, const Ref<Component>& component);
};
