/*
 * Runs the party window, which serves many purposes with one set of parts. Its state, UIState, is
 * mapped to a view, and the view decides which parts are shown and which lists are filled. Show
 * sets the state, opens the window, builds the rows once and calls UpdateUI, which redraws
 * everything from the shared state in Party, User, Stage and Tutorial. So a change elsewhere needs
 * no more than another UpdateUI. The panel of the coming battle is filled by methods of this class
 * defined elsewhere.
 */
#include "party/CpUI_Party.h"

#include "battle/Stage.h"
#include "battle/hud/CpUI_Battle_ED_Party.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "data/tables/EndlessDungeonTbl.h"
#include "heroes/CpUI_SkillSlot.h"
#include "heroes/CpUI_UnitSlot.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "modes/Labyrinth.h"
#include "party/CpUI_Party_Friend_Item.h"
#include "party/CpUI_Party_PartyMember_Item.h"
#include "party/EditParty.h"
#include "platform/ui/Button.h"
#include "player/User.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/Tutorial.h"
#include "ui/CpTweenCmd.h"
#include "ui/Rows.h"
#include "ui/Tabs.h"

REGISTER(CpUI_Party)
REGISTER(CpUI_Party_PartyMember_Item)

namespace {

using eState = CpUI_Party::eState;

// What the right side is about.
enum class eView { Heroes, Edit, Leader, Friends, Sell, Extract, Battle, Same };

// Indexed by the number of the state, so the rows must keep the order of eState. The names behind
// them are only a help to the reader.
constexpr eView Views[] = {
    eView::Heroes,  // HeroManagement
    eView::Edit,    // EditParty
    eView::Leader,  // SelectLeader
    eView::Friends, // SelectFriend
    eView::Edit,    // EditBattleArenaParty
    eView::Friends, // EnterWanted
    eView::Battle,  // EnterRaid
    eView::Battle,  // EnterTrialTower
    eView::Battle,  // EnterEndlessDungeon
    eView::Sell,    // SellHero
    eView::Extract, // ExtractHero
    eView::Battle,  // EnterBattleArena_Atk
    eView::Battle,  // EnterHallOfHeroes
    eView::Same,    // SelectingFriend
    eView::Friends, // EnterLabyrinth
    eView::Battle,  // EnterGuildRaid
    eView::Edit,    // EditGuildWarParty
    eView::Battle,  // EnterDefenseDungeon
    eView::Battle,  // EnterRealTimeRaid
    eView::Friends, // EnterEventDungeon
};
// Catches a state added without a view. It can't notice two rows that changed places.
static_assert(std::size(Views) == static_cast<std::size_t>(eState::CNT));

// CNT and whatever lies above it have no row, and count as a view that changes nothing.
eView ViewOf(eState state) { return state < eState::CNT ? Views[static_cast<int>(state)] : eView::Same; }
eView CurView() { return ViewOf(CpUI_Party::UIState); }

// Whether the battle that the window leads to can be fought again and again by itself.
bool CanRepeat() {
    constexpr eStageType types[] = {eStageType::Normal, eStageType::Labyrinth, eStageType::EventDungeon};
    // Outside the view with friends only the endless dungeon repeats. Within it the stage decides,
    // because several kinds of battle share that view.
    if (CurView() != eView::Friends) return CpUI_Party::UIState == eState::EnterEndlessDungeon;
    return std::ranges::find(types, Stage::StageType()) != std::end(types);
}

// These three modes are paid for by a fixed row of their tables, whatever stage was loaded last.
// The others use the current stage, and null means that there is nothing to pay.
Row<CStageData> StageToPay() {
    switch (CpUI_Party::UIState) {
    case eState::EnterBattleArena_Atk: return StageTbl::GetData("StageBa00");
    case eState::EnterRaid: return StageTbl::GetData("StageRai0");
    case eState::EnterEndlessDungeon: return EndlessDungeonTbl::GetData("Edg000000");
    default: return Stage::m_Stage ? Stage::m_Stage->tbl : nullptr;
    }
}

// The collider goes off together with the button, so that a locked button doesn't take the touch
// either.
void Allow(const Ref<Sprite>& button, bool bAllowed) {
    button->Owner().Get<Button>()->SetEnabled(bAllowed);
    button->Owner().Get<Collider>()->SetEnabled(bAllowed);
}

}

