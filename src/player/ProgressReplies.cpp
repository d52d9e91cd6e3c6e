/*
 * Rebuilds or extends the player's progress and social lists from the server's replies. Parties
 * and stages exist beforehand and are updated in place, matched by position or by table index;
 * quests, friends, gifts and notes become new objects in their lists. The quest list is emptied
 * for each reply, while the others grow over several replies, with gifts cleared only on a
 * refresh. Gifts and notes are sorted after the last part.
 */
#include "net/protocol/NetResult.h"
#include "player/Replies.h"
#include "player/model/CArea.h"
#include "player/model/CFriend.h"
#include "player/model/CGift.h"
#include "player/model/CNote.h"
#include "player/model/CPartyInfo.h"
#include "player/model/CQuest.h"

// Parties, stages, quests, friends, gifts and notes, as they come after login.

namespace User {

void RecvPartyInfo(const PARTYINFO_RES_S_TO_C& recv) {
    // Only the normal kind takes its current party from the server; the other kinds keep theirs.
    aParty[eParty::Normal]->m_byCurPartyIdx = recv.aSet[eParty::Normal].byCurPartyIdx;
    for (int kind = 0; kind < std::ssize(recv.aSet); ++kind) {
        // kind indexes the reply and aParty alike, so both must list the kinds in the same order.
        const auto& set = recv.aSet[kind];
        for (int i = 0; i < std::ssize(set.aParty); ++i) {
            auto& members = aParty[kind]->m_aParty[i]->m_aMember;
            // The serials go in first, because the leader is then looked for among them. A
            // leader's serial that no valid member has sets no flag.
            for (int m = 0; m < std::ssize(members); ++m) members[m]->serial = set.aParty[i][m];
            auto leader = std::ranges::find_if(
                members, [&](auto& member) { return member->IsValid() && member->serial == set.aLeader[i]; });
            if (leader != members.end()) (*leader)->bLeader = true;
        }
    }
    for (const Shared<CPartyInfo>& parties : aParty)
        for (const auto& party : parties->m_aParty)
            for (const auto& member : party->m_aMember) member->bFriend = false;
}

// The stage takes over what the record says of its state, and its area is open.
static Shared<CStage> Unlock(const STAGE_DATA& record) {
    for (const Shared<CArea>& area : aArea) {
        // Stages are matched by the index in their table row, so each stage needs its row before a
        // reply comes. The search ends at the first area that has the stage.
        auto stage = std::ranges::find(area->aStage, record.wIdx, [](auto& s) { return s->tbl->wIdx; });
        if (stage == area->aStage.end()) continue;
        (*stage)->type = static_cast<CStage::eType>(record.byState);
        (*stage)->bUnlock = area->bUnlock = true;
        return *stage;
    }
    return nullptr;
}

static void UnlockAreas() {
    // An area's state is derived from its stages: one open stage opens it, and an area with none
    // is closed, even if it was open before.
    for (const Shared<CArea>& area : aArea)
        area->bUnlock = std::ranges::any_of(area->aStage, [](auto& stage) { return stage->bUnlock; });
}

void RecvStageInfo(const STAGEINFO_RES_S_TO_C& recv) {
    for (const STAGE_DATA& record : Valid(recv.aStage, recv.wCount))
        if (Shared<CStage> stage = Unlock(record)) stage->m_Data = record;
    // Done once after all records, since it needs the final state of every stage.
    UnlockAreas();
}

void RecvAddStage(const ADD_STAGE_RES_S_TO_C& recv, const Shared<CStage>& played) {
    // Comes before the new stage is looked up, so the boss counts as beaten even when that stage
    // is unknown.
    if (recv.byType == 0 && played) played->SetBossClear(1);
    Shared<CStage> stage = Unlock(recv.Stage);
    // Unlock opens the area of a stage it finds, so the areas are worked out again only when it
    // finds none. The played stage's count then stays as it is.
    if (!stage) return UnlockAreas();
    stage->SetLevel(recv.Stage.byLevel);
    stage->SetCurProcCnt(recv.Stage.wCurProcCnt);
    // The stage that opened the new one is set to its full number of steps.
    if (played) played->SetCurProcCnt(played->tbl->nStepCnt);
}

static Shared<CQuest> MakeQuest(const QUEST_DATA& record, Row<CQuestData> row) {
    Shared<CQuest> quest = Shared<CQuest>::Make();
    quest->m_Data = record;
    quest->m_Tbl = row;
    return quest;
}

// The step that the player is at, or the last one before it that exists.
static Row<CQuestData> FindStep(const QUEST_DATA& record) {
    // With byStep 5 and a table that ends at step 3, this tries 5 and 4 and returns 3. The caller
    // sees from the lower step that the chain is finished. The result is null when not even step 0
    // exists.
    for (int step = record.byStep; step >= 0; --step)
        if (Row<CQuestData> row = QuestTbl::GetData(record.byType, step)) return row;
    return nullptr;
}

// The list of the story also shows what the player has done so far, latest first.
static void AddFinishedSteps(const CQuest& current) {
    // The caller has already put the current step into the list, so at step 3 it reads 3, 2, 1, 0.
    // Steps that the table lacks are left out.
    for (int step = current.m_Tbl->nType_lv - 1; step >= 0; --step) {
        Row<CQuestData> row = QuestTbl::GetData(current.m_Tbl->nType_Slot, step);
        if (!row) continue;
        QUEST_DATA finished;
        finished.byState = eQuestState::Clear;
        finished.byStep = step;
        // The goal count is set to the target, so the step shows as fully reached.
        finished.nGoalCnt = row->nTargetValue;
        QuestInfo[eQuestType::Story].push_back(MakeQuest(finished, row));
    }
}

Shared<CQuest> RecvQuestInfo(const QUESTINFO_RES_S_TO_C& recv) {
    QuestInfo = {};
    Shared<CQuest> story;
    static constexpr int DailyEvents = 10; // they have one step each
    for (int i = 0; i < std::ssize(recv.aQuest); ++i) {
        QUEST_DATA record = recv.aQuest[i];
        // The first ten entries are told by their position in the reply. If one kept byStep 1
        // while having only step 0, FindStep would fall back to step 0 and the quest would be
        // taken for a finished chain below.
        if (i < DailyEvents) record.byStep = 0;
        Row<CQuestData> row = FindStep(record);
        // eType indexes QuestInfo, so CNT and anything above it must not get through.
        if (!row || row->eType >= eQuestType::CNT) continue;
        if (row->nType_lv < record.byStep) { // the chain is done
            record.byState = eQuestState::Clear;
            record.nGoalCnt = row->nTargetValue;
        }

        Shared<CQuest> quest = MakeQuest(record, row);
        QuestInfo[row->eType].push_back(quest);
        if (row->eType != eQuestType::Story) continue;
        AddFinishedSteps(*quest);
        // If the reply has several story quests, the last one is returned.
        story = quest;
    }
    return story;
}

static void AddFriend(const FRIEND_DATA& record) {
    Shared<CFriend> added = Shared<CFriend>::Make();
    added->data = record;
    added->LeaderUnit->UpdateData(record.leaderUnitData, true);
    added->type = eFriendType::Friend;
    // Names are compared only against FriendList, so a friend that comes again leaves the known
    // entry in place. A record with a flag other than these three is dropped.
    auto isSame = [&](auto& known) { return known->data.szFriendName == record.szFriendName; };
    if (record.byFlag == FRIEND_FLAG::ACCEPT_WAIT) {
        FriendAcceptList.push_back(added);
    } else if (record.byFlag == FRIEND_FLAG::REQUEST_WAIT) {
        FriendInviteList.push_back(added);
    } else if (record.byFlag == FRIEND_FLAG::NORMAL && std::ranges::none_of(FriendList, isSame)) {
        FriendList.push_back(added);
    }
}

void RecvFriendInfo(const FRIENDINFO_RES_S_TO_C& recv) {
    for (const FRIEND_DATA& record : Valid(recv.aFriendData, recv.wCnt)) AddFriend(record);
}

void RecvGiftInfo(const GIFTINFO_RES_S_TO_C& recv) {
    // A refresh replaces the list and is sorted at once; otherwise the gifts are appended part by
    // part and sorted after the last.
    bool isWholeList = recv.nResult == NET_RESULT::RES_REFRESH_GIFT;
    if (isWholeList) GiftList.clear();
    for (const GIFT_DATA& gift : Valid(recv.aGift, recv.wCount))
        GiftList.push_back(Shared<CGift>::Make(gift));
    if (isWholeList || recv.byEnd == 1) SortingGift();
}

void RecvNoteInfo(const NOTEINFO_RES_S_TO_C& recv) {
    for (const NOTE_DATA& note : Valid(recv.aNote, recv.wCount)) {
        // The note is made before the comparison because that uses its own fields. Date, sender
        // and message must all agree for it to count as known, so a list sent again adds nothing.
        auto fresh = Shared<CNote>::Make(note);
        bool bKnown = std::ranges::any_of(NoteList, [&](auto& known) {
            return known->date == fresh->date && known->strSender == fresh->strSender &&
                   known->strMessage == fresh->strMessage;
        });
        if (!bKnown) NoteList.push_back(fresh);
    }
    if (recv.byEnd == 1) SortingNote();
}

}
