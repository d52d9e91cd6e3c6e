#pragma once

#include "battle/units/CUnit.h"
#include "platform/ui/Sprite.h"

// A number above somebody in a battle, whose digits pop in one after the other. Units show theirs by
// CUnit::ProcDamageFont.

class CpUI_DamageFont : public Component {
public:
    static void Show(eDmgType dt, const Ref<CUnit>& target, int nDmg, bool bCri);

    Array<Ref<Sprite>, 6> m_usNumber;
    Ref<Sprite> m_usEffect; // before what the special gauge gains
    FIELDS(m_usNumber, m_usEffect)

private:
    void Set_DamageSprName(eDmgType dt, const std::string& strDigits, bool bCri);
    void Set_Animation(std::size_t nDigits);
};
