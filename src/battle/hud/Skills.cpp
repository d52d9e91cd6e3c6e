/*
 * Keeps the heroes' rows, the skill buttons and the switches of the battle screen in step with the
 * fight. UpdateUI_Skill assigns the allies to rows, and RowOf finds a row again by its unit, which
 * is how news about a unit reaches the right icon. Methods that work through m_This do nothing
 * while it is null. For a reserved skill, UpdateUI_ReserveSkill marks its icon,
 * ProcSkillReserveComplete fades its button in and ProcReleaseSkillReserve puts both away. The
 * defence dungeon shows skills of its own in place of the rows.
 */
#include "battle/CpUI_Battle.h"
#include "battle/Stage.h"
#include "battle/hud/CpUI_Battle_Unit.h"
#include "battle/presentation/CpUI_SkillHighlight.h"
#include "battle/presentation/EffectMgr.h"
#include "battle/stage/SkillReserve.h"
#include "battle/stage/Speed.h"
#include "battle/units/UnitMgr.h"
#include "data/tables/DefenseDungeonTbl.h"
#include "modes/DefenseDungeon.h"
#include "modes/Labyrinth.h"
#include "modes/RealTimeRaid.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "ui/CpTweenCmd.h"

// The heroes on the battle screen, what the player can do with them, and the switches beside them.

namespace {

void ShowSwitch(const Ref<Sprite>& button, const Ref<Object>& effect, std::string_view strName, bool bOn) {
    button->SetPicture(fmt::format("Btn_{}_{}", strName, bOn ? 1 : 0));
    effect->SetActive(bOn);
}

// From the fourth stage of the first area on.
bool HasAutoSkill() {
    // FourthStage is an index from zero, so the list needs more than three entries before it may
    // be read.
    constexpr int FirstArea = 1, FourthStage = 3;
    Shared<CArea> area = User::GetArea(FirstArea);
    return area && area->aStage.size() > FourthStage && area->aStage[FourthStage]->bUnlock;
}

}

Ref<CpUI_Battle_Unit> CpUI_Battle::RowOf(const Ref<CUnit>& unit) const {
    // The test of unit matters: a null unit would otherwise match a row whose m_Unit is null as
    // well.
    auto row = std::ranges::find_if(m_aUnit, [&](auto& hero) { return unit && hero->m_Unit == unit; });
    return row == m_aUnit.end() ? nullptr : *row;
}

void CpUI_Battle::UpdateUI_Skill() {
    eStageType type = Stage::StageType();
    // UpdateUI_DefenseSkill hides the rows in this mode; filling them here would bring them back.
    if (type == eStageType::DefenseDungeon) return;
    bool bRaid = type == eStageType::RealTimeRaid;
    if (std::exchange(m_bFirstFight, false))
        for (const Ref<CpUI_Battle_Unit>& row : m_aUnit) row->SetActive(false);

    std::size_t nRow = 0;
    // i counts the allies and nRow the rows filled so far. Pets and unknown units use up no row: a
    // hero, a pet and a hero fill rows 0 and 1 but are passed on as allies 0 and 2. In a real-time
    // raid m_aUnit_RTR needs as many rows as this loop can fill.
    for (int i = 0; i < UnitMgr::GetAllyCnt() && nRow < m_aUnit.size(); ++i) {
        Ref<CUnit> ally = UnitMgr::GetAllyAt(i);
        if (!IsKnown(ally) || ally->IsPet()) continue;
        bool bOwn = true;
        if (bRaid) {
            std::string strName;
            if (int nPlace = static_cast<int>(ally->m_ePartyPos);
                nPlace < std::ssize(RealTimeRaid::m_aMember))
                strName = ToText(RealTimeRaid::m_aMember[nPlace].m_Data.szName);
            // Only the player's own hero gets a full row; the others appear in m_aUnit_RTR alone.
            // The row's number is kept for SetPlayerInfoPos.
            bOwn = strName == User::GameID;
            if (bOwn) m_nPlayerNum = static_cast<int>(nRow);
            m_aUnit_RTR[nRow]->ShowPlayer(ally, strName);
        }
        if (bOwn)
            m_aUnit[nRow]->ShowHero(ally, i);
        else
            m_aUnit[nRow]->SetActive(false);
        ++nRow;
    }
    for (std::size_t i = nRow; i < m_aUnit.size(); ++i) m_aUnit[i]->SetActive(false);
    m_nMemberCnt = bRaid ? 1 : static_cast<int>(nRow);
    UpdateUI_ComboSkill();
}

