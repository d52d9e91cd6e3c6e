/*
 * Decides how a chat line reads, its colour and its rows, and keeps the newest rows. Text joins
 * sender, message and find; StrLengthCut measures the result and splits a line that is too wide in
 * two, marking the halves in m_nChatLine so that Text doesn't add the sender again. ChatLines
 * drops its oldest entry when full and counts what has gone.
 */
#include "social/ChatLine.h"

#include "core/Def.h"
#include "data/KW.h"
#include "platform/render/Font.h"

using enum eChatting;

// An EventAlram says in m_EventType what was found, the kinds Item and Unit say it themselves. A
// row that the table lacks counts as no find, and Text then shows the bare message.
CChatting::Found CChatting::GetFound() const {
    bool bEvent = m_eType == EventAlram;
    if (m_eType == Item || (bEvent && m_EventType == MSG_BROADCASTING_TYPE::ITEM))
        return {.item = ItemTbl::GetData(m_wIndex)};
    if (m_eType == Unit || (bEvent && m_EventType == MSG_BROADCASTING_TYPE::UNIT))
        return {.unit = UnitTbl::GetData(m_wIndex)};
    return {};
}

std::string CChatting::Text(std::string_view strFoundColor) const {
    // The first row of a long line already has the sender inside m_strMsg, and in the second
    // m_strID holds only blanks. So just an uncut line gets the colon.
    if (IsSaid())
        return m_nChatLine == 0   ? m_strID + ": " + m_strMsg
               : m_nChatLine == 1 ? m_strMsg
                                  : m_strID + m_strMsg;
    auto [item, unit] = GetFound();
    if (!item && !unit) return m_strMsg;
    std::string_view strName = item ? item->aName[CurLanguage] : unit->aName[CurLanguage];
    // Grades count from 0, stars from 1: grade 4 is shown as ★5.
    int nStars = 1 + static_cast<int>(item ? item->nGrade : unit->grade);
    return Format(
        KW::Get("STR_MESSAGE_69"), m_strID,
        fmt::format("{}[★{} {}]{}", strFoundColor, nStars, strName, strFoundColor.empty() ? "" : "[-]"));
}

Color CChatting::TextColor() const {
    if (m_eType == Notice) return Color::FromHex(0xFF8A6B); // a red that can be read on violet
    bool bYellow = m_eType == SystemAlram || GetFound().unit;
    return Color::FromHex(bYellow ? 0xFFFF00 : 0xFFFFFF);
}

// Long lines

namespace {

// Of the rows in ChatList.xml, but for how long ago something was said.
constexpr float WidestLine = 1000, FontSize = 24;

// How much of a text a row has room for. It ends between words, unless that would leave much of the row
// empty.
std::size_t FirstRow(std::string_view strText) {
    const Font& font = *Font::Standard();
    float fWidth = 0;
    Letter before;
    for (std::string_view rest = strText; !rest.empty();) {
        // The byte where the current letter begins. If the letter no longer fits, the row ends
        // before it, so a letter of several bytes isn't torn apart.
        std::size_t nEnd = strText.size() - rest.size();
        Letter letter = TakeLetter(rest);
        fWidth += font.Advance(letter, before) * FontSize;
        before = letter;
        if (fWidth <= WidestLine) continue;
        // A blank counts only in the last fifth. With nEnd at 100, a blank at 90 ends the row
        // after 91 bytes and stays in it; one at 60 is passed over and the row is cut at 100.
        std::size_t nBlank = strText.rfind(' ', nEnd);
        return nBlank != strText.npos && nBlank > nEnd * 4 / 5 ? nBlank + 1 : nEnd;
    }
    return strText.size();
}

std::string BlanksAsWideAs(std::string_view strText) {
    const Font& font = *Font::Standard();
    float fBlank = font.Measure(" ", FontSize);
    // Rounded up, so that the second row doesn't begin further left than the message: a sender 50
    // wide and blanks of 8 give 6.25, thus 7. A font whose blank has no width gives none, instead
    // of a division by zero.
    float fBlanks = fBlank > 0 ? std::ceil(font.Measure(strText, FontSize) / fBlank) : 0;
    return std::string(ToWhole<int>(fBlanks), ' ');
}

}

List<CChatting> StrLengthCut(const CChatting& line) {
    std::string strText = line.Text();
    // A find is never cut, because its text comes from the tables and a shortened m_strMsg
    // wouldn't show.
    std::size_t nFirst = line.GetFound() ? strText.size() : FirstRow(strText);
    if (nFirst == strText.size()) return {line};
    // What Text has put before the message. "Ann: hello" has 10 letters and the message 5, which
    // leaves "Ann: "; for the game's own lines nothing is left.
    std::string_view strSender = std::string_view(strText).substr(0, strText.size() - line.m_strMsg.size());
    CChatting first = line, second = line;
    first.m_nChatLine = 1;
    first.m_strMsg = strText.substr(0, nFirst);
    second.m_nChatLine = 2;
    second.m_strID = BlanksAsWideAs(strSender);
    second.m_strMsg = strText.substr(nFirst);
    return {first, second};
}

void ChatLines::Add(const CChatting& line) {
    // Each dropped row raises m_nGone, so index plus Gone() stays the same number for a row: after
    // 3 have gone, index 0 is row 3, counted from 0.
    if (m_Lines.size() >= Def::CHATTING_MAX) {
        m_Lines.erase(m_Lines.begin());
        ++m_nGone;
    }
    m_Lines.push_back(line);
}

void ChatLines::Clear() {
    m_nGone += static_cast<int>(m_Lines.size());
    m_Lines.clear();
}
