#pragma once

#include "data/tables/StoreTbl.h"
#include "platform/ui/Picture.h"
#include "rewards/CpUI_RewardSlot.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"

// The window of the guild's store: its goods, those that are still locked among them, and how much the player
// has done for the guild.

class CpUI_GuildStore_Slot : public Component {
public:
    void Update_Slot(const CStoreData& goods);

    Ref<CpUI_RewardSlot> m_Goods;
    Ref<Label> m_ulName, m_ulCost;
    Ref<Sprite> m_usCoin;
    Ref<Object> m_goLock;
    Ref<Label> m_ulGuildPoint; // how many points unlock it
    FIELDS(m_Goods, m_ulName, m_ulCost, m_usCoin, m_goLock, m_ulGuildPoint)
};

class CpUI_Guild_Store : public Window<CpUI_Guild_Store> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Guild_Store"};
    static void Show(bool bShow);

    void OnCreated() override;

    Ref<CpUIList> m_CpUIList;
    Ref<Picture> m_utRank; // the player's badge from the arena
    Ref<Label> m_ulLevel;  // his guild points
    FIELDS(m_CpUIList, m_utRank, m_ulLevel)

private:
    Array<Ref<CpUI_GuildStore_Slot>, 28> m_aSelectGachaSlot;
};
