/*
 * Works out what a hero or pet needs to evolve, asks the player, sends the request and takes in
 * the answer. The window's state, which is the chosen unit, the helper, the unit type and the tab,
 * goes into CurPlan; the tooltips and Send both build on the plan that it returns. Send runs once
 * to ask and once more after the player agrees. What the plan promises is a preview: the real
 * change comes with the server's answer.
 */
#include "heroes/UnitEvolution.h"

#include "core/Def.h"
#include "data/KW.h"
#include "heroes/AbilitySources.h"
#include "heroes/CpUI_UnitEvolution.h"
#include "heroes/Growth.h"
#include "inventory/CpUI_InvenUnitPopUp.h"
#include "inventory/Redraw.h"
#include "net/Ask.h"
#include "party/SellUnit.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CItem.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipUnit.h"
#include "ui/MsgBox.h"

using namespace UnitEvolution;
using eState = CpUI_UnitEvolution::eState;
using eUIState = CpUI_InvenUnitPopUp::eUIState;

Shared<CUnitInfo> UnitEvolution::Base() { return User::GetUnit(m_lBaseUnit, m_eUnit == eUnitDataType::Pet); }

void UnitEvolution::Show(bool bShow, int nState, bool bDestroyImmediately) {
    // A helper is forgotten whenever the window opens or closes, while the chosen unit stays and
    // falls back to the previous one if there is none.
    m_MaterialUnit = 0;
    if (m_lBaseUnit <= 0) m_lBaseUnit = m_PrevSerial;
    CpUI_UnitEvolution::Show(bShow, static_cast<eState>(nState), bDestroyImmediately);
}

void UnitEvolution::UpdateUI() {
    if (CpUI_UnitEvolution::m_This) CpUI_UnitEvolution::m_This->UpdateUI();
}

// By the tables

bool UnitEvolution::IsGrown(const CUnitInfo& unit, eKind kind) {
    if (kind == eKind::Evolution || kind == eKind::Pet) return CUnitInfo::CheckLvMax(unit);
    return unit.tbl->grade == eGrade::Legend && unit.data.byLevel >= Def::LV_MAX_LEGEND;
}
bool UnitEvolution::IsMaster(const CUnitData& unit) { return unit.strBaseCode == "EventCh09"; }

Row<CEvolutionData> UnitEvolution::RecipeOf(const CUnitInfo& unit, eKind kind) {
    // Indexed by eKind, so the order must follow it. Awakening and new callings share the column
    // AwakenCode, and the part tells them apart: a code with EvoAs in it is a recipe for Awaken
    // and none for Change.
    constexpr Array<std::string_view, 4> parts{"", "", "EvoAs", "EvoCh"}; // of the codes of such recipes
    bool bLegend = kind == eKind::Awaken || kind == eKind::Change;
    std::string_view strCode = bLegend ? unit.tbl->AwakenCode : unit.tbl->EvolutionCode;
    bool bKnown = strCode != NoCode && !strCode.empty() && strCode.find(parts[kind]) != strCode.npos;
    return bKnown ? EvolutionDataTbl::GetData(strCode) : nullptr;
}

// One of them lifts a hero by a single grade whatever its own is.
static bool IsSmall(const CUnitData& slime) { return slime.Code == "Upslime03"; }

int UnitEvolution::SlimePrice(const CUnitData& slime) {
    // 0 stands for units that are no slimes as well as for weak ones; AfterSlime takes it as a
    // refusal.
    if (slime.strBaseCode != "Upslime00") return 0;
    switch (slime.grade) {
    case eGrade::Master: return Def::EVO_SLIME_MASTER;
    case eGrade::Unique: return Def::EVO_SLIME_UNIQUE;
    case eGrade::Legend: return IsSmall(slime) ? Def::EVO_SLIME_1UP : Def::EVO_SLIME_LEGEND;
    default: return 0;
    }
}

