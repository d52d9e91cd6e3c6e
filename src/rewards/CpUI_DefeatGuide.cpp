/*
 * Picks up to two hints for a player who has lost and shows them as cards in the result window.
 * CheckDefeatGuide comes first: it looks through heroes, items, quests and gifts, keeps the result
 * in m_nDefeatState and reports the first hint to the server. UpdateUI_DefeatGuide then draws from
 * that list and checks RewardSys for a present, so it has to run after the rewards are in.
 * CpUI_Reward reaches both through m_This.
 */
#include "rewards/CpUI_DefeatGuide.h"

#include "battle/RewardSys.h"
#include "battle/stage/Requests.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "party/Party.h"
#include "player/DB.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CGift.h"
#include "player/model/CItem.h"
#include "quests/Quest.h"
#include "rewards/CpUI_Reward.h"
#include "ui/CpTweenCmd.h"

REGISTER(CpUI_DefeatGuide)
REGISTER(CpUI_DefeatAdvice)

namespace {

// What could be better

bool HasEmptyHand(const CUnitInfo& hero) {
    // One slot without a valid item is enough.
    return !std::ranges::all_of(hero.equip, &CItem::IsValid, &Own<CItem>::Get);
}

bool CanLearn(const CUnitInfo& hero) {
    for (int i = 0; i < std::ssize(hero.aSkill); ++i) {
        Row<CSkillData> skill = hero.aSkill[i].tbl;
        // With nSkillUpLvAdjust 5 and a skill at level 3 the hero must be above level 15: 16 will
        // do, 15 won't. A value of 0 rules the skill out, since otherwise any hero above level 0
        // would pass.
        if (skill && skill->nSkillUpLvAdjust > 0 &&
            hero.data.byLevel > hero.data.aSkillLevel[i] * skill->nSkillUpLvAdjust)
            return true;
    }
    return false;
}

// Heroes outside the party are merely counted. Skills and equipment are looked at for party
// members alone.
struct Heroes {
    int nNotParty = 0;
    int nSkillCount = 0; // who could learn something
    bool bUnitEquipCheck = false;
};
Heroes LookAtHeroes() {
    Heroes heroes;
    for (const Shared<CUnitInfo>& hero : User::m_aUnit) {
        if (!hero->IsValid()) continue;
        if (!Party::IsPartyMember(hero)) {
            ++heroes.nNotParty;
            continue;
        }
        // Adds one for the hero, however many of his skills could rise.
        heroes.nSkillCount += CanLearn(*hero);
        heroes.bUnitEquipCheck |= HasEmptyHand(*hero);
    }
    return heroes;
}

bool IsOwnEquipment(const Shared<CItem>& item) { return item->IsValid() && IsEquipment(*item->m_Tbl); }
bool IsNewEquipment(const Shared<CItem>& item) {
    return IsOwnEquipment(item) && DB::IsNew(std::to_string(item->m_Data.Serial));
}

// Where the advice leads to.
int CountQuestRewards() {
    int nCount = 0;
    for (eQuestType list : Quest::PageLists)
        for (const Shared<CQuest>& quest : User::QuestInfo[list])
            nCount += Quest::StateOf(*quest) == eQuestState::Reward;
    return nCount;
}

// How it is said

struct Card {
    std::string_view strIcon, strTerms;
};
// UpdateUI uses eDefeatType as the index, so the rows must keep the order of the enum.
constexpr Card cards[] = {
    // by eDefeat
    {"Btn_Unit_Infor_evolve", "STR_DEFEATGUIDE_00"},
    {"Btn_Item_make", "STR_DEFEATGUIDE_01"},
    {"Btn_Item_make", "STR_DEFEATGUIDE_02"},
    {"Btn_SkillLvUp", "STR_DEFEATGUIDE_03"},
    {"Btn_Quest", "STR_DEFEATGUIDE_04"},
    {"Btn_Lobby_mail", "STR_DEFEATGUIDE_05"},
    {"Btn_Quest_Reward", ""},
    {"Btn_Quest_Reward", ""},
};

// These two kinds lead nowhere, so they get no button to go there, and a present may stand beside
// them.
constexpr bool IsComfort(eDefeat kind) { return kind == eDefeat::eNothing || kind == eDefeat::eFirstDefeat; }

}

void CpUI_DefeatGuide::UpdateUI(eDefeat eState, int nValue) {
    Row<CDefeatData> row = DefeatGuideTbl::GetData(static_cast<std::uint16_t>(eState));
    // Has to come before the table is indexed. A negative type becomes a huge number in the cast
    // and is turned away as well. The card then keeps what it showed before.
    if (!row || static_cast<std::size_t>(row->eDefeatType) >= std::size(cards)) return;
    const Card& card = cards[static_cast<std::size_t>(row->eDefeatType)];
    m_usIcon->SetPicture(card.strIcon);
    Utility::SetTextWithFont(m_ulTitle, KW::Get(row->Title));
    Utility::SetTextWithFont(m_ulDesc, KW::Get(row->Desc));
    Utility::SetTextWithFont(m_ulTerms, card.strTerms.empty() ? "" : Format(KW::Get(card.strTerms), nValue));
    Utility::SetTextWithFont(m_ulBtn, KW::Get("STR_QUEST_02"));
}

