/*
 * Plays one battle through its buttons, as fingers would, and calls look with a name whenever
 * there is something worth a picture. It first enters the stage and leaves it again, then enters
 * once more and fights to the end. In that fight a single loop polls two lists: moments, which
 * come by themselves in any order, and deeds, which are done strictly in turn. Nothing moves
 * unless Playing advances the frames, so every wait here is also what lets the battle go on.
 */
#include "tour/Battle.h"
#include "player/model/CArea.h"

#include "battle/CpUI_Battle.h"
#include "battle/RewardSys.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/stage/Highlight.h"
#include "battle/stage/Requests.h"
#include "battle/stage/SkillReserve.h"
#include "battle/stage/Speed.h"
#include "battle/units/UnitMgr.h"
#include "data/tables/StageTbl.h"
#include "platform/input/Input.h"
#include "platform/render/Canvas.h"
#include "platform/scene/Collider.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "scenes/CpUI_Loading.h"
#include "tour/Lessons.h"
#include "tour/Playing.h"
#include "tour/Windows.h"
#include "ui/UIMgr.h"

namespace {

using Look = std::function<void(std::string_view screen)>;

// The state may be reached while the loading screen still covers it, so both are asked.
bool IsIn(Stage::eState state) { return Stage::m_eState == state && !CpUI_Loading::IsShow(); }
// CNT stands for no result yet.
bool IsOver() { return RewardSys::m_eType != RewardSys::eType::CNT; }
bool DoesAnybody(eUnitState state, eUnitType side) {
    return std::ranges::any_of(UnitMgr::Units(), [=](const Ref<CUnit>& unit) {
        return unit->m_eUnitType == side && unit->m_eUnitState == state;
    });
}

// HasCome is asked again and again until it is true once; the picture is taken fLater seconds
// after that.
struct Moment {
    std::string_view name;
    bool (*HasCome)();
    float fLater = 0; // seconds until it looks best
};
// WatchBattle looks for some of these names in what it has seen, to end the loop and to time the
// special skill, so a name changed here has to change there too.
constexpr Moment moments[] = {
    {"battle-way", [] { return IsIn(Stage::eState::Explore); }, 1},
    {"battle-meeting", [] { return IsIn(Stage::eState::MeetEnemy); }, 1},
    {"battle-blow", [] { return DoesAnybody(eUnitState::Struck, eUnitType::Enemy); }, 0.06f},
    {"battle-skill", [] { return DoesAnybody(eUnitState::Skill, eUnitType::Ally); }, 0.6f},
    {"battle-closeup", [] { return Stage::m_eHighlight == eHighlight::Start; }, 1},
    {"battle-special", [] { return Stage::m_eHighlight == eHighlight::Step_2; }, 0.1f},
    {"battle-boss", [] { return Stage::Boss() && Stage::IsLastStep() && IsIn(Stage::eState::MeetEnemy); }, 2},
    {"battle-end", IsOver, 1},
};

// The place of a button that can be seen.
std::optional<Vec2> PlaceOf(eCmd command, int nValue = 0, int nSecond = 0) {
    // Command and both values must match, as the skill buttons of all heroes share one command and
    // differ by hero and skill. The first match decides, and the result is empty if that button
    // has no place that can be touched.
    for (Collider* collider : Collider::All())
        if (Ref<CpCmd> button = collider->Owner().Get<CpCmd>();
            button && button->Cmd() == command && button->Value[0] == nValue && button->Value[1] == nSecond)
            return Playing::PlaceOf(&button->Owner());
    return {};
}

// Time passes even if there was no such button, so a missing one costs 0.4 seconds and the caller
// isn't told.
void TouchButton(eCmd command, int nValue = 0, int nSecond = 0) {
    if (std::optional<Vec2> place = PlaceOf(command, nValue, nSecond)) Playing::Tap(*place);
    Playing::AdvanceFor(0.4f);
}

// A skill that is ready; none as long as nobody has one.
struct Choice {
    int nHero, nSkill;
};
// Goes through the heroes in order, for each skill 0 before 1, and takes the first that is ready
// and has a button in sight. bArea chooses between skills aimed at an area, which need a drag, and
// the others, for which a tap is enough.
std::optional<Choice> FindSkill(bool bArea) {
    for (int i = 0; i < UnitMgr::GetAllyCnt(); ++i)
        for (int nSkill : {0, 1}) {
            const CUnit& hero = *UnitMgr::GetAllyAt(i);
            Row<CSkillData> skill = hero.SkillAt(nSkill);
            if (skill && (skill->range == eSkillRange::Area) == bArea && hero.CanUseSkill() &&
                hero.Skill()[nSkill].IsReady(Clock::Time()) && PlaceOf(eCmd::UseSkill, i, nSkill))
                return Choice{i, nSkill};
        }
    return {};
}

// What a player does with his fingers, one thing after the other, each as soon as he can. True when it is
// done.
using Deed = bool (*)(const Look& look);
// WatchBattle tries the first deed that is left in each round of the battle; false leaves it there
// for the next round.
constexpr Deed deeds[] = {
    [](const Look& look) {
        std::optional<Choice> skill = FindSkill(false);
        if (!skill) return false;
        TouchButton(eCmd::UseSkill, skill->nHero, skill->nSkill);
        look("battle-skill-chosen");
        return true;
    },
    [](const Look& look) {
        std::optional<Choice> skill = FindSkill(true);
        if (!skill) return false;
        // The place exists: FindSkill has just asked for it, and no frame has passed since.
        Input::FingerDown(0, *PlaceOf(eCmd::UseSkill, skill->nHero, skill->nSkill));
        Playing::AdvanceFor(0.1f);
        // The finger stays down while it moves to 70% of the width and 42% of the height, which is
        // 896 by 302.4 at 1280 by 720. The aim is shown as long as it isn't lifted, so the picture
        // comes before FingerUp.
        Input::FingerMove(0, {Screen::Width() * 0.7f, Screen::Height() * 0.42f});
        Playing::AdvanceFor(0.6f);
        look("battle-aiming");
        Input::FingerUp(0);
        Playing::AdvanceFor(0.1f);
        return true;
    },
    [](const Look& look) {
        TouchButton(eCmd::BT_ChangeCamera);
        Playing::AdvanceFor(1);
        look("battle-camera");
        // Seven more touches, eight with the one above, each with its own wait of 0.4 seconds.
        for (int i = 1; i < 8; ++i) TouchButton(eCmd::BT_ChangeCamera);
        return true;
    },
    [](const Look& look) {
        TouchButton(eCmd::BT_SpeedUp);
        // The value 1 opens the options and 0 closes them; the battle has to go on before the next
        // button is touched.
        TouchButton(eCmd::Opt_ShowBattle, 1);
        look("battle-paused");
        TouchButton(eCmd::Opt_ShowBattle, 0);
        TouchButton(eCmd::Toggle_Battle_Auto);
        return true;
    },
};

// The first hero who can, when the others have had their moment.
void UseSpecialSkill() {
    // A skill that is already reserved is left to run, since this is called in every round until
    // the close-up has been seen.
    if (!Stage::IsBattleState() || Stage::m_SkillReserve.IsValid()) return;
    for (int i = 0; i < UnitMgr::GetAllyCnt(); ++i) {
        CUnit& hero = *UnitMgr::GetAllyAt(i);
        if (!hero.CanUseSkill() || !hero.Skill()[SpecialSkill].IsValid()) continue;
        // The gauge is filled by hand, so that the special skill doesn't depend on how long the
        // fight lasts.
        hero.m_UnitInfo->data.nSpecial = SpecialGageMax;
        return Stage::ReserveSkillStart(i, SpecialSkill);
    }
}

}

