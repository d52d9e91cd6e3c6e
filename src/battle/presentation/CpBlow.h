#pragma once

#include "platform/scene/Object.h"

// The arrow that shows for a moment who strikes whom. It lies in front of everybody and goes along with both.
// Each side has one at a time: more would cover the fight, and each other. Below it in the effect's template
// are its way, which is 1 long and is stretched, and its head.

class CUnit;

class CpBlow : public Component {
public:
    static void Show(const Ref<CUnit>& actor, const Ref<CUnit>& target);
    // Whether an arrow leads from or to him now.
    static bool Involves(const Ref<CUnit>& unit);

    // After the camera and the figures have moved.
    static constexpr int Order = 1;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnAfterUpdate() override;

private:
    static bool MakeWayFor(const CUnit& actor);

    Ref<CUnit> m_actor, m_target;
    float m_fStart = 0; // game time
};