void CpUI_Battle::UpdateSpecialGage(const Ref<CUnit>& unit) {
    if (!m_This || !unit) return;
    if (Ref<CpUI_Battle_Unit> row = m_This->RowOf(unit); row && row->UpdateSpecialGage())
        EffectMgr::CreateUIEffect("UI_SkillSlot_Special_cast", &row->m_CpUI_SkillIcon.back()->Owner());
    // In a real-time raid the same unit has a second row, which is brought up to date without an
    // effect.
    if (Stage::StageType() == eStageType::RealTimeRaid)
        for (const Ref<CpUI_Battle_Unit>& row : m_This->m_aUnit_RTR)
            if (row->m_Unit == unit) row->UpdateSpecialGage();
    m_This->UpdateUI_Skill();
}

void CpUI_Battle::ProcCooltimeComplete(const Ref<CUnit>& unit, int bySkillIdx, bool bGlobal) {
    Ref<CpUI_Battle_Unit> row = m_This ? m_This->RowOf(unit) : nullptr;
    if (Ref<CpUI_SkillIcon> icon = row ? row->IconOf(bySkillIdx) : nullptr)
        EffectMgr::CreateUIEffect(bGlobal ? "UI_SkillSlot_GTime_Cmplt" : "UI_SkillSlot_CTime_Cmplt",
                                  &icon->Owner());
}

// All together

void CpUI_Battle::UpdateUI_ComboSkill() {
    constexpr int Fewest = 2, Most = 6;
    int nReady = CpUI_SkillHighlight::Get_ComboCount();
    m_goComboSkill->SetActive(nReady >= Fewest && Stage::StageType() != eStageType::RealTimeRaid);
    // Two ready skills take Icon_SkPro0, six or more Icon_SkPro4. Below two the number would be
    // negative, so the old picture stays, out of sight.
    if (nReady >= Fewest)
        ShowPicture(m_utComboIcon, "UITexture_Icon_Etc",
                    fmt::format("Icon_SkPro{}", std::min(nReady, Most) - Fewest));
}

// The skill that waits for its moment

void CpUI_Battle::UpdateUI_ReserveSkill(const Ref<CUnit>& unit, int nSkillIdx) {
    Ref<CpUI_Battle_Unit> row = m_This ? m_This->RowOf(unit) : nullptr;
    if (!row) return;
    // The world position is used because the mark and the icon need not share a parent. If the
    // icon is not found, the mark still appears, where it last stood.
    if (Ref<CpUI_SkillIcon> icon = row->IconOf(nSkillIdx))
        m_This->m_SkillReserve->SetWorldPosition(icon->m_utSkill_Icon->Owner().WorldPosition());
    bool bChosen = !Stage::m_SkillReserve.targetList.empty();
    m_This->m_SkillReserve_Ready->SetActive(!bChosen);
    m_This->m_SkillReserve_Complete->SetActive(bChosen);
    m_This->m_SkillReserve->SetActive(true);
}

void CpUI_Battle::ProcSkillReserveComplete() {
    constexpr float Duration = 0.2f;
    if (!m_This) return;
    m_This->m_goReserveSkillEffect_KR->SetActive(CurLanguage == eLanguage::KR);
    m_This->m_goReserveSkillEffect_JP->SetActive(CurLanguage == eLanguage::JP);
    m_This->m_goReserveSkillEffect_EN->SetActive(CurLanguage != eLanguage::KR &&
                                                 CurLanguage != eLanguage::JP);
    if (Stage::m_SkillReserve.IsValid()) {
        ShowPicture(m_This->m_utReserveSkillIcon, "UITexture_Icon_Skill",
                    Stage::m_SkillReserve.skillTbl->icon);
        constexpr float BelowReplay = -110; // the switch and its name
        // ShowParts and UpdateUI_AutoReplay decide whether the replay switch is there; the
        // reserved skill moves down by 110 only to make room for it.
        bool bReplay = m_This->m_goAutoReplayRoot->IsActiveSelf();
        m_This->m_goReserveSkillPos->SetPosition({585, bReplay ? BelowReplay : 0, 0});
        // The tween is given only its end, so the double size has to be set first for the icon to
        // shrink into place.
        m_This->m_goReserveSkillPos->SetScale(2);
        CpTweenCmd::Scale(m_This->m_goReserveSkillPos, Duration, Vec3(1), 0, Curve::EaseIn);
    }
    m_This->m_goReserveSkill_Btn->SetActive(true);
    m_This->m_upReserveSkill->SetAlpha(0);
    CpTweenCmd::Alpha(m_This->m_upReserveSkill, Duration, 1);
}

void CpUI_Battle::ProcReleaseSkillReserve() {
    if (!m_This) return;
    for (const Ref<Object>& part : {m_This->m_goReserveSkillEffect_KR, m_This->m_goReserveSkillEffect_JP,
                                    m_This->m_goReserveSkillEffect_EN, m_This->m_goReserveSkill_Btn,
                                    m_This->m_SkillReserve, m_This->m_SkillSlotToolTip})
        part->SetActive(false);
    CpTweenCmd::Alpha(m_This->m_upReserveSkill, 0.1f, 0);
}

