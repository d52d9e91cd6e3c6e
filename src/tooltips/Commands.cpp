/*
 * Shows a button's tooltip, unless the chat is open.
 */
#include "ui/commands/Commands.h"

#include "social/Chatting.h"
#include "tooltips/TooltipInfo.h"

void Cmd_TT_ShowToolTip(Ref<Object> goButton, int nIdx) {
    if (!Chatting::IsShow()) TooltipInfo::Show(true, nIdx, goButton);
}
