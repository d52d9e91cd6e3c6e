#pragma once

#include "platform/ui/Label.h"

// Gives a label the text of a key, in the language of the player: for all texts of a window that never
// change.
//
//     <Label CpUIKeyWordLabel.strKeyWord="STR_OK"/>

class CpUIKeyWordLabel : public Component {
public:
    // After a change of language; see UIMgr::ProcUpdate_UIKeyWordLabel.
    void UpdateKeyWord();

    void OnCreated() override;
    void OnFirstFrame() override { UpdateKeyWord(); }

    std::string strKeyWord;
    Ref<Label> target; // the one on the same object unless it is said
    FIELDS(strKeyWord, target)
};
