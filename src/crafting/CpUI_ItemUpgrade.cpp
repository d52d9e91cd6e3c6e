/*
 * Draws what is chosen in ItemUpgrade, with the price and the levels it may reach, and later plays
 * the server's answer. Redraw reads the choice afresh, but UpdateUI lets it run only while no
 * celebration does, so that the moving gauge isn't overwritten. ItemUpgrade_Efx starts Celebrate,
 * whose callbacks call ShowGauge and ShowLevel, and OnUpdate notices the end and redraws.
 * Experience is counted altogether, not within a level, so the gauge subtracts the start of the
 * level's span.
 */
#include "crafting/CpUI_ItemUpgrade.h"

#include "battle/presentation/EffectMgr.h"
#include "core/Def.h"
#include "core/Language.h"
#include "core/resources/SoundMgr.h"
#include "crafting/CpItemUpgradeEffect.h"
#include "crafting/ItemUpgrade.h"
#include "data/KW.h"
#include "heroes/Growth.h"
#include "heroes/Sparks.h"
#include "inventory/CpUI_InvenItem.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "tooltips/TooltipItem.h"

REGISTER(CpUI_ItemUpgrade)

namespace {

constexpr std::string_view Reached = "Img_Box00", ToCome = "Img_Box00_Gray";

// The gauge stays at the last level that can be filled.
int ShownLevel(int nLevel) { return std::min(nLevel, Def::ITEM_UPGRADE_MAX - 1); }

// The result type is the index, from 0 to 2. Anything else gives an empty name, by which the
// caller knows to play no sound.
std::string_view EffectOf(int nResult) {
    constexpr std::string_view effects[] = {"UI_Item_Up_Normal", "UI_Item_Up_Good", "UI_Item_Up_Excellent"};
    return nResult >= 0 && nResult < std::ssize(effects) ? effects[nResult] : "";
}

}

void CpUI_ItemUpgrade::Show(bool bShow) {
    if (!bShow) return Close(true);
    if (!Open()) return;
    // Lamps left over from ShowOlderResult would otherwise stay on top of the window when it is
    // shown again.
    if (m_This->m_cpUpgradeEffect) Destroy(&m_This->m_cpUpgradeEffect->Owner());
    UpdateUI();
    using enum eTutorial_1;
    Tutorial::StartTutorialAfter(Upgrade_Item_0, Upgrade_Item_2, Upgrade_Item_3);
}

void CpUI_ItemUpgrade::OnDestroyed() {
    // When a newer window has already taken m_This, the choice belongs to that one, and cancelling
    // here would empty it.
    bool bReplaced = m_This && &*m_This != this;
    if (!bReplaced) ItemUpgrade::UpgradeCancel();
}

// What has just been enhanced is shown when its gauge is full.
void CpUI_ItemUpgrade::UpdateUI() {
    if (m_This && m_This->m_Celebration.Done()) m_This->Redraw();
}

void CpUI_ItemUpgrade::Redraw() {
    ShowSlots();
    Shared<CItem> target = ItemUpgrade::Target();
    m_goDefaultObj->SetActive(!target);
    m_goUpgradeLabelObj->SetActive(static_cast<bool>(target));
    if (target) ShowTarget(*target);
    m_ulCost->SetText(Growth::PriceText(ItemUpgrade::GetUpgradeCost()));
}

void CpUI_ItemUpgrade::ShowSlots() {
    Shared<CItem> target = ItemUpgrade::Target();
    bool bMaterials = false;
    for (int i = 0; i < std::ssize(m_aItem); ++i) {
        // Slot 0 is the item to enhance, so slot i holds material i - 1.
        Shared<CItem> item = i == 0 ? target : ItemUpgrade::MaterialAt(i - 1);
        m_aItem[i]->SetActive(static_cast<bool>(item));
        if (!item) continue;
        bMaterials |= i > 0;
        // A copy, because count and serial are changed for display only. One out of a pile of 20
        // shows as 1, and the player's own item keeps its 20.
        auto one = Shared<CItem>::Make(*item);
        one->m_Data.nCount = 1;
        one->m_Data.Serial = 0; // whatever he puts in isn't news to the player
        m_aItem[i]->UpdateData(one);
    }
    // Asks for materials only where they would help: with an item chosen, none put in yet, and the
    // highest level not reached.
    m_ulDefaultLabel->SetActive(target && !bMaterials && target->m_Data.byUpgrade < Def::ITEM_UPGRADE_MAX);
}

