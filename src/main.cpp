#include "game/Main.h"
#include "patch/PatchManager.h"
#include "platform/app/App.h"

// game [ADDRESS]: with the content that another server has, such as https://content.example.com/valcrest/
int main(int argc, char** argv) {
    if (argc > 1) PatchManager::STR_CDN_URL = PatchManager::STR_VRQ_CDN_URL = argv[1];
    Main::OpenFirstScene();
    return App::Run("Valcrest") ? 0 : 1;
}
