/*
 * Resets, reads and changes the player state that the header keeps in shared variables. Init
 * rebuilds it with empty objects and with areas made from the tables, ready for replies to fill.
 * Money goes through one lookup from type to field, areas through one search, and VIP benefits
 * through one sum over the grades. ReConnect_Save has to run before anything overwrites the
 * identity; ReConnect then puts it back once.
 */
#include "player/User.h"

#include "core/Def.h"
#include "data/tables/ExpTbl.h"
#include "data/tables/VipTbl.h"
#include "platform/tasks/Clock.h"
#include "player/Forgets.h"
#include "player/Possessions.h"
#include "player/model/CArea.h"
#include "player/model/CGift.h"
#include "player/model/CItem.h"
#include "player/model/CNote.h"
#include "player/model/CPartyInfo.h"

namespace User {

// Gives each place an object of its own, so that a place can be used by its index while nothing
// lies in it.
template <class T> static void MakeNew(List<Shared<T>>& list, int places) {
    list.clear();
    for (int i = 0; i < places; ++i) list.push_back(Shared<T>::Make());
}

static void InitPossessions() {
    MakeNew(m_aUnit, Def::UNIT_SLOT_MAX);
    MakeNew(m_aPet, Def::PET_SLOT_MAX);
    MakeNew(Item, Def::ITEM_SLOT_MAX);
    MakeNew(Card, Def::CARD_SLOT_MAX);
    MakeNew(Essence, Def::ESSENCE_SLOT_MAX);
    MakeNew(Piece, Def::PIECE_SLOT_MAX);
    MakeNew(Medal, Def::MEDAL_SLOT_MAX);
    MakeNew(SoulStone, Def::SOUL_STONE_SLOT_MAX);
    for (Shared<CSoulScroll>& scroll : aSoulScroll) scroll = Shared<CSoulScroll>::Make();
}

static void InitParties() {
    for (Shared<CPartyInfo>& party : aParty) party = Shared<CPartyInfo>::Make();
    for (eParty type : {eParty::EndlessDungeon, eParty::BattleArena, eParty::GuildWar, eParty::Raid})
        aParty[type]->m_eParty = type;
    PartyFriendUnit = Shared<CUnitInfo>::Make();
}

static Shared<CArea> MakeArea(Row<CAreaData> row) {
    Shared<CArea> area = Shared<CArea>::Make();
    area->tbl = row;
    area->code = row->Code;
    // A code of the wrong length ends the list, while a code that merely has no row is skipped and
    // the stages after it still count.
    for (std::string_view code : row->StageCode) {
        if (code.size() != Def::CODE_LENGTH) break;
        Row<CStageData> stageRow = StageTbl::GetData(code);
        if (!stageRow) continue;
        Shared<CStage> stage = Shared<CStage>::Make();
        stage->tbl = stageRow;
        stage->code = stageRow->Code;
        area->aStage.push_back(stage);
    }
    return area;
}

// The map to explore comes first, then all other areas; both by number.
static void InitAreas() {
    aArea.clear();
    for (Row<CAreaData> row : AreaTbl::Data()) aArea.push_back(MakeArea(row));
    // False sorts before true, so explore area 7, as (false, 7), comes before another area 1, as
    // (true, 1).
    auto place = [](const Shared<CArea>& area) {
        return std::pair(area->tbl->areaType != eAreaType::Explore, area->tbl->areaNumber);
    };
    Sort(aArea, [&](auto& lhs, auto& rhs) { return place(lhs) <=> place(rhs); });
}

void Init() {
    m_NetState = eNetState::CNT;
    ServerInfo.clear();
    data = USER_DATA();
    aRaid = {};
    InitPossessions();
    InitParties();
    QuestInfo = {};
    // The loop goes over addresses, because a braced list of the lists themselves would hold
    // copies and only those would be cleared.
    for (auto* friends : {&FriendList, &FriendInviteList, &FriendAcceptList, &ExplorerList}) friends->clear();
    BattleRoomList.clear();
    GiftList.clear();
    GiftDummyList.clear();
    NoteList.clear();
    Wanted.clear();
    InitAreas();
    m_RefeshStore = {};
    m_aPeriodTime = {};
    bAutoSkill = bAutoReplay = false;
    byFast = 0;
    Forgets::All();
}

std::string PlayerPrefsID() { return GameID + ToText(m_nRecentChannel); }

std::int64_t RunningTime() { return ToWhole<std::int64_t>(Clock::RealTime()); }

// Has to change together with m_tCurServerTime. If the server told 1000 at running time 50, then
// ServerTime gives 1030 at running time 80.
static std::int64_t toldAt = 0; // the running time of which m_tCurServerTime speaks
std::int64_t ServerTime() { return SumOf(m_tCurServerTime, RunningTime() - toldAt); }
void SetServerTime(std::int64_t tNow) {
    m_tCurServerTime = tNow;
    toldAt = RunningTime();
}

std::int64_t SecondsBetween(std::int64_t tBegin, std::int64_t tEnd) {
    constexpr double Most = 1e12; // exact up to there, and longer than any true time
    // Subtracting as doubles cannot overflow, as whole numbers at opposite ends of their range
    // would. The clamp then keeps the result small enough to add to.
    double seconds = static_cast<double>(tEnd) - static_cast<double>(tBegin);
    return static_cast<std::int64_t>(std::clamp(seconds, -Most, Most));
}

// Climbs one level at a time until a row is missing or asks for more than the total experience,
// which is not used up. With 250 at level 5 and needs of 100, 200 and 300 for levels 6, 7 and 8,
// it stops at 7 and returns true.
bool LevelUp() {
    int before = data.byLevel;
    for (int level = before + 1;; ++level) {
        Row<CUserExpData> row = UserExpTbl::GetData(level);
        if (!row || data.nExp < row->nNeedTotalExp) return data.byLevel != before;
        data.byLevel = level;
        UnlockSoulScrolls();
    }
}

// Points into USER_DATA rather than OwnData, whose members of the same names are const references.
// That is how SetMoney can write what others only read.
static I32 USER_DATA::*PurseFor(eMoneyType type) {
    switch (type) {
    case eMoneyType::Gold: return &USER_DATA::nMoney;
    case eMoneyType::HeroCoin: return &USER_DATA::nHCoin;
    case eMoneyType::Gem: return &USER_DATA::nGem;
    case eMoneyType::GP: return &USER_DATA::nGp;
    case eMoneyType::GuildCoin: return &USER_DATA::nGuildCoin;
    default: return nullptr;
    }
}
// An empty result means that the type has no purse here, which differs from a balance of 0.
std::optional<int> GetMoney(eMoneyType type) {
    I32 USER_DATA::*purse = PurseFor(type);
    return purse ? std::optional<int>(data.*purse) : std::nullopt;
}
void SetMoney(eMoneyType type, int nValue) {
    if (I32 USER_DATA::*purse = PurseFor(type)) data.*purse = nValue;
}

template <class Matches> static Shared<CArea> FindArea(const Matches& matches) {
    auto found = std::ranges::find_if(aArea, matches);
    return found == aArea.end() ? nullptr : *found;
}
Shared<CArea> GetArea(int nIdx) {
    return FindArea([&](auto& area) { return area->tbl->nIdx == nIdx; });
}
Shared<CArea> GetArea(std::string_view code) {
    return FindArea([&](auto& area) { return area->tbl->Code == code; });
}

void SortingGift() {
    // The sides are swapped to sort downwards: date 200 comes before date 100.
    Sort(GiftList, [](auto& lhs, auto& rhs) { return rhs->date <=> lhs->date; });
}
void SortingNote() {
    Sort(NoteList, [](auto& lhs, auto& rhs) { return rhs->date <=> lhs->date; });
}

// Lies outside the player's record, so that the identity outlasts Init, which blanks data.
static struct {
    std::string GameID;
    std::uint8_t byDID = 0;
    std::int32_t nID_Umbrick = 0;
    std::uint64_t nSessionKey = 0;
} kept;

void ReConnect_Save() {
    m_bReConnect = true;
    kept = {GameID, data.byDID, data.nID_Umbrick, data.nSessionKey};
    m_byLogin = 0;
}

void ReConnect() {
    // Without this check, a connection with nothing saved would replace its identity with blanks.
    if (!m_bReConnect) return;
    m_bReConnect = false;
    auto session = std::exchange(kept, {});
    GameID = session.GameID;
    data.byDID = session.byDID;
    data.nID_Umbrick = session.nID_Umbrick;
    data.nSessionKey = session.nSessionKey;
}

// Grades add up: if grades 1, 2 and 3 bring 1, 1 and 2, grade 3 has 4. Grade 0 has nothing, and
// the first missing row ends the sum.
float GetVipBenefit(eVipBenefitType benefitType, eVipContentsType contentsType, int nVipGrade) {
    float sum = 0;
    for (int grade = 1; grade <= nVipGrade; ++grade) {
        Row<CVipData> row = VipTbl::GetData(static_cast<std::uint16_t>(grade));
        if (!row) break;
        for (const CVipBenefit& benefit : row->aBenefit)
            if (benefit.nKind == benefitType && benefit.nType == contentsType) sum += benefit.fValue;
    }
    return sum;
}
bool IsVipBenefit(eVipBenefitType benefitType, eVipContentsType contentsType) {
    return GetVipBenefit(benefitType, contentsType) != 0;
}
int MostEntries(int nBase, eVipContentsType contentsType, int nVipGrade) {
    // The cast drops fractions of the benefit: a base of 3 with 2.5 more allows 5.
    return nBase + static_cast<int>(GetVipBenefit(eVipBenefitType::eVBT_Count, contentsType, nVipGrade));
}

}
