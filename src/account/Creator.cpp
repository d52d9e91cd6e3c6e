/*
 * Moves a picture up at a steady speed until it reaches End or a finger is lifted. The object then
 * goes in a timed destroy, while m_This is cleared at once, so the test at the top of OnUpdate
 * keeps the ending from running twice.
 */
#include "platform/input/Input.h"
#include "ui/CpTweenCmd.h"
#include "ui/Window.h"
#include "ui/commands/Commands.h"

// The credits: one long picture that goes by until the player touches it.
class CpUI_Creator : public Window<CpUI_Creator> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Creator", .vPos{0, 0, -250}, .bFadeIn = false};
    static constexpr float Begin = -1600, End = 2100;

    using Window::Open;

    void OnCreated() override { m_utCreator->SetY(Begin); }
    void OnUpdate() override;

    Ref<Object> m_utCreator;
    // At 100, the 3700 units from Begin to End take 37 seconds.
    float UpSpeed = 100; // units a second
    FIELDS(m_utCreator, UpSpeed)
};
REGISTER(CpUI_Creator)

void CpUI_Creator::OnUpdate() {
    if (m_This != this) return;
    m_utCreator->SetY(m_utCreator->Position().y + UpSpeed * Clock::Delta());
    bool bTouched = std::ranges::any_of(Input::Fingers(), &Finger::released);
    if (!bTouched && m_utCreator->Position().y < End) return;
    CpTweenCmd::Destroy(&Owner(), 0.15f);
    m_This = nullptr;
}

void Cmd_OPT_CREATOR() { CpUI_Creator::Open(); }
