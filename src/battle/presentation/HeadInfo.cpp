/*
 * Runs the bars above the units' heads, with health, shield, buff icons, names of new buffs and
 * spoken lines. Bars are used again: Init makes some ahead, InitHeadInfo takes one out of
 * m_aHeadInfo and gives it a unit, and Delete empties it and puts it back. Each frame
 * OnAfterUpdate handles speech, place, order and gauge of a bar that has a unit. Bars hang under
 * one parent and read each other's m_Place, m_fAbove and m_fDistance there, so a change to one of
 * these moves the neighbours, too.
 */
#include "battle/presentation/HeadInfo.h"

#include "battle/presentation/CCamera.h"
#include "battle/presentation/CpPaperFigure.h"
#include "battle/units/CUnit.h"
#include "battle/units/CpActCtrl.h"
#include "core/Def.h"
#include "core/Utility.h"
#include "core/debug/CpDebug.h"
#include "core/resources/IconResMgr.h"
#include "core/resources/ResourceMgr.h"
#include "platform/render/Canvas.h"
#include "platform/tasks/Clock.h"
#include "quests/Tutorial.h"
#include "ui/CpTweenCmd.h"
#include "ui/UIMgr.h"

REGISTER(HeadInfo)

namespace {

constexpr int MadeAhead = 12;
constexpr float Behind = 20; // windows lie before all bars, and numbers behind them

// In units of the interface.
constexpr float ScreenHeight = 720, HalfABar = 8, OneRowOfIcons = 32;
// The height is fixed at 720 units and the width follows the screen: 1920 x 1080 gives 1280.
float ScreenWidth() {
    return ScreenHeight * static_cast<float>(Screen::Width()) / static_cast<float>(Screen::Height());
}

List<Ref<HeadInfo>> m_aHeadInfo; // those that nobody has

void ShowIcon(const Ref<Picture>& picture, std::string_view strBundle, std::string_view strIcon) {
    picture->SetTexture(IconResMgr::GetData(strBundle, strIcon));
    picture->SetActive(true);
}

// The picture of a new buff's name: of the whole skill, or of the first of its effects that has one.
constexpr std::pair<std::string_view, std::string_view> skillNames[] = {
    {"SPBonus00", "DoubleComboBonus"},
    {"SPBonus01", "TripleComboBonus"},
    {"SPBonus02", "AssaultForceComboBonus"},
    {"SPBonus03", "TechnicalForceComboBonus"},
};
// Effects that only happen, and neither rise nor fall, leave the last two empty and have one name
// for both cases.
struct EffectName {
    eContEff effect;
    std::string_view strName, strRises = "", strFalls = "";
};
constexpr std::string_view Increase = "Increase", Reduce = "Reduce";
// These are parts of texture names, so their spelling has to match the pictures: a rising AD gives
// "PhysicalAttackIncrease", to which the word code is added later.
constexpr EffectName effectNames[] = {
    {eContEff::AD, "PhysicalAttack", Increase, Reduce},
    {eContEff::AP, "MagicAttack", Increase, Reduce},
    {eContEff::ADDef, "PhysicalDefence", Increase, Reduce},
    {eContEff::APReg, "MagicDefence", Increase, Reduce},
    {eContEff::Health_Max, "HP", Increase, Reduce},
    {eContEff::AttackSpeed, "AttackSpeed", Increase, Reduce},
    {eContEff::HitRate, "Hit", Increase, Reduce},
    {eContEff::DodgeRate, "Dodge", Increase, Reduce},
    {eContEff::CriticalRate, "Critical", Increase, Reduce},
    {eContEff::AddHeal, "Healings", Increase, Reduce},
    {eContEff::AddSpecialGage, "Energy", Increase, Reduce},
    {eContEff::Tenacity, "Tenacity", Increase, Reduce},
    {eContEff::ChangeAttribute, "AttributeChange"},
    {eContEff::Stun, "Stun"},
    {eContEff::DotDmgBleeding, "Bleeing"},
    {eContEff::Fear, "Confuse"},
    {eContEff::Slience, "Silence"},
    {eContEff::Blind, "Blind"},
    {eContEff::ImmuneContEff, "Immune"},
    {eContEff::ImmuneDmg, "DamageImmune"},
    {eContEff::ChangeShape, "Polymorph"},
    {eContEff::DotDmgBurn, "Burn"},
    {eContEff::DotDmgPoison, "Poison"},
    {eContEff::Banish, "Banish"},
};

std::string NameOf(const CBuff& buff) {
    for (const auto& [strCode, strName] : skillNames)
        if (buff.tbl->code == strCode) return std::string(strName);
    // The order of the buff's own effects counts, not that of the table. One positive value, added
    // or multiplied, is enough to call it a rise. An empty name means that nothing is announced.
    for (const CONT_EFFECT& effect : buff.aContEff)
        for (const EffectName& name : effectNames)
            if (name.effect == effect.eEffect) {
                bool bRises = effect.fAddValue > 0 || effect.fMultiValue > 0;
                return fmt::format("{}{}", name.strName, bRises ? name.strRises : name.strFalls);
            }
    return {};
}

}