Row<CUnitData> UnitEvolution::AfterSlime(const CUnitData& unit, const CUnitData& slime) {
    int nGrades = IsSmall(slime) ? 1 : static_cast<int>(slime.grade) - static_cast<int>(unit.grade);
    // The slime must be of a higher grade than the hero, the small one too. The sum below relies
    // on the grades of a hero having consecutive indexes: a slime two grades ahead leads from 120
    // to 122, the small one to 121.
    if (slime.grade <= unit.grade || SlimePrice(slime) == 0) return {};
    return UnitTbl::GetData(static_cast<std::uint16_t>(unit.wIdx + nGrades));
}

CUnitInfo UnitEvolution::Promoted(const CUnitInfo& unit, Row<CUnitData> into, eKind kind) {
    CUnitInfo promoted = unit;
    if (kind == eKind::Change) { // he begins anew
        promoted.data.byLevel = Def::LV_MAX_LEGEND;
        promoted.data.byEnchant = promoted.data.byUpgrade = 0;
        promoted.data.aSkillLevel = Each{1};
    }
    // The new index must be in the data before UpdateData gets it, and Strengthen comes last, when
    // unit and level are settled. The unit passed in stays as it was, since all this happens to a
    // copy. Callers make sure that there is an into.
    promoted.data.wIdx = into->wIdx;
    promoted.UpdateData(promoted.data, false);
    promoted.SetLevel(promoted.data.byLevel);
    Strengthen(promoted);
    return promoted;
}

// What it would take now

static eKind CurKind() {
    if (m_eUnit == eUnitDataType::Pet) return eKind::Pet;
    switch (CpUI_UnitEvolution::Tab()) {
    case eGrowthTab::Awaken: return eKind::Awaken;
    case eGrowthTab::Change: return eKind::Change;
    default: return eKind::Evolution;
    }
}

static Shared<CUnitInfo> FindHelper() {
    // Takes the first one in the order of the player's list, and passes over those who can't be
    // given away.
    auto helper = std::ranges::find_if(User::m_aUnit, [](const Shared<CUnitInfo>& unit) {
        return unit->IsValid() && IsMaster(*unit->tbl) && Party::CanGiveAway(unit);
    });
    return helper == User::m_aUnit.end() ? nullptr : *helper;
}

static Plan WithSlime(const CUnitInfo& base, const Shared<CUnitInfo>& slime) {
    Plan plan{.material = eMaterial::Slime, .nGold = SlimePrice(*slime->tbl), .helper = slime};
    // Without a next grade the plan keeps its helper and price but has no result, and Send goes by
    // that when it refuses.
    if (Row<CUnitData> into = AfterSlime(*base.tbl, *slime->tbl))
        plan.result = Shared<CUnitInfo>::Make(Promoted(base, into, plan.kind));
    return plan;
}

Plan UnitEvolution::CurPlan() {
    Shared<CUnitInfo> base = Base(), helper = User::GetUnit(m_MaterialUnit);
    Plan plan{.kind = CurKind()};
    if (!base) return plan;
    // For an evolution, a chosen helper replaces the recipe altogether, so neither an item nor a
    // companion is asked for.
    if (plan.kind == eKind::Evolution && helper) return WithSlime(*base, helper);

    Row<CEvolutionData> recipe = RecipeOf(*base, plan.kind);
    if (!recipe) return plan;
    const CEvolutionInfo& way = recipe->aInfo[0];
    plan.nGold = way.material.nGold;
    plan.companion = UnitTbl::GetData(way.material.unit);
    if (plan.kind == eKind::Change) {
        // The server is told whether the player picked the helper or the first suitable one was
        // taken. This kind leaves the item empty, so HasMaterial looks for the helper instead.
        plan.material = helper ? eMaterial::Chosen : eMaterial::Found;
        plan.helper = helper ? helper : FindHelper();
    } else {
        plan.item = ItemTbl::GetData(way.material.aItem[0].code);
        plan.nItemCnt = way.material.aItem[0].nCnt;
    }
    if (Row<CUnitData> into = UnitTbl::GetData(way.resultUnit))
        plan.result = Shared<CUnitInfo>::Make(Promoted(*base, into, plan.kind));
    return plan;
}

