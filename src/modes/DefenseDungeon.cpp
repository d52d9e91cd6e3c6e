/*
 * Keeps the list of defense stages, the chosen one and the skills that go with it. Show rebuilds
 * the list and chooses its first stage before the window opens, a click on a row changes the
 * choice, and EnterDefense loads the skills of that stage and hands it to ModeEntry.
 */
#include "modes/DefenseDungeon.h"

#include "battle/Stage.h"
#include "core/Language.h"
#include "data/tables/DefenseDungeonTbl.h"
#include "modes/CpUI_DefenseDungeon.h"
#include "modes/ModeEntry.h"
#include "ui/Remembers.h"
#include "ui/commands/Commands.h"

static const Remembers remembers{DefenseDungeon::m_DefenseTbl, DefenseDungeon::m_aDefenseSkill};

static void FindStages() {
    // Tries the codes DefDg0000 to DefDg0014 and skips those without a row, so a stage's place in
    // the list can be lower than the number in its code.
    constexpr int Most = 15;
    DefenseDungeon::m_DefenseList.clear();
    for (int i = 0; i < Most; ++i)
        if (Row<CStageData> stage = StageTbl::GetData(fmt::format("DefDg{:04}", i)))
            DefenseDungeon::m_DefenseList.push_back(stage);
}

namespace DefenseDungeon {

void Show(bool bShow) {
    if (!bShow) return CpUI_DefenseDungeon::Show(false);
    FindStages();
    m_DefenseTbl = m_DefenseList.empty() ? nullptr : m_DefenseList[0];
    CpUI_DefenseDungeon::Show(true);
}

void ProcClickDefense(int nUIIdx) {
    if (!CpUI_DefenseDungeon::m_This) return;
    // A row without a stage leaves the earlier choice standing.
    if (auto* stage = EntryOf(CpUI_DefenseDungeon::m_This->m_CpUIList, nUIIdx, m_DefenseList))
        m_DefenseTbl = *stage;
    CpUI_DefenseDungeon::m_This->UpdateUI_Info();
}

void TakeSkillsOf(const CStageData& stage) {
    Row<CDefenseDungeonData> dungeon = DefenseDungeonTbl::GetData(stage.Code);
    // Every slot is written anew, so a slot whose skill isn't found doesn't keep the one of an
    // earlier stage.
    for (std::size_t i = 0; i < m_aDefenseSkill.size(); ++i) {
        Row<CSkillData> skill = dungeon ? SkillTbl::GetData(dungeon->aSkillCode[i]) : nullptr;
        m_aDefenseSkill[i] = {.tbl = skill, .fTotalCooltime = skill ? skill->fCooltime : 0};
    }
}

// Whether the player may is up to the server.
void EnterDefense() {
    if (!m_DefenseTbl || !DefenseDungeonTbl::GetData(m_DefenseTbl->Code)) return;
    TakeSkillsOf(*m_DefenseTbl);
    ModeEntry::Choose(eStageType::DefenseDungeon, ModeEntry::NewStage(m_DefenseTbl), m_DefenseTbl->wIdx);
}

std::string DefenseStageIdx() {
    if (!m_DefenseTbl) return {};
    auto stage = std::ranges::find(m_DefenseList, m_DefenseTbl);
    // The number is the place in the list, counted from 0: the third stage gives "02". A stage
    // that isn't in the list gives "00".
    return fmt::format("{:02}", stage == m_DefenseList.end() ? 0 : stage - m_DefenseList.begin());
}

// Several skills of one name are one to the player.
int DefenseSkillIdx(Row<CSkillData> skill) {
    auto isIt = [&](const SKILL& own) {
        return skill && own.tbl && own.tbl->aName[CurLanguage] == skill->aName[CurLanguage];
    };
    // The first slot with the same name in the current language wins, whatever the row of the
    // skill is.
    auto own = std::ranges::find_if(m_aDefenseSkill, isIt);
    return own == m_aDefenseSkill.end() ? -1 : static_cast<int>(own - m_aDefenseSkill.begin());
}

void InitDefenseSkillCoolTime() {
    for (SKILL& skill : m_aDefenseSkill) skill.fCooltime = 0;
}

}

void Cmd_DD_Open() {
    if (!Stage::TellIfClosed(eStageType::DefenseDungeon)) UIMgr::Show(eUI::DefenseDungeon);
}
void Cmd_DD_Enter() { DefenseDungeon::EnterDefense(); }
void Cmd_DD_Select(int nRow) { DefenseDungeon::ProcClickDefense(nRow); }
