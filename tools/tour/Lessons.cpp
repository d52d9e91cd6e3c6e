/*
 * Plays the tutorial by looking again and again at what is on the screen and touching one thing
 * that fits. Follow decides by the state of the game: a lesson is answered, a result is left, a
 * battle gets its skills, and after some quiet GoOn looks for a button that leads further. The
 * touches go through Press, which finds buttons by their command and passes over those that are
 * covered. Listen also stands alone, for others who play battles in which somebody may speak.
 */
#include "tour/Lessons.h"
#include "player/model/CArea.h"

#include "battle/RewardSys.h"
#include "battle/Stage.h"
#include "party/CpUI_Party.h"
#include "party/SellUnit.h"
#include "platform/scene/Collider.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "quests/CpUI_Quest.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/Quest.h"
#include "scenes/CpUI_Loading.h"
#include "store/CpUI_Package.h"
#include "tour/Battle.h"
#include "tour/Playing.h"
#include "ui/UIMgr.h"

namespace {

// Servers and loading have their share of it.
void Wait(float fSeconds) {
    float fEnd = Clock::RealTime() + fSeconds;
    Playing::AdvanceUntil([=] { return Clock::RealTime() >= fEnd; });
}

void Answer(const Lessons::Look& look) {
    constexpr float UntilAllIsThere = 0.7f;
    Wait(UntilAllIsThere);
    // Asked again, because the lesson may have gone during the wait.
    if (look && CpUI_QuestMent::m_This) look("lesson");
    Lessons::Listen();
}

// False when there is no such button, or something lies over it.
bool Press(eCmd command, std::optional<int> nValue = {}) {
    for (Collider* collider : Collider::All()) {
        Ref<Object> button = &collider->Owner();
        Ref<CpCmd> cmd = button->Get<CpCmd>();
        if (!cmd || cmd->Cmd() != command || (nValue && cmd->Value[0] != *nValue)) continue;
        // A covered button is passed over and the search goes on, as another may carry the same
        // command.
        if (Touch::At(Playing::PlaceOf(button)) != button) continue;
        Playing::Tap(Playing::PlaceOf(button));
        // Leaves the loop at once: the tap has let frames pass, in which the colliders may have
        // changed.
        return true;
    }
    return false;
}

// What a lesson lights up outside a battle is a button, and not half of one.
void ExpectButtonUnder(const Ref<Object>& light) {
    constexpr float Beside = 14;
    // Starts out of reach, so that any button is nearer, and a screen without buttons is logged as
    // well.
    Vec2 place = Playing::PlaceOf(light), nearest(std::numeric_limits<float>::max());
    for (Collider* collider : Collider::All()) {
        Ref<Object> button = &collider->Owner();
        // The light itself would be at distance 0 and hide every mistake.
        if (button == light || !button->Get<CpCmd>()) continue;
        Vec2 at = Playing::PlaceOf(button);
        if (glm::distance(at, place) < glm::distance(nearest, place)) nearest = at;
    }
    if (glm::distance(nearest, place) > Beside)
        Log::Error(fmt::format("A lesson points to {:.0f} {:.0f}, and the next button is at {:.0f} {:.0f}",
                               place.x, place.y, nearest.x, nearest.y));
}

void GoHome(const Lessons::Look& look) {
    constexpr int ToLobby = 2;
    Wait(3);
    if (look) look("result");
    // Stops at the first button that could be touched. Follow comes here again as long as the
    // reward is open, so several windows are closed one by one.
    Press(eCmd::SC_ButtonCombine, ToLobby) || Press(eCmd::QU_PopupClose) || Press(eCmd::QU_QuestEnd) ||
        Press(eCmd::CloseReward);
}

// The place of the first stage not yet cleared, or of the last when all are: with two of five
// cleared it is 2, with all five it is 4. Without an area or stages it is 0.
int NextStage() {
    int nStage = 0;
    while (User::CurArea && nStage < std::ssize(User::CurArea->aStage) - 1 &&
           Stage::CheckStageClear(User::CurArea->aStage[nStage]->code))
        ++nStage;
    return nStage;
}

// He has no money, and says so when he is asked again.
bool RefuseOffer() {
    return CpUI_Package::IsShow() && (Press(eCmd::ClickMsgBox, 0) || Press(eCmd::ClosePackage));
}

// Whom to extract is left to the player.
bool SpareSlimes() {
    if (UIMgr::CurUIState() != eUI::Party || CpUI_Party::UIState != CpUI_Party::eState::ExtractHero)
        return false;
    // Takes several turns: with nobody selected it presses the choice of slimes, and at a later
    // call the extraction. Boxes and rewards come first, as they lie over both.
    return Press(eCmd::ClickMsgBox, 0) || Press(eCmd::PT_CloseReward) ||
           Press(Party::m_SelectList_Unit.empty() ? eCmd::PT_SelectSlime : eCmd::PT_ApplyExtractUnit);
}

// Those of quests that aren't done can be pressed as well.
bool TakeReward() {
    if (!CpUI_Quest::IsShow()) return false;
    for (int i = 0; i < std::ssize(CpUI_Quest::m_This->m_Normal.m_aItem); ++i)
        if (Shared<CQuest> quest = CpUI_Quest::GetQuest(i);
            quest && Quest::StateOf(*quest) == eQuestState::Reward && Press(eCmd::QU_ProcReward, i))
            return true;
    return false;
}

// What closes windows comes first, what leads into them last.
void GoOn() {
    // One touch at most for each call, so the game can react before the next is chosen.
    RefuseOffer() || SpareSlimes() || TakeReward() || Press(eCmd::AC_CloseAttendance) ||
        Press(eCmd::UU_CloseResult) || Press(eCmd::ST_SkipStoreResult) || Press(eCmd::CloseStoreReward) ||
        Press(eCmd::PT_EnterBattle) || Press(eCmd::AM_ClickMission) ||
        Press(eCmd::EnterMission, NextStage()) || Press(eCmd::ToArea) || Press(eCmd::Return);
}

}