// The fill is the part that is lost. It grows by 0.7 a second, so from 0.2 to 0.55 takes half a
// second, but after healing it falls to the new loss at once. InitHeadInfo relies on this when it
// starts at 1.
void TrailLoss(Sprite& after, float fLoss) {
    constexpr float PerSecond = 0.7f;
    after.SetFillAmount(std::min(fLoss, after.FillAmount() + PerSecond * Clock::Delta()));
}

void HeadInfo::Init() {
    for (int i = 0; i < MadeAhead; ++i) Add();
}

void HeadInfo::Add() {
    Ref<Object> bar = ResourceMgr::Instantiate("UI", "pf_HeadInfo_Default", eLoadType::AssetBundle);
    // Without the resource the list stays as it was, and New has to ask again whether there is a
    // bar.
    if (!bar) return;
    bar->SetParent(UIMgr::UICamera());
    bar->SetZ(Behind);
    bar->SetActive(false);
    m_aHeadInfo.push_back(bar->Get<HeadInfo>());
}

Ref<HeadInfo> HeadInfo::New() {
    // Bars that were destroyed meanwhile leave empty references here; they must go before the
    // first one is handed out.
    std::erase_if(m_aHeadInfo, [](const Ref<HeadInfo>& bar) { return !bar; });
    if (m_aHeadInfo.empty()) Add();
    if (m_aHeadInfo.empty()) return {};
    Ref<HeadInfo> bar = m_aHeadInfo.front();
    m_aHeadInfo.erase(m_aHeadInfo.begin());
    bar->SetActive(true);
    return bar;
}

Ref<HeadInfo> HeadInfo::InitHeadInfo(const Ref<CUnit>& Unit) {
    if (!UIMgr::UICamera()) {
        CpDebug::Log("HeadInfo: no UI camera");
        return {};
    }
    Ref<HeadInfo> bar = New();
    if (!bar) return {};
    // Comes first, since the icons are read from this unit.
    bar->m_Unit = Unit;
    bar->UpdateUI_BuffDebuff();
    // Set by hand, so that Show(true) below sees a change and fades the bar in from nothing. A
    // pet's bar isn't shown here.
    bar->m_bShow = false;
    TweenAlpha::Begin(&bar->m_Panel->Owner(), 0, 0);
    bar->m_HP->SetPicture(Unit->m_eUnitType == eUnitType::Ally ? "Gauge_Battle_HP" : "Gauge_Battle_EnermyHP");
    bar->m_HPGageAfter->SetFillAmount(1); // shows what he lacks now, whatever the last one lacked
    if (!Unit->IsPet()) bar->Show(true);
    return bar;
}

// The next one to have it knows nothing of the last.
void HeadInfo::Delete(const Ref<HeadInfo>& headInfo) {
    if (!headInfo) return;
    headInfo->m_Unit = nullptr;
    headInfo->m_MentInfo.clear();
    headInfo->m_fMentEnd = 0;
    headInfo->m_fAside = 0;
    headInfo->m_Ment->SetActive(false);
    // Walks a copy of the list, since destroying a child may change the original.
    for (Object* name : List<Object*>(headInfo->m_goBuffMent->Children())) Destroy(Ref<Object>(name));
    headInfo->SetActive(false);
    // Call this once for a bar in use: in the list twice, it would be handed to two units.
    m_aHeadInfo.push_back(headInfo);
}

void HeadInfo::SetScaleAllHeadInfo(float fScale) {
    for (const Ref<HeadInfo>& bar : m_aHeadInfo)
        if (bar) bar->SetScale(fScale);
}

void HeadInfo::SetScale(float fScale) { Owner().SetScale(fScale); }

void HeadInfo::Show(bool bShow) {
    // A repeated call with the same value ends here and doesn't start the fade again.
    if (std::exchange(m_bShow, bShow) == bShow) return;
    CpTweenCmd::Alpha(m_Panel, bShow ? 0.2f : 0.3f, bShow ? 1 : 0, 0, Curve::Linear);
}