void CpUI_ItemUpgrade::ShowTarget(const CItem& target) {
    int nLevel = target.m_Data.byUpgrade, nExp = target.m_Data.nExp;
    m_usItemType->SetPicture(TooltipItem::GetItemTypeSprite(target.m_Tbl->itemType));
    m_ulOptionName->SetText(TooltipItem::GetOptionFromItemType(target.m_Tbl->itemType));
    ShowExOptions(target);

    int nMostExp = 0;
    for (int i = 0; i < Enhancing::Materials; ++i)
        if (Shared<CItem> material = ItemUpgrade::MaterialAt(i)) nMostExp += material->m_Tbl->nUpgradeExp;
    Outcome outcome = Expected(nExp, nMostExp);
    // The gauge shows the level reached in the best case, not the present one, so the present
    // experience may lie before its start.
    int nReached = ShownLevel(Enhancing::LevelAt(nLevel, outcome.nHigh).nLevel);
    // Without materials the outcome is zero for both ends, and the number falls back to the
    // experience the item has.
    ShowGauge(nReached, nExp, outcome, std::max(nExp, outcome.nHigh));
    ShowOutcome(nLevel, outcome);
    ShowLevel(target, nLevel);
}

// The gauge shows the best case alone, which is no promise.
void CpUI_ItemUpgrade::ShowOutcome(int nLevel, const Outcome& outcome) {
    // A highest value of 0 means there is nothing to expect, as Expected returns it without
    // materials.
    m_ulOutcome->SetActive(outcome.nHigh > 0);
    int nLow = Enhancing::LevelAt(nLevel, outcome.nLow).nLevel;
    int nHigh = Enhancing::LevelAt(nLevel, outcome.nHigh).nLevel;
    m_ulOutcome->SetText(nLow == nHigh ? Format(KW::Get("STR_ITUPGRADE_23_00"), nLow)
                                       : Format(KW::Get("STR_ITUPGRADE_23_01"), nLow, nHigh));
}

// Whatever the highest level doesn't take is lost.
CpUI_ItemUpgrade::Outcome CpUI_ItemUpgrade::Expected(int nExp, int nMostExp) {
    // The last level that can be filled is the one before ITEM_UPGRADE_MAX, and its end is the
    // most experience that counts. With 100 now, 200 from the materials and an end at 250, the
    // best case is 250 and not 300.
    std::optional<LevelSpan> last = Enhancing::SpanOf(Def::ITEM_UPGRADE_MAX - 1);
    if (nMostExp == 0 || !last) return {};
    // The least is what the materials bring at the lowest share; the most is their full sum.
    auto nLeast = ToWhole<int>(static_cast<float>(nMostExp) * Enhancing::Share[0]);
    return {std::min(nExp + nLeast, last->nTo), std::min(nExp + nMostExp, last->nTo)};
}

// Its name, and what the level and the next one add to its value.
void CpUI_ItemUpgrade::ShowLevel(const CItem& target, int nLevel) {
    bool bHighest = nLevel >= Def::ITEM_UPGRADE_MAX;
    std::string strName(target.m_Tbl->aName[CurLanguage]);
    m_ulName->SetText(nLevel > 0 ? fmt::format("{} +{}", strName, nLevel) : strName);
    m_ulUpgradeValue->SetText(fmt::format("[ffba00]{}[ffffff] / {}", nLevel, Def::ITEM_UPGRADE_MAX));
    m_usNextBox->SetPicture(bHighest ? Reached : ToCome);

    Row<CEquipUpgradeData> tbl = EquipUpgradeTbl::GetData(target.m_Tbl->UpgradeCode);
    m_goUpOption->SetActive(static_cast<bool>(tbl));
    if (!tbl) return;
    // aPlus starts with level 1: level 3 reads aPlus[2], and level 0 adds nothing and must not
    // read the table.
    auto Bonus = [&](int nAt) { return nAt > 0 ? tbl->aPlus[nAt - 1] : 0; };
    m_ulBefore->SetText(Format("+{0:n0}", Bonus(nLevel)));
    // There is no next level at the highest one, so both labels then show the same value.
    m_ulAfter->SetText(Format("+{0:n0}", Bonus(bHighest ? nLevel : nLevel + 1)));
}

