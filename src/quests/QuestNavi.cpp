#include "quests/QuestNavi.h"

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

// Empty when the way is open.
std::string WhyStageIsClosed(std::string_view strCode) {
    Shared<CStage> stage = WorldMap::FindStage(strCode).stage;
    if (!stage) return std::string(KW::Get("STR_MESSAGE_54"));
    return stage->bUnlock ? "" : WorldMap::WhyLocked(*stage->tbl);
}

std::string_view NameOf(eQuestState state) {
    constexpr std::string_view names[] = {"Play", "Reward", "Clear"};
    auto place = static_cast<std::size_t>(state);
    return place < std::size(names) ? names[place] : "CNT";
}

}

std::string Quest::WhyClosed(const CQuestData& quest) {
    using enum eQuestNaviType;
    eQuestNaviType type = quest.eNaviType;
    if (type == eQuestNaviType::Stage) return WhyStageIsClosed(quest.strClearCode);
    auto text = [](std::string_view strKey) { return std::string(strKey.empty() ? "" : KW::Get(strKey)); };
    bool bForGuild = type == Guild || type == GuildRaid || type == GuildWar;
    if (bForGuild) return text(::Guild::m_Guild.nSeq == 0 ? "STR_QUEST_07" : "");
    auto content = std::ranges::find(contents, type, &std::pair<eQuestNaviType, eStageType>::first);
    return text(content == std::end(contents) ? "" : Stage::WhyClosed(content->second));
}

void Quest::ProcNavigating(int nUIIdx) {
    Shared<CQuest> quest = CpUI_Quest::GetQuest(nUIIdx);
    if (!quest) return CpDebug::Log("error");
    if (StateOf(*quest) != eQuestState::Play)
        return CpDebug::Log(
            fmt::format("You Can't go to Quest Navigation - wrong Stage : {}", NameOf(StateOf(*quest))));
    if (std::string strClosed = WhyClosed(*quest->m_Tbl); !strClosed.empty())
        return MsgBox::Notice(strClosed);
    if (!MsgBox::bShow()) return MsgBox::Ask(KW::Get("STR_MESSAGE_87"), eCmd::QU_QuestNavi, {nUIIdx});
    if (quest->m_Tbl->eNaviType == eQuestNaviType::Stage)
        WorldMap::GoToStage(quest->m_Tbl->strClearCode);
    else
        TooltipExplore::MoveToStage(quest->m_Tbl->eNaviType);
}
