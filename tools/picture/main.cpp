#include "content/OpenContent.h"
#include "core/Language.h"
#include "core/resources/ResourceMgr.h"
#include "data/ControlTbl.h"
#include "platform/anim/Clips.h"
#include "platform/app/Folders.h"
#include "platform/app/Frame.h"
#include "platform/render/Canvas.h"
#include "platform/scene/Scene.h"
#include "practice/Enter.h"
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
or several of them, one after the other, with commas between them.
The picture shows it one second after it has opened.
)";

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
    if (file && what.ends_with(".xml"))
        return Copy(ReadTemplate(what, {std::istreambuf_iterator<char>(file), {}}));
    Ref<Object> builtIn = Copy(Assets::Load(what));
    return builtIn ? builtIn : ResourceMgr::Instantiate("UI", what, eLoadType::AssetBundle);
}

// As many as fit into rows, as large as they fit.
bool ShowUnits(std::string_view what) {
    List<std::string> figures = Split(what, ':');
    int columns =
        std::max(1, static_cast<int>(std::ceil(std::sqrt(1.6f * static_cast<float>(figures.size())))));
    float width = 1240.0f / static_cast<float>(columns), size = width / 2.2f;
    for (int i = 0; i < std::ssize(figures); ++i) {
        List<std::string> moment = Split(figures[i], '@');
        Ref<Object> unit = ResourceMgr::Instantiate("Unit", moment[0], eLoadType::AssetBundle);
        if (!unit) return false;
        unit->SetParent(UIMgr::UINormal());
        unit->SetLayerBelow(UIMgr::UINormal()->Layer());
        float row = static_cast<float>(i / columns), column = static_cast<float>(i % columns);
        unit->SetPosition({-620 + width * (column + 0.45f), 340 - size * 2.5f * (row + 0.95f), 0});
        unit->SetAngles({0, 90, 0});
        unit->SetScale(size);
        Ref<ClipPlayer> clips = unit->GetBelow<ClipPlayer>();
        float time = 0;
        if (!clips || moment.size() < 3 || !ReadValue(moment[2], time)) continue;
        clips->Play(moment[1]);
        clips->SetTime(moment[1], time);
        clips->SetSpeed(moment[1], 0);
    }
    return true;
}

bool Show(const std::string& what) {
    if (what.starts_with("units:")) return ShowUnits(what.substr(6));
    if (RunCommand(what)) return true;
    Ref<Object> shown = Open(what);
    if (shown) shown->SetParent(UIMgr::UINormal());
    return static_cast<bool>(shown);
}

}

int main(int argc, char** argv) {
    List<std::string> options(argv + std::min(argc, 3), argv + argc);
    if (!options.empty() && FromName(options[0], CurLanguage)) options.erase(options.begin());
    int width = 1280, height = 720;
    bool sized = options.size() == 2 && ReadValue(options[0], width) && ReadValue(options[1], height);
    if (argc < 3 || (!options.empty() && !sized)) {
        fmt::print(stderr, "{}", Usage);
        return 2;
    }
    Screen::SetSize(width, height);
    OpenContent(Folders::BuiltIn().parent_path(), Tables::All);
    ControlTbl::Load("ControlData");
    EnterAsSamplePlayer();
    for (const std::string& what : Split(argv[1], ',')) {
        if (Show(what)) continue;
        fmt::print(stderr, "There is no template, window or command {}\n", what);
        return 1;
    }
    for (int frame = 0; frame < 64; ++frame) Frame::Advance(1.0f / 64);
    bool saved = Screen::SavePicture(argv[2]);
    if (!saved) fmt::print(stderr, "{} can't be written\n", argv[2]);
    Scene::End();
    return saved ? 0 : 1;
}
