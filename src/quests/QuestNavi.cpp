/*
 * Leads the player from a quest in the window to the place where it is done. ProcNavigating lets
 * quests through that are still in play, stops at places that are closed, and asks before it goes.
 * The question carries the row number, so the same call can go on after it.
 */
#include "battle/Stage.h"
#include "core/debug/CpDebug.h"
#include "data/KW.h"
#include "guild/Guild.h"
#include "player/User.h"
#include "quests/CpUI_Quest.h"
#include "quests/Quest.h"
#include "tooltips/TooltipExplore.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"
#include "world/WorldMap.h"

// The way from a quest to where it is done.

namespace {

using enum eQuestNaviType;

// What opens only later.
constexpr std::pair<eQuestNaviType, eStageType> contents[] = {
    {Endless, eStageType::EndlessDungeon},
    {Wanted, eStageType::Wanted},
    {Raid, eStageType::Raid},
    {HallOfHeroes, eStageType::HallOfHeroes},
    {BattleArena, eStageType::BattleArena},
    {Labyrinth, eStageType::Labyrinth},
};

// True, with what opens it in a box, while it is closed.
bool TellIfClosed(eQuestNaviType type) {
    bool bForGuild = type == Guild || type == GuildRaid || type == GuildWar;
    // Without a guild number all three guild places are closed. A type that isn't in contents
    // counts as open.
    if (bForGuild && ::Guild::m_Guild.nSeq == 0) return MsgBox::Notice(KW::Get("STR_QUEST_07")), true;
    auto content = std::ranges::find(contents, type, &std::pair<eQuestNaviType, eStageType>::first);
    return content != std::end(contents) && Stage::TellIfClosed(content->second);
}

void GoToStage(std::string_view strCode) {
    Shared<CStage> stage = WorldMap::FindStage(strCode).stage;
    if (stage && stage->bUnlock) WorldMap::GoToStage(strCode);
}

std::string_view NameOf(eQuestState state) {
    constexpr std::string_view names[] = {"Play", "Reward", "Clear"};
    // The state's number is the index, so 1 gives Reward. Numbers from 3 on give CNT, and so do
    // negative ones, which the cast turns into huge ones.
    auto place = static_cast<std::size_t>(state);
    return place < std::size(names) ? names[place] : "CNT";
}

}

void Quest::ProcNavigating(int nUIIdx) {
    Shared<CQuest> quest = CpUI_Quest::GetQuest(nUIIdx);
    if (!quest) return CpDebug::Log("error");
    if (StateOf(*quest) != eQuestState::Play)
        return CpDebug::Log(
            fmt::format("You Can't go to Quest Navigation - wrong Stage : {}", NameOf(StateOf(*quest))));
    if (TellIfClosed(quest->m_Tbl->eNaviType)) return;
    // The first call finds no box and asks; a call while a box is open goes on. The state and the
    // closed places are tested in both.
    if (!MsgBox::bShow()) return MsgBox::Ask(KW::Get("STR_MESSAGE_87"), eCmd::QU_QuestNavi, {nUIIdx});
    if (quest->m_Tbl->eNaviType == eQuestNaviType::Stage)
        GoToStage(quest->m_Tbl->strClearCode);
    else
        TooltipExplore::MoveToStage(quest->m_Tbl->eNaviType);
}