void CpUI_ItemUpgrade::ShowGauge(int nLevel, int nExp, const Outcome& outcome, int nShownExp) {
    std::optional<LevelSpan> span = Enhancing::SpanOf(nLevel);
    // ShowEnd divides by the length of the span, so an empty one must not get that far.
    if (!span || span->nTo <= span->nFrom) return;
    int nNeed = span->nTo - span->nFrom;
    m_ulUpCur->SetText(fmt::format("+{}", nLevel));
    m_ulUpNext->SetText(fmt::format("+{}", nLevel + 1));
    // For a level from 300 to 500, 420 shows as 120/200. The clamp keeps the number within the
    // level when the experience lies before or after it.
    m_ulExp->SetText(Format("{0:n0}/{1:n0}", std::clamp(nShownExp - span->nFrom, 0, nNeed), nNeed));
    ShowEnd(m_usGageCurExp, nullptr, *span, nExp);
    ShowEnd(m_usGageMinExp, m_goArrowMin, *span, outcome.nLow);
    ShowEnd(m_usGageMaxExp, m_goArrowMax, *span, outcome.nHigh);
    // Only now do the arrows stand where they belong, and the names are placed by them.
    NameEnds();
}

// The arrow stands where the gauge ends, if that is in this level.
void CpUI_ItemUpgrade::ShowEnd(const Ref<Sprite>& gauge, const Ref<Object>& arrow, const LevelSpan& span,
                               int nExp) {
    float fFill = static_cast<float>(nExp - span.nFrom) / static_cast<float>(span.nTo - span.nFrom);
    gauge->SetFillAmount(fFill);
    if (!arrow) return;
    // Experience of 0 stands for no outcome. An end before or after this level has no arrow
    // either, though its gauge is still set.
    arrow->SetActive(nExp > 0 && fFill >= 0 && fFill <= 1);
    auto fWidth = static_cast<float>(gauge->Width());
    // Position is the middle of the gauge, hence the half: a fill of 0.25 on a width of 400 puts
    // the arrow 100 to the left of it.
    arrow->SetX(gauge->Owner().Position().x + fWidth * (std::clamp(fFill, 0.0f, 1.0f) - 0.5f));
}

// The names stand below the arrows; where these are close together, side by side.
void CpUI_ItemUpgrade::NameEnds() {
    constexpr float Gap = 12, Edge = 284;
    Ref<Label> low = m_goArrowMin->GetBelow<Label>(), high = m_goArrowMax->GetBelow<Label>();
    auto fLow = static_cast<float>(low->Width()), fHigh = static_cast<float>(high->Width());
    float fMin = m_goArrowMin->Position().x, fMax = m_goArrowMax->Position().x;
    bool bBoth = m_goArrowMin->IsActiveSelf() && m_goArrowMax->IsActiveSelf();
    // Each name gives way by half of what is lacking. Widths of 60 and 80 with arrows 20 apart
    // need 70 + 12 - 20 = 62, so each moves 31 outwards. A single arrow needs no room.
    float fApart = bBoth ? std::max(0.0f, (fLow + fHigh) / 2 + Gap - (fMax - fMin)) / 2 : 0;
    // How far a name would pass the edge, 284 from the middle. With the arrow at -270, a width of
    // 60 and nothing to give way for, it is 30 + 270 - 284 = 16, and both names move 16 to the
    // right, which keeps their distance.
    float fOutLeft = std::max(0.0f, fLow / 2 + fApart - fMin - Edge);
    float fOutRight = std::max(0.0f, fHigh / 2 + fApart + fMax - Edge);
    low->Owner().SetX(fOutLeft - fOutRight - fApart);
    high->Owner().SetX(fOutLeft - fOutRight + fApart);
}

void CpUI_ItemUpgrade::ShowExOptions(const CItem& target) {
    constexpr int Levels = 5; // from one to the next
    for (int i = 0; i < std::ssize(m_aExOption); ++i) {
        const ExOption& place = m_aExOption[i];
        const CONT_EFFECT& option = target.m_aUpExOption[i];
        // Whole division: level 12 gives 2, which opens the first two places, while the third
        // still names level 15. CNT means that there is no option, so that place stays closed
        // whatever the level.
        bool bOpen = i < target.m_Data.byUpgrade / Levels && option.eEffect != eContEff::CNT;
        place.m_usBox->SetPicture(bOpen ? Reached : ToCome);
        place.m_ulValue->SetActive(bOpen);
        // An open place moves the name up to make room for the value below it.
        place.m_ulName->Owner().SetY(bOpen ? 14 : 0);
        place.m_ulName->SetTint(bOpen ? Color(1, 0.72f, 0) : Color(0.7f, 0.7f, 0.7f));
        place.m_ulName->SetText(bOpen
                                    ? std::string(TooltipItem::GetOptionString(option.eEffect))
                                    : fmt::format("{}{}", Levels * (i + 1), KW::Get("STR_ITUPGRADE_21_18")));
        if (bOpen) place.m_ulValue->SetText(TooltipItem::GetValueString(option));
    }
}