bool CpUI_DefeatGuide::UpdateUI_Reward() {
    CpTweenCmd::Texture(m_uITexture, "UITexture_UnitPortrait", "Por_QuestNPC1");
    Utility::SetTextWithFont(m_ulTitle, KW::Get("STR_NOGUIDE"));
    Utility::SetTextWithFont(m_ulDesc, KW::Get("STR_MSG_NOGUIDE"));
    bool bReceived = false;
    for (int i = 0; i < std::ssize(m_cpReward); ++i) {
        const REWARD& reward = RewardSys::m_aReward[i];
        // An index of 0 marks an empty place: its slot is hidden and UpdateData isn't called. The
        // result depends on the index alone, even if a slot can't show its reward.
        m_cpReward[i]->SetActive(reward.wIdx != 0 && m_cpReward[i]->UpdateData(reward));
        bReceived |= reward.wIdx != 0;
    }
    return bReceived;
}

// Returns one or two entries, never none, which CheckDefeatGuide relies on when it takes front and
// back.
List<CpUI_DefeatAdvice::Advice> CpUI_DefeatAdvice::FindAdvice() {
    using enum eDefeat;
    if (User::data.byFirstDefeat == 0) return {{eFirstDefeat, 0}};
    Heroes heroes = LookAtHeroes();
    int nItem = static_cast<int>(std::ranges::count_if(User::Item, IsOwnEquipment));
    int nNewItem = static_cast<int>(std::ranges::count_if(User::Item, IsNewEquipment));
    int nQuestReward = CountQuestRewards(), nGift = static_cast<int>(User::GiftList.size());
    // The order is the priority, as the first two that apply win. With 3 heroes outside the party,
    // 1 quest reward, 4 gifts and 3 new items, and no empty slot in the party, the advice is
    // eUnitUpgrade with 3 and eReceiveGift with 4; the new items are left out.
    struct {
        bool bApplies;
        Advice advice;
    } all[] = {
        {heroes.nNotParty >= 2, {eUnitUpgrade, heroes.nNotParty}},
        {heroes.bUnitEquipCheck && nItem > 0, {eEquipItem, nItem}},
        {nQuestReward >= 3, {eQuestReward, nQuestReward}},
        {nGift >= 2, {eReceiveGift, nGift}},
        {nNewItem >= 3, {eChageEquipItem, nNewItem}},
        {heroes.nSkillCount >= 2, {eSkillUpgrade, heroes.nSkillCount}},
    };
    List<Advice> found;
    for (const auto& [bApplies, advice] : all)
        if (bApplies && found.size() < 2) found.push_back(advice);
    // A single hit isn't shown alone: with 5 gifts and nothing else the player gets eNothing.
    if (found.size() < 2) return {{eNothing, 0}};
    return found;
}

void CpUI_DefeatAdvice::CheckDefeatGuide() {
    m_nDefeatState = FindAdvice();
    // With a single entry front and back are the same, so both places hold the same kind.
    CpUI_Reward::m_eDefeat = {m_nDefeatState.front().kind, m_nDefeatState.back().kind};
    Stage::SendDefeatGuideReq(static_cast<int>(m_nDefeatState.front().kind));
}

// The present takes the place of the second piece of advice. What is alone stands in the middle.
void CpUI_DefeatAdvice::UpdateUI_DefeatGuide() {
    constexpr float Left = -314, Right = 314;
    if (m_nDefeatState.empty()) return;
    const Advice& first = m_nDefeatState.front();
    // UpdateUI_Reward fills the card as well as answering, and the order of the test keeps it from
    // running for other kinds of advice.
    bool bPresent =
        (first.kind == eDefeat::eUnitUpgrade || IsComfort(first.kind)) && m_goBtn[2]->UpdateUI_Reward();
    bool bSecond = !bPresent && m_nDefeatState.size() > 1;
    m_goBtn[0]->UpdateUI(first.kind, first.nValue);
    if (bSecond) m_goBtn[1]->UpdateUI(m_nDefeatState[1].kind, m_nDefeatState[1].nValue);
    m_goNavi_Btn->SetActive(!IsComfort(first.kind));
    m_goBtn[0]->SetActive(true);
    m_goBtn[1]->SetActive(bSecond);
    m_goBtn[2]->SetActive(bPresent);
    // The first card makes room: 314 beside a present, -314 beside a second hint, 0 when alone.
    // The other two cards aren't moved.
    m_goBtn[0]->Owner().SetX(bPresent ? Right : bSecond ? Left : 0);
}

void CpUI_Reward::CheckDefeatGuide() {
    if (CpUI_DefeatAdvice::m_This) CpUI_DefeatAdvice::m_This->CheckDefeatGuide();
}
void CpUI_Reward::UpdateUI_DefeatGuide() {
    if (CpUI_DefeatAdvice::m_This) CpUI_DefeatAdvice::m_This->UpdateUI_DefeatGuide();
}
