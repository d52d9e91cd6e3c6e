/*
 * Builds the scenes that the platform benchmarks share. MakeWindow fills a panel with slots that
 * use one font and one atlas, LookAtWindows adds a camera, and MakeTwelveUnits makes heroes that
 * play clips from MakeClip. Objects are found again through the scene or the returned references,
 * while fonts, pictures and clips are made once and kept.
 */
#pragma once

#include "platform/anim/Clips.h"
#include "platform/render/Camera.h"
#include "platform/render/FontFile.h"
#include "platform/ui/Label.h"
#include "platform/ui/Panel.h"
#include "platform/ui/Sprite.h"

// What the benchmarks of the platform layer show: a window full of slots, and heroes that move.

inline Ref<Font> LatinFont() {
    // Made at the first call and never deleted, so it outlives whatever still refers to it when
    // the process exits.
    static auto& font = *new Font("Latin", {FontFile::Installed("NotoSans-Bold.ttf", 0)});
    return &font;
}

inline Ref<Atlas> Frames() {
    static auto& page = *new Texture("frames", 64, 64, std::vector<std::uint8_t>(64 * 64 * 4, 255));
    static auto& atlas = *new Atlas("frames", &page, {{"frame", {{0, 0, 64, 64}, {8, 8, 8, 8}}}});
    return &atlas;
}

// A slot is an object with a frame and, below it, a label.
inline Ref<Object> MakeWindow(int widgets) {
    Ref<Object> window = Object::Make("window");
    window->Add<Panel>();
    for (int i = 0; i < widgets / 2; ++i) {
        Ref<Object> slot = Object::Make("slot", window);
        // Twenty slots in a row, 60 apart, with rows 40 apart: slot 45 is in column 5 of row 2, at
        // x -300 and y -220.
        slot->SetPosition({static_cast<float>(i % 20) * 60 - 600, static_cast<float>(i / 20) * 40 - 300, 0});
        Ref<Sprite> frame = slot->Add<Sprite>();
        frame->SetAtlas(Frames());
        frame->SetPicture("frame");
        frame->SetKind(SpriteKind::Sliced);
        frame->SetWidth(58);
        frame->SetHeight(38);
        Ref<Label> label = Object::Make("count", slot)->Add<Label>();
        label->SetFont(LatinFont());
        label->SetFontSize(14);
        label->SetText(fmt::format("{} / 99", i));
    }
    return window;
}

inline Ref<Camera> LookAtWindows() {
    Ref<Camera> camera = Object::Make("camera")->Add<Camera>();
    camera->SetFlatHeight(720);
    return camera;
}

// Parts are named by their number, which must match the object names in MakeTwelveUnits. Parts 0,
// 4, 8 and so on move; the others turn.
inline std::unique_ptr<Clip> MakeClip(const std::string& name, int tracks) {
    std::string text = "<Clip length='1' loop='true'><Event time='0.5' call='Hit'/>";
    for (int i = 0; i < tracks; ++i)
        text +=
            fmt::format("<Part name='{}' {}/>", i,
                        i % 4 ? "turn='0: 0, 0.3: 40, 0.6: -20, 1: 0'" : "move='0: 0 0, 0.5: 4 8, 1: 0 0'");
    return Clip::Read({.name = name, .bytes = text + "</Clip>"});
}

// Each of twenty parts that hang on one another in rows of four.
inline List<Ref<Object>> MakeTwelveUnits(bool strike) {
    constexpr int Units = 12, Tracks = 20;
    // Static because the players get bare pointers to the clips, which have to stay alive after
    // this function returns.
    static const auto idle = MakeClip("idle", Tracks), attack = MakeClip("attack", Tracks);
    List<Ref<Object>> units;
    for (int i = 0; i < Units; ++i) {
        Ref<Object> unit = units.emplace_back(Object::Make("unit"));
        Ref<Object> part;
        // Part 0 hangs on the unit, 1 on 0, 2 on 1 and 3 on 2; part 4 starts again at the unit.
        // That makes five rows.
        for (int j = 0; j < Tracks; ++j) part = Object::Make(std::to_string(j), j % 4 ? part : unit);
        Ref<ClipPlayer> player = unit->Add<ClipPlayer>();
        player->AddClip(idle.get());
        player->AddClip(attack.get());
        player->SetLayer("attack", 1);
        player->Play("idle");
        if (strike) player->Play("attack");
    }
    return units;
}
