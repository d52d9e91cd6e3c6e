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
#include "world/CpUI_WorldMap.h"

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

struct Place {
    Shared<CArea> area;
    Shared<CStage> stage; // none when the code is wrong
};
Place FindPlace(std::string_view strCode) {
    for (const Shared<CArea>& area : User::aArea) {
        auto stage = std::ranges::find(area->aStage, strCode, [](auto& each) { return each->code; });
        if (stage != area->aStage.end()) return {area, *stage};
    }
    CpDebug::Log(fmt::format("Stage Code wrong - code : {}", strCode));
    return {};
}

// The key of the text; empty when the way is open.
std::string_view WhyClosed(const CQuestData& quest) {
    eQuestNaviType type = quest.eNaviType;
    if (type == eQuestNaviType::Stage) {
        Place place = FindPlace(quest.strClearCode);
        return place.stage && place.stage->bUnlock ? "" : "STR_MESSAGE_54";
    }
    bool bForGuild = type == Guild || type == GuildRaid || type == GuildWar;
    if (bForGuild) return ::Guild::m_Guild.nSeq == 0 ? "STR_QUEST_07" : "";
    auto content = std::ranges::find(contents, type, &std::pair<eQuestNaviType, eStageType>::first);
    return content == std::end(contents) ? "" : Stage::WhyClosed(content->second);
}

// The map opens with the stage chosen.
void GoToStage(const Place& place) {
    Stage::m_Stage = place.stage;
    Stage::m_strStageCode = place.stage->code;
    Stage::m_strAreaCode = place.area->code;
    CpUI_WorldMap::m_bBlock = false;
    Cmd_ToArea(place.area->code, static_cast<int>(CpUI_WorldMap::eUISubState::StageInfo));
}

std::string_view NameOf(eQuestState state) {
    constexpr std::string_view names[] = {"Play", "Reward", "Clear"};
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
    if (std::string_view strClosed = WhyClosed(*quest->m_Tbl); !strClosed.empty())
        return MsgBox::Notice(KW::Get(strClosed));
    if (!MsgBox::bShow()) return MsgBox::Ask(KW::Get("STR_MESSAGE_87"), eCmd::QU_QuestNavi, {nUIIdx});
    if (quest->m_Tbl->eNaviType == eQuestNaviType::Stage)
        GoToStage(FindPlace(quest->m_Tbl->strClearCode));
    else
        TooltipExplore::MoveToStage(quest->m_Tbl->eNaviType);
}
