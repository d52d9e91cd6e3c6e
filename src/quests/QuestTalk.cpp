/*
 * Runs the talks line by line. ProcQuestMentStart makes a waiting quest the current one and says
 * its first line, ProcQuestMent goes on from there, and EndTalk clears both when the lines run
 * out. All kinds of talk share m_nStep and m_eMentType, so one runs at a time. Closing the reward
 * ends in ProcStoryQuestEnd, which runs the chosen command.
 */
#include "battle/RewardSys.h"
#include "core/debug/CpDebug.h"
#include "lobby/CpUI_Lobby.h"
#include "net/Net.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/CpUI_QuestReward.h"
#include "quests/Quest.h"
#include "ui/commands/Commands.h"

// What people say about the quests of the story. A finished one is spoken of between the result of a battle
// and the command that the player chose there.

namespace {

using Quest::eMentType;
using Lines = Array<sQuestInfo, 5>;

struct Kind {
    // References to the variables of Quest, so that EndTalk clears the originals through them.
    Shared<CQuest>&waiting, &current; // who waits to be spoken of, and who is
    Lines CQuestData::*lines;
};
// The order must be that of eMentType, which is the index: Start 0, Complete 1, Lobby 2. CNT is 3
// and gets no kind.
const Kind kinds[] = {
    {Quest::m_StartQuest, Quest::m_CurStartMentQuest, &CQuestData::aStart},
    {Quest::m_CompleteQuest, Quest::m_CurCompleteMentQuest, &CQuestData::aFinish},
    {Quest::m_LobbyQuest, Quest::m_CurLobbyMentQuest, &CQuestData::aLobby},
};
const Kind* KindOf(eMentType type) {
    auto at = static_cast<std::size_t>(type);
    return at < std::size(kinds) ? &kinds[at] : nullptr;
}

Row<CQuestData> RowOf(const Shared<CQuest>& quest) {
    return quest ? QuestTbl::GetData(quest->m_Data.byType, quest->m_Data.byStep) : nullptr;
}

bool HasLine(const Lines& lines, int nLine) {
    return nLine < std::ssize(lines) && lines[nLine].line != NoCode;
}

bool SayNextLine(const Lines& lines) {
    if (!HasLine(lines, Quest::m_nStep)) return false;
    const sQuestInfo& line = lines[Quest::m_nStep++];
    CpUI_QuestMent::m_bLast = !HasLine(lines, Quest::m_nStep);
    CpUI_QuestMent::Show(true, line, true);
    return true;
}

// The server remembers that the player has seen it.
void OpenChapter(const CQuest& quest, const CQuestData& row) {
    CpUI_QuestMent::Show_Chapter(true, row.EventTitle, row.EventDesc);
    QUEST_UPDATE_CHAPTER_C_TO_S req;
    req.byQuestType = quest.m_Data.byType;
    req.byChapter = 1;
    Net::SendShown(req);
}

void EndTalk(const Kind& kind) {
    // The waiting quest goes as well, or the next start would speak of it again.
    kind.waiting = kind.current = nullptr;
    CpUI_QuestMent::Close();
    if (Quest::m_eMentType == eMentType::Lobby) CpUI_Lobby::Check_Tutorial();
}

}

bool Quest::ProcQuestMentStart(eMentType type) {
    const Kind* kind = KindOf(type);
    if (!kind || !kind->waiting) return false;
    // Without this a repeated call would set m_nStep back to 0 and begin the talk anew.
    if (type == m_eMentType && kind->current == kind->waiting) return false; // it is being said
    m_eMentType = type;
    kind->current = kind->waiting;
    m_nStep = 0;
    Row<CQuestData> row = RowOf(kind->current);
    if (!row) return false;
    bool bChapter = type == eMentType::Lobby && row->EventDesc != NoCode && CheckLobbyQuest();
    // Behind the title m_nStep is still 0, so the next ProcQuestMent says the first line.
    if (bChapter) return OpenChapter(*kind->current, *row), true;
    if (SayNextLine((*row).*kind->lines)) return true;
    if (type != eMentType::Lobby) CpDebug::Log(fmt::format("Nobody speaks of {}", row->Code));
    return false;
}

bool Quest::OfferReward() {
    // Outlives the call, so the quest offered last isn't offered again while its reward is still
    // unclaimed.
    static Shared<CQuest> offered;
    RemindOfStory();
    if (!m_CompleteQuest || !CheckStoryQuestIng() || offered == m_CompleteQuest) return false;
    offered = m_CompleteQuest;
    return ProcQuestMentStart(eMentType::Complete);
}

bool Quest::ProcQuestMent() {
    const Kind* kind = KindOf(m_eMentType);
    Row<CQuestData> row = kind ? RowOf(kind->current) : nullptr;
    if (!row) return false;
    if (CpUI_QuestMent::Skip_Typing() || SayNextLine((*row).*kind->lines)) return true;
    EndTalk(*kind);
    return false;
}

void Quest::ProcPopupClose() {
    m_CurCompleteMentQuest = nullptr;
    CpUI_QuestMent::Close();
    ProcStoryQuestEnd();
}

void Quest::ProcStoryQuestEnd() {
    CpUI_QuestReward::Show(false, {});
    RewardSys::End();
    InitQuestInfo();
    // Taken out before it runs, so it can't run twice, and what the command itself puts into m_Cmd
    // isn't wiped out.
    eCmd chosen = std::exchange(RewardSys::m_Cmd, eCmd::CNT);
    if (chosen == eCmd::CNT) {
        if (CpUI_Lobby::IsShow()) CpUI_Lobby::Check_Tutorial(); // the next lesson has waited for it
        return;
    }
    CpDebug::Log(fmt::format("Prev Cmd : {}", static_cast<int>(chosen)));
    CpCmd::ProcessCmd(chosen);
}

// Commands

void Cmd_QU_OpenQuestMent() { Quest::ProcQuestMent(); }
void Cmd_QU_RequestStoryQuest() {
    if (!Quest::m_CompleteQuest) return Quest::ProcPopupClose(); // the reward has come late
    Quest::Claim(Quest::m_CompleteQuest);
}
void Cmd_QU_StartQuestInfo() {
    if (!Quest::m_StartQuest || !Quest::m_StartQuest->m_Tbl)
        return CpDebug::Log("Log Error - m_StartQuest is Null");
    CpUI_QuestMent::Close();
    CpUI_QuestReward::Show(true, Quest::m_StartQuest->m_Tbl);
}
void Cmd_QU_PopupClose() { Quest::ProcPopupClose(); }
void Cmd_QU_QuestEnd() { Quest::ProcStoryQuestEnd(); }
