/*
 * Shows the room in which a real-time raid gathers: its members, a line with growing dots while it
 * waits, and a count to the battle once StartCount is called. OnUpdate drives both by the time of
 * the frames: m_fCount above 0 means counting, and an inactive m_goCount_Root means waiting. The
 * end of the count enters the stage, and hiding the screen for anything but the battle leaves the
 * raid.
 */
#include "modes/RaidWating.h"

#include "battle/stage/Requests.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "heroes/CpUI_TooltipUnitEvolution.h"
#include "modes/RealTimeRaid.h"
#include "platform/tasks/Clock.h"
#include "ui/CpTweenCmd.h"
#include "ui/UIMgr.h"
#include "ui/Window.h"
#include "ui/commands/Commands.h"

class CpUI_RaidWating : public Window<CpUI_RaidWating> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "RaidWating"};

    using Window::Close;
    using Window::Open;

    void UpdateUI();
    void UpdateUI_Count();
    void OnUpdate() override;

    static constexpr int Places = 5;
    Array<Ref<CpUI_TooltipUnitEvolution>, Places> m_Unit;
    Array<Ref<Label>, Places> m_ulMemberName;
    Ref<Object> m_goNameBg; // behind the player's own name
    Ref<Label> m_ulStageName, m_ulWait;
    Ref<Object> m_goCount_Root;
    Ref<Picture> m_utCount;
    Ref<Sprite> m_usGage;
    Ref<Object> m_goInvite_Win;
    FIELDS(m_Unit, m_ulMemberName, m_goNameBg, m_ulStageName, m_ulWait, m_goCount_Root, m_utCount, m_usGage,
           m_goInvite_Win)

private:
    void Wait();
    void CountDown();

    static constexpr float Count = 5;
    float m_fCount = 0;  // seconds to the battle, 0 while nothing counts
    float m_fWaited = 0; // seconds
};
REGISTER(CpUI_RaidWating)

void CpUI_RaidWating::UpdateUI() {
    m_goCount_Root->SetActive(false);
    m_goInvite_Win->SetActive(false);
    if (RealTimeRaid::m_SeletedStage) m_ulStageName->SetText(RealTimeRaid::m_SeletedStage->Name[CurLanguage]);
    // Stops at the shorter of the two lists, so neither the members nor the five places are read
    // past their end.
    for (int i = 0; i < std::min(std::ssize(RealTimeRaid::m_aMember), std::ssize(m_Unit)); ++i) {
        const CRaidMember& member = RealTimeRaid::m_aMember[i];
        m_Unit[i]->UpdateUI(member.m_Unit);
        Utility::SetTextWithFont(m_ulMemberName[i], ToText(member.m_Data.szName));
        if (member.IsOwn()) m_goNameBg->SetPosition(m_ulMemberName[i]->Owner().Position());
    }
}

void CpUI_RaidWating::UpdateUI_Count() {
    m_fCount = Count;
    m_goCount_Root->SetActive(true);
}

void CpUI_RaidWating::OnUpdate() {
    if (m_fCount > 0) return CountDown();
    // The count's root stays active after the count has run out, so the dots don't start again
    // before the battle is there.
    if (!m_goCount_Root->IsActiveSelf()) Wait();
}

void CpUI_RaidWating::Wait() {
    constexpr float BetweenDots = 0.4f;
    constexpr int MostDots = 3;
    m_fWaited += Clock::Delta();
    // Goes round from 0 to 3 dots: 1.3 seconds give 3, and 1.7 seconds give 4 % 4, so none again.
    int nDots = static_cast<int>(m_fWaited / BetweenDots) % (MostDots + 1);
    m_ulWait->SetText(fmt::format("{}{:.<{}}", KW::Get("STR_RAID_BATTLE_LOBBY01"), "", nDots));
}

// The last number stays until the battle is there.
void CpUI_RaidWating::CountDown() {
    // Held at exactly 0, so the test below is met once; after that OnUpdate doesn't come here any
    // more.
    m_fCount = std::max(m_fCount - Clock::Delta(), 0.0f);
    m_usGage->SetFillAmount(1 - m_fCount / Count);
    // The pictures run upwards: with 4.2 seconds left it is 5 - 1 - 4 = 0, with 0.5 left 5 - 1 - 0
    // = 4.
    int nNumber = static_cast<int>(Count) - 1 - static_cast<int>(m_fCount);
    CpTweenCmd::Texture(m_utCount, "UITexture_Etc", fmt::format("Img_realtimetaid_loading_{:02}", nNumber));
    if (m_fCount == 0) Stage::EnterRealTimeRaid();
}

// Every screen but the battle's leads out of the raid.
void RaidWating::Show(bool bShow) {
    CpUI_RaidWating::Close(true);
    // The way into the battle keeps the room only if CurUIState already says Battle when this
    // runs.
    if (!bShow && UIMgr::CurUIState() != eUI::Battle) RealTimeRaid::LeaveDungeon();
    if (bShow && CpUI_RaidWating::Open()) CpUI_RaidWating::m_This->UpdateUI();
}

void RaidWating::StartCount() {
    if (CpUI_RaidWating::m_This) CpUI_RaidWating::m_This->UpdateUI_Count();
}

void RaidWating::InviteFriend_Open() {
    if (!CpUI_RaidWating::m_This) return;
    CpUI_RaidWating::m_This->m_goCount_Root->SetActive(false);
    CpUI_RaidWating::m_This->m_goInvite_Win->SetActive(true);
}
void RaidWating::InviteFriend_Close() {
    // Drawing the screen anew also hides the panel.
    if (CpUI_RaidWating::m_This) CpUI_RaidWating::m_This->UpdateUI();
}

void Cmd_RD_Invite_Win(int nValue) {
    nValue == 0 ? RaidWating::InviteFriend_Open() : RaidWating::InviteFriend_Close();
}