// True for the three states that edit a party: the usual one, the arena's and the guild war's.
bool CpUI_Party::IsEditing(eState state) { return ViewOf(state) == eView::Edit; }

// Closing returns an empty reference and forgets two things: the list goes back to heroes, and a
// pending re-entry is stopped. Opening returns the window, or an empty reference if it couldn't be
// opened.
Ref<CpUI_Party> CpUI_Party::Show(bool bShow, eState state) {
    if (!bShow) {
        Hide();
        ListState = eListState::Hero;
        if (Party::m_ReEnter) Party::StopReEnter();
        return {};
    }
    UIState = state;
    // Noted before Open, after which the window exists and can't be told from an older one.
    bool bNew = !m_This;
    // Has to precede Open too, as IsShow would then be true. A window that is already open keeps
    // its order when only the state changes.
    if (!bNew && !IsShow()) m_This->m_Order = {}; // the list begins anew
    Ref<CpUI_Party> window = Open();
    if (!window) return {};
    // Once for each window, and before UpdateUI, which already uses the rows.
    if (bNew) window->LoadRes();
    window->UpdateUI();
    CpUI_TrayUserInfo::UpdateUI_UserInfo(); // it names what the player does here
    return window;
}

// The rows of its lists, which need the whole template.
void CpUI_Party::LoadRes() {
    for (const Ref<CpUI_Party_PartyMember_Item>& place : m_aSlot) {
        Ref<CpDrag> drag = place->Owner().Get<CpDrag>();
        // The handlers hold a plain pointer to this window, so they must not be called after it is
        // gone.
        drag->onDragStart = [this](CpDrag& dragged) { onPartyMemberDragStart(dragged); };
        drag->onDragFinished = [this](CpDrag& dragged) { onPartyMemberDragFinished(dragged); };
    }

    // The three lists differ in their template, their rows and the method that fills a row. The
    // rows are made before the list is set up, and the list then calls fill with the place of the
    // row and the index of the data to show in it.
    auto makeList = [this]<class T>(const Ref<CpUIList>& list, std::string_view strTemplate,
                                    std::span<Ref<T>> aRow, void (CpUI_Party::*fill)(int, int)) {
        MakeRows<T>(&list->Owner(), strTemplate, aRow);
        list->Init();
        list->onUpdateList = [this, fill](int nListIdx, int nDataIdx) { (this->*fill)(nListIdx, nDataIdx); };
    };
    makeList(m_CpUIList_Unit, "pf_Party_UnitSlot", std::span(m_aUnit), &CpUI_Party::UpdateUI_Slot_Unit);
    makeList(m_CpUIList_Friend, "pf_Party_FriendSlot", std::span(m_aFriendListItem),
             &CpUI_Party::UpdateUI_Slot_Friend);
    makeList(m_CpUIList_Skill, "pf_Party_SkillSlot", std::span(m_CpUI_SkillSlot),
             &CpUI_Party::UpdateUI_Slot_Skill);

    // The rows are stacked downwards 110 apart, so the first three lie at 183, 73 and -37.
    MakeRows<CpUI_Battle_ED_Party>(m_goEndlessDungeonPartyInfo, "pf_Party_EndlessParty", m_aEDParty);
    for (int i = 0; i < std::ssize(m_aEDParty); ++i)
        m_aEDParty[i]->Owner().SetPosition({-185, 183 - 110 * i, -10});
}

// The order counts. The sorting is settled before UpdateUI_State refreshes the lists, and the
// layout has already chosen the parts that it fills. The replay button comes last, when the state
// of the others is settled.
void CpUI_Party::UpdateUI() {
    UpdateUI_Touch();
    UpdateUI_PartyInfo();
    TrialPartyCheck();
    UpdateUI_Sort();
    UpdateUI_Layout();
    UpdateUI_CostIcon();
    UpdateUI_State();
    UpdateUI_KW();
    UpdateUI_Tutorial();
    UpdateUI_AutoReplayBtn();
}

