#pragma once

#include "core/Language.h"
#include "platform/ui/Label.h"

// What all windows do with their texts: the right font, long names that still fit, an icon beside a number.

// What cameras show. The layers of the interface are drawn and touched each above the one before. In the
// world, places lie on Scenery, heroes and effects on Unit.
enum class eLayer { GUI, GUI_MID, GUI_TOP, GUI_TOP_TRAY, GUI_MSGBOX, GUI_TALK, Scenery = 8, Unit = 17 };

namespace Utility {

// Nothing happens for none. Without bCurLanguage it is what a player has typed, and is shown as typed. With
// bUseSystemFont it is shown in the game's own font, otherwise in the label's.
void SetTextWithFont(const Ref<Label>& label, std::string_view str, bool bCurLanguage = true,
                     bool bUseSystemFont = true);

// The language whose font has most of the text's letters; the current one for an empty text.
eLanguage GetLanguage(std::string_view str); // nobody calls it yet
// 0 to 1.
float GetFontHaveGlyphRate(const Ref<Font>& font, std::string_view str);

// Makes a label smaller whose text is wider than fMaxWidth, in both directions or only narrower. 0 means the
// label's own width. One that fits stays as it is.
void ResizeLabel(const Ref<Label>& label, float fMaxWidth = 0);
void ResizeLabel_X(const Ref<Label>& label, float fMaxWidth = 0);
// Makes it flatter; here 0 means its line width.
void ResizeLabel_Y(const Ref<Label>& label, float fMaxWidth = 0); // nobody calls it yet

// The name, or as much of it as fits with "..." behind it. The label shows the whole name until the caller
// sets the result; one with a line width breaks long names itself, and they stay whole. Not called yet.
std::string NameSizeOver(const Ref<Label>& label, std::string_view szName, float fMaxWidth);

// Puts ulTarget beside ulDest. The alignment is that of ulDest: the neighbour of a right-aligned text stands
// on its left.
void SetLabelPos_Auto(Alignment alignment, const Ref<Label>& ulDest, const Ref<Label>& ulTarget,
                      float fCompose);
Vec3 SetLabelPos(Alignment alignment, const Ref<Label>& ulDest, const Ref<Label>& ulTarget, float fDist);
float GetComposeDist(Alignment alignment, const Ref<Label>& ulDest, float fCompose);
// Puts target to the right or left of root, edge to edge with a gap.
void SetWidgetPosFromWidget(Alignment alignment, const Ref<Widget>& root, const Ref<Widget>& target,
                            float fCompose);

// With bChild also for all that is below the object. Nothing happens for none.
void SetLayer(const Ref<Object>& obj, eLayer layer, bool bChild);

// About the vertical axis.
void Rotate_Y(Vec3& vec, float radian); // nobody calls it yet

}
