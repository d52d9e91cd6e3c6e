/*
 * Names the views of the world: an area, exploring and getting ready for it. They hide the lobby
 * first and set the area or the friends that the window needs before it opens. Exploring is put
 * together here by hand, from a backdrop, a copy of the window and its separate updates.
 */
#include "battle/Stage.h"
#include "lobby/CpUI_Lobby.h"
#include "party/EditParty.h"
#include "platform/assets/Assets.h"
#include "player/User.h"
#include "player/model/CArea.h"
#include "tour/Windows.h"
#include "ui/UIMgr.h"
#include "world/CpUI_Area.h"
#include "world/CpUI_Explore.h"
#include "world/CpUI_ExploreReady.h"

// Nobody shows these windows yet, so no screen makes way for them.
static const OnScreen besideTheTown{eUI::LogIn, {"world-area", "world-explore"}};
static const BackLeads isNotTried{{"world-explore"}, {}};

static void ShowExploring() {
    CpUI_Lobby::Show(false);
    Copy(ReadTemplate("backdrop", "<Panel><Shade color='8FB98AFF'/></Panel>"))
        ->SetParent(UIMgr::UIClipping());
    // LoadRes has to come first, as the window is copied from m_Res.
    CpUI_Explore::LoadRes();
    Ref<Object> screen = Copy(CpUI_Explore::m_Res);
    screen->SetParent(UIMgr::UIClipping());
    UIMgr::AdjustUISize(screen);
    // Area and stage are set before the updates below, so that these find them. The stage is the
    // sixth of the area, so the area needs at least six.
    User::CurArea = User::GetArea("AreaN0000");
    Stage::m_Stage = User::CurArea->aStage[5];
    Stage::m_Stage->SetCurProcCnt(2);
    Ref<CpUI_Explore> exploring = screen->Get<CpUI_Explore>();
    exploring->UpdateKW();
    exploring->UpdateUI_KingdomInfo();
    exploring->UpdateUI_SpAp();
    exploring->UpdateUI_QuestInfo();
    exploring->Init_StageInfo();
    exploring->UpdateUI_Stage();
}

static const Windows explore{
    {"world-area",
     [] {
         CpUI_Lobby::Show(false);
         User::CurArea = User::GetArea("AreaN0000");
         CpUI_Area::Show(true);
     }},
    {"world-explore", ShowExploring, 2},
    {"world-explore-ready",
     [] {
         CpUI_Lobby::Show(false);
         // The party keeps its own list of friends, so it is filled from the account before the
         // window opens.
         Party::m_FriendList = User::FriendList;
         CpUI_ExploreReady::Show(true);
     }},
};
