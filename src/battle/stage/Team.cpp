/*
 * Brings the player's side into a stage and looks after it there: from his party, from fixed
 * tutorial heroes or from the members of a real-time raid. For a party, m_aAllyGenInfo says who
 * comes and with how much life, and m_aAllyInfo holds the server's numbers, both by place.
 * ProcCreateMyTeam uses them up, so they must be filled before each call. The other functions
 * walk, reset or show the units that UnitMgr then holds.
 */
#include "battle/stage/Team.h"

#include "account/Option.h"
#include "battle/CpUI_Battle.h"
#include "battle/presentation/EffectMgr.h"
#include "battle/presentation/HeadInfo.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/Director.h"
#include "battle/stage/SkillReserve.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/UnitMgr.h"
#include "modes/RealTimeRaid.h"
#include "party/Party.h"
#include "player/Possessions.h"
#include "player/User.h"

// The player's side.

namespace {

using namespace Stage;
using Member = CPartyInfo::CParty::CMember;

constexpr int Places = 6;

eParty PartyFor(eStageType type) {
    if (type == eStageType::EndlessDungeon) return eParty::EndlessDungeon;
    return type == eStageType::Raid ? eParty::Raid : eParty::Normal;
}

// In a raid the bar has half its size. A pet's bar is scaled too, but not shown.
void ShowHeadBar(CUnit& unit) {
    if (!unit.m_HeadInfo) return;
    if (StageType() == eStageType::Raid) unit.m_HeadInfo->SetScale(0.5f);
    if (!unit.IsPet()) unit.m_HeadInfo->Show(true);
}

// Who comes in dead lies there already.
void LieDown(const Ref<CUnit>& unit) {
    unit->ApplyShader(CUnit::m_TransparentShader);
    unit->ProcAlpha(0.3f, 0.5f);
    // The state is already Die when ProcUnitDie is told of him.
    unit->m_eUnitState = eUnitState::Die;
    if (unit->m_ActCtrl) {
        unit->m_ActCtrl->ShowDead();
        unit->m_ActCtrl->StopMove();
    }
    ProcUnitDie(unit);
}

void CreateHero(const Member& member, int nPlace, const MOB_GEN_INFO& gen) {
    Shared<CUnitInfo> info = member.unit(); // all parties share him, and see how he grows
    // Nothing that happens in the defence dungeon follows the hero home.
    bool bDefense = StageType() == eStageType::DefenseDungeon;
    // The defence dungeon gets a copy of the hero. Elsewhere the unit works on the shared info
    // itself, so what changes in it is seen in the parties too.
    Ref<CUnit> unit =
        UnitMgr::CreateUnit(bDefense ? Shared<CUnitInfo>::Make(*info) : info, eUnitType::Ally,
                            static_cast<ePartyPos>(nPlace), gen.m_nHp, gen.m_nHp_Max, member.bLeader, true);
    if (!IsKnown(unit)) return;
    ShowHeadBar(*unit);
    if (gen.m_nHp == 0) LieDown(unit);
    I32& rGage = unit->m_UnitInfo->data.nSpecial;
    // The gauge starts empty in the defence dungeon. Elsewhere it is carried over, with negative
    // values raised to 0: 40 stays 40, and -1 becomes 0.
    rGage = bDefense ? 0 : std::max<int>(rGage, 0);
}

// Clears the flag in every party, not only in the one that fights, so no later team brings the
// friend again.
void ForgetFriend() {
    for (const Shared<CPartyInfo>& parties : User::aParty) {
        if (!parties) continue;
        for (const Own<CPartyInfo::CParty>& party : parties->m_aParty)
            for (const Own<Member>& member : party->m_aMember) member->bFriend = false;
    }
}

// His hero comes along once.
void CreateFriend(const Member& member, int nPlace, const MOB_GEN_INFO& gen) {
    if (Shared<CUnitInfo> hero = User::PartyFriendUnit; hero && hero->IsValid()) {
        // A temporary copy of his data is passed, so that the source stays apart from the object
        // that is updated.
        hero->UpdateData(UNIT_DATA(hero->data), false);
        Ref<CUnit> unit = UnitMgr::CreateUnit(hero, eUnitType::Ally, static_cast<ePartyPos>(nPlace),
                                              gen.m_nHp, gen.m_nHp_Max, member.bLeader, false);
        ShowHeadBar(*unit);
    }
    // Done even if the friend's hero was missing or invalid, so the invitation is used up either
    // way.
    ForgetFriend();
}

// Decides whether the summoning effect is shown: in raids always, in the endless dungeon only for
// a party other than the first.
bool IsSummoned() {
    if (StageType() == eStageType::Raid) return true;
    return StageType() == eStageType::EndlessDungeon &&
           User::aParty[eParty::EndlessDungeon]->m_byCurPartyIdx !=
               Party::GetFirstPartyIdx(eParty::EndlessDungeon);
}

void ShowHeadInfo(const List<Ref<CUnit>>& units, bool bShow, bool bLifeOnly, bool bDeathOnly,
                  bool bApplyPet) {
    for (const Ref<CUnit>& unit : units) {
        // Each flag narrows the choice. With bLifeOnly and bDeathOnly both set nobody fits, and
        // pets need bApplyPet.
        bool bFits = (!bLifeOnly || unit->CanBattle()) && (!bDeathOnly || !unit->CanBattle()) &&
                     (bApplyPet || !unit->IsPet());
        if (unit->m_HeadInfo && bFits) unit->m_HeadInfo->Show(bShow);
    }
}

}

