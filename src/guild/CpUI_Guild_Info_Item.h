#pragma once

#include "heroes/CpUI_UnitIcon.h"
#include "net/protocol/Guild.h"

// A member of a guild, or somebody who wants to be one, in a row of a list. Every window with members has
// such rows and adds what it is about, which they hide at first:
//
//     MakeRows<CpUI_Guild_Info_Item>(&m_CpUIListInfo->Owner(), "Guild_Info_Item", m_aGuildInfoItem);
//
//     m_aGuildInfoItem[nListIdx]->UpdateUI(*member);

class CpUI_Guild_Info_Item : public Component {
public:
    // His face, level and name, and the mark of a master or vice-master.
    void UpdateUI(const GUILD_MEMBER_DATA& member);
    // That mark alone; false, and there is none, for anybody else.
    static bool ShowMark(const Ref<Sprite>& mark, int nGrade);
    void SendRequestShowUserInfo();
    OPERATIONS(SendRequestShowUserInfo)

    Ref<CpUI_UnitIcon> m_Icon;
    Ref<Label> m_ulName, m_ulLv;
    Ref<Sprite> m_usGrade;
    Ref<Object> m_goBtnInfo; // visits him

    // Hidden until somebody shows them
    Ref<Label> m_ulLastLoginTime;             // beside the level
    Ref<Label> m_ulScore;                     // beside the button
    Ref<Sprite> m_usCheck;                    // in place of the button: whether he has done today's deed
    Ref<Object> m_goBtnAccept, m_goBtnCancle; // of who asks to join; their commands get the row
    Ref<Picture> m_utRank;                    // in place of his face: a medal,
    Ref<Label> m_ulRank;                      // or a number
    FIELDS(m_Icon, m_ulName, m_ulLv, m_usGrade, m_goBtnInfo, m_ulLastLoginTime, m_ulScore, m_usCheck,
           m_goBtnAccept, m_goBtnCancle, m_utRank, m_ulRank)

private:
    std::string m_strName;
};
