/*
 * Walks through a list of steps by touch. For each step, frames go by until its button, or the
 * film, can be touched; then come the pause, the typing, the look at the screen and the tap. The
 * walk ends with an error at the first step whose button doesn't come.
 */
#include "tour/Way.h"

#include "platform/app/Movie.h"
#include "platform/input/Input.h"
#include "platform/render/Canvas.h"
#include "platform/scene/Collider.h"
#include "platform/ui/InputField.h"
#include "platform/ui/Touch.h"
#include "player/User.h"
#include "scenes/CpUI_Loading.h"
#include "tour/Playing.h"
#include "ui/Connecting.h"
#include "ui/MsgBox.h"
#include "ui/UIMgr.h"
#include "ui/commands/CpCmd.h"

static Ref<Object> FindButton(const Step& step) {
    // The buttons of an open box come first and are told by their command alone; the step's value
    // counts only for the colliders below.
    if (MsgBox::bShow())
        for (const MsgBox::BUTTON& button : MsgBox::Btn())
            if (button.cmd == step.button && button.gameObject->IsActive()) return button.gameObject;
    for (Collider* collider : Collider::All()) {
        Ref<CpCmd> button = collider->Owner().Get<CpCmd>();
        if (button && button->Cmd() == step.button && button->Value[0] == step.value) return &button->Owner();
    }
    return {};
}

// By what tells the player to wait. It takes his touches even while it fades.
static bool IsCovered(Vec2 place) {
    Ref<Object> front = Touch::At(place);
    return front && (front->GetAbove<CpUI_Loading>() || front->GetAbove<CpUI_Connecting>());
}

// None as long as there is nothing to touch.
static std::optional<Vec2> PlaceToTouch(const Step& step) {
    bool isFilm = step.button == eCmd::CNT;
    // A step for a button has no place while a film plays, and a step for the film has none before
    // it plays. So the walk waits by itself for a film to begin or to end.
    if (isFilm != Movie::IsPlaying()) return {};
    if (isFilm) return Vec2(Screen::Width(), Screen::Height()) / 2.0f;
    Ref<Object> button = FindButton(step);
    if (!button) return {};
    Vec2 place = Playing::PlaceOf(button);
    // A covered button counts as not there, which keeps the caller waiting until the cover has
    // gone.
    return IsCovered(place) ? std::nullopt : std::optional(place);
}

// Into the field that nothing covers.
static void Type(std::string_view text) {
    for (Collider* collider : Collider::All()) {
        Ref<Object> field = &collider->Owner();
        if (!field->Get<InputField>() || Touch::At(Playing::PlaceOf(field)) != field) continue;
        Playing::Tap(Playing::PlaceOf(field));
        Input::Type(text);
        return Playing::AdvanceFor(0.1f);
    }
}

static bool Take(const Step& step, const Way::Look& look) {
    // During the pause something may cover the button or take it away. Then the waiting starts
    // anew, pause included, instead of a tap on whatever lies there now.
    do {
        if (!Playing::AdvanceUntil([&] { return PlaceToTouch(step).has_value(); })) return false;
        Playing::AdvanceFor(step.pause);
    } while (!PlaceToTouch(step));
    if (!step.typed.empty()) Type(step.typed);
    if (look && !step.screen.empty()) look(step.screen);
    Playing::Tap(*PlaceToTouch(step));
    return true;
}

bool Way::Go(std::span<const Step> steps, const Look& look) {
    for (const Step& step : steps)
        if (!Take(step, look)) {
            Log::Error(fmt::format("There is no button for {}", NameOf(step.button)));
            return false;
        }
    return true;
}

bool Way::ArriveInLobby() {
    // All three must hold in the same frame: the lobby may be the current screen while data is
    // still coming or the loading screen still shows.
    bool isThere = Playing::AdvanceUntil([] {
        return User::m_NetState == eNetState::UserInfoRecvComplete && UIMgr::CurUIState() == eUI::Lobby &&
               !CpUI_Loading::IsShow();
    });
    if (!isThere) Log::Error("The way doesn't lead to the lobby");
    return isThere;
}
