#pragma once

#include "heroes/CpUI_UnitIcon.h"
#include "net/protocol/CharBoard.h"
#include "platform/ui/InputField.h"
#include "social/CpUI_Post.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"

// A hero's board: who he is, what players have written about him, and a field for one more comment.
// CharBoard.h opens it.

class CpUI_CharBoard_Item : public Component {
public:
    // The three best comments have a mark.
    void UpdateUI(const CHARBOARD_DATA& comment, bool bBest);

    // A comment, or a button that brings more
    Ref<Object> m_goContents, m_goBtnMore;
    Ref<CpUI_Post> m_Post;
    Ref<Sprite> m_usBest;
    Ref<Label> m_ulRecommend;
    FIELDS(m_goContents, m_goBtnMore, m_Post, m_usBest, m_ulRecommend)
};

class CpUI_CharBoard : public Window<CpUI_CharBoard> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_CharBoard", .vPos{0, 0, -220}};

    static void Show(bool bShow);
    // Other comments, which are read from the first on; what was being written is done with. Nothing happens
    // while it is closed.
    static void UpdateUI();
    // There are more below those that the player has read.
    static void UpdateUI_More();
    // The comment in a row; none for the row that brings more, and while the window is closed.
    static const CHARBOARD_DATA* CommentAt(int nRow);

    void OnCreated() override;

    Ref<Label> m_ulTitle, m_ulUnitName;
    Ref<CpUI_UnitIcon> m_UnitIcon;
    Array<Ref<Sprite>, 2> m_aBtnSort; // by CharBoard::eSortState
    Ref<CpUIList> m_CpUIList;
    Ref<InputField> m_InputContents;
    Ref<Object> m_goEmpty; // nobody has written anything
    FIELDS(m_ulTitle, m_ulUnitName, m_UnitIcon, m_aBtnSort, m_CpUIList, m_InputContents, m_goEmpty)

private:
    void UpdateUI_Unit();

    Array<Ref<CpUI_CharBoard_Item>, 9> m_aCharBoardItem;
};