namespace Stage {

// Replaces the unit's equipment, data and abilities with the server's, but keeps the gauge that
// the unit has here.
void TakeServersNumbers(CUnit& unit, const SERVER_UNIT_INFO& info) {
    if (info.unit.wIdx == 0) return; // it knows of nobody there
    // The server may mean a friend whom the player has sent away in the last moment.
    std::int64_t own = unit.m_UnitInfo->data.Serial;
    // If the serials differ and the unit's hero is one of the player's own, the numbers belong to
    // somebody else and are dropped. A hero who isn't his own takes them even then.
    if (own != info.unit.Serial && User::GetUnit(own, unit.IsPet()) == unit.m_UnitInfo) return;
    // UpdateData replaces the data, the gauge included, so it is saved here and put back at the
    // end.
    int nSpecial = unit.m_UnitInfo->data.nSpecial;
    unit.m_UnitInfo->UpdateEquipData(info.item);
    unit.m_UnitInfo->UpdateData(info.unit, false);
    unit.UpdateAbility();
    // Comes after UpdateAbility, so that the server's values are the last ones written.
    std::ranges::copy(info.aAbility, unit.m_UnitInfo->aAbility.begin());
    unit.m_UnitInfo->data.nSpecial = nSpecial;
}

void ProcCreateMyTeam() {
    if (!m_Stage || !m_Stage->tbl || IsMatch()) return;
    const Shared<CPartyInfo>& parties = User::aParty[PartyFor(StageType())];
    Shared<CPartyInfo::CParty> party = parties ? parties->CurParty() : nullptr;
    if (!party) return;
    // An empty place is skipped but keeps its number, so the places stay in step with the server's
    // arrays.
    for (int i = 0; i < Places; ++i) {
        const MOB_GEN_INFO& gen = m_aAllyGenInfo[i];
        const Member& member = *party->m_aMember[i];
        if (gen.m_nHp_Max < 1) continue; // nobody, says the server
        if (member.unit() && member.unit()->IsValid())
            CreateHero(member, i, gen);
        else if (member.bFriend)
            CreateFriend(member, i, gen);
    }
    // Finds the units by their place once all have been created, and passes over places where
    // nobody came in.
    for (int i = 0; i < Places; ++i) {
        auto ePos = static_cast<ePartyPos>(i);
        Ref<CUnit> ally = UnitMgr::GetAlly(ePos);
        if (!IsKnown(ally)) continue;
        if (IsSummoned() && m_aAllyGenInfo[i].m_nHp_Max > 0)
            EffectMgr::CreateEffect("Effect_summons", GetBattlePos(eUnitType::Ally, ePos));
        TakeServersNumbers(*ally, m_aAllyInfo[i]);
    }
    // With these emptied, m_nHp_Max is 0 everywhere, so another call without new numbers creates
    // nobody.
    m_aAllyGenInfo = {};
    m_aAllyInfo = {};
}

// Needs neither a party nor the server's numbers. UpdateAbility is called here because
// TakeServersNumbers, which does it for a usual team, isn't used.
void ProcCreateTutorialTeam() {
    struct Hero {
        std::string_view strCode;
        ePartyPos ePos;
        bool bLeader;
    };
    static constexpr Hero heroes[] = {{"TUMordet1", ePartyPos::FrontRight, true},
                                      {"TUSivra001", ePartyPos::BackLeft, false},
                                      {"TUDunho001", ePartyPos::BackRight, false}};
    constexpr int Level = 70;
    for (const Hero& hero : heroes)
        if (Shared<CUnitInfo> info = MakeInfo(UnitTbl::GetData(hero.strCode), Level))
            UnitMgr::CreateUnit(info, eUnitType::Ally, hero.ePos, -1, -1, hero.bLeader)->UpdateAbility();
    m_fCurExploreDist = 0.5f;
}

void ProcCreateRealRaidTeam() {
    UnitMgr::ProcDestroyAlly();
    Ref<CUnit> own;
    // At most five members come in; of seven, the last two are left out. The index is also the
    // place, so an invalid member leaves a gap.
    for (int i = 0; i < std::min<int>(static_cast<int>(std::ssize(RealTimeRaid::m_aMember)), 5); ++i) {
        const CRaidMember& member = RealTimeRaid::m_aMember[i];
        if (!member.m_Unit || !member.m_Unit->IsValid()) continue;
        auto ePos = static_cast<ePartyPos>(i);
        // The unit gets a copy, so emptying its gauge below doesn't touch the member list of the
        // raid.
        Ref<CUnit> unit = UnitMgr::CreateUnit(Shared<CUnitInfo>::Make(*member.m_Unit), eUnitType::Ally, ePos);
        // Only units that are played here act by themselves and send packets; for the others both
        // are off.
        unit->m_bAI = unit->m_bSendPacket = RealTimeRaid::IsPlayedHere(member);
        if (unit->m_HeadInfo) unit->m_HeadInfo->Show(false);
        unit->m_UnitInfo->data.nSpecial = 0;
        unit->SetPosition(GetCreatePos(eUnitType::Ally, ePos));
        if (!own && member.IsOwn()) own = unit;
    }
    // Set directly, because ProcSelectUnit works only in the defence dungeon. Without a hero of
    // the player's own m_SelectUnit is empty, and touches on the ground send nobody.
    m_eSelectUnit = eSelectUnit::One;
    CpUI_Battle::UpdateUI_AllSelect();
    m_SelectUnit = own;
    if (own) own->Active_Select(true);
}

void ProcWalkMyTeam(float fSpeed) {
    for (const Ref<CUnit>& ally : UnitMgr::Allies()) {
        if (ally->m_eUnitState == eUnitState::Die || !ally->m_ActCtrl) continue;
        ally->m_ActCtrl->MoveToPos(GetBattlePos(ally->m_eUnitType, ally->m_ePartyPos), fSpeed,
                                   CpActCtrl::eMoveStyle::AttackToTarget);
        // The running effect appears only with graphic type 0.
        if (ally->m_RunEffect && Option::GetGraphicType() == 0) ally->m_RunEffect->SetActive(true);
    }
}

// ProcWalkMyTeam leaves the dead out, so they are put at their battle positions here without
// walking.
void CarryFallen() {
    for (int i = 0; i < UnitMgr::GetAllyCnt(); ++i)
        if (Ref<CUnit> ally = UnitMgr::GetAllyAt(i); ally->m_eUnitState == eUnitState::Die)
            ally->SetPosition(GetBattlePos(eUnitType::Ally, static_cast<ePartyPos>(i)));
}

// Gives everybody full life, the fallen too, and sets them standing and idle. It goes through a
// copy, so a change in the list of allies meanwhile does no harm to the loop.
void ProcResetMyTeam() {
    for (const Ref<CUnit>& ally : List(UnitMgr::Allies())) {
        ally->m_nCurHealth = ally->MaxHealth();
        if (ally->m_HeadInfo && !ally->IsPet()) ally->m_HeadInfo->Show(true);
        ally->m_eUnitState = eUnitState::Stand;
        if (ally->m_ActCtrl) ally->m_ActCtrl->Action(eAniType::Idle);
        ally->ClearBuff(true);
    }
}

void ShowHeadInfo_AllUnit(bool bShow, bool bLifeOnly, bool bDeathOnly, bool bApplyPet) {
    ShowHeadInfo(UnitMgr::Units(), bShow, bLifeOnly, bDeathOnly, bApplyPet);
}
void ShowHeadInfo_Ally(bool bShow, bool bLifeOnly, bool bDeathOnly, bool bApplyPet) {
    ShowHeadInfo(UnitMgr::Allies(), bShow, bLifeOnly, bDeathOnly, bApplyPet);
}

}
