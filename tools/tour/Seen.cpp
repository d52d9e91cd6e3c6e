#include "tour/Seen.h"

#include "platform/ui/Label.h"
#include "platform/ui/Panel.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"
#include "ui/UIMgr.h"

namespace {

// By how their names begin: pictures of the town itself, or of what passes there,
constexpr std::string_view ofTheTown[] = {"bar", "chat-strip", "town"};
// and those that may look like others: moments of a film, and the same screen after another way.
constexpr std::string_view alike[] = {"crafting-enhance", "hero-learnt",  "party-edit",
                                      "result",           "town-opening", "versus-splash"};

// What is always open in the town, and what comes and goes by itself.
constexpr std::string_view townWindows[] = {"pf_Lobby(", "pf_Tray_UserInfo(", "ChattingMini(", "CenterBox("};

bool IsAny(std::string_view strName, std::span<const std::string_view> beginnings) {
    return std::ranges::any_of(beginnings, [=](std::string_view each) { return strName.starts_with(each); });
}

bool ShowsOnlyTown() {
    for (const Ref<Object>& root : {UIMgr::UINormal(), UIMgr::UIClipping()})
        for (const Object* window : root->Children())
            if (window->IsActive() && !IsAny(window->Name(), townWindows)) return false;
    return true;
}

// Without digits, which may be a clock's.
std::string TextOf(const Widget& widget) {
    if (auto* picture = dynamic_cast<const Picture*>(&widget))
        return picture->UsedTexture() ? picture->UsedTexture()->Name() : "";
    if (auto* sprite = dynamic_cast<const Sprite*>(&widget)) return sprite->PictureName();
    auto* label = dynamic_cast<const Label*>(&widget);
    std::string text = label ? label->Text() : "";
    std::erase_if(text, [](char letter) { return letter >= '0' && letter <= '9'; });
    return text;
}

// All widgets, and how far lists and streets are moved.
std::string Describe() {
    std::string all;
    const Object& ui = UIMgr::Instance()->Owner();
    for (const Ref<Widget>& widget : ui.GetAllBelow<Widget>(Inactive::Skip)) all += TextOf(*widget) + '\n';
    for (const Ref<Panel>& panel : ui.GetAllBelow<Panel>(Inactive::Skip))
        all += fmt::format("{:.0f} {:.0f}\n", panel->ClipOffset().x, panel->ClipOffset().y);
    return all;
}

}

void Seen::Check(std::string_view strPicture) {
    static std::map<std::string, std::string> pictures;
    if (ShowsOnlyTown() && !IsAny(strPicture, ofTheTown))
        return Log::Error(fmt::format("{} shows nothing but the town", strPicture));
    if (IsAny(strPicture, alike)) return;
    auto [earlier, isNew] = pictures.emplace(Describe(), strPicture);
    if (!isNew) Log::Error(fmt::format("{} shows the same as {}", strPicture, earlier->second));
}
