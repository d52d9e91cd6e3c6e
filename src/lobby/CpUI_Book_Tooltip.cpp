#include "platform/tasks/Clock.h"
#include "ui/commands/CpCmd.h"

// On a button that goes on while it is held: the collection book's steps through grades, levels and cards.

class CpUI_Book_Tooltip : public Component, public TouchListener {
public:
    void OnPress(const TouchInfo&) override {
        m_bPress = true;
        m_DelayTime = 0;
    }
    void OnRelease(const TouchInfo&) override { m_bPress = false; }
    void OnUpdate() override {
        constexpr float Pause = 0.2f;
        if (!m_bPress) return;
        m_DelayTime += Clock::Delta();
        if (m_DelayTime <= Pause) return;
        m_DelayTime = 0;
        Ref<CpCmd> step = Owner().Get<CpCmd>();
        CpCmd::ProcessCmd(step->Cmd(), step->Value);
    }

private:
    bool m_bPress = false;
    float m_DelayTime = 0;
};
REGISTER(CpUI_Book_Tooltip)