void HeadInfo::UpdateUI_BuffDebuff() {
    constexpr int OneRow = 4;
    if (!m_Unit || m_Unit->IsPet()) return;
    int nCnt = 0;
    for (const Shared<CBuff>& buff : m_Unit->m_BuffCtrl.m_BuffList) {
        if (!buff->IsValid()) continue;
        ShowIcon(m_aBuff[nCnt], "UITexture_Icon_Skill",
                 buff->tbl->icon == NoCode ? "Icon_Gon000001" : buff->tbl->icon);
        ShowIcon(m_aBuffT[nCnt], "UITexture_Etc",
                 buff->tbl->buffType == eBuffType::Buff ? "Icon_Skill_Buffs_T" : "Icon_Skill_Debuffs_T");
        // Further buffs have no icon. m_aBuffT needs as many places as m_aBuff, for both are
        // filled with the same index.
        if (++nCnt == std::ssize(m_aBuff)) break;
    }
    // A fifth icon begins a second row, which lifts the top by 25; Update_Place adds this to the
    // room the bar needs.
    m_goBuffTop->SetPosition({0, nCnt > OneRow ? 25 : 0, 0});
    for (int i = nCnt; i < std::ssize(m_aBuff); ++i)
        for (const Ref<Picture>& unused : {m_aBuff[i], m_aBuffT[i]}) unused->SetActive(false);
}

void HeadInfo::UpdateUI_BuffDebuffAlram(const CBuff& AddBuff) {
    std::string strName = AddBuff.IsValid() ? NameOf(AddBuff) : "";
    if (strName.empty()) return;
    Ref<Object> ment = ResourceMgr::Instantiate("UI", "Buff_Ment", eLoadType::AssetBundle);
    if (!ment) return;
    ment->SetParent(m_goBuffMent);
    constexpr float Small = 0.6f; // others stand behind it
    Ref<Picture> name = ment->Find("texture_font")->Get<Picture>();
    name->SetTexture(IconResMgr::GetData("UITexture_Etc", strName.append(Def::GetWordCode())));
    // Needs the new texture, whose size it takes.
    name->SetNaturalSize();
    ment->SetScale(Small);
    // Good ones rise above the icons, others sink below the bar.
    constexpr float AboveIcons = 50, BelowBar = -22, Way = 40;
    bool bBuff = AddBuff.tbl->buffType == eBuffType::Buff;
    // A good one goes from 50 to 90, a bad one from -22 to -62. Half a second of waiting and half
    // a second of moving and fading make up the second after which it is destroyed.
    ment->SetY(bBuff ? AboveIcons : BelowBar);
    CpTweenCmd::Alpha(name, 0.5f, 0, 0.5f);
    CpTweenCmd::Position(ment, 0.5f, {0, bBuff ? AboveIcons + Way : BelowBar - Way, 0}, 0.5f);
    CpTweenCmd::Destroy(ment, 1);
}

void HeadInfo::ProcMent(std::string_view strMent, float fDelay) {
    // The delay becomes a moment of the clock here, so lines wait on their own and not for one
    // another.
    if (m_Unit && !strMent.empty()) m_MentInfo.push_back({std::string(strMent), Clock::Time() + fDelay});
}

void HeadInfo::Update_Ment() {
    // Drops what is still to be said; a bubble that is already open stays until its time is up.
    if (m_Unit->m_eUnitState == eUnitState::Die) m_MentInfo.clear();
    // At most one line a frame, the first due one in the order in which they were added. It takes
    // over the bubble even if the last line isn't over.
    auto due =
        std::ranges::find_if(m_MentInfo, [](const cMentInfo& line) { return line.fStart <= Clock::Time(); });
    if (due != m_MentInfo.end()) {
        // Taken out before the erase, which ends the life of the element.
        std::string strMent = std::move(due->ment);
        m_MentInfo.erase(due);
        Speak(strMent);
    } else if (m_fMentEnd > 0 && m_fMentEnd <= Clock::Time()) {
        // Zero means that no bubble is open, so the shrinking starts only once.
        m_fMentEnd = 0;
        CpTweenCmd::Scale(m_Ment, 0.1f, Vec3(0));
    }
}

