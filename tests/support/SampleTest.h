#pragma once

#include "content/OpenContent.h"
#include "core/Language.h"
#include "practice/Enter.h"
#include "support/WindowTest.h"

// A test with the whole game, in English, in which the sample player is as after a login. See
// practice/Enter.h.
class SampleTest : public GameTest {
protected:
    SampleTest() {
        CurLanguage = eLanguage::EN;
        OpenContent(BUILT_CONTENT, Tables::All);
        EnterAsSamplePlayer();
    }
    static void Press(eCmd command, int nValue = 0) { Windows::Press(command, nValue); }
};
