/*
 * Runs a reveal as a clock over four stages. Show checks that Store holds what the type needs,
 * fades away an earlier window and opens a new one; UpdateUI fills the matching panel, and Start
 * picks the course and hides that panel. From then on OnUpdate drives it: it adds up the time,
 * brings the panel back shortly before its stage and calls RunStage for each stage that is due. A
 * skip only moves stage and time, and the next update does the rest.
 */
#include "rewards/CpUI_Store_Reward.h"

#include "battle/units/CUnit.h"
#include "battle/units/CpActCtrl.h"
#include "core/resources/SoundMgr.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "platform/tasks/Clock.h"
#include "social/Chatting.h"
#include "store/Store.h"
#include "ui/CpTweenCmd.h"
#include "ui/PlaceInRow.h"
#include "ui/slots/Icon.h"

REGISTER(CpUI_Store_Reward)

using Reveal = CpUI_Store_Reward;

constexpr Reveal::Course Reveal::Hero{"Unit", {{0, 3.6f, 3.6f, 4.6f}}, 3};
constexpr Reveal::Course Reveal::Item{"Item", {{0, 3.5f, 3.5f, 4}}, 2};
constexpr Reveal::Course Reveal::Card{"Card", {{0, 3.5f, 3.5f, 4}}, 3};
constexpr Reveal::Course Reveal::Options{"Unit", {{0, 3.5f, 3.5f, 4}}, 3};

namespace {

List<Reveal::BackUIType> m_backUIList;

void HideBackWindows() {
    if (std::ranges::find(m_backUIList, Reveal::BackUIType::Chatting) != m_backUIList.end())
        Chatting::Show(false);
}
void ShowBackWindows() {
    // The list is emptied before the first window opens, so whatever is added meanwhile counts for
    // the next reveal.
    for (Reveal::BackUIType window : std::exchange(m_backUIList, {}))
        window == Reveal::BackUIType::Chatting ? Chatting::Show(true) : UIMgr::Show(eUI::UnitProfile, 1);
}

// Whatever the tables say, there are effects for it.
int NearestGrade(eGrade grade) { return std::clamp(static_cast<int>(grade), 0, 5); }

bool IsThere(eRewardType type) {
    switch (type) {
    case eRewardType::Unit:
    case eRewardType::HeroCoin: return static_cast<bool>(Store::m_UnitTbl);
    case eRewardType::Item: return static_cast<bool>(Store::m_ItemTbl);
    case eRewardType::Card: return static_cast<bool>(Store::m_CardTbl);
    case eRewardType::ItemReOption: return Store::m_BaseItem && Store::m_ResetItem;
    default: return false;
    }
}

// They come one by one as soon as their panel is shown.
void ShowStars(const Array<Ref<Object>, 6>& stars, eGrade grade) {
    // Grades count from 0, so grade 2 has three stars, and the third begins to grow after 0.3 +
    // 0.1 * 2 = 0.5 seconds.
    int nCount = NearestGrade(grade) + 1;
    for (int i = 0; i < std::ssize(stars); ++i) {
        stars[i]->SetActive(i < nCount);
        stars[i]->SetX(PlaceInRow(i, nCount, 50));
        stars[i]->SetScale(0);
        CpTweenCmd::Scale(stars[i], 0.2f, Vec3(1), 0.3f + 0.1f * static_cast<float>(i), Curve::BounceIn);
    }
}

}

void Reveal::addBackUIList(BackUIType uiType) { m_backUIList.push_back(uiType); }

void Reveal::Show(bool bShow, eRewardType type) {
    bShow = bShow && IsThere(type);
    // With no window to close, the list is dropped here, or a later reveal would bring back
    // windows that don't belong to it.
    if (!bShow && !m_This) return m_backUIList.clear();
    FadeAway(); // one thing at a time
    if (bShow) HideBackWindows();
    bool bOpen = bShow && Open();
    CpUI_TrayUserInfo::Hide(bOpen);
    bOpen ? m_This->UpdateUI(type) : ShowBackWindows();
}

void Reveal::FadeAway() {
    if (!m_This) return;
    m_This->m_cUnit.m_Model->Show({});
    // m_This is let go first, so that Open can start anew while the old window still fades.
    Ref<Object> window = &std::exchange(m_This, nullptr)->Owner();
    CpTweenCmd::Alpha(window, 0.2f, 0);
    CpTweenCmd::Destroy(window, 0.21f, TimeBase::Real);
}

void Reveal::UpdateUI(eRewardType type) {
    m_Layer = type == eRewardType::ItemReOption ? eLayer::GUI_TOP : eLayer::GUI_MID;
    Utility::SetLayer(&Owner(), m_Layer, true);
    if (type == eRewardType::HeroCoin) UIMgr::Return(); // he was bought on the screen behind
    switch (type) {
    case eRewardType::Item: return Set_ItemInfo();
    case eRewardType::Card: return Set_CardInfo();
    case eRewardType::ItemReOption: return Set_ItemReOption();
    default: return Set_UnitInfo();
    }
}

// What is revealed

void Reveal::Set_UnitInfo() {
    Utility::SetTextWithFont(m_cUnit.m_ulName, Store::m_UnitTbl->aName[CurLanguage]);
    ShowStars(m_cUnit.m_goGrade, Store::m_UnitTbl->grade);
    auto info = Shared<CUnitInfo>::Make();
    info->data = Store::m_UnitData;
    info->tbl = Store::m_UnitTbl;
    m_cUnit.m_Model->Show(info);
    Start(Hero, Store::m_UnitTbl->grade, m_cUnit.m_goParentObj);
}

