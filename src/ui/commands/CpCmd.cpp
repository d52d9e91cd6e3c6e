#include "ui/commands/CpCmd.h"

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
    std::apply(handler, std::tuple<Taken...>{inputs.Take<Taken>()...});
}

struct Command {
    int number;
    std::string_view name;
    void (*run)(const Inputs& inputs);
};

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
    (void)bIgnoreDelay;
    auto at = static_cast<std::size_t>(command);
    if (at < std::size(Commands)) Commands[at].run({aValue, strValue, component, goButton});
}
