/*
 * Sets up a sample player's game, opens the wanted things one after the other, lets one second
 * pass and saves the screen. Each name is tried in turn as figures, effects or a stage by its
 * prefix, then as a command, and last as a template. The first name that can't be shown ends the
 * run before any picture is written. The exit code is 0 for a saved picture, 2 for wrong arguments
 * and 1 for other failures.
 */
#include "EffectSheet.h"
#include "StageView.h"
#include "content/OpenContent.h"
#include "core/Language.h"
#include "core/resources/ResourceMgr.h"
#include "data/ControlTbl.h"
#include "platform/app/Folders.h"
#include "platform/app/Frame.h"
#include "platform/render/Canvas.h"
#include "platform/scene/Scene.h"
#include "practice/Enter.h"
#include "tour/Figures.h"
#include "ui/UIMgr.h"
#include "ui/commands/CpCmd.h"

#include <fstream>

// Shows a template, a window or a level without a display and saves what the player would see as a PNG file.

namespace {

constexpr std::string_view Usage = R"(picture <what> <out.png> [language] [width height]

<what> is one of these:
    Prefabs/UI/pf_MsgBox    a built-in template or level
    pf_Store                a template of the bundle "ui"
    pf_Store.xml            a template's file
    HelpOpen:3              a command as a button runs it, with its integers
    units:Sivra0:Keld5      figures side by side; units:Sivra0@attack_00@0.5 in the middle of a clip
    effects:Hit_Fire:Shadow effects on a figure, at several moments
    stage:Stage1000:Top_0   a battlefield from a battle's camera
or several of them, one after the other, with commas between them.
The picture shows it one second after it has opened.
)";

// "HelpOpen:3" splits into the command and one integer, 3. False means that the word is no
// command, and Show then takes it for a template.
bool RunCommand(std::string_view what) {
    List<std::string> parts = Split(what, ':');
    eCmd command = CpCmd::GetCmdFromString(parts[0]);
    if (command == eCmd::CNT) return false;
    List<int> aValue(parts.size() - 1);
    for (std::size_t i = 0; i < aValue.size(); ++i) ReadValue(parts[i + 1], aValue[i]);
    CpCmd::ProcessCmd(command, aValue);
    return true;
}

Ref<Object> Open(const std::string& what) {
    std::ifstream file(what);
    // Needs both a file that can be opened and the ending; any other name goes on to the built-in
    // templates and then to the bundle.
    if (file && what.ends_with(".xml"))
        return Copy(ReadTemplate(what, {std::istreambuf_iterator<char>(file), {}}));
    Ref<Object> builtIn = Copy(Assets::Load(what));
    return builtIn ? builtIn : ResourceMgr::Instantiate("UI", what, eLoadType::AssetBundle);
}

bool Show(const std::string& what) {
    // The prefixes are handled before commands, because RunCommand splits at the same colon and
    // would look them up as command names.
    if (what.starts_with("units:")) return ShowFigures(Split(what.substr(6), ':'));
    if (what.starts_with("effects:")) return ShowEffects(Split(what.substr(8), ':'));
    if (what.starts_with("stage:")) {
        List<std::string> parts = Split(what.substr(6), ':');
        // Without a second part the style is empty, and ShowStage uses its default.
        return ShowStage(parts[0], parts.size() > 1 ? parts[1] : "");
    }
    if (RunCommand(what)) return true;
    Ref<Object> shown = Open(what);
    // A template has no parent yet, so it is hung among the normal windows; a command has opened
    // its window by itself.
    if (shown) shown->SetParent(UIMgr::UINormal());
    return static_cast<bool>(shown);
}

}

int main(int argc, char** argv) try {
    // With fewer than two arguments the range is empty, instead of starting beyond the end of
    // argv.
    List<std::string> options(argv + std::min(argc, 3), argv + argc);
    // The language is optional: if the first option names one, it is set and removed, so that what
    // remains must be nothing or exactly a width and a height. A lone number therefore leads to
    // the usage text.
    if (!options.empty() && FromName(options[0], CurLanguage)) options.erase(options.begin());
    int width = 1280, height = 720;
    bool sized = options.size() == 2 && ReadValue(options[0], width) && ReadValue(options[1], height);
    if (argc < 3 || (!options.empty() && !sized)) {
        fmt::print(stderr, "{}", Usage);
        return 2;
    }
    Folders::NewDevice device;
    // Before anything is shown, since the effect sheet is laid out by the screen's proportions.
    Screen::SetSize(width, height);
    OpenContent(Folders::BuiltIn().parent_path(), Tables::All);
    ControlTbl::Load("ControlData");
    EnterAsSamplePlayer();
    for (const std::string& what : Split(argv[1], ',')) {
        if (Show(what)) continue;
        fmt::print(stderr, "There is no template, window or command {}\n", what);
        return 1;
    }
    // 64 steps of 1/64 second make exactly one second, for openings and animations to play.
    for (int frame = 0; frame < 64; ++frame) Frame::Advance(1.0f / 64);
    bool saved = Screen::SavePicture(argv[2]);
    if (!saved) fmt::print(stderr, "{} can't be written\n", argv[2]);
    Scene::End();
    return saved ? 0 : 1;
} catch (const std::exception& failure) {
    fmt::print(stderr, "{}\n", failure.what());
    return 1;
}