// Choosing

void UnitEvolution::ProcClickInvenUnitPopUpSlot(int nUIIdx) {
    Shared<CUnitInfo> unit = CpUI_InvenUnitPopUp::GetUnitByUIIdx(nUIIdx);
    if (!unit || !CpUI_UnitEvolution::m_This) return;
    bool bHelps = CpUI_InvenUnitPopUp::m_eUIState == eUIState::PromotionMaterialUnit;
    // A new base drops the helper, who was picked for the one before. Picking a helper leaves the
    // base alone.
    m_MaterialUnit = bHelps ? unit->data.Serial : 0;
    if (!bHelps) m_lBaseUnit = unit->data.Serial;
    Growth::ClosePicker();
    UpdateUI();
}

void UnitEvolution::ClickMaterial(int nUIState, int nMaterialState) {
    if (nMaterialState == 1) return Growth::OpenPicker(static_cast<eUIState>(nUIState));
    m_MaterialUnit = 0;
    UpdateUI();
}

void UnitEvolution::ProcSelectMaterialItem(int) {
    Plan plan = CurPlan();
    if (!plan.item) return;
    // The tooltip wants an item and the player may own none, so a passing one is made that carries
    // the table row.
    auto item = Shared<CItem>::Make();
    item->m_Tbl = plan.item;
    Growth::PutAbove(TooltipItem::Show(item, TooltipItem::eUIState::UnitEvolution_Material, eTTSide::Right));
}

void UnitEvolution::ShowTooltipUnit(int nValue) {
    if (Plan plan = CurPlan(); nValue == 1 && plan.result)
        TooltipUnit::Show(true, plan.result, TooltipUnit::eState::UnitInven);
}

// The request

namespace {

struct Words {
    std::string_view strAsk, strTitle; // the second one above what is missing
    std::string_view strNotGrown = "STR_MSG_UNITUPGRADE_07", strWears = "";
    std::string_view strNoGold = "HT_FRIEND_7_24";
};
// One row for each eKind, in its order. What a row leaves out keeps the default from Words: pets
// have their own text for too little gold, the others share one.
constexpr Array<Words, 4> words{
    Words{.strAsk = "STR_Promotion00", .strTitle = "STR_MENU_UNITEVOLUTION"},
    Words{.strAsk = "STR_PET13", .strTitle = "STR_PET16", .strNoGold = "STR_PET38"},
    Words{.strAsk = "STR_AROUSAL06",
          .strTitle = "STR_AROUSAL00",
          .strNotGrown = "STR_AROUSAL08",
          .strWears = "STR_AROUSAL09"},
    Words{.strAsk = "STR_CHANGE_HERO06",
          .strTitle = "STR_CHANGE_HERO01",
          .strNotGrown = "STR_CHANGE_HERO08",
          .strWears = "STR_CHANGE_HERO09"},
};

void Refuse(std::string_view strText, std::string_view strTitleKey = "") {
    MsgBox::Open(eMsgBoxType::OneButton, strText, strTitleKey.empty() ? "default" : KW::Get(strTitleKey));
}

// Nobody is there who can. Of a hero the window says enough.
void RefuseNobody(eKind kind) {
    if (kind == eKind::Pet) Refuse(KW::Get("STR_PET36"));
}

// Another one of his own kind, or anybody of the other kind
bool HasCompanion(const CUnitInfo& base, const Plan& plan) {
    if (!plan.companion) return true;
    int nOwned = plan.kind == eKind::Pet ? User::GetPetCnt(plan.companion) : User::GetUnitCnt(plan.companion);
    // The base is counted among those owned. If the companion is of his own kind, one owned is
    // just himself and two are needed; of another kind, one is enough.
    return nOwned > (plan.companion == base.tbl ? 1 : 0);
}
bool HasMaterial(const CUnitInfo& base, const Plan& plan) {
    if (plan.kind == eKind::Change && !plan.helper) return false;
    return HasCompanion(base, plan) && (!plan.item || GetCountOf(plan.item) >= plan.nItemCnt);
}

}

