#pragma once

#include "guild/CpUI_Guild_Info_Item.h"
#include "guild/Guild.h"
#include "platform/ui/InputField.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "ui/commands/CpCmd.h"

// Where players without a guild look for one, have a closer look at it, and found their own. The guild war
// shows the opponents here, who can't be joined.

// A guild on offer; its buttons get the row.
class CpUI_Guild_Item : public Component {
public:
    void UpdateUI(const GUILD_DATA& guild);

    Ref<Label> m_ulLv, m_ulGuildName, m_ulOwner, m_ulPeople;
    Ref<Object> m_goFree; // nobody has to be asked
    Ref<CpCmd> m_goBtnInfo, m_goBtnAsk, m_goBtnCancle;
    FIELDS(m_ulLv, m_ulGuildName, m_ulOwner, m_ulPeople, m_goFree, m_goBtnInfo, m_goBtnAsk, m_goBtnCancle)
};

class CpUI_Guild : public Window<CpUI_Guild> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Guild"};

    static void Show(bool bShow, Guild::eUIGuild state);
    // After a reply: this face of the window for who waits for it, and for all others what has changed.
    // Nothing happens while it is closed.
    static void Redraw(Guild::eUIGuild state);
    // The guild on offer in this row; none for an empty one, and while the window is closed.
    static const GUILD_DATA* GuildAt(int nRow);

    void OnCreated() override;

    Ref<InputField> m_InputFindGuild, m_InputGuildName, m_InputGuildInfo;

    Ref<Object> m_goTab, m_goFindList, m_goCreate, m_goInfo;
    Array<Ref<Sprite>, 2> m_aTab;
    Ref<CpUIList> m_CpUIListFind, m_CpUIListInfo;
    Ref<Object> m_goNone; // nothing was found
    Ref<Label> m_ulCreateTitle3;
    Ref<Label> m_ulInfoGuildName, m_ulInfoGuildLv, m_ulInfoOwner, m_ulInfoNum, m_ulInfoPresent;
    Ref<Object> m_goBtnAsk, m_goBtnAsked; // one of them, unless he can't join
    FIELDS(m_InputFindGuild, m_InputGuildName, m_InputGuildInfo, m_goTab, m_goFindList, m_goCreate, m_goInfo,
           m_aTab, m_CpUIListFind, m_CpUIListInfo, m_goNone, m_ulCreateTitle3, m_ulInfoGuildName,
           m_ulInfoGuildLv, m_ulInfoOwner, m_ulInfoNum, m_ulInfoPresent, m_goBtnAsk, m_goBtnAsked)

private:
    void UpdateUI(Guild::eUIGuild state);
    void UpdateInfo(bool bCanJoin);

    Guild::eUIGuild m_eShown = Guild::eUIGuild::Find;
    Array<Ref<CpUI_Guild_Item>, 8> m_aGuildItem;
    Array<Ref<CpUI_Guild_Info_Item>, 8> m_aGuildInfoItem;
};
