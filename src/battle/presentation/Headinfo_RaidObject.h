#pragma once

#include "platform/scene/Object.h"

// The bar above a siege object of a raid: its energy.

class CUnit;

class Headinfo_RaidObject : public Component {
public:
    // None when there is no interface.
    static Ref<Headinfo_RaidObject> InitHeadInfo(const Ref<CUnit>& Unit);
    void ShowSelect(bool bShow);

    void OnAfterUpdate() override;
};
