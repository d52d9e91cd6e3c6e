/*
 * Checks that long lists have enough rows to fill their view at any place. Each opener fills the
 * data of one window, shows it and hands out its list, and a single test then scrolls them all in
 * the same way. The data has to be there before the window is shown or updated.
 */
#include "guild/CpUI_Guild_Raid.h"
#include "guild/CpUI_Guild_War_Log.h"
#include "guild/GuildRaid.h"
#include "guild/GuildWar.h"
#include "heroes/CpUI_UnitUpgrade.h"
#include "social/CharBoard.h"
#include "social/CpUI_CharBoard.h"
#include "store/CpUI_RefreshStore.h"
#include "store/RefreshStore.h"
#include "support/AnsweredTest.h"

namespace {

using LongListsTest = AnsweredTest;

// The reference leads into the window, so it is good only while that window exists. The same goes
// for the other openers.
const Ref<CpUIList>& HeroesBoard() {
    CharBoard::m_ContentsList.resize(30);
    CpUI_CharBoard::Show(true);
    return CpUI_CharBoard::m_This->m_CpUIList;
}
const Ref<CpUIList>& LogOfWars() {
    Guild::m_aGuildWarLogData.resize(30);
    CpUI_Guild_War_Log::Show(true);
    return CpUI_Guild_War_Log::m_This->m_CpUIList;
}
const Ref<CpUIList>& GuildsOfTheRaid() {
    Guild::m_aGuildRaidRankData.resize(10);
    CpUI_Guild_Raid::Show(true, 1);
    return CpUI_Guild_Raid::m_This->m_CpUIListRank;
}
const Ref<CpUIList>& HeroesToTrainWith() {
    UIMgr::Show(eUI::UnitUpgrade);
    return CpUI_UnitUpgrade::m_This->m_CpUIList_Unit;
}
const Ref<CpUIList>& ChangingStore() {
    UIMgr::Show(eUI::RefreshStore);
    List<Row<CStoreData>>& goods = RefreshStore::m_aStoreData[RefreshStore::m_Type];
    // Repeats the first of the goods until there are 20, so the store must have at least one.
    goods.resize(20, goods.front());
    CpUI_RefreshStore::m_This->UpdateUI();
    return CpUI_RefreshStore::m_This->m_CpUIList;
}

}

// Between two lines the player sees a part of one more than when the first one is whole.
TEST_F(LongListsTest, ViewIsFullWhereverItIsScrolledTo) {
    for (auto open : {HeroesBoard, LogOfWars, GuildsOfTheRaid, HeroesToTrainWith, ChangingStore}) {
        const Ref<CpUIList>& list = open();
        Ref<ScrollView> view = list->Owner().GetAbove<ScrollView>();
        SCOPED_TRACE(view->Owner().Parent()->Name());
        Advance();
        // Just short of a whole line: a twentieth of the first one still shows at the top, and as
        // much of an additional one is needed at the bottom.
        view->MoveBy({0, list->cellHeight * 0.95f});
        Advance();
        int nLast = 0;
        float fEnd = 0;
        for (Object* row : list->Owner().Children()) {
            if (!row->IsActive()) continue;
            nLast = std::max(nLast, list->GetDataIdx(std::stoi(row->Name())));
            // y falls from line to line, so the smallest value is the lower edge of the last
            // active row.
            fEnd = std::min(fEnd, row->Position().y - list->cellHeight / 2);
        }
        // If the last entry had a row already, a gap at the bottom could simply be the end of the
        // list.
        ASSERT_LT(nLast, list->m_nItemCnt - 1) << "too few entries to tell";
        // The lower edge of the view, brought into the coordinates of the list in which the rows
        // have their places.
        EXPECT_LE(fEnd, list->Owner().ToLocal(view->Owner().Get<Panel>()->WorldCorners()[0]).y);
    }
}
