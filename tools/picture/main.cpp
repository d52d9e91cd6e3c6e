#include "platform/app/Frame.h"
#include "platform/assets/Assets.h"
#include "platform/base/ReadValue.h"
#include "platform/render/Camera.h"
#include "platform/render/Canvas.h"
#include "platform/scene/Scene.h"

#include <fstream>

// Shows a template or a level without a display and saves what the player would see as a PNG file.

namespace {

constexpr std::string_view Usage = R"(picture <template> <out.png> [width height]

<template> is a built-in asset such as Prefabs/UI/pf_Store or Levels/Lobby, or a template's file.
The picture shows it one second after it has opened.
)";

Ref<Object> Open(const std::string& path) {
    std::ifstream file(path);
    if (!file || !path.ends_with(".xml")) return Copy(Assets::Load(path));
    return Copy(ReadTemplate(path, {std::istreambuf_iterator<char>(file), {}}));
}

// A level brings its own cameras, a window relies on that of the interface.
void MakeSureThereIsACamera() {
    if (Camera::InOrder().empty()) Object::Make("camera")->Add<Camera>()->SetFlatHeight(720);
}

}

int main(int argc, char** argv) {
    int width = 1280, height = 720;
    bool sized = argc == 5 && ReadValue(argv[3], width) && ReadValue(argv[4], height);
    if (argc != 3 && !sized) {
        fmt::print(stderr, "{}", Usage);
        return 2;
    }
    Screen::SetSize(width, height);
    if (!Open(argv[1])) {
        fmt::print(stderr, "There is no template {}\n", argv[1]);
        return 1;
    }
    MakeSureThereIsACamera();
    for (int frame = 0; frame < 64; ++frame) Frame::Advance(1.0f / 64);
    bool saved = Screen::SavePicture(argv[2]);
    if (!saved) fmt::print(stderr, "{} can't be written\n", argv[2]);
    Scene::End();
    return saved ? 0 : 1;
}
