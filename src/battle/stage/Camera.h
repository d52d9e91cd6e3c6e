#pragma once

#include "battle/presentation/CCamera.h"
#include "platform/render/Lighting.h"

// How a stage is looked at. Each kind of stage has its style, which the player can change; a style is a place
// that goes along with the party, a turn and a field of view.

// The settings keep their numbers.
enum class eBattleCameraStyle {
    Side_Near,
    Side_Far,
    Quarter_0,
    Quarter_1,
    Quarter_2,
    Quarter_3,
    Quarter_4,
    Top_0,
    EndlessDungeon_Battle,
    EndlessDungeon_Explore,
    EndlessDungeon_Highlight,
    EndlessDungeon_Summon,
    EndlessDungeon_End,
    BattleArena_Battle1,
    BattleArena_Battle2,
    BattleArena_Battle3,
    BattleArena_Battle4,
    BattleArena_Battle5,
    TrialTower_0,
    TrialTower_1,
    TrialTower_2,
    TrialTower_Start,
    HallOfHeros_0,
    HallOfHeros_1,
    GuildRaid,
    DefenseDungeon,
    AreaSkill,
    CNT
};

namespace Stage {

eBattleCameraStyle CurBCamStyle();
inline eBattleCameraStyle m_eBCamStyle_Normal = eBattleCameraStyle::Side_Near;
// In arenas the player's own style comes with the fight.
inline eBattleCameraStyle m_eBCamStyle_BattleArena = eBattleCameraStyle::BattleArena_Battle1;
inline eBattleCameraStyle m_eBCamStyle_BattleArenaLoad = eBattleCameraStyle::BattleArena_Battle1;

Vec3 GetCamPos(eBattleCameraStyle camStyle = CurBCamStyle());
Quat GetCamRotate(eBattleCameraStyle camStyle = CurBCamStyle());
float GetCamFOV(eBattleCameraStyle camStyle = CurBCamStyle()); // degrees
// For close-ups.
Vec3 GetCamZoomInPos(const Vec3& actorPos, eBattleCameraStyle camStyle);
Vec3 GetCamZoomOutPos(eBattleCameraStyle camStyle);
float ExplorationPoint();      // the x from which all these count
inline float m_fCamStartX = 0; // before the party's first step

// What the player has chosen.
void Save();
void Load();
void ProcChangeBattleCamera();

void Enter_SetCamera(); // with the light of the place
void InitActorCamera(); // anew, in the current style
// There at once; from a view that is so many times as wide it closes in.
void ShowStyle(eBattleCameraStyle camStyle, float fWider = 1);
void ProcHideObject(); // what stands in the way of it

void ChangeToExploreCamera();
void ChangeToBattleCamera();
void ChangeToAreaSkillCamera();
void ChangeFromAreaSkillToBattleCamera();

// A raid's boss is looked at from one of two places.
struct View {
    Vec3 pos, turn; // in degrees
};
inline constexpr View BossOnGround{{3.2f, 4.2f, 8.4f}, {15.4f, 216.4f, 357.4f}};
inline constexpr View BossInAir{{6.5f, 2.2f, 3.4f}, {352.8f, 253.7f, 0.8f}};
void ProcAnimateCamera_Takedown();
void ProcAnimateCamera_Takeoff();

// The light of the place as it was on entering: Lighting darkens it for a while, ShowLightmaps(true) brings
// it back.
inline std::optional<Color> m_aSceneLightmapData;
inline Color m_SceneAmbientLight;

// Goes to where both sides meet; false while one of them isn't there.
bool Update_SetMeetPos();
// Keep everybody in view, a step a frame. The second looks from a direction.
inline bool m_bAutoCamera = false;
void InitAutoForcusCameraValue();
void Update_AutoForcusOnBattle();
void Update_AutoForcusOnUnit(const Vec3& camPos = {10, 10.78f, 4.45f}, float fCamSpeed = 5,
                             bool bDieUnit = false);

// Both wait unseen: the performance with which arenas and raids begin, and the roar of a raid's boss.
inline Ref<Object> m_goDirectCam, m_goRaidEffect;
inline bool m_bEndlessEnd = false;  // a floor has been finished, and the camera looks back once
inline Vec3 m_vDefenseCameraSet{0}; // the middle of all units

}