void CpUI_Battle::Update_ReserveCoolTime() {
    const CSkillReserve& reserve = Stage::m_SkillReserve;
    if (!reserve.IsValid() || !IsLive(reserve.actor)) return;
    // fCooltime is here the moment at which the skill is ready again: 42 at time 40 leaves 2
    // seconds. The defence dungeon's skills hold the seconds left instead.
    const SKILL& skill = reserve.actor->Skill()[reserve.nSkillIdx];
    ShowCooltime(m_usReserveSkillIconMask, m_ulReserveSkillCooltime, skill.fCooltime - Clock::Time(),
                 skill.fTotalCooltime);
}

// The player's own skills in the defence dungeon

void CpUI_Battle::UpdateUI_DefenseSkill() {
    Row<CDefenseDungeonData> dungeon = Stage::StageType() == eStageType::DefenseDungeon
                                           ? DefenseDungeonTbl::GetData(Stage::m_Stage->code)
                                           : nullptr;
    if (!dungeon) return;
    for (const Ref<CpUI_Battle_Unit>& row : m_aUnit) row->SetActive(false);
    // The dungeon's row must have a code for each of these icons. A code that leads to no skill
    // hides its icon.
    for (std::size_t i = 0; i < m_DefenseSkill.size(); ++i) {
        Row<CSkillData> skill = SkillTbl::GetData(dungeon->aSkillCode[i]);
        m_DefenseSkill[i]->SetActive(static_cast<bool>(skill));
        if (skill) m_DefenseSkill[i]->SetSkill(nullptr, skill);
    }
}

// Besides showing the time this also runs it down, through a reference to the shared skills. It
// has to be called once a frame; a second call would let them recover twice as fast.
void CpUI_Battle::Update_DefenseSkillCoolTime() {
    for (std::size_t i = 0; i < m_DefenseSkill.size(); ++i) {
        SKILL& skill = DefenseDungeon::m_aDefenseSkill[i];
        if (!skill.IsValid()) continue;
        skill.fCooltime = std::max(0.0f, skill.fCooltime - Clock::Delta());
        m_DefenseSkill[i]->ShowCooltime(skill.fCooltime, skill.fTotalCooltime);
    }
}

// The switches

void CpUI_Battle::UpdateUI_AutoSkill() {
    if (!m_This) return;
    // In the defence dungeon an unlocked switch is not touched, since ShowParts hides it there.
    // For the other stages the table leaves the choice to this method.
    if (!HasAutoSkill())
        m_This->m_goAutoRoot->SetActive(false);
    else if (Stage::StageType() != eStageType::DefenseDungeon)
        m_This->m_goAutoRoot->SetActive(true);
    ShowSwitch(m_This->m_btnAuto, m_This->m_goAutoEffect, "AutoBattle", User::bAutoSkill);
}

void CpUI_Battle::UpdateUI_AllSelect() {
    if (!m_This) return;
    bool bDefense = Stage::StageType() == eStageType::DefenseDungeon;
    m_This->m_goAllSelect->SetActive(bDefense);
    if (bDefense)
        ShowSwitch(m_This->m_usAllSelect, m_This->m_AllSelectEffect, "AllSelect",
                   Stage::m_eSelectUnit == Stage::eSelectUnit::All);
}

void CpUI_Battle::UpdateUI_DoubleSpeed() {
    if (!m_This) return;
    m_This->m_goDoubleSpeedRoot->SetActive(Stage::HasDoubleSpeed());
    ShowSwitch(m_This->m_usDoubleSpeed, m_This->m_goDoubleSpeedEffect, "FastBattle", Stage::IsDoubleSpeed());
}

// A labyrinth's floor can be repeated when it has been won before.
void CpUI_Battle::UpdateUI_AutoReplay() {
    if (!m_This) return;
    const auto& cleared = User::data.labyrinth_clear_data;
    auto nDungeon = static_cast<std::size_t>(Labyrinth::m_nCurDungeonType);
    // With 5 floors cleared, a current floor of 4 passes and 5 does not; a dungeon type beyond the
    // list counts as not cleared. ShowParts switches this root on for a labyrinth, so this has to
    // run after it for the hiding to last.
    if (Stage::StageType() == eStageType::Labyrinth &&
        (nDungeon >= cleared.size() || Labyrinth::m_nCurFloor >= cleared[nDungeon]))
        return m_This->m_goAutoReplayRoot->SetActive(false);
    ShowSwitch(m_This->m_btnAutoReplay, m_This->m_goAutoReplayEffect, "AutoRestart", User::bAutoReplay);
}