// The result

void CpUI_ItemUpgrade::ItemUpgrade_Efx(const ITEM_UPGRADE_RES_S_TO_C& recv, int nLevel, int nExp,
                                       int nMostExp) {
    // An answer that comes while another is being celebrated doesn't start a second run.
    if (m_This && m_This->m_Celebration.Done())
        m_This->m_Celebration = m_This->Start(m_This->Celebrate(recv, nLevel, nExp, nMostExp));
}

// The answer is taken by value, since a coroutine runs on after its caller has returned and a
// reference could dangle.
Task CpUI_ItemUpgrade::Celebrate(ITEM_UPGRADE_RES_S_TO_C recv, int nLevel, int nExp, int nMostExp) {
    Shared<CItem> target = User::GetItem(recv.Upgrade.Serial);
    // Also the sign by which OnUpdate knows that there is something to finish.
    m_MsgBlock->SetActive(true);
    std::optional<LevelSpan> before = Enhancing::SpanOf(nLevel);
    Sparks::Gauge gauge{.target = &m_aItem[0]->Owner(),
                        .fPause = 0.4f,
                        .nLevel = nLevel,
                        .nExp = before ? nExp - before->nFrom : 0,
                        .nLastLevel = recv.Upgrade.byUpgrade};
    List<int> aResult;
    for (int i = 0; i < std::ssize(recv.aMaterialItem); ++i) {
        // Empty places are skipped, so the lists are shorter than the answer but stay in step with
        // each other. With places 0 and 2 filled, their indices become 0 and 1, and Filled finds
        // its result by the latter.
        if (recv.aMaterialItem[i].Serial == 0) continue;
        gauge.aSlot.push_back(&m_aItem[i + 1]->Owner());
        gauge.aGain.push_back(recv.aGainExp[i]);
        aResult.push_back(recv.aResultType[i]);
    }
    Outcome outcome = Expected(nExp, nMostExp);
    gauge.Need = [](int nAt) {
        std::optional<LevelSpan> span = Enhancing::SpanOf(nAt);
        return span ? span->nTo - span->nFrom : 0;
    };
    gauge.Show = [=, this](int nAt, int nWithin, float) {
        int nShown = ShownLevel(nAt);
        std::optional<LevelSpan> span = Enhancing::SpanOf(nShown);
        if (!span) return;
        // At the highest level there is no further gauge to fill, so the last one is shown full.
        int nNow = nAt > nShown ? span->nTo : span->nFrom + nWithin;
        ShowGauge(nShown, nNow, outcome, nNow);
    };
    gauge.LevelUp = [=, this](int nAt) {
        ShowLevel(*target, nAt);
        Flourish("UI_Item_Up_Boost");
    };
    gauge.Filled = [=, this](int nSlot) {
        std::string_view strEffect = EffectOf(aResult[nSlot]);
        Flourish(strEffect);
        if (!strEffect.empty()) SoundMgr::PlayUIEffectSound("ItemUp_Result");
    };
    co_await Sparks::FillGauge(std::move(gauge));
}

// However the celebration has ended, the player can go on.
void CpUI_ItemUpgrade::OnUpdate() {
    // Once the block is off this returns at once, so the redraw happens a single time for each
    // celebration.
    if (m_Celebration || !m_MsgBlock->IsActiveSelf()) return;
    m_MsgBlock->SetActive(false);
    Redraw();
    if (CpUI_InvenItem::IsShow()) CpUI_InvenItem::m_This->UpdateUI();
}

void CpUI_ItemUpgrade::ShowOlderResult(bool bResult, std::string_view strOpt) {
    if (!m_This) return;
    Ref<Object> lamps = ResourceMgr::Instantiate("UI", "UpgradeLamps", eLoadType::AssetBundle);
    if (!lamps) return;
    lamps->SetParent(&m_This->Owner());
    // Kept so that Show can remove the lamps.
    m_This->m_cpUpgradeEffect = lamps->Get<CpItemUpgradeEffect>();
    m_This->m_cpUpgradeEffect->Start_Efx(bResult, strOpt);
}

void CpUI_ItemUpgrade::Flourish(std::string_view strEffect) const {
    EffectMgr::CreateUIEffect(strEffect, &m_usGageCurExp->Owner());
}
