/*
 * Runs the quest window with its tabs. m_UIState is an index into views, which gives the page to
 * show, the tab to light up and the list of the player's quests behind them. Show sets the state
 * and UpdateUI draws it, handing the list the number of quests; the callback from OnCreated then
 * fills the rows. GetQuest goes the other way, from a row back to its quest, and serves the event
 * window as well.
 */
#include "quests/CpUI_Quest.h"

#include "core/Def.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "lobby/NewAlram.h"
#include "platform/scene/Collider.h"
#include "platform/settings/Settings.h"
#include "player/User.h"
#include "quests/CpUI_EventQuest.h"
#include "quests/Quest.h"
#include "quests/Tutorial.h"
#include "store/Goods.h"
#include "store/Store.h"
#include "ui/CpTweenCmd.h"
#include "ui/MsgBox.h"
#include "ui/Tabs.h"

REGISTER(CpUI_Quest)

namespace {

// What belongs to a state of the window, by eUIState.
struct View {
    // Null for the special events, which have a window of their own.
    CpUI_Quest::Page CpUI_Quest::*page;
    int nTab; // -1 for none
    eQuestType quests;
};
constexpr View views[] = {
    {&CpUI_Quest::m_Normal, 0, eQuestType::Daily},
    {&CpUI_Quest::m_Normal, 1, eQuestType::Weekly},
    {&CpUI_Quest::m_Normal, 2, eQuestType::Monthly},
    {&CpUI_Quest::m_Normal, 3, eQuestType::Battle},
    {&CpUI_Quest::m_Normal, 4, eQuestType::Collect},
    {&CpUI_Quest::m_Normal, 5, eQuestType::Consume},
    {&CpUI_Quest::m_Normal, -1, eQuestType::Story},
    {&CpUI_Quest::m_Event, 0, eQuestType::Event_0},
    {&CpUI_Quest::m_Event, 1, eQuestType::Event_1},
    {&CpUI_Quest::m_Event, 2, eQuestType::Event_2},
    {&CpUI_Quest::m_LvUpPack, 0, eQuestType::LvUpPack_0},
    {&CpUI_Quest::m_LvUpPack, 1, eQuestType::LvUpPack_1},
    {&CpUI_Quest::m_Normal, -1, eQuestType::Mission_0},
    {&CpUI_Quest::m_Normal, -1, eQuestType::MissionClear_0},
    {&CpUI_Quest::m_Normal, -1, eQuestType::Mission_1},
    {&CpUI_Quest::m_Normal, -1, eQuestType::MissionClear_1},
    {nullptr, -1, eQuestType::SpecialEvent},
};
// Compares only the number of rows. Their order has to follow eUIState too, and nothing checks
// that.
static_assert(std::size(views) == CpUI_Quest::CNT);

// Null for a state outside the table; callers have to test for it.
const View* CurView() {
    int nState = CpUI_Quest::m_UIState;
    return nState >= 0 && nState < std::ssize(views) ? &views[nState] : nullptr;
}

// Once on each account.
void AnnounceEvents() {
    // The key holds the account, so a second account on the device gets its own message. It is set
    // only once the box has been opened: with no event quests, or the first one cleared, the
    // message is kept for a later visit.
    std::string strKey = "EVENT_OPEN" + User::PlayerPrefsID();
    const auto& quests = User::QuestInfo[eQuestType::Event_0];
    if (Settings::Int(strKey) == 1 || quests.empty()) return;
    if (Quest::StateOf(*quests.front()) == eQuestState::Clear) return;
    MsgBox::Open(eMsgBoxType::OneButton, KW::Get("STR_EVENTMSG01"), KW::Get("STR_EVENTMSG00"));
    Settings::Set(strKey, 1);
}

void TeachRewards() {
    using enum eTutorial_0;
    // The second step is tried only if the first didn't start, so one visit starts at most one of
    // them.
    if (!Tutorial::StartTutorialAfter(Quest_Reward_0, Quest_Reward_0, Quest_Reward_1))
        Tutorial::StartTutorialAfter(Quest_Reward_0, Quest_Reward_1, Quest_Reward_2);
}

}

void CpUI_Quest::Show(bool bShow, int nState) {
    if (!bShow) return Hide();
    if (nState >= Event_0 && nState <= Event_2) AnnounceEvents();
    if (!Open()) return;
    constexpr float AboveTopBar = -100;
    m_This->Owner().SetPosition({0, 0, IsOverScreen(nState) ? AboveTopBar : 0});
    // Must be set before UpdateUI, which takes its view from it. If the window doesn't open, the
    // old state stays.
    m_UIState = nState;
    m_This->UpdateUI();
    TeachRewards();
}

