/*
 * Plays in the town with the built content and a sample player: goes along the street by dragging,
 * touches buildings, and looks at what opens, what is marked and what is taught. ClearUpTo() and
 * TeachUpTo() set the progress in User, and they have to come before the lobby is shown, since it
 * picks its locks, its view and its lesson when it comes up. ComeHome() shows it anew after such a
 * change. Time then has to pass before places are measured, because the street and the opening
 * shows move.
 */
#include "account/UserConfirm_Key.h"
#include "content/OpenContent.h"
#include "lobby/CpUI_Lobby.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "lobby/NewAlram.h"
#include "net/protocol/Arena.h"
#include "net/protocol/BattleRoom.h"
#include "net/protocol/Wanted.h"
#include "platform/render/Canvas.h"
#include "platform/ui/TouchedBySight.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CArea.h"
#include "practice/Enter.h"
#include "quests/CpUI_EventQuest.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/Tutorial.h"
#include "support/Packets.h"
#include "support/WindowTest.h"
#include "ui/MsgBox.h"

namespace {

using First = eTutorial_0;
using Second = eTutorial_1;

class TownTest : public GameTest {
protected:
    TownTest() {
        OpenContent(BUILT_CONTENT, Tables::All);
        EnterAsSamplePlayer();
    }

    static CpUI_Lobby& Town() { return *CpUI_Lobby::m_This; }
    static float View() { return Town().m_upClipping->Owner().Position().x; }
    // The town and the bar each have a collider that keeps touches away while something is being
    // shown. Both have to be off.
    static bool CanBeTouched() {
        return !Town().m_BoxCollider->IsActive() && !CpUI_TrayUserInfo::m_This->m_BoxCollider->IsActive();
    }

    // The lobby is hidden first, so that showing it counts as a new arrival and takes up the
    // changed progress. A lesson left open would be mistaken for the new one.
    static void ComeHome() {
        CpUI_QuestMent::Close();
        CpUI_Lobby::Show(false);
        UIMgr::Show(eUI::Lobby);
    }
    // By whatever lies under the finger.
    static void DragStreet(float fWay) {
        Playing::Drag({Screen::Width() / 2, Screen::Height() * 0.4f}, {fWay, 0}, 8);
        // Lets the street come to rest, so that places measured afterwards stay true.
        Playing::AdvanceFor(1.5f);
    }
    // Until the building can be touched.
    static void GoTo(eCmd building) { GoTo(&Windows::Find(building)->Owner()); }
    static void GoTo(const Ref<Object>& place) {
        // The layer of the buildings goes 0.64 of the way of the finger. To bring a building 128
        // to the left, the finger has to go 128 / 0.64 = 200.
        constexpr float PartOfWay = 0.64f;
        Vec2 at = Playing::PlaceOf(place);
        // What can be touched already is left where it is; otherwise a drag brings it a little
        // left of the middle.
        if (Touch::At(at) == place) return;
        DragStreet((static_cast<float>(Screen::Width()) * 0.45f - at.x) / PartOfWay);
    }

    // All stages up to this one, and no others.
    static void ClearUpTo(std::string_view strLast) {
        // True until the last stage has been passed. An empty name clears nothing, and a name that
        // no stage has would clear them all.
        bool bCleared = !strLast.empty();
        for (const Shared<CArea>& area : User::aArea)
            for (const Shared<CStage>& stage : area->aStage) {
                // Begins with fresh data and keeps only the index, so nothing of the sample
                // player's own results remains.
                STAGE_DATA data;
                data.wIdx = stage->m_Data.wIdx;
                data.byLvMaxReward = bCleared;
                stage->m_Data = data;
                // Comes after the data is set, so the named stage is itself cleared and the next
                // one isn't.
                bCleared = bCleared && stage->code != strLast;
            }
    }
    // All steps of a quarter before this one.
    template <class Step> static void TeachUpTo(Step step) {
        User::data.nTutorialQuater = Tutorial::QuarterOf<Step>;
        // One less than the bit of a step sets all bits below it: for bit 8 this gives 7, the
        // three steps before.
        User::data.nTutorialInfo = Tutorial::BitOf(step) - 1;
    }
    // Whether the player is taught this, and nothing else.
    static bool IsTaught(auto step) { return CpUI_QuestMent::IsShow() && Tutorial::IsTutorialIng(step); }
};

}

