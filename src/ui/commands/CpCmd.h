#pragma once

#include "platform/ui/Touch.h"
#include "ui/commands/eCmd.h"

// What every button carries: the command that a press runs, and what its handler gets. Templates name the
// command, and windows fill in the rest:
//
//     <Button name="m_aSlot" CpCmd.UICmd="ClickItemSlot"/>
//
//     m_aSlot[i]->Value[0] = i;
//
// Message boxes, the tutorial and effects run their commands by ProcessCmd, too. Commands.inc is the table of
// them.

class CpCmd : public Component, public TouchListener {
public:
    enum class Trigger { OnClick, OnMouseOver, OnMouseOut, OnPress, OnRelease, OnDoubleClick, CNT };

    // CNT for a name that no command has.
    static eCmd GetCmdFromString(std::string_view strCmd);

    // Runs a command. Its handler gets 0 for integers that aren't there. Without bIgnoreDelay nothing happens
    // within 0.3 seconds of the last command.
    static void ProcessCmd(eCmd command, std::span<const int> aValue = {}, const std::string& strValue = {},
                           const Ref<Component>& component = {}, bool bIgnoreDelay = true,
                           const Ref<Object>& goButton = {});
    // Real seconds since the last call, at most 1; 0 for the first one after a command.
    static float UpdateRealTimeDelta(); // nobody calls it yet
    // No hero is chosen any more, whatever way of strengthening it was for.
    static void SetEmpty();

    eCmd Cmd() const { return m_cmd; }
    void SetCmd(eCmd command) { m_cmd = command; }
    // As if the player had pressed it.
    void ProcessCmd();

    void OnCreated() override;
    void OnClick(const TouchInfo&) override;

    Trigger m_Trigger = Trigger::OnClick;
    std::string UICmd = "Default";
    Array<int, 5> Value{}; // 0 where the template names fewer
    std::string strValue = "Default";
    Ref<Component> component;
    float m_fProcCmdDelayTime = 0.3f; // before it can be pressed again
    FIELDS(m_Trigger, UICmd, Value, strValue, component, m_fProcCmdDelayTime)

private:
    eCmd m_cmd = eCmd::CNT;
    float m_fLastProcCmdTime = 0;
};
