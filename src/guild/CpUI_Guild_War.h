#pragma once

#include "guild/CpUI_Guild_War_Slot.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "world/RankingRows.h"

// The guild war's window: how the guild stands among all, the wars it has fought, what the ranks are worth,
// and the way into a war. GuildWar.h opens it.

class CpUI_Guild_War : public Window<CpUI_Guild_War> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Guild_War", .vPos{0, 0, -10}};

    enum class eGuildWar { Rank, WarInfo, Reward, CNT };
    static inline eGuildWar m_eGuildWar = eGuildWar::CNT; // its tab

    static void Show(bool bShow, eGuildWar tab);
    // Nothing happens while it is closed, as in the two below.
    static void Update_Btn();
    static void Update_RewardBtn();
    static void RecvLogInfo(); // the guild's wars have arrived

    // Which guild a row shows; empty for none.
    static std::string GuildAt(int nListIdx);

    void OnCreated() override;
    void OnUpdate() override;

    Array<Ref<Sprite>, 3> m_aTap; // by eGuildWar
    Ref<Object> m_goGuilds, m_goRewards;
    Ref<CpUIList> m_CpUIList, m_CpUIList_Reward;
    Array<Ref<CpUI_Guild_War_Slot>, 9> m_aGuildWarSlot;
    List<Ref<CpUI_BattleInfo_Reward_Item>> m_aItem_Reward;
    Ref<Label> m_ulEmpty;
    // The player's guild
    Ref<Label> m_ulGuildName, m_ulLV, m_ulExpPercent, m_ulGp, m_ulSP;
    Ref<Sprite> m_usGauge;
    Ref<Label> m_ulGuildWarRank, m_ulGuildWarRankPercent, m_ulGuildWarPoint;
    Ref<Label> m_ulOldWarRank, m_ulOldWarRankPercent;
    Ref<Label> m_ulGuildRankEndTime;
    Ref<Sprite> m_usReward;
    Ref<Sprite> m_usGuildWarbtn;
    Ref<Label> m_ulGuildWarbtn;
    Ref<Label> m_ulGuildWarEndTime; // for how long it has been waiting for an opponent
    FIELDS(m_aTap, m_goGuilds, m_goRewards, m_CpUIList, m_CpUIList_Reward, m_aGuildWarSlot, m_aItem_Reward,
           m_ulEmpty, m_ulGuildName, m_ulLV, m_ulExpPercent, m_ulGp, m_ulSP, m_usGauge, m_ulGuildWarRank,
           m_ulGuildWarRankPercent, m_ulGuildWarPoint, m_ulOldWarRank, m_ulOldWarRankPercent,
           m_ulGuildRankEndTime, m_usReward, m_usGuildWarbtn, m_ulGuildWarbtn, m_ulGuildWarEndTime)

private:
    void Update_UI();
    void ShowGuild();
    void ShowList();
    void UpdateUI_Slot(int nListIdx, int nDataIdx);
};
