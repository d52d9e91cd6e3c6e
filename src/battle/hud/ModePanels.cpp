/*
 * Fills the panels that belong to one mode: the match of several sets, the endless dungeon, the
 * guild raid and the raid. Each UpdateUI writes what holds for a while, such as names and lamps,
 * and OnUpdate or OnAfterUpdate writes what runs, such as clocks and health. The values come
 * straight from Stage and its units and are not kept here, except that the trailing health bar
 * goes on from its own last fill.
 */
#include "battle/hud/ModePanels.h"

#include "arena/BattleArena.h"
#include "battle/hud/CpUI_SkillIcon.h"
#include "battle/stage/Defense.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/stage/SetMatch.h"
#include "core/Def.h"
#include "core/Utility.h"
#include "platform/base/Date.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "ui/Figures.h"

REGISTER(CpUI_SetMatch)
REGISTER(CpUI_EndlessDungeonInfo)
REGISTER(CpUI_GuildRaidInfo)
REGISTER(CpUI_RaidInfo)

namespace {

// Lamps stand below the names, the first party's at these places.
struct Lamps {
    Vec2 ally, enemy;
    float fStep; // towards the middle
};
constexpr float LampHeight = 590;
constexpr int PartiesInWar = 3;
// With three parties both modes use the same places in opposite order. In the arena the player's
// lamps go 120, 145, 170 and the other side's 777, 752, 727. In a guild war they begin at 170 and
// 727 and go outwards, since the step is negative.
constexpr Lamps arenaLamps{{120, LampHeight}, {777, LampHeight}, 25};
constexpr Lamps guildWarLamps{{170, LampHeight}, {727, LampHeight}, -25};

// nFighting is the index of the party now in the fight, so the ones before it have lost: with 1,
// lamp 0 is off and the rest are on. Lamps from nParties on are hidden, and no more can be shown
// than the array holds.
void ShowLamps(CpUI_SetMatch::CSide& side, int nParties, int nFighting, Vec2 first, float fStep) {
    for (int i = 0; i < std::ssize(side.m_usLamp); ++i) {
        Sprite& lamp = *side.m_usLamp[i];
        lamp.SetActive(i < nParties);
        lamp.SetPicture(i < nFighting ? "Img_Teamlamp_off" : "Img_Teamlamp_on");
        lamp.Owner().SetPosition(Vec3(first.x + static_cast<float>(i) * fStep, first.y, 0));
    }
}

// A loss is seen for a moment, what has been healed is there at once.
void ShowHealth(CpUI_SetMatch::CSide& side, eUnitType type) {
    constexpr float PerSecond = 0.7f;
    float fHealth = ShareOf(Stage::GetTotalCurHp(type), Stage::GetTotalMaxHp(type));
    side.m_HPGage->SetFillAmount(fHealth);
    // The bar behind sinks by 0.7 of its length a second, so a fall from full to 0.3 takes one
    // second. The maximum stops it at the real health and lifts it at once after healing.
    side.m_HPGageAfter->SetFillAmount(
        std::max(fHealth, side.m_HPGageAfter->FillAmount() - PerSecond * Clock::Delta()));
}

std::string MinutesAndSeconds(std::string_view strFormat, float fSeconds) {
    Duration time(fSeconds);
    return Format(strFormat, time.minutes, time.seconds);
}

}

void CpUI_SetMatch::UpdateUI() {
    const CSetMatch& match = Stage::m_SetMatch;
    CSide &ally = m_aSide[0], &enemy = m_aSide[1];
    ally.m_UnitIcon->UpdateUI(User::GetCurPartyLeader(eParty::BattleArena), true, true, true);
    ally.m_ulName->SetText(ToText(User::data.chName));
    Shared<CPartyInfo::CParty> party = match.Enemy ? match.Enemy->m_Party.CurParty() : nullptr;
    // Without an enemy, a party or a leader with his table row, the other side keeps what it
    // showed before.
    if (Shared<CUnitInfo> leader = party ? party->Leader() : nullptr; leader && leader->tbl) {
        enemy.m_UnitIcon->UpdateUI(leader, true, true, true);
        enemy.m_ulName->SetText(match.Enemy->strName);
    }

    bool bWar = Stage::StageType() == eStageType::GuildWar;
    int nParties = bWar ? PartiesInWar : BattleArena::PartyCnt;
    const Lamps& lamps = bWar ? guildWarLamps : arenaLamps;
    ShowLamps(ally, nParties, match.nAllyPartyIdx, lamps.ally, lamps.fStep);
    ShowLamps(enemy, nParties, match.nEnemyPartyIdx, lamps.enemy, -lamps.fStep);
    ShowPicture(m_utRound, "UITexture_Icon_Etc",
                fmt::format("Img_VS_0{}", nParties <= 1 ? 0 : match.nCurSet + 1));
}

