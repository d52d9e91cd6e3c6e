#pragma once

#include "platform/scene/Object.h"
#include "ui/commands/eCmd.h"

// What every button carries: the command that a press runs, and what its handler gets. Templates name the
// command, windows fill in the rest:
//
//     <Button name="m_cpSell" UICmd="II_SellItem" caption.text="…"/>
//     m_aSlot[i].m_cpSlot->Value[0] = i;
//
// All presses go through ProcessCmd, also those of message boxes, tutorial steps and effects.

class CpCmd : public Component {
public:
    enum class Trigger { OnClick, OnMouseOver, OnMouseOut, OnPress, OnRelease, OnDoubleClick, CNT };

    // CNT for a name that no command has.
    static eCmd GetCmdFromString(std::string_view strCmd);

    // Runs a command. Handlers get the first of the integers, and 0 where there are fewer. The dispatcher
    // drops what comes within 0.3 seconds of the last command, unless it is to ignore that delay.
    static void ProcessCmd(eCmd command, std::span<const int> aValue = {}, const std::string& strValue = {},
                           const Ref<Component>& component = {}, bool bIgnoreDelay = true,
                           const Ref<Object>& goButton = {});

    eCmd Cmd() const { return m_cmd; }
    void SetCmd(eCmd command) { m_cmd = command; }

    Trigger m_Trigger = Trigger::OnClick;
    std::string UICmd = "Default";
    List<int> Value{0, 0, 0, 0, 0};
    std::string strValue = "Default";
    Ref<Component> component;
    FIELDS(m_Trigger, UICmd, Value, strValue, component)

private:
    eCmd m_cmd = eCmd::CNT;
};