// Which places can be dragged, and what lies above the cover while somebody is to be chosen.
void CpUI_Party::UpdateUI_Touch() {
    // The arena's attack is a battle view, yet its party can be rearranged there, so it is named
    // besides the editing views.
    bool bDrag = CurView() == eView::Edit || UIState == eState::EnterBattleArena_Atk;
    bool bLeader = UIState == eState::SelectLeader, bFriend = UIState == eState::SelectingFriend;
    constexpr float Above = -30;
    for (int i = 0; i < std::ssize(m_aSlot); ++i) {
        // The button's command gets the place as its first value, which is how a click tells which
        // member was meant.
        m_aSlot[i]->Owner().Get<CpCmd>()->Value[0] = i;
        m_aSlot[i]->Owner().Get<CpDrag>()->SetEnabled(bDrag);
        // Lifted above the cover while a leader or a friend is chosen, and put back to 0
        // otherwise, because the same places are used in the other states.
        m_aSlot[i]->m_UnitIcon->Owner().SetZ(bLeader || bFriend ? Above : 0);
    }
    m_CpUIList_Friend->Owner().SetZ(bFriend ? Above : 0);
    m_goMsgBlock->SetActive(bLeader || bFriend);
}

// Some steps of the tutorial speak of the first hero in the list.
void CpUI_Party::UpdateUI_Sort() {
    using enum eTutorial_0;
    struct STEP {
        eTutorial_0 first, last;
        eSortUnit key;
        eHighLow direction;
        bool bExtract = false; // only there
    };
    constexpr STEP steps[] = {
        {Skill_Upgrade_0, Skill_Upgrade_2, eSortUnit::Atk, eHighLow::High},
        {Equip_Item_0, Equip_Item_0, eSortUnit::Date, eHighLow::Low},
        {Upgrade_Unit_0, Upgrade_Unit_0, eSortUnit::Grade, eHighLow::High},
        {Extract_Essence_0, Extract_Essence_2, eSortUnit::Date, eHighLow::High, true},
    };
    // The first step in progress wins and overrides the player's own sorting. If none is in
    // progress, that stays as it was.
    for (const STEP& step : steps) {
        if (step.bExtract && UIState != eState::ExtractHero) continue;
        // Each row covers its steps from first to last inclusive; Extract_Essence_0 to 2 are thus
        // asked one after the other.
        for (int i = static_cast<int>(step.first); i <= static_cast<int>(step.last); ++i) {
            if (!Tutorial::IsTutorialIng(static_cast<eTutorial_0>(i))) continue;
            InvenSort::m_Sort_Unit = step.key;
            InvenSort::m_Sort_Unit_HighLow = step.direction;
            return;
        }
    }
}

void CpUI_Party::UpdateUI_Layout() {
    eView view = CurView();
    // Choosing a friend keeps the look of the view before it. The return also keeps Same out of
    // the strings below, which have one sign for each of the seven views before it.
    if (view == eView::Same) return;

    // By view, in its order: shown (+), hidden (-), or as it was.
    // clang-format off
    const std::pair<TweenTarget, std::string_view> parts[] = {
        //                         Heroes, Edit, Leader, Friends, Sell, Extract, Battle
        {m_goMenu_Base,           "+++-++-"},
        {m_goMenu_HeroManagement, "+------"},
        {m_goMenu_EditParty,      "-++----"},
        {m_goMenu_SellHero,       "----+--"},
        {m_goMenu_ExtractHero,    "-----+-"},
        {m_goMenu_SelectFriend,   "---+---"},
        {m_goMenu_EnterBattle,    "------+"},
        {m_goStart,               "---+--+"},
        {m_upPanelUnit,           "+++-++-"},
        {m_upPanelFriend,         "---+---"},
        {m_goHeroTab,             "+++----"},
        {m_usHeroBG,              "++++++-"},
        {m_usSelectPartyBG,       "-+-----"},
        {m_usSelectHeroBG,        "----++-"},
        {m_ulParty,               "+- ++++"},
    };
    // clang-format on
    for (const auto& [part, shown] : parts)
        if (char sign = shown[static_cast<int>(view)]; sign != ' ') part->SetActive(sign == '+');

    // There is no list in this view that could be empty, so the note about that is taken away.
    if (view == eView::Battle) m_ulEmpty->SetActive(false);
    m_usAutoRe->SetActive(CanRepeat());
    // Whoever sells or extracts comes from here, and no pet is a slime.
    if (view == eView::Heroes)
        for (const Ref<Object>& button : m_goSlimeBtn) button->SetActive(ListState != eListState::Pet);
    if (view == eView::Edit) CpTweenCmd::Pulse(m_lbMenu_EditParty_Alarm);
    if (view == eView::Sell) CpTweenCmd::Pulse(m_lbMenu_SellHero_Alarm);
    if (view == eView::Extract) CpTweenCmd::Pulse(m_lbMenu_ExtractHero_Alarm);
}