void CpUI_Quest::ClickTab(int nTab) {
    const View* view = CurView();
    if (!IsShow() || !view) return;
    // The same tab number means another state on each page: tab 2 leads to Monthly from the normal
    // page and to Event_2 from the event page. A click on the current tab finds nothing and does
    // nothing.
    for (int nState = 0; nState < std::ssize(views); ++nState)
        if (views[nState].page == view->page && views[nState].nTab == nTab && nState != m_UIState)
            return IsOverScreen(nState) ? Show(true, nState) : UIMgr::Show(eUI::Quest, nState, false);
}

Shared<CQuest> CpUI_Quest::GetQuest(int nUIIdx) {
    const View* view = CurView();
    // The state outlives its window, so the window that belongs to it must really be open before
    // an index is trusted.
    if (!view || !(view->page ? IsShow() : CpUI_EventQuest::IsShow())) return {};
    // Rows of the list needn't show the quest of the same number, so the list translates; the
    // event window already passes the place in the data.
    int nDataIdx = view->page ? ((*m_This).*view->page).m_list->GetDataIdx(nUIIdx) : nUIIdx;
    const auto& quests = User::QuestInfo[view->quests];
    return nDataIdx >= 0 && nDataIdx < std::ssize(quests) ? quests[nDataIdx] : nullptr;
}

void CpUI_Quest::OnCreated() {
    for (Page* page : {&m_Normal, &m_Event, &m_LvUpPack}) {
        for (int i = 0; i < std::ssize(page->m_aItem); ++i) page->m_aItem[i]->SetIdx(i);
        // The view is looked up on each call and not captured, because several tabs share a page
        // and its rows while their quests differ.
        page->m_list->onUpdateList = [page](int nListIdx, int nDataIdx) {
            const View* view = CurView();
            if (!view) return;
            const Ref<CpUI_Quest_Item>& row = page->m_aItem[nListIdx];
            if (auto* quest = EntryFor(row, User::QuestInfo[view->quests], nDataIdx)) row->UpdateUI(*quest);
        };
    }
}

void CpUI_Quest::UpdateUI() {
    const View* view = CurView();
    if (!view || !view->page) return;
    // Sorts before the list is filled, as the rows refer to quests by their place.
    Quest::ProcSort();
    const Page& shown = this->*view->page;
    for (const Page* page : {&m_Normal, &m_Event, &m_LvUpPack}) page->m_goRoot->SetActive(page == &shown);
    ShowTabs(shown.m_aTab, view->nTab);
    // Goes through all tabs of the page, not just the open one. States without a tab and tabs
    // without a mark are passed over.
    for (const View& other : views)
        if (other.page == view->page && other.nTab >= 0 && other.nTab < std::ssize(shown.m_aNew))
            shown.m_aNew[other.nTab]->SetActive(NewAlram::Get_TabQuestAlram(other.quests));
    shown.m_list->ShowFromStart(static_cast<int>(User::QuestInfo[view->quests].size()));
    UpdateUI_Pictures();
}

// The pictures of the level-up packs are numbered anew in Korean.
void CpUI_Quest::UpdateUI_Pictures() {
    constexpr std::string_view Pictures = "UITexture_Etc";
    // The pictures count from 1, so Event_0 takes event_1 and Event_2 takes event_3, each followed
    // by the nation code.
    if (m_UIState >= Event_0 && m_UIState <= Event_2)
        CpTweenCmd::Texture(m_utEvent, Pictures,
                            fmt::format("event_{}{}", m_UIState - Event_0 + 1, Def::GetNationCode()));
    if (m_UIState != LvUpPack_0 && m_UIState != LvUpPack_1) return;
    bool bFirst = m_UIState == LvUpPack_0;
    // The first pack takes picture 1 in Korean and 0 in other languages; the second takes 2 in all
    // of them.
    int nPicture = !bFirst ? 2 : CurLanguage == eLanguage::KR ? 1 : 0;
    CpTweenCmd::Texture(m_utPackage, Pictures,
                        fmt::format("Pac_Specialgrow0{}{}", nPicture, Def::GetNationCode()));
    Row<CStoreData> pack = Store::LvUpPackage();
    // Without a pack the button is dull and takes no clicks but keeps its usual text. The other
    // text needs a pack that exists and isn't for sale.
    bool bForSale = pack && Goods::IsForSale(pack);
    m_usBuy->SetPicture(bForSale ? "Btn_RN02" : "Btn_RN05");
    m_usBuy->Owner().Get<Collider>()->SetEnabled(bForSale);
    Utility::SetTextWithFont(m_ulBuy, KW::Get(pack && !bForSale ? "STR_MARKET_NONE" : "STR_BUTTON_BUY_00"));
}
