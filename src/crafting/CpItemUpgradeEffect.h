#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Sprite.h"

// The older way to show how enhancing has ended: lamps light up one by one, the last one flickers, and then
// it has worked or not. It covers CpUI_ItemUpgrade, and a touch leads back to that.

class CpItemUpgradeEffect : public Component {
public:
    void Start_Efx(bool bResult, std::string_view strOpt);

    Array<Ref<Object>, 5> m_aLamp;   // from below
    Array<Ref<Object>, 3> m_aRotate; // wheels
    Ref<Object> m_goLeft, m_goRight; // strike each other
    Ref<Object> m_goHit, m_goUpgrade;
    Ref<Object> m_goResult;
    Ref<Sprite> m_usResultIcon;
    Ref<Label> m_ulOption;
    Ref<Object> m_bcTouchBox; // keeps touches from the window, and in the end leads back to it
    FIELDS(m_aLamp, m_aRotate, m_goLeft, m_goRight, m_goHit, m_goUpgrade, m_goResult, m_usResultIcon,
           m_ulOption, m_bcTouchBox)

private:
    void Init();
    Task Play(bool bResult, std::string strOpt);
    void Strike() const;
    // How long it takes.
    float LightLamps(bool bResult) const;
    void DarkenLamps() const;
    void ShowResult(bool bResult, std::string_view strOpt) const;

    Task m_Play;
};