TEST_F(TownTest, SignsLeadToTheirOwnBuildings) {
    UIMgr::Show(eUI::Lobby);
    Playing::AdvanceFor(0.5f);
    for (const Ref<CpCmd>& building : Town().m_goLayer_Build->GetAllBelow<CpCmd>(Inactive::Skip)) {
        GoTo(&building->Owner());
        // Measured after GoTo(), as the drag has moved the building.
        Collider::Bounds bounds = building->Owner().Get<Collider>()->WorldBounds();
        for (const Ref<Label>& sign : building->Owner().GetAllBelow<Label>(Inactive::Skip)) {
            // A sign belongs to the building if its middle lies within the height of the collider.
            bool bPartOfIt = std::abs(sign->Owner().WorldPosition().y - bounds.centre.y) < bounds.size.y / 2;
            if (!bPartOfIt) continue; // it floats above
            EXPECT_TRUE(Touch::At(Playing::PlaceOf(&sign->Owner())) == &building->Owner()) << sign->Text();
        }
    }
}

// Some stand behind others, and none fills its whole box.
TEST_F(TownTest, BuildingsAreTouchedWhereTheyAreSeen) {
    // Points are tried on a grid of 16 pixels. One counts only if the building is also seen 3
    // pixels away on all four sides, which leaves out its soft edges.
    constexpr int Step = 16, Rim = 3;
    UIMgr::Show(eUI::Lobby);
    Playing::AdvanceFor(0.5f);
    List<Ref<CpCmd>> buildings;
    for (const Ref<TouchedBySight>& building : Town().Owner().GetAllBelow<TouchedBySight>())
        buildings.push_back(building->Owner().Get<CpCmd>());
    // Keeps the test from passing with buildings left out.
    EXPECT_EQ(buildings.size(), 11);
    std::map<std::string, int> touched;
    // The first and the last drag are longer than the street and end at its two ends, the second
    // stops between them, so that every building comes into view somewhere.
    for (float fWay : {2000.0f, -700.0f, -2000.0f}) {
        DragStreet(fWay);
        const ScreenPicture street = Screen::TakePicture();
        for (const Ref<CpCmd>& building : buildings) {
            // What a building covers is found by taking it away: where the two pictures differ, it
            // was to be seen.
            building->Owner().SetActive(false);
            // Draws the change without letting time pass, so that nothing else moves between the
            // pictures.
            Advance(0);
            const ScreenPicture without = Screen::TakePicture();
            building->Owner().SetActive(true);
            Advance(0);
            auto isSeen = [&](int x, int y) {
                Color with = street.At(x, y), behind = without.At(x, y);
                return std::abs(with.r - behind.r) + std::abs(with.g - behind.g) +
                           std::abs(with.b - behind.b) >
                       0.5f;
            };
            // Begins and ends a step inside the picture, so the looks 3 pixels to each side stay
            // within it.
            for (int y = Step; y < street.height - Step; y += Step)
                for (int x = Step; x < street.width - Step; x += Step) {
                    if (!isSeen(x - Rim, y) || !isSeen(x + Rim, y) || !isSeen(x, y - Rim) ||
                        !isSeen(x, y + Rim))
                        continue;
                    // The picture counts its rows from the top and touches count from the bottom,
                    // so the row is turned around.
                    Ref<Object> object = Touch::At(Vec2(x, street.height - 1 - y));
                    Ref<CpCmd> button = object ? object->Get<CpCmd>() : nullptr;
                    // Counts the points that open the right building. The check below forgives
                    // whatever isn't a building, so it would also pass if something covered one
                    // completely.
                    touched[building->UICmd] += button == building;
                    // Shortcuts lie over the street.
                    EXPECT_TRUE(button == building || !buildings.Contains(button))
                        << building->UICmd << " at " << x << " " << y << " opens " << button->UICmd;
                }
        }
    }
    for (const Ref<CpCmd>& building : buildings) EXPECT_GT(touched[building->UICmd], 10) << building->UICmd;
}

TEST_F(TownTest, SignOfHappyHoursLeadsToWhatTheyBring) {
    // Set before the lobby is shown, since the sign is put up from it.
    CpUI_Lobby::m_byEvent[0] = 1;
    UIMgr::Show(eUI::Lobby);
    Playing::AdvanceFor(0.5f);
    Playing::Tap(Playing::PlaceOf(Town().m_goNormalHot));
    Playing::AdvanceFor(0.5f);
    // Has to stop here, as the next line looks into the window.
    ASSERT_TRUE(CpUI_EventQuest::IsShow());
    EXPECT_TRUE(CpUI_EventQuest::m_This->m_goHotTime->IsActive());
}

