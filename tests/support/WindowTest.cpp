#include "support/WindowTest.h"

#include "content/OpenContent.h"

WindowTest::WindowTest() { OpenContent(BUILT_CONTENT); }
