#pragma once

#include "platform/anim/Clips.h"

// A large thing in a level that moves by itself: it idles, strikes and falls. The one of the endless dungeon
// is told to do so by the dungeon.

enum class eObjectAniType { Idle, Attack, Die, CNT };

class CpSceneObject : public Component {
public:
    enum class eObjectType { EndlessDungeon, ETC1, ETC2, CNT };

    // A strike is followed by idling.
    void Action(eObjectAniType eType);
    eObjectAniType CurAniType() const { return m_CurAniType; }

    // For its clips: an effect where it stands, and a shake of the battle's camera.
    void ActEvent_Effect(const std::string& strEffect);
    void ActEvent_TestMonitorShake(int nType);
    OPERATIONS(ActEvent_Effect, ActEvent_TestMonitorShake)

    void OnCreated() override;

    Ref<Clip> Idle;
    Ref<Clip> Attack;
    Ref<Clip> Die; // without one it idles
    float Speed_Idle = 1;
    float Speed_Attack = 1;
    float Speed_Die = 1;
    eObjectType m_Type = eObjectType::CNT;
    // Where it fires, its head and its middle; the middle stands for missing ones, the thing itself for a
    // missing middle.
    Ref<Object> Dummy_Fire;
    Ref<Object> Dummy_Head;
    Ref<Object> Dummy_Center;
    FIELDS(Idle, Attack, Die, Speed_Idle, Speed_Attack, Speed_Die, m_Type, Dummy_Fire, Dummy_Head,
           Dummy_Center)

private:
    void BeginIdling();

    Ref<ClipPlayer> m_Animation;
    eObjectAniType m_CurAniType = eObjectAniType::Idle;
};