// The button says what it costs behind its text, all of it in the middle.
void CpUI_Party::UpdateUI_CostIcon() {
    Row<CStageData> stage = StageToPay();
    // Type 0 is paid in SP and type 1 in AP, but the amount is in nCostSP for both: type 1 with 5
    // shows the AP icon and -5. An amount of 0 or any other type shows no price.
    bool bCosts = stage && stage->nCostSP != 0 && (stage->nCostType == 0 || stage->nCostType == 1);
    m_usCostType->SetActive(bCosts);
    if (bCosts) m_usCostType->SetPicture(stage->nCostType == 0 ? "Img_SP" : "Img_AP");
    m_lbEnterBattleCost->SetText(bCosts ? fmt::format("-{}", stage->nCostSP) : "");

    constexpr float Gap = 10;
    // Widths are read only now, since the price's text was just set. With a text of 100, an icon
    // of 30 and a price of 40, fBehind is 80 and fLeft is -90. The text is centred at -40, the
    // icon at 35, and the price begins at 50 and ends at 90. Without a price fLeft is -50 and the
    // text sits at 0.
    auto fText = static_cast<float>(m_ulBattleStart->Width());
    auto fIcon = static_cast<float>(m_usCostType->Width());
    float fBehind = bCosts ? Gap + fIcon + static_cast<float>(m_lbEnterBattleCost->Width()) : 0;
    float fLeft = -(fText + fBehind) / 2;
    m_ulBattleStart->Owner().SetX(fLeft + fText / 2);
    m_usCostType->Owner().SetX(fLeft + fText + Gap + fIcon / 2);
    m_lbEnterBattleCost->Owner().SetX(fLeft + fText + Gap + fIcon);
}

void CpUI_Party::UpdateUI_State() {
    switch (CurView()) {
    case eView::Heroes:
    case eView::Edit:
    case eView::Leader: return UpdateUI_HeroManagement_EditParty();
    // Selling and extracting show the same list as the management of heroes, so that is refreshed
    // first and their own part after it.
    case eView::Sell: UpdateUI_HeroManagement_EditParty(); return UpdateUI_SellHero();
    case eView::Extract: UpdateUI_HeroManagement_EditParty(); return UpdateUI_ExtractHero();
    case eView::Friends: UpdateUI_SelectFriend(); return UpdateUI_ClearProc();
    case eView::Battle: return UpdateUI_EnterBattle();
    case eView::Same: return;
    }
}

// The template has all texts that never change.
void CpUI_Party::UpdateUI_KW() {
    bool bPet = ListState == eListState::Pet;
    Utility::SetTextWithFont(m_ulHeroSell, KW::Get(bPet ? "STR_PET20" : "STR_MSG_UNITINVEN_12"));
    Utility::SetTextWithFont(m_ulExtract_Menu, KW::Get(bPet ? "STR_PET21" : "STR_EXTRACTION_00"));
    // Both kinds of choosing share one label, so it is set anew whenever one of them begins. In
    // other states it keeps its old text.
    if (UIState == eState::SelectLeader)
        Utility::SetTextWithFont(m_SelectLeaderExplain_KW, KW::Get("STR_MSG_PARTY_00"));
    if (UIState == eState::SelectingFriend)
        Utility::SetTextWithFont(m_SelectLeaderExplain_KW, KW::Get("STR_MSG_PARTYFRIEND_01"));
}

