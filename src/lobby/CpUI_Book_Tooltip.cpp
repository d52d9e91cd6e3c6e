#include "ui/HeldButton.h"
#include "ui/commands/CpCmd.h"

// On the collection book's steps through grades, levels and cards.

class CpUI_Book_Tooltip : public HeldButton {
public:
    CpUI_Book_Tooltip() : HeldButton(0.2f) {}

private:
    void DoAgain() override {
        Ref<CpCmd> step = Owner().Get<CpCmd>();
        CpCmd::ProcessCmd(step->Cmd(), step->Value);
    }
};
REGISTER(CpUI_Book_Tooltip)
