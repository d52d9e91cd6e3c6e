#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"

// What the results of all kinds of battles have in common.

namespace Result {

// In the language of the player: "Img_BattleWin" and the like.
void ShowTitle(const Ref<Picture>& title, std::string_view strName);
void PlayVictory();
void PlayDefeat();

// In ten steps, as soon as the label is shown; strText stands before the number.
void CountUp(const Ref<Label>& label, const std::string& strText, int nValue);

// A button that is grey can't be pressed.
void SetReady(const Ref<Sprite>& button, bool bReady);
inline constexpr Vec3 FourButtons[] = {{-283, -295, -2}, {-94, -295, -2}, {96, -295, -2}, {290, -295, -2}};
inline constexpr Vec3 ThreeButtons[] = {{-193, -251, -2}, {7, -251, -2}, {207, -251, -2}};
void ShowAt(const Ref<Object>& button, const Vec3& place);

}
