/*
 * Plays one half of the celebration for a better class. Play_ClassUp dresses the badge, and for
 * the new class also the texts and the command for a touch; OnUpdate lets the touch through once
 * the clip has ended. The halves share m_This, which belongs to the one played last, and only its
 * end brings the tray back.
 */
#include "arena/CpUI_BattleArena_Efx.h"

#include "arena/BattleArena.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "data/tables/BArenaTbl.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "platform/anim/Clips.h"
#include "platform/scene/Collider.h"
#include "store/Package.h"
#include "ui/CpTweenCmd.h"
#include "ui/UIMgr.h"
#include "ui/commands/CpCmd.h"

REGISTER(CpUI_BattleArena_Efx)

// A star for each step of its tier, as on the badge.
static std::string_view LightOf(eBA_Class type) {
    constexpr std::string_view steps[] = {"Icon_BArena008-Light", "Icon_BArena004-Light",
                                          "Icon_BArena000-Light"};
    if (type == eBA_Class::GRADE_GRAND) return "Icon_BArena011-Light";
    if (type < eBA_Class::GRADE_CHALLENGER_1 || type >= eBA_Class::CNT) return steps[2];
    // Three steps make a tier: GRADE_CHALLENGER_1 gets the first light, the next two classes the
    // second and third, and the fourth starts again with the first.
    return steps[(static_cast<int>(type) - static_cast<int>(eBA_Class::GRADE_CHALLENGER_1)) % 3];
}

void CpUI_BattleArena_Efx::Play_ClassUp(eBA_Class type, bool bAfter) {
    m_This = this;
    m_bWaits = bAfter;
    CpUI_TrayUserInfo::Hide(true);
    CpTweenCmd::Texture(m_MeshIcon, "UITexture_Icon_Rank", BattleArena::GetArenaClassSpriteName(type));
    CpTweenCmd::Texture(m_MeshWhite, "UITexture_Icon_Rank", LightOf(type));
    // Classes count from 1, table rows from 0.
    Row<CBArenaData> row = BArenaTbl::GetData(static_cast<int>(type) - 1);
    if (!bAfter || !row) return;

    constexpr float NameDelay = 2.5f;
    Utility::SetTextWithFont(m_ulName, row->Name[CurLanguage]);
    Utility::SetTextWithFont(m_ulDesc, Format(KW::Get("STR_PROMOTION_02"), row->Name[CurLanguage]));
    CpTweenCmd::Active(&Owner(), m_ulName, true, NameDelay);
    CpTweenCmd::Active(&Owner(), m_ulDesc, true, NameDelay);
    Owner().Get<CpCmd>()->strValue = row->Code;
}

void CpUI_BattleArena_Efx::OnUpdate() {
    if (!m_bWaits || Owner().Get<ClipPlayer>()->IsPlaying()) return;
    // Cleared so that the collider is switched on just once.
    m_bWaits = false;
    Owner().Get<Collider>()->SetEnabled(true);
}

void CpUI_BattleArena_Efx::OnDestroyed() {
    // The old badge goes while the new one is still playing, and must not show the tray yet.
    if (m_This && m_This != this) return;
    CpUI_TrayUserInfo::Hide(false);
    // The arena keeps offers away until it closes.
    if (UIMgr::CurUIState() != eUI::BattleArena) Package::m_bStandby = false;
}