// The first step that the player hasn't been shown starts when those before it are done. False when he knows
// them all.
template <class Step> struct CHAIN { Step first, last, next; };
template <class Step, std::size_t N> static bool GoOn(const CHAIN<Step> (&chain)[N]) {
    for (const CHAIN<Step>& step : chain) {
        // Steps already known are passed over, so the search ends at the first gap and later rows
        // wait their turn.
        if (Tutorial::CheckTutorial(step.next)) continue;
        Tutorial::StartTutorialAfter(step.first, step.last, step.next);
        // True says that a step is still open, not that it has started: the ones before it may be
        // unfinished.
        return true;
    }
    return false;
}

void CpUI_Party::UpdateUI_Tutorial() {
    using First = eTutorial_0;
    constexpr CHAIN<First> beginning[] = {
        {First::Enter_Stage_0_0, First::Enter_Stage_0_2, First::Enter_Stage_0_3},
        {First::Skill_Upgrade_0, First::Skill_Upgrade_3, First::Skill_Upgrade_4},
        {First::Enter_Stage_1_0, First::Enter_Stage_1_1, First::Enter_Stage_1_2},
    };
    using Later = eTutorial_1;
    // The rows of the endless dungeon share their first step and reach one further each time. If
    // the player knows Endless_Dungeon_2 but not 3, the second row applies and waits for steps 0
    // to 2.
    constexpr CHAIN<Later> later[] = {
        {Later::Endless_Dungeon_0, Later::Endless_Dungeon_1, Later::Endless_Dungeon_2},
        {Later::Endless_Dungeon_0, Later::Endless_Dungeon_2, Later::Endless_Dungeon_3},
        {Later::Endless_Dungeon_0, Later::Endless_Dungeon_3, Later::Endless_Dungeon_4},
        {Later::Endless_Dungeon_0, Later::Endless_Dungeon_4, Later::Endless_Dungeon_5},
        {Later::Move_World_0, Later::Move_World_2, Later::Move_World_3},
        {Later::Upgrade_Item_0, Later::Upgrade_Item_5, Later::Upgrade_Item_6},
    };
    if (CpUI_QuestMent::IsShow()) return; // somebody still speaks of the last one
    // The later chain is looked at only when the beginning is known completely, so that two
    // lessons don't compete.
    if (!GoOn(beginning)) GoOn(later);
}

void CpUI_Party::UpdateUI_AutoReplayBtn() {
    // Comes first, so that the buttons below follow the state after a re-entry that is no longer
    // possible has been given up.
    if (Party::m_ReEnter && !Party::CanReEnter()) Party::StopReEnter();

    // Starting, editing and filling the party are locked while a re-entry is pending, as each
    // would interfere with it.
    for (const Ref<Sprite>& button : {m_usBattleStart, m_usEditParty, m_usAutoBtn})
        Allow(button, !Party::m_ReEnter);
    bool bOn = User::bAutoReplay;
    m_AutoReplayEffect->SetActive(bOn);
    if (bOn)
        CpTweenCmd::Pulse(m_ulAutoRe);
    else
        CpTweenCmd::Alpha(m_ulAutoRe, 0.1f, 1, 0, Curve::Linear);
    // A press says why.
    bool bMay = UIState != eState::EnterLabyrinth || Labyrinth::IsCleared();
    // Unlike in Allow, the collider stays on, so the press still arrives although the button is
    // off. This concerns only a labyrinth that hasn't been cleared.
    m_usAutoRe->Owner().Get<Button>()->SetEnabled(bMay);

    // The endless dungeon begins with the first party, whichever was looked at.
    m_usBattleStart->Owner().Get<CpCmd>()->SetCmd(
        UIState == eState::EnterEndlessDungeon    ? eCmd::PT_EnterEndlessDungeon
        : UIState == eState::EnterBattleArena_Atk ? eCmd::EnterBattleArena
                                                  : eCmd::PT_EnterBattle);
}
