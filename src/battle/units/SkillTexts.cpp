#include "battle/ClientBattleSys.h"
#include "battle/units/SkillSys.h"
#include "core/Def.h"
#include "core/Language.h"
#include "net/protocol/BattleAction.h"

// A description has places for numbers, such as <aa0>, whose letters say which number of the skill it is:
//
//     a c p    an effect that works at once, one that lasts, or one of whoever has the skill; then
//         a m      its value as it is, or in percent when the skill is neither physical nor magic
//         0 1 2    which of the three
//     t        how long its effects last
//     as ps    what another skill does that an effect calls: which effect, then what is asked of that skill

namespace {

struct Owner {
    const CUnitInfo* hero; // none for skills that nobody has
    int level;
    bool isGuild;
    bool knowsPercent;
};

// How many tenths or thousandths. Sums of floats lie a hair beside what the tables say: 0.1 and ten times
// 0.01 are 20 %, not 19.9.
int CutTo(int parts, float value) { return ToWhole<int>(double(value) * parts * 1.000001); }

std::string Colored(std::string_view color, std::string_view number) {
    return fmt::format("{}{}[-]", color, number);
}

std::string DurationText(const CSkillData& skill, const Owner& owner) {
    float seconds = skill.fContEffectTime + owner.level * skill.fContEffectInc;
    int tenths = CutTo(10, seconds);
    return Colored(Def::TIME_CORRECTION_COLOR,
                   tenths % 10 == 0 ? ToText(tenths / 10) : ToText(tenths / 10.0, "f1"));
}

std::string ValueText(const auto& effect, const Owner& owner, bool inPercent) {
    static constexpr Array<std::string_view, 3> colors{
        Def::PHYSICAL_CORRECTION_COLOR, Def::MAGIG_CORRECTION_COLOR, Def::NONE_CORRECTION_COLOR};
    const auto& [kind, add, multi, increase] =
        std::tie(effect.nKind, effect.fAddValue, effect.fMultiValue, effect.fIncrease);
    float value =
        owner.isGuild
            ? ClientBattleSys::CalcGuildSkillEffectValue(owner.level, kind, add, multi, increase)
            : ClientBattleSys::CalcSkillEffectValue(owner.hero, owner.level, kind, add, multi, increase);
    bool isColored = kind >= 0 && kind < std::ssize(colors);
    return Colored(isColored ? colors[kind] : "",
                   inPercent ? ToText(CutTo(1000, value) / 10.0, "f1") : ToText(ToWhole<int>(value), "n0"));
}

// None when the letters say nothing.
std::optional<std::string> TextFor(std::string_view code, const CSkillData& skill, const Owner& owner,
                                   bool isCalled = false) {
    auto letter = [&](std::size_t at) { return at < code.size() ? code[at] : ' '; };
    if (letter(0) == 't') return DurationText(skill, owner);
    char mode = letter(1);
    int which = letter(2) - '0';
    if (which < 0 || which > 2) return std::nullopt;

    auto value = [&](const auto& effects) -> std::optional<std::string> {
        if (mode != 'a' && mode != 'm') return std::nullopt;
        return ValueText(effects[which], owner, mode == 'm' && owner.knowsPercent);
    };
    auto valueOrCall = [&](const auto& effects) -> std::optional<std::string> {
        if (mode != 's' || isCalled) return value(effects);
        Row<CSkillData> called = SkillTbl::GetData(effects[which].strFunction);
        return called ? TextFor(code.substr(3), *called, owner, true) : std::nullopt;
    };
    switch (letter(0)) {
    case 'a': return valueOrCall(skill.aActEffect);
    case 'c': return value(skill.aContEffect);
    case 'p': return isCalled ? std::nullopt : valueOrCall(skill.aPassiveEffect);
    default: return std::nullopt;
    }
}

// Fills the first place. False when there is none or when it can't be filled; then the text ends there.
bool FillPlace(std::string& text, const CSkillData& skill, const Owner& owner) {
    std::size_t begin = text.find('<'), end = text.find('>', begin);
    if (end == std::string::npos) return false;
    std::optional<std::string> number =
        TextFor(std::string_view(text).substr(begin + 1, end - begin - 1), skill, owner);
    text.replace(begin, number ? end + 1 - begin : std::string::npos, number.value_or(""));
    return number.has_value();
}

std::string Describe(Row<CSkillData> tbl, Owner owner) {
    constexpr int MostPlaces = 10;
    if (!tbl) return {};
    owner.knowsPercent = tbl->nAttackKind == int(eDmgKind::CNT);
    std::string text(tbl->aDesc[CurLanguage]);
    for (int i = 0; i < MostPlaces && FillPlace(text, *tbl, owner); ++i) {}
    return text;
}

}

std::string SkillSys::GetSkillDescription(const Shared<CUnitInfo>& unitInfo, Row<CSkillData> tbl,
                                          int bySkillLv) {
    return Describe(tbl, {.hero = unitInfo.Get(), .level = bySkillLv});
}
std::string SkillSys::GetGuildSkillDescription(Row<CSkillData> tbl, int bySkillLv) {
    return Describe(tbl, {.level = bySkillLv, .isGuild = true});
}
