/*
 * Lists the levels of the real-time raid and shows the chosen one in detail. The choice lives in
 * RealTimeRaid::m_SeletedStage; Show and SelectStage both hand it on to ModeEntry and save the
 * party through SetStageInfo before UpdateUI draws it. When nothing is chosen the list is still
 * filled, but the details are left as they are.
 */
#include "modes/CpUI_RealTimeRaid.h"

#include "data/KW.h"
#include "data/tables/VipTbl.h"
#include "modes/ModeEntry.h"
#include "modes/RealTimeRaid.h"
#include "party/EditParty.h"
#include "player/User.h"
#include "ui/CpTweenCmd.h"
#include "ui/Rows.h"
#include "world/StageContents.h"

REGISTER(CpUI_RealTimeRaid)

static void ShowPicture(const Ref<Picture>& place, const CStageData& stage, std::string_view strKind) {
    // The name of the picture is the icon of the stage with the kind behind it: "_Big" for the
    // details, "_Select" for the chosen row and nothing for the other rows.
    CpTweenCmd::Texture(place, "UITexture_Etc", fmt::format("{}{}", stage.strStageIcon, strKind));
}

// The party window comes later, without having been opened.
static void SetStageInfo() {
    if (!RealTimeRaid::m_SeletedStage) return;
    ModeEntry::Choose(eStageType::RealTimeRaid, ModeEntry::NewStage(RealTimeRaid::m_SeletedStage),
                      RealTimeRaid::m_SeletedStage->wIdx);
    Party::SaveFor(eParty::Normal); // who leads it goes into the room
}

void CpUI_RealTimeRaid::Show(bool bShow, bool bDestroyImmediately) {
    if (!bShow) return Close(bDestroyImmediately);
    if (!Open()) return;
    SetStageInfo();
    UpdateUI();
}

void CpUI_RealTimeRaid::OnCreated() {
    MakeRows<Picture>(&m_CpUIList->Owner(), "RaidLevel", m_aUtSlot);
    m_CpUIList->Init();
    m_CpUIList->onUpdateList = [this](int nListIdx, int nDataIdx) { UpdateUI_Slot(nListIdx, nDataIdx); };
}

void CpUI_RealTimeRaid::UpdateUI() {
    if (!IsShow()) return;
    m_This->UpdateUI_StageInfo();
    m_This->m_CpUIList->Refresh(static_cast<int>(StageTbl::m_aRealTimeRaid.size()));
}

void CpUI_RealTimeRaid::UpdateUI_StageInfo() {
    constexpr int Entries = 5;
    if (!RealTimeRaid::m_SeletedStage) return;
    const CStageData& stage = *RealTimeRaid::m_SeletedStage;
    ShowPicture(m_utSlot_Left, stage, "_Big");
    m_ulStageTitle->SetText(stage.Name[CurLanguage]);
    m_ulSubdue->SetText(Format(KW::Get("STR_RAID_STAGE00"), stage.nClearPoint));
    // Entries is only the base that MostEntries starts from for this kind of contents, so the
    // limit on the label need not be five.
    m_ulChallenge->SetText(Format(KW::Get("STR_RAID_STAGE03"), User::data.byRealRaidCnt,
                                  User::MostEntries(Entries, eVipContentsType::eVCT_RealTimeRaid)));
    StageContents::ShowPrizes(m_giftSlot, stage);
}

void CpUI_RealTimeRaid::UpdateUI_Slot(int nListIdx, int nDataIdx) {
    const Ref<Picture>& slot = m_aUtSlot[nListIdx];
    const Row<CStageData>* stage = EntryFor(slot, StageTbl::m_aRealTimeRaid, nDataIdx);
    if (!stage) return;
    bool bChosen = *stage == RealTimeRaid::m_SeletedStage;
    ShowPicture(slot, **stage, bChosen ? "_Select" : "");
    // One frame serves all the rows, so it is hung onto the chosen one instead of being switched
    // on and off in each.
    if (bChosen) m_goSelectSlot->SetParent(&slot->Owner());
}

void CpUI_RealTimeRaid::SelectStage(int nListIdx) {
    if (!IsShow()) return;
    // The index is that of the row widget; which level it stands for depends on what the list
    // shows there now.
    const Row<CStageData>* stage = EntryOf(m_This->m_CpUIList, nListIdx, StageTbl::m_aRealTimeRaid);
    if (!stage) return;
    RealTimeRaid::m_SeletedStage = *stage;
    SetStageInfo();
    // The whole list is drawn again, since the row chosen before has to lose its "_Select" picture
    // too.
    UpdateUI();
}

void CpUI_RealTimeRaid::LockInputLevelButton(bool bLock) {
    if (!IsShow()) return;
    // Only the colliders are switched off, so the levels stay visible while touches no longer
    // reach them.
    for (const Ref<Picture>& slot : m_This->m_aUtSlot) slot->Owner().Get<Collider>()->SetEnabled(!bLock);
}
