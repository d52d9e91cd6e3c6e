/*
 * Tells news of players who come into a battle room and reads from the screen who is named there.
 * Tell hands in a piece of news, Wait runs BRMsg::Update along with the frames, and Lines gathers
 * the names, so a test needs a Wait between telling and looking.
 */
#include "battle/Stage.h"
#include "core/Language.h"
#include "modes/BRMsg.h"
#include "platform/tasks/Clock.h"
#include "platform/ui/Label.h"
#include "support/SampleTest.h"

namespace {

class RoomNewsTest : public SampleTest {
protected:
    static void Tell(eBRMsg type, std::string_view strName) {
        BRMsg::RecvBattleRoomMsg({.data = {.szName = Text<14>(strName), .byType = U8(type)}});
    }
    void Wait(float fSeconds) {
        for (float fEnd = Clock::Time() + fSeconds; Clock::Time() < fEnd; Advance()) BRMsg::Update();
    }
    // Who stands on the screen, from above.
    static List<std::string> Lines() {
        // Keyed by minus y, the map sorts from the top down.
        std::map<float, std::string> lines;
        for (Object* line : UIMgr::UINormal()->Children())
            if (Ref<Object> name = line->FindBelow("userName"); name && std::abs(line->Position().y) < 200)
                lines[-line->Position().y] = name->Get<Label>()->Text();
        List<std::string> names;
        for (auto& [y, strName] : lines) names.push_back(strName);
        return names;
    }
};
using Names = List<std::string>;

}

TEST_F(RoomNewsTest, TwoLinesOfASideStandAndFurtherOnesWait) {
    for (std::string_view strName : {"Anselm", "Mirela", "Pilvi"}) Tell(eBRMsg::EnterFriend, strName);
    Wait(1);
    EXPECT_EQ(Lines(), (Names{"Mirela", "Anselm"}));
    // By now Anselm, the oldest, has gone and made room for Pilvi.
    Wait(2);
    EXPECT_EQ(Lines(), (Names{"Pilvi", "Mirela"}));
    Wait(6);
    EXPECT_EQ(Lines(), Names());
}

TEST_F(RoomNewsTest, NobodyIsToldAfterTheBattle) {
    for (std::string_view strName : {"Anselm", "Mirela", "Pilvi"}) Tell(eBRMsg::EnterFriend, strName);
    Wait(1);
    Stage::Leave();
    // Pilvi was still waiting for her turn and must not come up now.
    Wait(1);
    EXPECT_EQ(Lines(), Names());
}

TEST_F(RoomNewsTest, OthersComeOnTheirOwnSide) {
    Tell(eBRMsg::EnterOther, "Wenzel");
    Tell(eBRMsg::EnterOther, "Brandt");
    Tell(eBRMsg::CNT, "Nobody");
    Wait(1);
    EXPECT_EQ(Lines(), (Names{"Wenzel", "Brandt"}));
}
