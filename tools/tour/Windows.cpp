/*
 * Presses buttons by their command, without a touch, and waits for what follows. TryToPress looks
 * in the open box, or else among the active widgets, and runs the command with the values of the
 * button it found. Press and Await throw when their patience ends, which breaks off the entry that
 * called them.
 */
#include "tour/Windows.h"

#include "platform/app/Frame.h"
#include "tour/GoBack.h"
#include "tour/Playing.h"
#include "ui/Connecting.h"
#include "ui/MsgBox.h"

namespace {

// A box keeps every touch from what lies below it.
bool PressInBox(eCmd button) {
    for (MsgBox::eButton place : {MsgBox::eButton::Left, MsgBox::eButton::Middle, MsgBox::eButton::Right}) {
        const MsgBox::BUTTON& each = MsgBox::Btn()[static_cast<int>(place)];
        if (each.cmd != button || !each.gameObject->IsActive()) continue;
        MsgBox::ProcBtnCmd(place, MsgBox::m_This);
        return true;
    }
    return false;
}

Ref<CpCmd> FindButton(eCmd button, int nValue) {
    for (const Ref<CpCmd>& each : UIMgr::Instance()->Owner().GetAllBelow<CpCmd>(Inactive::Skip))
        if (each->Cmd() == button && each->Value[0] == nValue) return each;
    return {};
}

bool TryToPress(eCmd button, int nValue) {
    // While a box is open, a button below it counts as missing, so Press goes on trying until the
    // box has gone.
    if (MsgBox::bShow()) return PressInBox(button);
    Ref<CpCmd> found = FindButton(button, nValue);
    if (!found) return false;
    NoteOnTheWay();
    CpCmd::ProcessCmd(button, found->Value, found->strValue, found->component, true, &found->Owner());
    return true;
}

}

void Press(eCmd button, int nValue) {
    constexpr int Longest = 64; // frames, until a window has made its rows
    Await([] { return !CpUI_Connecting::IsShow(); });
    for (int i = 0; !TryToPress(button, nValue); ++i) {
        // Tested after a failed try: that makes 65 tries with 64 frames between them.
        if (i == Longest)
            throw std::runtime_error(fmt::format("There is no button for {} {}", NameOf(button), nValue));
        Frame::Advance(Playing::FrameLength);
    }
}

void Await(const std::function<bool()>& isThere) {
    if (!Playing::AdvanceUntil(isThere)) throw std::runtime_error("What it waits for doesn't come");
}
