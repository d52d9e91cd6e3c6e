/*
 * Declares a window that keeps no player data of its own, only the widgets that it fills. Show
 * prepares everything, while the public refreshers let an open window be redrawn in whole or in
 * part.
 */
#pragma once

#include "heroes/CpUI_UnitIcon.h"
#include "ui/Window.h"

// The window of a player's profile. The hero's panel lies beside it.

class CpUI_UserProfile : public Window<CpUI_UserProfile> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_UserProfile", .eRoot = eUIRoot::Normal};
    static void Show(bool bShow, int nState, bool bDestroyImmediately);

    void UpdateUI();
    void UpdateUI_Comment();
    // A frame around the hero that the player looks at.
    void UpdateUI_SelectUnit(bool bShow);

    Ref<Label> m_UserName, m_UserLv, m_UserExpRate, m_UserComment, m_ulRankName, m_ulPartyPower, m_GuildName;
    Ref<Sprite> m_UserExpGage;
    Ref<Picture> m_utRankIcon;
    // One for each place in the party, in the order of UserProfile::m_aUnitInfo; the marks take
    // their positions from these.
    Array<Ref<CpUI_UnitIcon>, 6> m_aUnitIcon;
    Ref<Object> m_SelectUnit, m_LeaderMark;
    Ref<Object> m_btnComment, m_btnNote, m_btnLeaderSelect, m_goBtnKick, m_goBtnGrade;
    FIELDS(m_UserName, m_UserLv, m_UserExpRate, m_UserComment, m_ulRankName, m_ulPartyPower, m_GuildName,
           m_UserExpGage, m_utRankIcon, m_aUnitIcon, m_SelectUnit, m_LeaderMark, m_btnComment, m_btnNote,
           m_btnLeaderSelect, m_goBtnKick, m_goBtnGrade)

private:
    // Called by Show alone, so UpdateUI leaves the buttons as they were.
    void ShowButtons(int nState);
    void ShowLevel();
    void ShowParty();
    void PutAtHero(const Ref<Object>& mark, int nIdx) const;
};