void HeadInfo::Speak(const std::string& strMent) {
    constexpr float Long = 1.2f;
    constexpr Color Black{0, 0, 0, 1}, White{1, 1, 1, 1};
    // The line has already left the queue, so it is dropped and not put off.
    if (Tutorial::m_bStoryTutorial) return;
    m_fMentEnd = Clock::Time() + Long;
    bool bAlly = m_Unit->m_eUnitType == eUnitType::Ally;
    Utility::SetTextWithFont(m_MentText, strMent);
    m_MentText->SetTint(bAlly ? Black : White);
    m_MentText->SetEffectColor(bAlly ? White : Black);
    m_Ment->SetPicture(bAlly ? "Img_Ment_Player" : "Img_Ment_Enemy");
    m_MentTail->SetPicture(bAlly ? "Img_Ment_Player_Tail" : "Img_Ment_Enemy_Tail");
    // Measured after the text is set. A text 70 wide gets the least width of 140, one 100 wide
    // gets 150.
    m_Ment->SetWidth(std::max(140.0f, static_cast<float>(m_MentText->Width() + 50)));
    m_Ment->SetHeight(static_cast<float>(m_MentText->Height() + 44));
    m_Ment->SetActive(true);
    m_Ment->SetAlpha(0);
    // Takes no time: it undoes the shrinking to 0 with which the last line ended, before the
    // bubble fades in.
    CpTweenCmd::Scale(m_Ment, 0, Vec3(1));
    CpTweenCmd::Alpha(m_Ment, 0.08f, 1);
}

void HeadInfo::Update_Place() {
    constexpr float Least = 0.7f, AboveHead = 0.1f;
    // The height is measured only for a new body, such as after a change of shape, so the bar
    // doesn't nod along with the head. A head 1.5 above the feet gives 1.6; without a head it is
    // 0.7.
    if (m_Body != m_Unit->m_GameObject) {
        m_Body = m_Unit->m_GameObject;
        Ref<Object> head = m_Unit->m_ActCtrl ? m_Unit->m_ActCtrl->Dummy_Head : nullptr;
        float fHead = head ? head->WorldPosition().y - m_Body->WorldPosition().y : 0;
        m_fHeight = std::max(Least, fHead + AboveHead);
        Ref<CpPaperFigure> paper = m_Body->GetBelow<CpPaperFigure>();
        m_Paper = paper ? &paper->Owner() : nullptr;
    }
    // The second column of the matrix is the figure's own upward direction, so the bar stays above
    // the head of a leaning figure.
    Vec3 up = m_Paper ? glm::normalize(Vec3(m_Paper->WorldMatrix()[1])) : Vec3(0, 1, 0);
    Vec2 place = Stage::m_ActorCamera.PlaceOnScreen(m_Unit->Position() + up * m_fHeight);
    // PlaceOnScreen counts upwards from 0 to 1, m_Place downwards in units: 0.75 becomes 180.
    // SetPlace below gets it turned back.
    m_Place = {place.x * ScreenWidth(), (1 - place.y) * ScreenHeight};
    bool bIcons = m_aBuff[0]->Owner().IsActiveSelf();
    // Has to be known before KeepInSight, which needs it for the upper edge and for the distance
    // to other bars.
    m_fAbove = bIcons ? OneRowOfIcons + m_goBuffTop->Position().y : HalfABar;
    KeepInSight();
    m_HeadInfoRoot->SetPlace({place.x, 1 - m_Place.y / ScreenHeight});
}

