#pragma once

#include "guild/CpUI_Guild_Info_Item.h"
#include "guild/CpUI_Guild_War_Slot.h"
#include "guild/Guild.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"

// The guild's raid: on the left what guild and player have reached today, their entries and yesterday's
// reward; on the right who has done how much, among members or among guilds.

class CpUI_Guild_Raid : public Window<CpUI_Guild_Raid> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Guild_Raid"};

    enum class eUIGRaid { MEMBER, RANK, CNT };

    static void Show(bool bShow, SubState nState = 0);
    // What stands on the left. Nothing happens while it is closed.
    static void UpdateUI_Info();
    // All of it, when the server has told anew how far the guilds are.
    static void Redraw();
    // The guild in a row of the ranking; empty while it is closed.
    static std::string GuildAt(int nRow);

    void OnCreated() override;

    Array<Ref<Sprite>, 2> m_aTab; // by eUIGRaid
    Ref<CpUIList> m_CpUIListMember, m_CpUIListRank;
    Ref<Label> m_ulGRank, m_ulRankPercent;
    Ref<Label> m_ulGRaidPoint, m_ulMyRaidPoint;
    Ref<Label> m_ulOldRank;              // yesterday's points
    Ref<Picture> m_utGRank, m_utOldRank; // the seals that points are worth
    Ref<Sprite> m_ulRewardBtn;
    Ref<Label> m_ulCount, m_ulRemainTime;
    FIELDS(m_aTab, m_CpUIListMember, m_CpUIListRank, m_ulGRank, m_ulRankPercent, m_ulGRaidPoint,
           m_ulMyRaidPoint, m_ulOldRank, m_utGRank, m_utOldRank, m_ulRewardBtn, m_ulCount, m_ulRemainTime)

private:
    void UpdateUI(eUIGRaid tab);
    void UpdateUI_Slot_Member(int nListIdx, int nDataIdx);
    void UpdateUI_Slot_Rank(int nListIdx, int nDataIdx);

    eUIGRaid m_eUIState = eUIGRaid::CNT;
    Guild::Members m_aMember; // whoever has done most comes first
    Array<Ref<CpUI_Guild_Info_Item>, 8> m_aGuildMember;
    Array<Ref<CpUI_Guild_War_Slot>, 9> m_aGuildRank;
};
