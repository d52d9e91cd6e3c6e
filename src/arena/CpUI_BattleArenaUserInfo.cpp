/*
 * Introduces the two sides before a set: names, party power, both leaders as bodies and a picture
 * for the set. Show needs a running match with an opponent; UpdateUI then fills side 0 with the
 * player and side 1 with Stage::m_SetMatch.Enemy. OnUpdate closes the window when its clip is
 * over.
 */
#include "arena/CpUI_BattleArenaUserInfo.h"

#include "arena/BattleArena.h"
#include "battle/presentation/UnitResMgr.h"
#include "battle/stage/Director.h"
#include "battle/stage/SetMatch.h"
#include "core/Utility.h"
#include "core/resources/SoundMgr.h"
#include "party/Party.h"
#include "platform/tasks/Clock.h"
#include "ui/CpTweenCmd.h"
#include "ui/Figures.h"

REGISTER(CpUI_BattleArenaUserInfo)

// The first of several sets introduces the opponents; the others are counted.
static int PictureOfSet() {
    constexpr int OnlyOne = 0, FirstOfSeveral = 6;
    int nSet = Stage::m_SetMatch.nCurSet;
    // Asked first, so PartyCnt has no say in a guild war, whose first set gets picture 1. In the
    // arena a single party gets 0, and several get 6, 2, 3 and so on.
    if (Stage::StageType() == eStageType::GuildWar) return nSet + 1;
    if (BattleArena::PartyCnt == 1) return OnlyOne;
    return nSet == 0 ? FirstOfSeveral : nSet + 1;
}

void CpUI_BattleArenaUserInfo::Show(bool bShow, bool bDestroyImmediately) {
    if (!bShow) return Close(bDestroyImmediately);
    // Open stands last, so that no window appears when there is nobody to introduce.
    if (!Stage::IsMatch() || !Stage::m_SetMatch.Enemy || !Open()) return;
    m_This->UpdateUI();
    SoundMgr::PlayUIEffectSound("BarenaMatch");
}

void CpUI_BattleArenaUserInfo::UpdateUI() {
    CpTweenCmd::Texture(m_utVersus, "UITexture_Icon_Etc", fmt::format("Img_VS_0{}", PictureOfSet()));
    const CBAUserInfo players[] = {CpUI_Contender::Myself(), *Stage::m_SetMatch.Enemy};
    for (int i = 0; i < std::ssize(players); ++i) {
        Shared<CPartyInfo::CParty> party = players[i].CurParty();
        // A side without a party still gets its name, with power 0 and no leader.
        Shared<CUnitInfo> leader = party ? party->Leader() : nullptr;
        m_cpWho[i]->UpdateUI(players[i], leader, party ? Party::GetPower(*party) : 0);
        m_cpWho[i]->m_utClass->SetActive(Stage::StageType() == eStageType::BattleArena);
        ShowLeader(i, leader);
        if (i == 0) continue;
        // Of the other one counts who leads him in this set.
        std::string strLevel = leader && leader->IsValid() ? AtLevel(leader->data.byLevel) + " " : "";
        // Without a valid leader the name stands alone, with no level and no space before it.
        Utility::SetTextWithFont(m_cpWho[i]->m_ulName, strLevel + players[i].strName);
    }
}

void CpUI_BattleArenaUserInfo::ShowLeader(int nSide, const Shared<CUnitInfo>& leader) {
    if (!leader || !leader->IsValid()) return;
    Ref<Object> body = UnitResMgr::New_UnitRes(leader->tbl->ResCode);
    if (!body) return;
    body->SetParent(m_goLeader[nSide]);
    body->SetPosition(Vec3(0));
    body->SetAngles(Vec3(0));
    body->SetScale(1);
    body->SetLayerBelow(Owner().Layer());
}

// Nobody waits for a clip that is missing or has no end.
void CpUI_BattleArenaUserInfo::OnUpdate() {
    constexpr float Longest = 5;
    m_fTime += Clock::Delta();
    // Close works on the current window, so an instance that is no longer m_This must not call it,
    // or it would shut its successor.
    if (this == m_This.Get() && (!m_AnimBattleArena->IsPlaying() || m_fTime > Longest)) Close();
}