// What lies along the screen's upper edge would hide the bars and words of those who stand far behind. Nor do
// bars lie on each other: those of nearer units stay, the others look for room above or below them.
void HeadInfo::KeepInSight() {
    constexpr float UpperRow = 84, Step = 7, PerSecond = 200, BubbleAbove = 24, BodyAside = 60;
    constexpr int MostSteps = 8;
    // The highest place allowed, as y grows downwards: 84 + 8 = 92 for a bar without icons.
    float fHighest = UpperRow + m_fAbove, fWished = std::max(m_Place.y, fHighest), fAside = 0;
    List<const HeadInfo*> nearer = FindNearer();
    auto isFree = [&](float fTried) {
        return fWished + fTried >= fHighest && std::ranges::none_of(nearer, [&](const HeadInfo* other) {
                   // How far this bar would lie below the other. The lower of the two needs its
                   // own m_fAbove and half a bar between them, so two bars without icons must be
                   // 16 apart.
                   float fDown = fWished + fTried - other->m_Place.y;
                   return fDown > -other->m_fAbove - HalfABar && fDown < m_fAbove + HalfABar;
               });
    };
    // Tries 0, then 7 up, 7 down, 14 up and so on to 56. Two bars without icons at the same height
    // part at 21, the first step beyond 16. If nothing is free the bar stays where it wished to
    // be, and they overlap.
    for (int i = 0; i <= MostSteps; ++i) {
        float fTried = static_cast<float>(i) * Step;
        if (isFree(-fTried) || isFree(fTried)) {
            fAside = isFree(-fTried) ? -fTried : fTried;
            break;
        }
    }
    // Glides to its new place, by about 3.3 units a frame at 60 frames a second, instead of
    // jumping whenever a neighbour moves.
    float fMost = PerSecond * Clock::Delta();
    m_fAside += std::clamp(fAside - m_fAside, -fMost, fMost);
    // Limited again, because m_fAside lags behind and may still point upwards from a time when
    // there was room.
    m_Place.y = std::max(fWished + m_fAside, fHighest);
    // A bubble that has no room above the head is beside it, and not before the face.
    float fRoom = m_Place.y - UpperRow - m_Ment->Height(), fBeside = 0;
    // A bubble 140 wide goes 70 + 60 = 130 to the right, or to the left if it would leave the
    // screen there. Its tail is hidden then, as it would no longer point at the head.
    if (fRoom < 0) {
        fBeside = m_Ment->Width() / 2 + BodyAside;
        if (m_Place.x + fBeside + m_Ment->Width() / 2 > ScreenWidth()) fBeside = -fBeside;
    }
    m_Ment->Owner().SetPosition({fBeside, std::min(BubbleAbove, fRoom), 0});
    m_MentTail->SetActive(fBeside == 0);
}

// Those whose bars lie above or below this one.
List<const HeadInfo*> HeadInfo::FindNearer() const {
    constexpr float Width = 86;
    List<const HeadInfo*> found;
    for (Object* bar : Owner().Parent()->Children()) {
        Ref<HeadInfo> other = bar->GetExactly<HeadInfo>();
        // Only strictly nearer ones count, so two bars never make way for each other. This bar's
        // own distance is that of the last frame, since Update_Order runs after the placing.
        if (!other || !other->m_Unit || !other->m_bShow || other->m_fDistance >= m_fDistance) continue;
        if (std::abs(other->m_Place.x - m_Place.x) < Width) found.push_back(other.Get());
    }
    return found;
}

// Bars of nearer units cover those behind: a step a frame, for changing places has the whole interface put in
// order anew.
void HeadInfo::Update_Order() {
    constexpr float AsFar = 0.1f;
    // Also read by the other bars, in FindNearer and in their own ordering.
    m_fDistance = glm::distance(Stage::m_ActorCamera.root->WorldPosition(), m_Unit->Position());
    const List<Object*>& bars = Owner().Parent()->Children();
    // Goes back to the closest earlier bar that has a unit, and compares with that one alone.
    // Later children are drawn over earlier ones, so a farther bar takes the nearer one's position
    // and slips behind it.
    for (auto i = std::ranges::find(bars, &Owner()) - bars.begin(); i-- > 0;) {
        Ref<HeadInfo> other = bars[i]->GetExactly<HeadInfo>();
        if (!other || !other->m_Unit) continue;
        // The margin of 0.1 keeps two units at almost the same distance from changing places again
        // and again.
        if (other->m_fDistance + AsFar < m_fDistance) Owner().SetPositionAmongChildren(static_cast<int>(i));
        return;
    }
}

void HeadInfo::Update_Gage() {
    float fMax = m_Unit->Ability(eAbility::Health_Max), fHP = static_cast<float>(m_Unit->m_nCurHealth);
    if (fMax == 0) return;
    float fShield = m_Unit->Shield();
    // Both fills show what is missing, out of health and shield together. With 600 of 1000 health
    // and a shield of 200 they are 1 - 600/1200 = 0.5 and 1 - 800/1200 = 0.33; the stretch between
    // them is the shield.
    m_HPGage->SetFillAmount(1 - fHP / (fShield + fMax));
    m_HPGage_Shield->SetFillAmount(1 - (fShield + fHP) / (fShield + fMax));
    // Follows the smaller loss, the one that counts the shield as health, so it has to come after
    // the line that sets it.
    TrailLoss(*m_HPGageAfter, m_HPGage_Shield->FillAmount());
}

void HeadInfo::OnAfterUpdate() {
    const CCamera& camera = Stage::m_ActorCamera;
    // The four steps use the unit, its body and the camera without asking again. A bar in the list
    // has no unit and stops here.
    if (!m_Unit || !m_Unit->m_GameObject || !camera.root || !camera.cam) return;
    Update_Ment();
    Update_Place();
    Update_Order();
    Update_Gage();
}
