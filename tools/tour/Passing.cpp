/*
 * Brings up a line of the chat and a piece of news, and logs each passing line that lies over a
 * button. Check lets them appear, then ButtonUnder probes the area of each line with touches that
 * press nothing, and IsButton sorts out what counts.
 */
#include "tour/Passing.h"

#include "data/KW.h"
#include "platform/render/Camera.h"
#include "platform/ui/Widget.h"
#include "social/Chatting.h"
#include "tour/Playing.h"
#include "ui/CenterBox.h"
#include "ui/CpPassing.h"
#include "ui/UIMgr.h"
#include "ui/commands/CpCmd.h"

namespace {

// Whatever can be touched anywhere is none.
bool IsButton(const Ref<Object>& touched) {
    constexpr float Largest = 1000;
    return touched && touched->Get<CpCmd>() && touched->Get<Collider>()->Size().x < Largest;
}

// What a finger would press that aims at the line; none where it can't be seen.
Ref<Object> ButtonUnder(const Object& line) {
    constexpr float Finger = 8;
    Ref<Camera> camera = UIMgr::UICamera()->Get<Camera>();
    // The area is in the line's own units, so each point goes through the world to the screen
    // before it is probed. A line of 100 by 20 is probed at 13 × 3 = 39 points. The first button
    // found is enough.
    Rect area = AreaOfWidgetsBelow(line);
    for (float x = area.x; x <= area.x + area.width; x += Finger)
        for (float y = area.y; y <= area.y + area.height; y += Finger)
            if (Ref<Object> touched = Touch::At(Vec2(camera->ToScreen(line.ToWorld({x, y, 0}))));
                IsButton(touched))
                return touched;
    return {};
}

}

void Passing::Check(std::string_view strPicture) {
    constexpr float UntilThere = 0.5f;
    Chatting::RecvNoticeMsg({.szSendId = Text<14>("Edmund"),
                             .szMsg = Text<65>("Has anybody beaten the Goblin King yet? He laughs at me."),
                             .byType = U8(eChatting::Defalut)});
    CenterBox::Open(KW::Get("STR_MESSAGE_27_3"));
    Playing::AdvanceFor(UntilThere);
    // Looks at all active passing lines, not just the two brought here, but probes only those with
    // m_bFree set.
    for (const Ref<CpPassing>& line : UIMgr::UINormal()->GetAllBelow<CpPassing>(Inactive::Skip))
        if (Ref<Object> button = line->m_bFree ? ButtonUnder(line->Owner()) : nullptr)
            Log::Error(fmt::format("{}: {} lies over {}", strPicture, line->Owner().Parent()->Name(),
                                   NameOf(button->Get<CpCmd>()->Cmd())));
    Destroy(&CenterBox::m_This->Owner()); // the next picture is another's
}
