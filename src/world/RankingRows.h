#pragma once

#include "data/tables/RewTbl.h"
#include "heroes/CpUI_UnitIcon.h"
#include "net/protocol/Party.h"
#include "net/protocol/Raid.h"
#include "ui/slots/CpUI_ItemSlot.h"

// The rows of rankings: a player with his place and his score, and what a place is worth.

class CpCmd;

// "-" for 0, which is no place yet; for windows in which players or guilds are about to fight.
std::string ToPlace(int nRanking);
std::string ToPercent(int nPercent);

// The first three have a medal in place of their number.
void ShowRank(const Ref<Picture>& medal, const Ref<Label>& number, int nRanking);
// Somebody of whom rankings only say this much; nothing is shown for none.
void ShowHero(const Ref<CpUI_UnitIcon>& icon, const LEADER_UNIT_DATA& hero);

// The player himself, whom the server leaves out.
LEADER_UNIT_DATA OwnLeader(eParty party);
// Friends are numbered among themselves; who has no place among all players comes last.
template <class Player> void NumberAmongFriends(List<Player>& rList) {
    std::ranges::stable_sort(rList, {}, [](const Player& player) {
        return player.nRanking == 0 ? std::numeric_limits<int>::max() : int(player.nRanking);
    });
    for (int i = 0; i < std::ssize(rList); ++i) rList[i].nRanking = i + 1;
}

class CpUI_BattleInfo_Rank_Item : public Component {
public:
    void UpdateUI(const RAID_RANK_DATA& data);
    void ShowPlayer(const Text<14>& szName, int nLevel, int nRanking, const LEADER_UNIT_DATA& hero);

    Ref<Label> m_UserName, m_UserLevel, m_UserScore;
    Ref<Label> m_UserRank;   // from the fourth on
    Ref<Picture> m_RankMark; // of the first three
    Ref<CpUI_UnitIcon> m_UnitIcon;
    Ref<CpCmd> m_CmdVisit; // gets the row
    FIELDS(m_UserName, m_UserLevel, m_UserScore, m_UserRank, m_RankMark, m_UnitIcon, m_CmdVisit)
};

class CpUI_BattleInfo_Reward_Item : public Component {
public:
    void UpdateUI(const CRankRewData& tier);
    void ShowReward(int i, eRewardType nType, std::string_view Code, int nCount);

    Ref<Picture> m_Texture_RankMark;
    Ref<Label> m_ClassText; // the places, from the fourth on
    Array<Ref<CpUI_ItemSlot>, 3> m_aItemSlot;
    Array<Ref<Label>, 3> m_aReward;
    FIELDS(m_Texture_RankMark, m_ClassText, m_aItemSlot, m_aReward)
};
