#pragma once

#include "net/protocol/Guild.h"
#include "platform/ui/InputField.h"
#include "platform/ui/Sprite.h"
#include "social/CpUI_Post.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"

// The guild's board: the master's notice, the posts of all members below it, and a field for one more.

class CpUI_GuildBoard_Item : public Component {
public:
    void UpdateUI(const GUILDBOARD_DATA& post);

    Ref<CpUI_Post> m_Post;
    Ref<Sprite> m_usGrade; // of a master or vice-master
    FIELDS(m_Post, m_usGrade)
};

class CpUI_GuildBoard : public Window<CpUI_GuildBoard> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "GuildBoard", .vPos{0, 0, -220}};

    static void Show(bool bShow);
    // When there are other posts, or another notice. Nothing happens while it is closed.
    static void UpdateUI();
    // The post in a row; none for an empty one, and while the window is closed.
    static const GUILDBOARD_DATA* PostAt(int nRow);

    void OnCreated() override;

    Ref<Label> m_ulNotice;
    Ref<Object> m_goBtnNotice;
    Ref<Object> m_goEmpty; // as long as nobody has written
    Ref<CpUIList> m_CpUIList;
    Ref<InputField> m_InputContents;
    FIELDS(m_ulNotice, m_goBtnNotice, m_goEmpty, m_CpUIList, m_InputContents)

private:
    Array<Ref<CpUI_GuildBoard_Item>, 8> m_aGuildBoardItem;
};
