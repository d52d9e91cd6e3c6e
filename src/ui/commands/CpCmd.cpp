/*
 * Turns the name or number of a command into a call of its handler. A table built from
 * Commands.inc is indexed by number, and its entries unpack the integers, text, component and
 * object of a press into the parameters that the handler declares. A button looks up its name
 * once, when it is created, and runs the command on a click; other code calls the static
 * ProcessCmd directly. Both ways share one delay, so a command run in one place can hold back a
 * press in another.
 */
#include "ui/commands/CpCmd.h"

#include "core/debug/CpDebug.h"
#include "core/resources/SoundMgr.h"
#include "ui/commands/Commands.h"

REGISTER(CpCmd)

// Commands that stand in templates and tables but do nothing.
void Cmd_Nothing() {}

namespace {

// What a press brings along. Each handler takes from it what it has parameters for.
struct Inputs {
    std::span<const int> aValue;
    const std::string& strValue;
    const Ref<Component>& component;
    const Ref<Object>& goButton;
    std::size_t taken = 0;

    // Integers are handed out in order, one for each int parameter, while the text, the component
    // and the object stay the same however often they are asked for.
    template <class T> T Take() {
        if constexpr (std::same_as<T, int>)
            return taken < aValue.size() ? aValue[taken++] : 0;
        else if constexpr (std::same_as<T, const std::string&>)
            return strValue;
        else if constexpr (std::same_as<T, Ref<Component>>)
            return component;
        else
            return goButton;
    }
};

template <class... Taken> void Call(void (*handler)(Taken...), [[maybe_unused]] Inputs inputs) {
    // The braces matter: they evaluate from left to right, so the values {4, 7} reach a handler
    // with two ints as 4 and 7. In a plain argument list the order would be unspecified.
    std::apply(handler, std::tuple<std::decay_t<Taken>...>{inputs.Take<Taken>()...});
}

struct Command {
    int number;
    std::string_view name;
    void (*run)(const Inputs& inputs);
};

// An extra argument in the table's line takes the place of the command's own name; an empty one
// makes the command impossible to find by name.
constexpr std::string_view FirstOf(std::string_view first, std::string_view = {}) { return first; }

constexpr Command Commands[] = {
#define COMMAND(number, command, handler, inputs, ...)                                                       \
    {number, FirstOf(__VA_OPT__(__VA_ARGS__, ) #command), [](const Inputs& given) { Call(handler, given); }},
#include "ui/commands/Commands.inc"
};

static_assert(
    [] {
        for (int at = 0; at < static_cast<int>(std::size(Commands)); ++at)
            if (Commands[at].number != at) return false;
        return true;
    }(),
    "a command is found by its number, so there must be no gap");

// No command passes through the dispatcher before this real time, unless it may.
float m_fMsgDelayTime = 0;

bool m_bTimeStarted = false;
float m_fTimeStart = 0;
float m_fActual = 0; // not handed out yet

void PlayClick(eCmd command) {
    using enum eCmd;
    constexpr eCmd silent[] = {PatchStart,           BA_IncreaseBattleArenaScoreMacro,
                               AM_OpenBattleArenaUI, UP_SkillLevelUp,
                               ProcBattle,           EndBattle,
                               CloseReward};
    if (std::ranges::find(silent, command) == std::end(silent))
        SoundMgr::PlayUIEffectSound("asnd_ObjectSelect");
}

}

eCmd CpCmd::GetCmdFromString(std::string_view strCmd) {
    static const Map<std::string_view, eCmd> byName = [] {
        Map<std::string_view, eCmd> names;
        for (const Command& command : Commands)
            if (!command.name.empty()) names.emplace(command.name, static_cast<eCmd>(command.number));
        return names;
    }();
    const eCmd* found = byName.Find(strCmd);
    return found ? *found : eCmd::CNT;
}

void CpCmd::ProcessCmd(eCmd command, std::span<const int> aValue, const std::string& strValue,
                       const Ref<Component>& component, bool bIgnoreDelay, const Ref<Object>& goButton) {
    constexpr float Delay = 0.3f;
    if (!bIgnoreDelay && m_fMsgDelayTime > Clock::RealTime()) return;
    // Set before the handler runs, so a command that the handler itself runs without bIgnoreDelay
    // is held back, too.
    m_fMsgDelayTime = Clock::RealTime() + Delay;
    m_bTimeStarted = false;
    auto at = static_cast<std::size_t>(command);
    // A negative number becomes a huge one by the cast and ends here as well.
    if (at >= std::size(Commands)) return;
    // Whoever runs a command goes on when it fails: boxes close, and the tutorial takes its next step.
    Guard({"CpCmd", Commands[at].name}, [&] { Commands[at].run({aValue, strValue, component, goButton}); });
}

float CpCmd::UpdateRealTimeDelta() {
    float fNow = Clock::RealTime(), fSince = fNow - std::exchange(m_fTimeStart, fNow);
    if (!std::exchange(m_bTimeStarted, true)) return 0;
    m_fActual += std::max(fSince, 0.0f);
    // Whole milliseconds are handed out and the rest is kept: 0.0164 gives 0.016 and leaves 0.0004
    // for the next call. What the limit of 1 cuts off below is lost, not kept.
    float fDelta = std::nearbyint(m_fActual * 1000) / 1000;
    m_fActual -= fDelta;
    return std::min(fDelta, 1.0f);
}

void CpCmd::OnCreated() {
    m_cmd = GetCmdFromString(UICmd);
    if (m_cmd != eCmd::CNT) return;
    Ref<Object> parent = Owner().Parent();
    CpDebug::Log(
        fmt::format("Wrong Cmd{}: {}{}", UICmd, parent ? parent->Name() + " / " : "", Owner().Name()));
}

void CpCmd::OnClick(const TouchInfo&) {
    if (IsEnabled() && m_Trigger == Trigger::OnClick) ProcessCmd();
}

void CpCmd::ProcessCmd() {
    if (m_fLastProcCmdTime > Clock::RealTime()) return;
    // Holds the end of the wait, not the time of the press: pressed at 10.0 with a delay of 0.3,
    // the button is free again at 10.3.
    m_fLastProcCmdTime = Clock::RealTime() + m_fProcCmdDelayTime;
    ProcessCmd(m_cmd, Value, strValue, component, false, &Owner());
    PlayClick(m_cmd);
}