// Leaves out area skills, because a mere tap doesn't aim them. Does nothing outside a battle or
// when no skill is ready.
void UseReadySkill() {
    if (!Stage::IsBattleState()) return;
    if (std::optional<Choice> skill = FindSkill(false))
        TouchButton(eCmd::UseSkill, skill->nHero, skill->nSkill);
}

// The stage is filled in completely before the request is sent. True only once the player is on
// his way, with the loading screen gone and the battle's window open.
static bool EnterStage() {
    User::CurArea = User::GetArea(6);
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = StageTbl::GetData("Stage6009");
    Stage::m_Stage->code = Stage::m_Stage->tbl->Code;
    return Stage::SendEnterStage() &&
           Playing::AdvanceUntil([] { return IsIn(Stage::eState::Explore) && CpUI_Battle::IsShow(); });
}

static bool EnterAndLeave() {
    if (!EnterStage()) return false;
    Playing::AdvanceFor(1);
    // The way back to the area is touched after the options have been opened, where its button is
    // looked for.
    TouchButton(eCmd::Opt_ShowBattle, 1);
    TouchButton(eCmd::Opt_ToArea);
    return Playing::AdvanceUntil(
        [] { return UIMgr::CurUIState() != eUI::Battle && !CpUI_Loading::IsShow(); });
}

// And goes home.
static bool LookAtResult(const Look& look) {
    // The picture waits four seconds, and the button home is touched after it, as that leaves the
    // result.
    constexpr float UntilAllIsThere = 4;
    constexpr int ToLobby = 2;
    Playing::AdvanceFor(UntilAllIsThere);
    look("battle-result");
    TouchButton(eCmd::SC_ButtonCombine, ToLobby);
    return Playing::AdvanceUntil([] { return UIMgr::CurUIState() == eUI::Lobby && !CpUI_Loading::IsShow(); });
}

bool WatchBattle(const Look& look) {
    constexpr float Longest = 300;
    // The first visit tries the way out; the second is the one that is fought. If either fails,
    // there is no battle to watch.
    if (!EnterAndLeave() || !EnterStage()) return false;
    // Otherwise the heroes could spend their skills before the deeds find them ready.
    Stage::SetAutoSkill(false);

    std::set<std::string_view> seen;
    std::span<const Deed> todo = deeds;
    // At most 300 seconds of real time, so that a battle that doesn't end can't hold the tour
    // forever.
    for (float fEnd = Clock::RealTime() + Longest;
         Clock::RealTime() < fEnd && !seen.contains("battle-end");) {
        // While an answer from the server is awaited, nothing is looked at or touched.
        Playing::AdvanceUntil(
            [] { return !Stage::m_bWaitRecvStartExploreRes && !Stage::m_bWaitRecvBattleRewardRes; });
        for (const Moment& moment : moments) {
            // The waits for one picture move the battle on, so the moments further down the list
            // are judged by the state after them.
            if (seen.contains(moment.name) || !moment.HasCome()) continue;
            seen.insert(moment.name);
            Playing::AdvanceFor(moment.fLater);
            look(moment.name);
        }
        // One deed at most in a round; it is taken off the list when it reports that it is done.
        if (!todo.empty() && Stage::IsBattleState() && todo.front()(look)) todo = todo.subspan(1);
        // The special skill waits until all deeds are done and an ordinary skill has been seen,
        // and is asked for until its close-up comes.
        if (todo.empty() && seen.contains("battle-skill") && !seen.contains("battle-closeup"))
            UseSpecialSkill();
        Lessons::Listen();
        Playing::AdvanceFor(Playing::FrameLength);
    }
    // A battle that ran out of time has no result, so this is false without looking for one.
    return IsOver() && LookAtResult(look);
}
