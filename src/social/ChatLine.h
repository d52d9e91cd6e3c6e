#pragma once

#include "data/tables/ItemTbl.h"
#include "data/tables/UnitTbl.h"
#include "net/protocol/Chat.h"
#include "net/protocol/Data.h"

// What is said in the chat, and what it announces: somebody has found something. The window and the strip
// show it.

enum class eChatting { Defalut, Notice, SystemAlram, EventAlram, Item, Unit, Guild, CNT };

struct CChatting {
    eChatting m_eType = eChatting::Defalut;
    eBA_Class m_eClass = eBA_Class::CNT; // of the sender in the arena
    std::string m_strID;                 // the sender; in the second row of a long line blanks, as wide as he
    std::string m_strMsg;
    std::uint16_t m_wIndex = 0; // table row of what was found
    MSG_BROADCASTING_TYPE m_EventType = MSG_BROADCASTING_TYPE::ITEM;
    std::int64_t m_tTime = 0;
    int m_nChatLine = 0; // 1 and 2 are the rows of a long one

    // By a player. Everything else is the game's.
    bool IsSaid() const { return m_eType == eChatting::Defalut || m_eType == eChatting::Guild; }
    // What was found; none of both for others, and for what the tables don't know.
    struct Found {
        Row<CItemData> item;
        Row<CUnitData> unit;
        explicit operator bool() const { return item || unit; }
    };
    Found GetFound() const;

    // How it reads. strFoundColor is markup such as "[D1B2FF]".
    std::string Text(std::string_view strFoundColor = {}) const;
    Color TextColor() const;
};

// The rows that a line takes in the window, one or two.
List<CChatting> StrLengthCut(const CChatting& line);

// The newest lines, the oldest of them first.
class ChatLines {
public:
    void Add(const CChatting& line);
    void Clear();

    const List<CChatting>& All() const { return m_Lines; }
    // How many have had to go since the game was started.
    int Gone() const { return m_nGone; }

private:
    List<CChatting> m_Lines;
    int m_nGone = 0;
};