void CpUI_SetMatch::OnUpdate() {
    constexpr int Soon = 10;
    ShowHealth(m_aSide[0], eUnitType::Ally);
    ShowHealth(m_aSide[1], eUnitType::Enemy);
    // The health bars above follow the fight in every state, the clock only in this one.
    if (Stage::m_eTimeOverState != Stage::eTimeOverState::Battle) return;
    int nLeft = std::max(0, ToWhole<int>(Stage::m_fTimeOverCount));
    m_ulArenaBattleTime->SetTint(nLeft <= Soon ? Color{1, 0, 0, 1} : Color{1, 1, 1, 1});
    m_ulArenaBattleTime->SetText(MinutesAndSeconds("{0:00}:{1:00}", static_cast<float>(nLeft)));
}

void CpUI_EndlessDungeonInfo::UpdateUI() {
    constexpr int FloorsToBoss = 5;
    // Every fifth floor is a boss's: floor 7 becomes "2-2", while floor 10 leaves no remainder and
    // reads "Boss".
    int nFloor = Stage::m_Stage->tbl->wIdx, nLast = nFloor % FloorsToBoss;
    std::string strIndex = nLast ? fmt::format("{}-{}", nFloor / FloorsToBoss + 1, nLast) : "Boss";
    Utility::SetTextWithFont(m_ulEndlessDungeon_StageIndex, strIndex);
    Utility::SetTextWithFont(m_ulEndlessDungeon_StageName, Stage::m_Stage->tbl->Name[CurLanguage]);
    Utility::SetLabelPos_Auto(Alignment::Left, m_ulEndlessDungeon_StageIndex, m_ulEndlessDungeon_StageName,
                              -10);
    m_ulEndlessDungeon_StageGold->SetText(ToText(Stage::m_nAccmulateGoldInStage, "n0"));
}

void CpUI_EndlessDungeonInfo::OnUpdate() {
    m_ulEndlessDungeon_StageScore->SetText(
        MinutesAndSeconds("{0:00} : {1:00}", Stage::m_EndlessDungeonClock.Seconds()));
}

// What the fight has taken so far.
void CpUI_GuildRaidInfo::UpdateUI() {
    Duration taken(Stage::m_GuildRaidClock.Seconds());
    m_ulGuildRaid_StageTime->SetText(
        Format("{0:00} : {1:00} : {2:00}", taken.minutes, taken.seconds, taken.milliseconds));
}

// While it lasts, what is left of its time. Only the hundredths count up.
void CpUI_GuildRaidInfo::OnUpdate() {
    constexpr auto fAll = static_cast<float>(Def::GUILD_RAID_TIME);
    // Once the clock stands, the text belongs to UpdateUI, which shows the time taken; going on
    // here would write over it.
    if (!Stage::m_GuildRaidClock.IsRunning()) return;
    float fTaken = Stage::m_GuildRaidClock.Seconds();
    Duration left(std::max(0.0f, fAll - fTaken));
    // With 180 seconds in all and 12.34 taken, 167.66 are left: this shows 2 minutes, 47 seconds
    // and the 34 of the time taken.
    m_ulGuildRaid_StageTime->SetText(
        Format("{0:00} : {1:00} : {2:00}", left.minutes, left.seconds, Duration(fTaken).milliseconds / 10));
    m_ulGuildRaid_StagePoint->SetText(ToText(Stage::m_nAllyAccuDamage, "n0"));
}

void CpUI_RaidInfo::UpdateUI() {
    bool bKnown = IsKnown(Stage::RaidBoss);
    m_Raid_Boss_Name->SetActive(bKnown);
    if (!bKnown) return;
    const CUnitInfo& boss = *Stage::RaidBoss->m_UnitInfo;
    Utility::SetTextWithFont(m_Raid_Boss_Name,
                             fmt::format("{} {}", AtLevel(boss.data.byLevel), boss.tbl->aName[CurLanguage]));
}

void CpUI_RaidInfo::OnAfterUpdate() {
    // A greatest health of zero gives no share to show, so the gauge and its text then stay as
    // they were.
    if (const Ref<CUnit>& boss = Stage::RaidBoss; IsKnown(boss) && boss->MaxHealth() > 0) {
        m_Raid_Boss_Gage->SetFillAmount(boss->HealthShare());
        m_Raid_Boss_GageValue->SetText(
            fmt::format("{} / {}", ToText(boss->m_nCurHealth, "n0"), ToText(boss->MaxHealth(), "n0")));
    }
    auto show = [](CUIRaidObj& object, const Ref<CUnit>& unit) {
        // A unit that is missing or carries no raid data hides its whole panel, and the lines
        // after the return may count on both.
        bool bThere = unit && unit->m_RaidObjectInfo;
        object.m_goObject->SetActive(bThere);
        if (!bThere) return;
        const CRaidObjectInfo& info = *unit->m_RaidObjectInfo;
        float fEnergy = ShareOf(info.nCurEnergy, info.nMaxEnergy);
        object.gage->SetFillAmount(fEnergy);
        object.gage_value->SetText(fmt::format("{} %", ToWhole<int>(fEnergy * 100)));
        for (const Ref<Object>& ready : object.m_goReady) ready->SetActive(fEnergy >= 1);
    };
    show(m_aObject[0], Stage::Balista);
    show(m_aObject[1], Stage::Blocker);
}