void Reveal::Set_ItemInfo() {
    const CItemData& item = *Store::m_ItemTbl;
    ShowStars(m_cItem.m_goGrade, item.nGrade);
    CpTweenCmd::Texture(m_cItem.m_utItem, "UITexture_Icon_Item", item.iconResCode);
    m_cItem.m_ulName->SetTint(ItemNameColor[NearestGrade(item.nGrade)]);
    Utility::SetTextWithFont(m_cItem.m_ulName, item.aName[CurLanguage]);
    Start(Item, item.nGrade, m_cItem.m_goParentObj);
}

void Reveal::Set_CardInfo() {
    m_CardSlot->UpdateData(Store::m_CardTbl);
    Start(Card, Store::m_CardTbl->nGrade, m_goCard);
}

void Reveal::Set_ItemReOption() {
    m_goItemReset->UpdateUI(*Store::m_BaseItem, Store::m_ResetItem);
    Start(Options, eGrade::Rare, &m_goItemReset->Owner());
}

// The stages

void Reveal::Start(const Course& course, eGrade grade, const Ref<Object>& panel) {
    // m_fTime and m_nStage aren't reset here: this counts on a new window, in which both are 0.
    m_Course = &course;
    m_nGrade = NearestGrade(grade);
    m_goHideObj = panel;
    m_goHideObj->SetActive(false);
}

void Reveal::OnUpdate() {
    if (!m_Course) return;
    m_fTime += Clock::Delta();
    if (m_goHideObj && m_fTime >= m_Course->start[m_Course->nShown] - 0.1f)
        std::exchange(m_goHideObj, nullptr)->SetActive(true);
    // Tried once: if there is no hero at that moment, the strike is dropped.
    if (!m_bStruck && m_fTime >= m_fActionDelay) {
        m_bStruck = true;
        if (Ref<CUnit> hero = m_cUnit.m_Model->Unit(); hero && hero->m_ActCtrl)
            hero->m_ActCtrl->Action(eAniType::Attack);
    }
    // A loop, because stages 1 and 2 are due in the same frame, and a long frame can pass even
    // more.
    while (m_nStage < std::ssize(m_Course->start) && m_fTime >= m_Course->start[m_nStage])
        RunStage(m_nStage++);
}

void Reveal::RunStage(int nStage) {
    constexpr int First = 0, Bursts = 1, Last = 3;
    constexpr std::string_view sounds[] = {"Gacha_0", "Gacha_1", "Gacha_2"};
    if (nStage == Bursts) m_bcSkip->SetActive(false);
    Ref<Object>& effect = m_goTemp[nStage];
    Destroy(effect);
    effect = ResourceMgr::Instantiate("Effect", EffectName(nStage), eLoadType::AssetBundle);
    if (effect) {
        UIMgr::ApplyShader(effect);
        effect->SetParent(m_goParentObj[nStage]);
        effect->SetPosition(Vec3(0));
        effect->SetScale(1);
        Utility::SetLayer(effect, m_Layer, true);
    }
    if (nStage == First && effect) SoundMgr::PlayUIEffectSound(sounds[m_nGrade / 2]);
    if (nStage != Last) return;
    // The new options are for reading.
    if (effect && m_Course == &Options) effect->SetActive(false);
    // Neither the sound nor the way out depends on the effect, so the window can be closed even if
    // that failed to load.
    SoundMgr::PlayUIEffectSound("Gacha_End");
    constexpr float Glance = 0.3f; // a late touch was to skip what led here
    m_bcClose->Show(eCmd::CloseStoreReward, {}, Glance);
}

// Two grades share what they come out of.
std::string Reveal::EffectName(int nStage) const {
    // Grades 2 and 3 both give index 1. A hero of grade 3 goes through UI_Gacha_0_Unit_Grade3,
    // UI_Gacha_1_Unit_Grade3, UI_Gacha_2_Unit and UI_Gacha_Grade_3.
    constexpr std::string_view finer[] = {"", "_Grade3", "_Grade5"};
    switch (nStage) {
    case 3: return fmt::format("UI_Gacha_Grade_{}", m_nGrade);
    case 2: return fmt::format("UI_Gacha_2_{}", m_Course->strKind);
    default: return fmt::format("UI_Gacha_{}_{}{}", nStage, m_Course->strKind, finer[m_nGrade / 2]);
    }
}

bool Reveal::UpdateUi_Effect_Skip() {
    if (m_This && m_This->m_nStage == 0) return true; // a touch that was meant for what lay there before
    // The first effect also serves as the mark of a skip: once it is gone, a second touch finds
    // nothing to do.
    if (!m_This || m_This->m_nStage == std::ssize(m_This->m_goTemp) || !m_This->m_goTemp[0]) return false;
    Destroy(std::exchange(m_This->m_goTemp[0], nullptr));
    m_This->m_nStage = 1;
    // The next update finds stages 1 and 2 due at once; for a hero the last one follows a second
    // later.
    m_This->m_fTime = m_This->m_Course->start[1];
    SoundMgr::StopEffectSound();
    return true;
}