int UnitEvolution::GetCountOf(Row<CItemData> item) {
    return item->itemType == eItemType::Essence ? User::GetEssenceCnt(item) : User::GetItemCnt(item);
}

// Every check runs on both passes, because the player's things may change while the question is
// open. The first that fails ends it. The base is tested before the checks that look into him.
static void Send(bool bAgreed) {
    Shared<CUnitInfo> base = Base();
    Plan plan = CurPlan();
    const Words& word = words[plan.kind];
    if (!base) return RefuseNobody(plan.kind);
    if (!word.strWears.empty() && Growth::Wears(*base))
        return Refuse(KW::Get(word.strWears), "STR_MSG_WARNING");
    if (!IsGrown(*base, plan.kind))
        return Refuse(Format(KW::Get(word.strNotGrown), CUnitInfo::GetMaxLevel(*base)));
    if (!plan.result) return RefuseNobody(plan.kind);
    if (User::data.nMoney < plan.nGold) return Refuse(KW::Get(word.strNoGold));
    if (!HasMaterial(*base, plan)) return Refuse(KW::Get("STR_MSG_LACKITEM"), word.strTitle);

    EVOLUTION_UNIT_REQ_C_TO_S req;
    req.byType = static_cast<std::uint8_t>(plan.kind);
    req.EvoUnit = m_lBaseUnit;
    req.MatUnit = plan.helper ? plan.helper->data.Serial : std::int64_t(0);
    req.MatType = static_cast<std::uint16_t>(plan.material);
    if (!bAgreed) {
        std::string strQuestion;
        // The helper is used up, so the question begins with a warning if he wears something.
        if (plan.helper && Growth::Wears(*plan.helper))
            strQuestion = fmt::format("{}{}\n", Growth::WarningOfCards(*plan.helper),
                                      KW::Get("STR_MSG_WARNINGUNITEQUIP"));
        strQuestion += KW::Get(word.strAsk);
        MsgBox::Open(eMsgBoxType::TwoButton, strQuestion, KW::Get("STR_MSG_WARNING"), eCmd::UE_CheckEvol);
        return MsgBox::SetSubject(req);
    }
    // The request that was kept with the question goes out if there is one, so the player gets
    // what he agreed to; the one just built is the fallback.
    Net::SendOnce(MsgBox::SubjectOr(req));
}
void UnitEvolution::SendUnitEvolutionReq() { Send(false); }
void UnitEvolution::CheckEvol() { Send(true); }

// What the server says has gone. It is in the bag for pets and those who awaken, otherwise an essence.
static void Consume(const EVOLUTION_UNIT_RES_S_TO_C& recv) {
    auto kind = static_cast<eKind>(recv.byType);
    bool bInBag = kind == eKind::Pet || kind == eKind::Awaken;
    User::RemoveUnit(recv.MatUnit);
    for (const ITEM_S_S& left : recv.aMatItem) {
        Shared<CItem> item = bInBag ? User::GetItem(left.Serial) : User::GetEssence(left.Serial);
        if (!item) break;
        item->SetCount(left.nCnt);
    }
}

void UnitEvolution::RecvUnitEvolutionRes(const EVOLUTION_UNIT_RES_S_TO_C& recv) {
    // The kind is read from the answer, as the player may have changed the tab since. Units and
    // items are brought up to date before the redraw, and the celebration needs an awaited answer
    // and an open window.
    auto kind = static_cast<eKind>(recv.byType);
    User::SetMoney(eMoneyType::Gold, recv.nMoney);
    Growth::Grow(recv.EvoUnit, kind == eKind::Pet);
    Consume(recv);
    RedrawPossessions();
    if (Net::IsAwaited() && CpUI_UnitEvolution::m_This) CpUI_UnitEvolution::m_This->Celebrate(kind);
}
