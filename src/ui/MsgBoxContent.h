#pragma once

#include "ui/MsgBox.h"

// What a message box says and shows, and where its parts stand. For MsgBox::Open alone.

struct MsgBoxWish {
    eMsgBoxType eType;
    std::string_view strMsg, strTitle;
    eCmd LbtnCmd, RbtnCmd;
    std::string_view LbtnText, RbtnText;
    std::string_view strItemCode;
    int nItemCnt, nPrice;
    std::string_view strIconCode;
    eGrade eItemGrade;
};

void FillMsgBox(MsgBox& box, const MsgBoxWish& wish);
