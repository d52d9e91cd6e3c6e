/*
 * Writes the captions of the menu, the player's two energies and the mark of a kingdom into
 * widgets that the caller hands over. It keeps nothing itself; the energies are read from
 * User::data at each call.
 */
#include "world/PlayerSigns.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "player/User.h"

// With 30 of 120 the text reads 30/120, and the gauge gets what ShareOf makes of the two.
static void Show(const Ref<Label>& text, const Ref<Sprite>& gauge, int nNow, int nMost) {
    text->SetText(fmt::format("{}/{}", nNow, nMost));
    gauge->SetFillAmount(ShareOf(static_cast<float>(nNow), static_cast<float>(nMost)));
}

namespace PlayerSigns {

void ShowMenu(const Ref<Label>& unit, const Ref<Label>& party, const Ref<Label>& shop,
              const Ref<Label>& friends) {
    Utility::SetTextWithFont(unit, KW::Get("STR_MENU_UNIT"));
    Utility::SetTextWithFont(party, KW::Get("STR_MENU_PARTYORGANIZE"));
    Utility::SetTextWithFont(shop, KW::Get("STR_MENU_STORE"));
    Utility::SetTextWithFont(friends, KW::Get("STR_MENU_FRIEND"));
}

void ShowSp(const Ref<Label>& text, const Ref<Sprite>& gauge) {
    Show(text, gauge, User::data.nSp, User::data.nSpMax);
}
void ShowAp(const Ref<Label>& text, const Ref<Sprite>& gauge) {
    Show(text, gauge, User::data.nAp, User::data.nApMax);
}

void ShowKingdom(const Ref<Sprite>& mark, bool bOstmar) {
    mark->SetPicture(bOstmar ? "Img_Mark_Ostmar" : "Img_Mark_Velmora");
    // Comes after the picture is set, since the size is taken from that picture.
    mark->SetNaturalSize();
}

}
