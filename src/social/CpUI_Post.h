#pragma once

#include "platform/ui/Label.h"

// A post on a board, the guild's or a hero's: who has written what, and the way to take it down. A row of
// either board has one, and says which command deletes it:
//
//     <Post name="m_Post" m_goDeleteBtn.CpCmd.UICmd="GB_ClickDelete"/>

class CpUI_Post : public Component {
public:
    template <class Data> void UpdateUI(const Data& post, bool bMayDelete) {
        UpdateUI(ToText(post.szName), post.byLv, ToText(post.szContents), bMayDelete);
    }
    // True, and the player is told, when others may not read this.
    static bool IsRefused(std::string_view strText);

    Ref<Label> m_ulWriter, m_ulLevel, m_ulContents;
    Ref<Object> m_goDeleteBtn;
    FIELDS(m_ulWriter, m_ulLevel, m_ulContents, m_goDeleteBtn)

private:
    void UpdateUI(std::string_view strWriter, int nLevel, std::string_view strContents, bool bMayDelete);
};