TEST_F(TownTest, PlayerGoesAlongTheStreetAndInAndOutOfItsBuildingsByTouches) {
    User::GetArea("AreaH0005")->aStage[9]->m_Data = {}; // the defence is still closed
    UIMgr::Show(eUI::Lobby);
    Playing::AdvanceFor(0.5f);
    // Farther than the street goes, so it stops at its end. The layers move at different speeds:
    // 570 here and 364.8 for the buildings, which is 0.64 of it.
    DragStreet(2000);
    EXPECT_FLOAT_EQ(Town().m_goLayer_1->Position().x, 570);
    EXPECT_FLOAT_EQ(Town().m_goLayer_Build->Position().x, 364.8f);
    DragStreet(-4000);
    EXPECT_FLOAT_EQ(Town().m_goLayer_Build->Position().x, -364.8f);
    DragStreet(500);
    EXPECT_EQ(UIMgr::CurUIState(), eUI::Lobby); // a finger that drags presses nothing

    constexpr struct {
        eCmd building;
        eUI screen;
        // The message of a building that is still closed, which leaves the player in the lobby.
        // Empty for those that open.
        std::string_view strClosed = {};
    } buildings[] = {
        {eCmd::DD_Open, eUI::Lobby, "STR_MESSAGE_NEW_0"},
        {eCmd::ToTrialTower, eUI::TrialTower},
        {eCmd::ToBattleArena, eUI::BattleArena},
        {eCmd::RD_SelectRaid, eUI::SelectRaid},
        {eCmd::ToLabyrinth, eUI::Labyrinth},
        {eCmd::ED_OpenEndlessDungeonInfo, eUI::EndlessDungeon},
        {eCmd::ToWanted, eUI::Wanted},
        {eCmd::BR_OpenBattleRecord, eUI::BattleRecord},
    };
    for (auto [building, screen, strClosed] : buildings) {
        GoTo(building);
        // Noted after GoTo(), for the player has to find the street where he left it when he comes
        // out.
        float fLeftAt = View();
        Windows::Press(building);
        // The last that the server says opens the window.
        if (building == eCmd::ToBattleArena)
            ComeAwaited(ARENA_FIND_MATCH_ITEM_RES_S_TO_C{.byEnemyIdx = U8(4), .byPartyIdx = U8(4)});
        if (building == eCmd::ToWanted) Come(WANTEDINFO_RES_S_TO_C());
        if (building == eCmd::BR_OpenBattleRecord)
            Come(BATTLE_ROOM_RES_S_TO_C{.byEnd = U8(1), .byType = U8(1)});
        EXPECT_EQ(UIMgr::CurUIState(), screen) << NameOf(building);
        if (!strClosed.empty()) { EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), KW::Get(strClosed)); }
        MsgBox::Close(true);
        UIMgr::Show(eUI::Lobby);
        Playing::AdvanceFor(0.5f);
        EXPECT_EQ(View(), fLeftAt);
    }
}

TEST_F(TownTest, WhatOpensWithoutAShowLeavesTheTownAlive) {
    // Far enough for the defence and the tower to be open from the start.
    ClearUpTo("StagH6009");
    User::data.byLevel = 30;
    UIMgr::Show(eUI::Lobby);
    EXPECT_FALSE(Town().m_utGray_Defence->Owner().IsActive());
    EXPECT_FALSE(Town().m_utGray_TrialTower->Owner().IsActive());
    // Asked before any time has passed: with no show to wait for, nothing may hold touches back.
    EXPECT_TRUE(CanBeTouched());
}

TEST_F(TownTest, BuildingsOpenOneAtATimeAndTeachWhatTheyAreFor) {
    TeachUpTo(Second::Wanted_Area_0);
    // Leaves a second lesson open besides that of the bounties, to see that the two don't come
    // together.
    User::data.nTutorialInfo = User::data.nTutorialInfo & ~(std::int64_t(1) << int(Second::Random_Boss_0));
    ClearUpTo("Stage4009");
    UIMgr::Show(eUI::Lobby);
    Playing::AdvanceFor(0.5f);
    // The opening show is running: the effect is there, the grey still covers the building, and
    // touches are held back.
    EXPECT_EQ(Town().m_goWantedEffect->ChildCount(), 1);
    EXPECT_EQ(Town().m_utGray_Wanted->Alpha(), 1);
    EXPECT_FALSE(CanBeTouched());
    Playing::AdvanceFor(2.2f);
    EXPECT_EQ(Town().m_utGray_Wanted->Alpha(), 0);
    EXPECT_TRUE(Town().m_goIdle_Wanted->IsActive());
    // The building is open by now, but its lesson waits a moment longer.
    EXPECT_FALSE(CpUI_QuestMent::IsShow());
    // Another window is opened in that moment, and the lesson has to close it.
    UserConfirm_Key::Show(true, UserConfirm_Key::eState::Button);
    Playing::AdvanceFor(0.2f);
    EXPECT_TRUE(IsTaught(Second::Wanted_Area_0));
    EXPECT_FALSE(UserConfirm_Key::IsShow()) << "nothing lies over what is taught";
    EXPECT_TRUE(CanBeTouched());

    ComeHome();
    // The next arrival turns to the other building, and its lesson follows after the show.
    EXPECT_FLOAT_EQ(View(), -568.5f);
    Playing::AdvanceFor(3);
    EXPECT_TRUE(IsTaught(Second::Random_Boss_0));
}

