#include "help/CpUI_HelpMsgBox.h"
#include "tour/Windows.h"

using eTopic = CpUI_HelpMsgBox::eHelpMsgState;

static const Windows help{
    {"help-endless", [] { CpUI_HelpMsgBox::Show(true, eTopic::Endless); }},
    {"help-defence", [] { CpUI_HelpMsgBox::Show(true, eTopic::DefenseDungeon); }},
    {"help-arena", [] { CpUI_HelpMsgBox::Show(true, eTopic::BattleArena); }},
    {"help-arena-classes",
     [] { CpUI_HelpMsgBox::Show(true, eTopic::BattleArena), Press(eCmd::BA_Help_Tab, 1); }},
    {"help-subscription", [] { CpUI_HelpMsgBox::Show(true, eTopic::Subscribe); }},
    {"help-medals", [] { CpUI_HelpMsgBox::Show(true, eTopic::MedalUpgrade); }},
};
