#include "tour/Lessons.h"

#include "battle/RewardSys.h"
#include "platform/scene/Collider.h"
#include "platform/tasks/Clock.h"
#include "quests/CpUI_QuestMent.h"
#include "scenes/CpUI_Loading.h"
#include "tour/Playing.h"
#include "tour/Way.h"
#include "ui/MsgBox.h"
#include "ui/UIMgr.h"

namespace {

constexpr float UntilAllIsThere = 0.7f;

// Servers and loading have their share of it.
void Wait(float fSeconds) {
    float fEnd = Clock::RealTime() + fSeconds;
    Playing::AdvanceUntil([=] { return Clock::RealTime() >= fEnd; });
}

void Answer(const Lessons::Look& look) {
    Wait(UntilAllIsThere);
    if (!CpUI_QuestMent::m_This) return;
    if (look) look("lesson");
    Playing::Tap(Playing::PlaceOf(&CpUI_QuestMent::m_This->m_Touch->Owner()));
}

std::optional<Vec2> PlaceOf(eCmd command) {
    for (Collider* collider : Collider::All())
        if (Ref<CpCmd> button = collider->Owner().Get<CpCmd>(); button && button->Cmd() == command)
            return Playing::PlaceOf(&button->Owner());
    return {};
}

void GoHome(const Lessons::Look& look) {
    constexpr Step home[] = {{.button = eCmd::SC_ButtonCombine, .value = 2, .screen = "result", .pause = 3}};
    Way::Go(home, look);
}

}

bool Lessons::Follow(const std::function<bool()>& isDone, const Look& look) {
    constexpr float Patience = 100;
    for (float fQuiet = 0; !isDone(); fQuiet += 0.25f) {
        if (fQuiet > Patience) return false;
        Wait(0.25f);
        if (CpUI_Loading::IsShow() || !CpUI_QuestMent::IsShow()) {
            if (RewardSys::m_eType != RewardSys::eType::CNT) GoHome(look), fQuiet = 0;
            if (std::optional<Vec2> board = PlaceOf(eCmd::AC_CloseAttendance)) Playing::Tap(*board);
            continue;
        }
        Answer(look);
        fQuiet = 0;
    }
    return true;
}