TEST_F(TownTest, NewPlayerIsTaughtOneLessonAfterTheOther) {
    // Takes the last cleared stage, the first lesson not yet learnt, the lesson that has to come,
    // and where the street has to stand for it. The last two differ from what is expected at first
    // sight only where a lesson has to be passed over.
    auto teach = [](std::string_view strCleared, auto next, auto due, float fView = -75) {
        ClearUpTo(strCleared);
        TeachUpTo(next);
        ComeHome();
        EXPECT_TRUE(IsTaught(due)) << strCleared;
        EXPECT_FLOAT_EQ(View(), fView);
    };
    teach("", First::Enter_Stage_0_0, First::Enter_Stage_0_0);
    teach("Stage1000", First::Skill_Upgrade_0, First::Skill_Upgrade_0);
    teach("Stage1002", First::Equip_Item_0, First::Equip_Item_0);
    teach("Stage1004", First::Gacha_Unit_0, First::Gacha_Unit_0, -568.5f);
    teach("Stage1006", First::Extract_Essence_0, First::Extract_Essence_0);
    // With no heroes the lesson about essence can't be given, so the one about rewards comes in
    // its place. They are put back afterwards for the lessons that follow.
    List<Shared<CUnitInfo>> heroes = std::exchange(User::m_aUnit, {}); // nobody could be given away
    teach("Stage1007", First::Extract_Essence_0, First::Quest_Reward_0);
    User::m_aUnit = heroes;
    teach("Stage1009", Second::Endless_Dungeon_7, Second::Endless_Dungeon_7);
    teach("Stage2002", Second::Upgrade_Item_0, Second::Upgrade_Item_0);

    // One stage short of the 1002 that brought this lesson above, so nothing is taught.
    ClearUpTo("Stage1001");
    TeachUpTo(First::Equip_Item_0);
    ComeHome();
    EXPECT_FALSE(CpUI_QuestMent::IsShow());
}

TEST_F(TownTest, NothingOfLaterQuartersKeepsABeginnerFromHisFreeDraw) {
    // The free draw is still to be had.
    User::data.byGachaUnitFirst = 0;
    // Enough for the lesson on upgrading items from the second quarter, which may not come before
    // the draw is done.
    ClearUpTo("Stage2002");
    TeachUpTo(First::Gacha_Unit_2); // he has left the store again
    ComeHome();
    // Long enough for a late lesson to show itself.
    AdvanceFor(3);
    EXPECT_FALSE(CpUI_QuestMent::IsShow());
    // After this the broken lesson begins again from its first step instead of staying silent.
    Tutorial::Init(); // the next day
    ComeHome();
    EXPECT_TRUE(IsTaught(First::Gacha_Unit_0));
}

TEST_F(TownTest, EventsAndNewsAreToBeSeenFromTheStreet) {
    UIMgr::Show(eUI::Lobby);
    // The first event marks the usual sign, the second both signs and the third neither.
    struct {
        Array<std::uint8_t, 5> byEvent;
        bool bNormal, bEndless;
    } cases[] = {{{1, 0}, true, false}, {{0, 1}, true, true}, {{0, 0, 1}, false, false}};
    for (const auto& [byEvent, bNormal, bEndless] : cases) {
        CpUI_Lobby::m_byEvent = byEvent;
        CpUI_Lobby::UpdateHottimeUI();
        EXPECT_EQ(Town().m_goNormalHot->IsActive(), bNormal);
        EXPECT_EQ(Town().m_goEndlessHot->IsActive(), bEndless);
    }

    NewAlram::BattleArena = true;
    CpUI_Lobby::UpdateUI_Alram();
    EXPECT_TRUE(Town().m_usAlramBattleArena->Owner().IsActive());
    // The flag is still set, but with this progress the arena is closed, and the mark needs both.
    ClearUpTo("Stage1009");
    CpUI_Lobby::UpdateUI_Alram();
    EXPECT_FALSE(Town().m_usAlramBattleArena->Owner().IsActive()); // nobody goes there yet
}
