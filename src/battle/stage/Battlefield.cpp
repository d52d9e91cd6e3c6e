/*
 * Works out where units stand and where they come from. Fixed tables give each place in the party
 * an x and a z, chosen by side and kind of stage, and the distance the party has come is taken off
 * x. GetCreatePos builds on GetBattlePos.
 */
#include "battle/stage/Battlefield.h"

#include "battle/Stage.h"
#include "battle/stage/Defense.h"

namespace {

using Places = std::array<Vec2, 6>; // x and z, by ePartyPos

constexpr Places Allies{{{1, -0.9f}, {1.5f, 0.9f}, {2.8f, -1.6f}, {2.2f, 0}, {2.8f, 1.6f}, {2.2f, 1.8f}}};
constexpr Places EndlessAllies{{{1, -0.9f}, {1, 0.9f}, {2.8f, -1.6f}, {2.2f, 0}, {2.8f, 1.6f}, {2.2f, 1.8f}}};
constexpr Places GuildRaidAllies{{{2, -1.5f}, {2, 1.5f}, {5, -2}, {4, 0}, {3.8f, 2}, {3.2f, 2.2f}}};
constexpr Places RealTimeRaidAllies{
    {{-1, -0.5f}, {1, -0.5f}, {0, -1.5f}, {-1.5f, -2}, {1.5f, -2}, {2.2f, -2.5f}}};

constexpr Places Enemies{
    {{-1.5f, 0.9f}, {-1, -0.9f}, {-2.8f, 1.6f}, {-2.2f, 0}, {-2.8f, -1.6f}, {-2.2f, 1.8f}}};
constexpr Places FarEnemies{
    {{-2, 0.9f}, {-2, -0.9f}, {-3.3f, 1.6f}, {-2.7f, 0}, {-3.3f, -1.6f}, {-2.7f, 1.8f}}};

const Places& AllyPlaces(eStageType type) {
    switch (type) {
    case eStageType::EndlessDungeon: return EndlessAllies;
    case eStageType::GuildRaid: return GuildRaidAllies;
    case eStageType::RealTimeRaid: return RealTimeRaidAllies;
    default: return Allies;
    }
}

const Places& EnemyPlaces(eStageType type) {
    bool bFar = type == eStageType::TrialTower || type == eStageType::EndlessDungeon;
    return bFar ? FarEnemies : Enemies;
}

}

Vec3 Stage::GetBattlePos(eUnitType eType, ePartyPos epos) {
    auto place = static_cast<std::size_t>(epos);
    bool bAlly = eType == eUnitType::Ally;
    // The place is used as an index below, so it is checked against the six entries first.
    if ((!bAlly && eType != eUnitType::Enemy) || place >= Allies.size()) return Vec3(0);
    if (!bAlly && StageType() == eStageType::DefenseDungeon)
        return place < m_RegenPoint.size() ? m_RegenPoint[place].m_vRegenPos : Vec3(0);

    Vec2 pos = (bAlly ? AllyPlaces : EnemyPlaces)(StageType())[place];
    bool bMovesOn = !bAlly || StageType() != eStageType::RealTimeRaid;
    // After a way of 10, the first ally, at x 1 in the usual table, stands at -9. In the real-time
    // raid allies keep their places.
    return {pos.x - (bMovesOn ? m_fCurExploreDist : 0), 0, pos.y};
}

Vec3 Stage::GetCreatePos(eUnitType eType, ePartyPos epos) {
    Vec3 pos = GetBattlePos(eType, epos);
    if (eType != eUnitType::Ally) return pos;
    // Allies appear 5 behind their places, so one who fights at x 1 comes from 6; in the real-time
    // raid they come from 20 lower in z. Enemies appear where they fight.
    return pos + (StageType() == eStageType::RealTimeRaid ? Vec3(0, 0, -20) : Vec3(5, 0, 0));
}
