/*
 * Shows the window where a coupon code is typed and sends the code to the server. One command
 * opens the window, another closes it, and the confirm command sends the text and leaves the
 * window as it is.
 */
#include "account/Coupon.h"

#include "data/KW.h"
#include "net/Net.h"
#include "net/protocol/Bonus.h"
#include "platform/ui/InputField.h"
#include "ui/Window.h"
#include "ui/commands/Commands.h"

class CpUI_Coupon : public Window<CpUI_Coupon> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "pf_Coupon", .eRoot = eUIRoot::Normal, .vPos{0, 0, -110}, .bFadeIn = false};

    using Window::Close;
    using Window::Open;
    static void Leave() { Close(true); }

    void OnCreated() override { m_uiSerial->SetPlaceholder(KW::Get("STR_COUPON_DES_01")); }

    Ref<InputField> m_uiSerial;
    FIELDS(m_uiSerial)
};
REGISTER(CpUI_Coupon)

bool Coupon::IsShow() { return CpUI_Coupon::IsShow(); }

void Cmd_DC_OpenCoupon() { CpUI_Coupon::Open(); }
void Cmd_DC_CloseCoupon() { CpUI_Coupon::Close(true); }

void Cmd_DC_ConfirmCoupon() {
    // Without an open window there is no field to read.
    if (!CpUI_Coupon::m_This) return;
    COUPON_REQ_C_TO_S req;
    req.szSerial = CpUI_Coupon::m_This->m_uiSerial->Text();
    Net::SendOnce(req);
}
