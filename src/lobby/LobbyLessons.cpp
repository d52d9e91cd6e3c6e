/*
 * Decides which lesson the lobby begins next. Check_Tutorial first looks through Course, which
 * goes in order, then through Events, which are independent of each other; Begin then starts the
 * step or has the building's opening shown first. What has been learnt is kept by Tutorial, so
 * both tables stay constant and are searched afresh on each call. TeachesAfter answers from the
 * same tables whether a stage is followed by a lesson here.
 */
#include "account/TollavenBannerManager.h"
#include "battle/Stage.h"
#include "data/tables/TutorialTbl.h"
#include "inventory/Kinds.h"
#include "lobby/CpUI_Lobby.h"
#include "party/SellUnit.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CPartyInfo.h"
#include "player/sort/InvenSort.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/Quest.h"
#include "quests/Tutorial.h"
#include "store/Package.h"

// What the lobby teaches a new player, and when.

namespace {

using First = eTutorial_0;
using Second = eTutorial_1;
using Step = std::variant<First, Second, eTutorial_3>;
using enum CpUI_Lobby::eOpenIcon;

// The steps come from three enums, hence the variant and the visits. A row with neither strStage
// nor after is due at once.
struct Lesson {
    Step step;
    std::string_view strStage = {}; // comes when this one is cleared …
    bool (*after)() = nullptr;      // … or after other steps
    CpUI_Lobby::eOpenIcon place = Lobby;
    bool bOpensPlace = false;     // and begins the lesson by itself
    bool (*canLearn)() = nullptr; // until then the next one takes its turn
};

// As a template it yields a plain function without arguments for each range, which fits the
// pointers in Lesson. With from equal to to it asks about a single step.
template <auto from, auto to> bool After() { return Tutorial::AreDone(from, to); }

// Members of a party can't be given away.
bool HasHeroToSpare() {
    // One valid hero whose serial is in none of the normal parties is enough; all these parties
    // are searched, not just one.
    return std::ranges::any_of(User::m_aUnit, [](const Shared<CUnitInfo>& unit) {
        auto isIt = [&](const auto& member) { return member->serial == unit->data.Serial; };
        return unit->IsValid() &&
               std::ranges::none_of(User::aParty[eParty::Normal]->m_aParty, [&](const auto& party) {
                   return std::ranges::any_of(party->m_aMember, isIt);
               });
    });
}

bool HasTeacher() {
    return std::ranges::any_of(User::m_aUnit, [](const Shared<CUnitInfo>& unit) {
        return unit->IsValid() && Party::IsSlime(*unit);
    });
}

// A weapon for whoever has been there longest, and a card that can go into it.
bool HasSomethingToWear() {
    auto joined = [](const Shared<CUnitInfo>& unit) {
        // Invalid heroes get the latest possible date, so any valid one is found before them.
        return unit->IsValid() ? std::int64_t(unit->data.tDate) : std::numeric_limits<std::int64_t>::max();
    };
    auto oldest = std::ranges::min_element(User::m_aUnit, {}, joined);
    // The test for end comes before the search, which dereferences oldest for each weapon; with no
    // heroes at all there would be nothing to point at.
    return User::HaveCard() && oldest != User::m_aUnit.end() &&
           std::ranges::any_of(User::Item, [&](const Shared<CItem>& item) {
               return item->IsValid() && item->m_Tbl->itemType == eItemType::Weapon &&
                      CUnitInfo::CanEquip((*oldest)->tbl, item->m_Tbl);
           });
}

// Something to enhance, and a whetstone, so that no other equipment is used up for it.
bool HasSomethingToEnhance() {
    auto has = [](auto is) {
        return std::ranges::any_of(
            User::Item, [&](const Shared<CItem>& item) { return item->IsValid() && is(*item->m_Tbl); });
    };
    return has(IsEquipment) &&
           has([](const CItemData& item) { return item.itemType == eItemType::UpgradeStone; });
}

// The course has nothing to tell at the moment.
bool IsFree() { return !CpUI_QuestMent::IsShow(); }

// One after the other: the first that the player hasn't had is next.
constexpr Lesson Course[] = {
    {First::Enter_Stage_0_0},
    {First::Skill_Upgrade_0, "Stage1000"},
    {First::Skill_Upgrade_5, {}, After<First::Skill_Upgrade_0, First::Skill_Upgrade_4>},
    {.step = First::Equip_Item_0, .strStage = "Stage1002", .canLearn = HasSomethingToWear},
    {.step = First::Equip_Item_11,
     .after = After<First::Equip_Item_0, First::Equip_Item_10>,
     .canLearn = After<First::Equip_Item_0, First::Equip_Item_0>},
    {First::Gacha_Unit_0, "Stage1004", nullptr, Store},
    {First::Edit_Party_0, {}, After<First::Gacha_Unit_3, First::Gacha_Unit_3>},
    {First::Edit_Party_5, {}, After<First::Edit_Party_0, First::Edit_Party_4>},
    {.step = First::Upgrade_Unit_0, .strStage = "Stage1005", .canLearn = HasTeacher},
    {.step = First::Upgrade_Unit_9,
     .after = After<First::Upgrade_Unit_0, First::Upgrade_Unit_8>,
     .canLearn = After<First::Upgrade_Unit_0, First::Upgrade_Unit_0>},
    {.step = First::Extract_Essence_0, .strStage = "Stage1006", .canLearn = HasHeroToSpare},
    {First::Quest_Reward_0, "Stage1007"},
    {Second::Endless_Dungeon_7, {}, After<Second::Endless_Dungeon_0, Second::Endless_Dungeon_6>},
    {Second::Stage_Clear_0, "Stage2001"},
    {Second::Upgrade_Item_6, {}, After<Second::Upgrade_Item_0, Second::Upgrade_Item_5>},
};

// Beside the course, one at a time.
constexpr bool Opens = true;
// The first row that is due and can be taught wins. While a quest message is up, the first row is
// passed over and a later one may come before it.
constexpr Lesson Events[] = {
    {Second::Endless_Dungeon_0, "Stage1009", nullptr, EndlessDungeon, Opens, IsFree},
    {.step = Second::Upgrade_Item_0, .strStage = "Stage2002", .canLearn = HasSomethingToEnhance},
    {Second::Stage_Clear_1, "Stage2006"},
    {Second::Battle_Arena_0, "Stage2009", nullptr, BattleArena, Opens},
    {Second::Wanted_Area_0, "Stage3009", nullptr, Wanted, Opens},
    {Second::Random_Boss_0, "Stage4009", nullptr, Hero, Opens},
    {Second::Battle_Raid_0, "Stage5009", nullptr, Raid, Opens},
    {Second::Labyyinth_Dungeon_0, "Stage6009", nullptr, Labyrinth, Opens},
    {eTutorial_3::Ostmere_0, "StagL8309"},
};

// False also for a lesson already had, since CheckTutorial is true for finished steps.
bool CanBeTaught(const Lesson& lesson) {
    if (lesson.canLearn && !lesson.canLearn()) return false;
    return !std::visit([](auto step) { return Tutorial::CheckTutorial(step); }, lesson.step);
}

bool IsDue(const Lesson& lesson) {
    // A row with after ignores strStage.
    if (lesson.after) return lesson.after();
    return lesson.strStage.empty() || Stage::CheckStageClear(lesson.strStage);
}

// Some steps only send him on.
bool IsTaughtHere(const Lesson& lesson) {
    Row<CTutorialData> step = std::visit(
        [](auto each) {
            return TutorialTbl::GetData(Tutorial::QuarterOf<decltype(each)>, Tutorial::BitOf(each));
        },
        lesson.step);
    // A step missing from the table counts as not taught here.
    return step && step->cmd != NameOf(eCmd::ToWorld);
}

const Lesson* NextOfCourse() {
    // Only the first teachable lesson is looked at. If it isn't due, the course waits, even when a
    // later stage is cleared; if canLearn fails, it is passed over. That is why Equip_Item_11 asks
    // for Equip_Item_0 in canLearn: without it, a player with nothing to wear would skip
    // Equip_Item_0 and then be stuck at Equip_Item_11.
    auto next = std::ranges::find_if(Course, CanBeTaught);
    return next != std::end(Course) && IsDue(*next) ? next : nullptr;
}
const Lesson* NextEvent() {
    if (Tutorial::HasFreeDraw()) return nullptr; // they belong to later quarters
    // Unlike in the course, being due is part of the search, so a row that has to wait doesn't
    // hold up those behind it.
    auto event =
        std::ranges::find_if(Events, [](const Lesson& each) { return IsDue(each) && CanBeTaught(each); });
    return event != std::end(Events) ? event : nullptr;
}

void Begin(const Lesson& lesson) {
    OverScreen::LeaveAll(); // nothing may lie over what it points at
    if (lesson.bOpensPlace) {
        if (lesson.place == BattleArena) Package::m_bStandby = true; // offers would lie over it
        // The step isn't started here. Check_AfterTutorial starts the building's first lesson
        // after the show, so the step in Events and the one in Buildings must be the same.
        return CpUI_Lobby::Open_EnableIcon(lesson.place);
    }
    CpUI_Lobby::UpdatePanel_Pos(lesson.place);
    // Compares the enum as well as the value, so an equal number from another quarter doesn't
    // match.
    if (lesson.step == Step(First::Equip_Item_0)) {
        // Puts the heroes of the highest level first before the lesson starts.
        InvenSort::m_Sort_Unit = eSortUnit::Level;
        InvenSort::m_Sort_Unit_HighLow = eHighLow::High;
        InvenSort::Sort(eInven::eUnit);
    }
    std::visit([](auto step) { Tutorial::StartTutorial(step); }, lesson.step);
}

}

void CpUI_Lobby::Check_Tutorial() {
    if (Tutorial::m_bStoryTutorial || TollavenBannerManager::IsShow()) return;
    // An offered reward takes this turn; lessons wait for a later call.
    if (Quest::OfferReward()) return;
    if (const Lesson* next = NextOfCourse()) Begin(*next);
    if (const Lesson* event = NextEvent()) Begin(*event);
}

bool CpUI_Lobby::TeachesAfter(std::string_view strStage) {
    auto comesThen = [&](const Lesson& lesson) {
        // Goes by the tables alone: whether the player has had the lesson, or could learn it now,
        // plays no part.
        return lesson.strStage == strStage && IsTaughtHere(lesson);
    };
    return std::ranges::any_of(Course, comesThen) || std::ranges::any_of(Events, comesThen);
}
