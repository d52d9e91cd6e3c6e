/*
 * Looks up the text of a key in KW and writes it on a label.
 */
#include "ui/CpUIKeyWordLabel.h"

#include "data/KW.h"

REGISTER(CpUIKeyWordLabel)

void CpUIKeyWordLabel::OnCreated() {
    if (!target) target = Owner().Get<Label>();
    UpdateKeyWord();
}

void CpUIKeyWordLabel::UpdateKeyWord() {
    if (target) target->SetText(KW::Get(strKeyWord));
}
