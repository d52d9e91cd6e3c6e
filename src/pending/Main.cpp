#include "core/Main.h"

REGISTER(Main)

// The object that waits for delayed sounds and runs long tasks; it boots nothing yet.
Ref<Main> Main::Instance() {
    static Ref<Main> main;
    if (!main) {
        Ref<Object> object = Object::Make("Main");
        object->SurviveLevelLoads();
        main = object->Add<Main>();
    }
    return main;
}
