/*
 * Runs a frame as a fixed sequence, in which later steps see what earlier ones did. Clock and
 * input come before the components' updates, destroyed objects go after them, and settings are
 * saved last. A playing film replaces the whole sequence, but Advance still draws.
 */
#include "platform/app/Frame.h"

#include "platform/anim/Clips.h"
#include "platform/app/Movie.h"
#include "platform/input/Input.h"
#include "platform/render/Canvas.h"
#include "platform/scene/Level.h"
#include "platform/scene/Scene.h"
#include "platform/settings/Settings.h"
#include "platform/tasks/MainThread.h"
#include "platform/ui/PanelDrawing.h"
#include "platform/ui/Touch.h"

namespace Frame {

void Advance(float seconds) {
    AdvanceUnseen(seconds);
    Guard("drawing", [] {
        PanelDrawing::Arrange();
        Screen::Draw();
    });
}

void AdvanceUnseen(float seconds) {
    // In the frame that ends a film this is false, so what the ending posts is run below in the
    // same frame.
    if (Movie::Takes(seconds)) return;
    Clock::Step(seconds);
    Input::Sample();
    MainThread::RunPosted();
    Level::ChangeIfAsked();
    Touch::SendEvents();
    Scene::RunFirstFrames();
    Scene::RunUpdates();
    TaskRunner::RunDue();
    ClipTime::AdvanceAll();
    Scene::RunAfterUpdates();
    while (Scene::HasDestroyed()) Scene::RemoveDestroyed();
    Guard("settings", Settings::Save);
}

}
