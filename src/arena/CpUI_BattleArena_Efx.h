#pragma once

#include "net/protocol/Data.h"
#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"

// Celebrates a better class in the arena: the old badge bursts, the new one takes its place, and a touch
// brings the reward. BattleArena::ArenaClassUp plays both halves.

class CpUI_BattleArena_Efx : public Component {
public:
    // Also before the new badge appears.
    static bool IsShow() { return static_cast<bool>(m_This); }

    // The new class has a name and waits for a touch.
    void Play_ClassUp(eBA_Class type, bool bAfter);

    void OnUpdate() override;
    void OnDestroyed() override;

    Ref<Picture> m_MeshIcon, m_MeshWhite; // the badge, and the light on it
    Ref<Label> m_ulName, m_ulDesc;
    FIELDS(m_MeshIcon, m_MeshWhite, m_ulName, m_ulDesc)

private:
    static inline Ref<CpUI_BattleArena_Efx> m_This;

    bool m_bWaits = false;
};
