#include "tour/Strangers.h"

#include "net/protocol/Ghostwriter.h"
#include "platform/ui/InputField.h"
#include "ui/UIMgr.h"

namespace {

constexpr std::string_view Mark = "[BADBAD]";

// Names, names of guilds, mottos and notes, boards, the chat. Fields of other lengths hold codes and the
// like, and one of these the address of a server.
std::string Write(std::string text, std::size_t units) {
    constexpr std::size_t typed[] = {14, 16, 31, 40, 46, 65};
    bool isTyped = std::ranges::find(typed, units) != std::end(typed);
    return isTyped && !text.empty() && text != "127.0.0.1" ? std::string(Mark) + text : text;
}
std::string Undo(std::string text) { return Replace(text, Mark, ""); }

}

void Strangers::TypeMarks() {
    Ghostwriter::m_Write = Write;
    Ghostwriter::m_Undo = Undo;
}

void Strangers::Check(std::string_view picture) {
    for (const Ref<Label>& label : UIMgr::Instance()->Owner().GetAllBelow<Label>(Inactive::Skip))
        // Fields in which somebody types show all that they hold.
        if (label->Text().find(Mark) != std::string::npos && !label->Owner().GetAbove<InputField>())
            Log::Error(fmt::format("{} doesn't show as typed: {}", picture, label->Text()));
}
