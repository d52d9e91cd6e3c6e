/*
 * Sets a label's text and ignores both flags; a null label is skipped.
 */
#include "core/Utility.h"

void Utility::SetTextWithFont(const Ref<Label>& label, std::string_view str, bool, bool) {
    if (label) label->SetText(str);
}
