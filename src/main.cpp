#include "game/Main.h"
#include "net/Net.h"
#include "patch/PatchManager.h"
#include "platform/app/App.h"
#include "platform/app/Folders.h"
#include "platform/base/ReadValue.h"

// game [ADDRESS] [PORT]: with the content that another server has, such as
// https://content.example.com/valcrest/, and with the login server that was started with it on this machine.
int main(int argc, char** argv) {
    List<std::string> options(argv + 1, argv + argc);
    if (!options.empty() && ReadValue(options.back(), Net::m_nLogInPort)) options.pop_back();
    if (!options.empty()) {
        PatchManager::STR_CDN_URL = PatchManager::STR_VRQ_CDN_URL = options[0];
        Folders::KeepApart(options[0]);
    }
    Main::OpenFirstScene();
    return App::Run("Valcrest") ? 0 : 1;
}