void Lessons::Listen() {
    // Makes it harmless to call in every frame, as battles do.
    if (!CpUI_QuestMent::m_This) return;
    Ref<Object> touch = &CpUI_QuestMent::m_This->m_Touch->Owner();
    bool bPoints = CpUI_QuestMent::m_This->m_goArrow->IsActive() && UIMgr::CurUIState() != eUI::Battle;
    // Only logs; the tap follows in any case.
    if (bPoints) ExpectButtonUnder(touch);
    Playing::Tap(Playing::PlaceOf(touch));
}

bool Lessons::Follow(const std::function<bool()>& isDone, const Look& look) {
    constexpr float Look = 0.25f, BeforeGoingOn = 4, Longest = 300;
    // fQuiet grows in every turn, also while loading and in battle, and goes back to 0 only after
    // a lesson or a result.
    for (float fQuiet = 0; !isDone(); fQuiet += Look) {
        if (fQuiet > Longest) return false;
        Wait(Look);
        if (CpUI_Loading::IsShow()) continue;
        if (CpUI_QuestMent::IsShow()) {
            Answer(look);
            fQuiet = 0;
        } else if (RewardSys::m_eType != RewardSys::eType::CNT) {
            GoHome(look);
            fQuiet = 0;
        } else if (UIMgr::CurUIState() == eUI::Battle) {
            UseReadySkill();
        } else if (std::fmod(fQuiet, BeforeGoingOn) == 0 && fQuiet > 0) {
            // Reached when fQuiet is 4, 8, 12 and so on. The comparison with 0 is exact, because
            // steps of 0.25 add up without rounding.
            if (look && UIMgr::CurUIState() == eUI::Lobby) look("town");
            GoOn();
        }
    }
    return true;
}
