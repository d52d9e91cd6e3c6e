#pragma once

#include "platform/scene/Object.h"

// The bar above the head of who fights: health, buffs, and what it says. Twelve are made ahead and go from
// one unit to the next.

class CUnit;
struct CBuff;

class HeadInfo : public Component {
public:
    // Once, when the game starts.
    static void Init();

    // For units in battles. None when there is no interface.
    static Ref<HeadInfo> InitHeadInfo(const Ref<CUnit>& Unit);
    static void Delete(const Ref<HeadInfo>& headInfo);
    // Of those that nobody has.
    static void SetScaleAllHeadInfo(float fScale);

    void Show(bool bShow);
    void SetScale(float fScale);
    void ProcMent(std::string_view strMent, float fDelay); // seconds
    void UpdateUI_BuffDebuff();
    // The name of one that has just been laid.
    void UpdateUI_BuffDebuffAlram(const CBuff& AddBuff);

    void OnAfterUpdate() override;
};
