/*
 * Plays a short scene for a gain: a text flies in, waits to be read, flies on to a gauge, and the
 * gauge fills to what the player has. Show closes the scene that runs, opens a new one and starts
 * Play, which picks text and gauge by type and awaits Fly, LevelUp or both. The gains come from
 * static fields and the amounts from User::data, so both have to be set before Show.
 */
#include "world/CpUI_ExploreEvent_AddSpApExpLvUp.h"

#include "core/Utility.h"
#include "core/resources/SoundMgr.h"
#include "data/KW.h"
#include "data/tables/ExpTbl.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "player/User.h"
#include "ui/CpTweenCmd.h"

REGISTER(CpUI_FoundGauge)
REGISTER(CpUI_ExploreEvent_AddSpApExpLvUp)

namespace {

using Popup = CpUI_ExploreEvent_AddSpApExpLvUp;

struct Amount {
    int nHas = 0, nMost = 0;
};

// Within the level; a full gauge after the last one.
Amount Exp() {
    // The row of the next level holds both ends of the present one. If it runs from 100 to 250 and
    // the player has 160, the gauge reads 60 / 150.
    Row<CUserExpData> next = UserExpTbl::GetData(User::data.byLevel + 1);
    if (!next) return {1, 1};
    return {User::data.nExp - next->nPrevNeedTotalExp, next->nNeedTotalExp - next->nPrevNeedTotalExp};
}
Amount AmountOf(Popup::eGauge gauge) {
    switch (gauge) {
    case Popup::eGauge::Sp: return {User::data.nSp, User::data.nSpMax};
    case Popup::eGauge::Ap: return {User::data.nAp, User::data.nApMax};
    default: return Exp();
    }
}

std::string GoldAndExp() {
    return fmt::format("[ffd75e]{} +{}\n[ffffff]{} +{}", KW::Get("STR_EXPLORE_GOLD"),
                       ToText(Popup::nTargetMoney, "n0"), KW::Get("STR_EXPLORE_EXP"),
                       ToText(Popup::nTargetExp, "n0"));
}

}

void CpUI_FoundGauge::OnCreated() { CpTweenCmd::Texture(m_utIcon, "UITexture_Icon_Item", m_strIcon); }

Task CpUI_FoundGauge::Fill(int nHas, int nMost) {
    constexpr float FillTime = 0.4f;
    // Only the bar is held between 0 and 1. The text keeps the true numbers, so 120 of 100 reads
    // 120 / 100 beside a full bar.
    float fShare = std::clamp(ShareOf(float(nHas), float(nMost)), 0.0f, 1.0f);
    Utility::SetTextWithFont(
        m_ulValue, fmt::format("{} {} / {}", KW::Get(m_strName), ToText(nHas, "n0"), ToText(nMost, "n0")));
    SetActive(true);
    CpTweenCmd::Alpha(&Owner(), 0, 0);
    CpTweenCmd::Alpha(&Owner(), 0.2f, 1);
    for (float fTime = 0; fTime < FillTime; fTime += Clock::Delta()) {
        m_usFill->SetFillAmount(fShare * fTime / FillTime);
        co_await NextFrame();
    }
    m_usFill->SetFillAmount(fShare);
}

void Popup::Show(bool bShow, eType type) {
    // Comes first in both cases: it is all there is to hiding, and it clears the way for a new
    // scene.
    Close(true);
    if (bShow && Open()) m_This->Start(m_This->Play(type));
}

Task Popup::Play(eType type) {
    switch (type) {
    case eType::Sp:
        co_await Fly(fmt::format("[00cccb]{} +{}", KW::Get("STR_MESSAGE_71"), nTargetSp), eGauge::Sp);
        break;
    case eType::Ap:
        co_await Fly(fmt::format("[abd912]{} +{}", KW::Get("STR_MESSAGE_72"), nTargetAp), eGauge::Ap);
        break;
    case eType::ExpGold:
    case eType::ExpGoldLevelUp: co_await Fly(GoldAndExp(), eGauge::Exp); break;
    case eType::LevelUp: break;
    }
    if (type == eType::ExpGoldLevelUp || type == eType::LevelUp) co_await LevelUp();
    Close(true);
}

Task Popup::Fly(std::string strGain, eGauge gauge) {
    constexpr Vec3 Outside{750, 100, 0}, Here{320, 100, 0}, Back{360, 100, 0};
    Utility::SetTextWithFont(m_Msg_Label, strGain);
    m_Msg_Root->SetActive(true);
    m_Msg_Root->SetPosition(Outside);
    m_Msg_Label->SetAlpha(0);
    CpTweenCmd::Alpha(m_Msg_Label, 0.1f, 1);
    CpTweenCmd::Position(m_Msg_Root, 0.2f, Here);
    co_await Seconds(0.2f);
    CpTweenCmd::Position(m_Msg_Root, 0.1f, Back);
    co_await Seconds(0.6f); // to be read

    m_goFlash->SetActive(true);
    m_goFlash->SetScale(0.1f);
    CpTweenCmd::Scale(m_goFlash, 0.2f, Vec3(1.5f));
    CpTweenCmd::Alpha(m_goFlash, 0, 1);
    CpTweenCmd::Alpha(m_goFlash, 0.2f, 0, 0.1f);
    Vec3 place = m_aGauge[gauge]->Owner().Position();
    CpTweenCmd::Position(m_Msg_Root, 0.4f, place, 0, Curve::EaseIn);
    co_await Seconds(0.4f);

    constexpr float Aside = 90;
    // The text moves 90 towards the middle, off the gauge: from y 200 to 110, from y -200 to -110.
    CpTweenCmd::Position(m_Msg_Root, 0.5f, place + Vec3(0, place.y > 0 ? -Aside : Aside, 0));
    CpTweenCmd::Alpha(m_Msg_Label, 0.3f, 0, 0.7f);
    // Read now, not when the flight began 1.2 seconds ago, so the gauge shows the latest amount.
    Amount amount = AmountOf(gauge);
    co_await m_aGauge[gauge]->Fill(amount.nHas, amount.nMost);
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    CpTweenCmd::Alpha(m_aGauge[gauge], 0.3f, 0, 0.6f);
    // Covers the gauge's fade, 0.6 of delay and 0.3 of fading, before Play goes on and may close
    // the window.
    co_await Seconds(0.9f);
}

Task Popup::LevelUp() {
    m_Msg_Root->SetActive(false);
    m_goLevelUp->SetActive(true);
    SoundMgr::PlayUIEffectSound("LevelUp");
    co_await Seconds(2);
}
