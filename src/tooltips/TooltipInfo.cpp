/*
 * Opens a small bubble beside a tapped icon, which closes by itself. SubjectOf learns from the
 * icon's components which item or unit it stands for, WordsOf and MarkOf turn that into text and a
 * picture, and the window lays them out. The order matters: UpdateUI settles the height of the
 * frame, and PlaceBeside needs that height to keep the bubble on the screen. Showing another
 * bubble first closes the old one, so its time and its flag for the opening tap aren't carried
 * over.
 */
#include "tooltips/TooltipInfo.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "heroes/CpUI_UnitIcon.h"
#include "heroes/UnitProfile.h"
#include "platform/input/Input.h"
#include "platform/tasks/Clock.h"
#include "quests/CpUI_Attendance.h"
#include "social/Chatting.h"
#include "tooltips/TooltipItem.h"
#include "ui/Window.h"
#include "ui/commands/Commands.h"
#include "ui/slots/CpUI_ItemSlot.h"
#include "ui/slots/Icon.h"

namespace {

// What the tapped thing stands for. Of a stage's monsters the strongest don't tell how strong they are.
struct Subject {
    // At most one of item and unit is set; with neither, the subject is false and no bubble opens.
    Row<CItemData> item;
    Row<CUnitData> unit;
    bool bStageMob = false;
    explicit operator bool() const { return item || unit; }
};

// The first component that is found decides, even when its row is missing: an empty item slot
// gives an empty subject and the other kinds aren't tried.
Subject SubjectOf(const Object& object) {
    if (Ref<CpUI_ItemSlot> slot = object.Get<CpUI_ItemSlot>()) return {.item = slot->m_Tbl};
    // A unit in the icon goes before the icon's own row. Each unit icon tapped while the world
    // screen is current counts as a stage's monster.
    if (Ref<CpUI_UnitIcon> icon = object.Get<CpUI_UnitIcon>())
        return {.unit = icon->m_UnitInfo ? icon->m_UnitInfo->tbl : icon->m_Tbl,
                .bStageMob = UIMgr::CurUIState() == eUI::World};
    if (Ref<CpUI_Attendance_Slot> day = object.Get<CpUI_Attendance_Slot>()) {
        if (!day->m_Tbl) return {};
        if (day->m_Tbl->rewardType == eRewardType::Unit)
            return {.unit = UnitTbl::GetData(day->m_Tbl->RewardCode)};
        return {.item = ItemTbl::GetData(day->m_Tbl->RewardCode)};
    }
    return {};
}

// What the bubble says below the name: a line that counts most, and others.
struct Words {
    std::string strFirst, strMore;
};

Words WordsOf(const CItemData& item) {
    std::string_view desc = item.desc[CurLanguage];
    if (IsEquipment(item))
        return {Format("{0} {1:n0} ~ {2:n0}", TooltipItem::GetOptionFromItemType(item.itemType),
                       item.nValueMin, item.nValueMax),
                std::string(KW::Get("STR_TT_RANDOPTION"))};
    if (item.itemType == eItemType::Card) return {"", std::string(desc)};
    // Without a line break find gives npos, which min turns into the length. "Potion\nHeals"
    // splits into "Potion" and "Heals". For "Potion" alone nEnd is 6 and the second part starts at
    // min(7, 6) = 6, which is allowed and gives an empty text; a start beyond the end would throw.
    std::size_t nEnd = std::min(desc.find('\n'), desc.size());
    return {std::string(desc.substr(0, nEnd)), std::string(desc.substr(std::min(nEnd + 1, desc.size())))};
}

Words WordsOf(Row<CUnitData> unit, bool bStageMob) {
    struct Line {
        std::string_view strKey;
        eAbility ability;
        // The limit itself is still shown: a monster's attack of 10000 appears as a number, 10001
        // as question marks.
        int nSecretAbove;
    };
    constexpr Line lines[] = {{"STR_ATTACK", eAbility::AD, 10000},
                              {"STR_PHYDEFENCE", eAbility::ADDef, 10000},
                              {"STR_AP", eAbility::AP, 10000},
                              {"STR_MAGDEFENCE", eAbility::APReg, 10000},
                              {"STR_HEALTH", eAbility::Health_Max, 100000}};
    // The values are reckoned on a temporary unit of level 1, so a hero's bubble doesn't change
    // with the level that he has reached.
    CUnitInfo info;
    info.tbl = unit;
    info.data.byLevel = 1;
    CUnitInfo::UpdateAbility(info);
    Words text;
    for (const Line& line : lines) {
        int nValue = static_cast<int>(info.aAbility[line.ability]);
        bool bSecret = bStageMob && nValue > line.nSecretAbove;
        // The line break goes in front of each line but the first, so none is left at the end to
        // make the label taller.
        text.strMore += fmt::format("{}{} : {}", text.strMore.empty() ? "" : "\n", KW::Get(line.strKey),
                                    bSecret ? "??????" : ToText(nValue, "n0"));
    }
    return text;
}

// Other than in the panels of items.
std::string_view MarkOf(eItemType type) {
    using enum eItemType;
    constexpr std::pair<eItemType, std::string_view> marks[] = {
        {Weapon, "Img_tooltip_01"},   {Ring, "Img_tooltip_01"},      {Armor, "Img_tooltip_02"},
        {Necklace, "Img_tooltip_02"}, {HeroStone, "Img_tooltip_04"}, {Source, "Img_tooltip_04"},
        {Essence, "Img_tooltip_04"},
    };
    auto mark = std::ranges::find(marks, type, &std::pair<eItemType, std::string_view>::first);
    return mark == std::end(marks) ? "Img_tooltip_03" : mark->second;
}

}

class CpUI_TooltipInfo : public Window<CpUI_TooltipInfo> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "pf_Tooltip_Info", .eRoot = eUIRoot::Normal, .vPos{0, 0, -600}};

    using Window::Close;
    using Window::Open;

    void UpdateUI(const Subject& subject) {
        // The caller must have ruled out an empty subject, since without an item the unit's row is
        // used unchecked.
        if (subject.item)
            UpdateUI(subject.item->aName[CurLanguage], MarkOf(subject.item->itemType), subject.item->nGrade,
                     WordsOf(*subject.item));
        else
            UpdateUI(subject.unit->aName[CurLanguage], UnitProfile::Get_ClassSpr_S(subject.unit->classType),
                     subject.unit->grade, WordsOf(subject.unit, subject.bStageMob));
    }

    // Left of the thing or right of it, level with it, and within the screen below the top bar.
    void PlaceBeside(const Object& thing) {
        constexpr float Gap = 56, Side = 640, Top = 280, Bottom = -360, Above = 40, Border = 6;
        Vec3 at = UIMgr::UINormal()->ToLocal(thing.WorldPosition());
        float fWidth = m_usBGFrame->Width(), fHeight = m_usBGFrame->Height(), fWay = Gap + fWidth / 2;
        // Left is tried first, then right, and 0 means that neither has room. With a width of 400,
        // fWay is 56 + 200 = 256. A thing at x = 0 reaches -456 on the left, which fits; at x =
        // -300 it would reach -756, beyond -640, so the bubble goes right and ends at 156.
        float fSide = at.x - fWay - fWidth / 2 >= -Side ? -1 : at.x + fWay + fWidth / 2 <= Side ? 1 : 0;
        float fTop = at.y + Above;
        // A bubble that would reach too low is set by its lower edge instead. With a height of 300
        // and a thing at y = -200, the top of -160 would put the bottom at -460, so the bottom
        // goes to -240 and the top to 60. At y = -350 the bottom stops at -360.
        if (fTop - fHeight < Bottom) fTop = std::max(at.y - Above, Bottom) + fHeight;
        // This comes last, so the limit at the top wins over the one at the bottom when a bubble
        // is too tall for both.
        fTop = std::min(fTop, Top);
        Owner().SetPosition({fSide == 0 ? 0 : at.x + fSide * fWay, fTop, Plan.vPos.z});
        m_usPointer->SetActive(fSide != 0);
        // The pointer sits on the edge that faces the thing: for a bubble on the left, fSide is -1
        // and x becomes positive. Its height is measured from the bubble's top, so it stays level
        // with the thing even when the bubble has been shifted. The scale mirrors it.
        m_usPointer->Owner().SetPosition({-fSide * (fWidth / 2 - Border), at.y - fTop, 0});
        m_usPointer->Owner().SetScale({fSide, 1, 1});
    }

    void OnCreated() override {
        constexpr float DelayTime = 2;
        m_fDestroyTime = Clock::Time() + DelayTime;
    }
    void OnUpdate() override {
        // The flag is dropped in the first update whether or not anything is pressed, so only that
        // one update overlooks a press.
        bool bJustOpened = std::exchange(m_bJustOpened, false); // perhaps by a tap that is over already
        if ((Input::Pointer().pressed && !bJustOpened) || Clock::Time() > m_fDestroyTime) Close();
    }

    Ref<Sprite> m_usBGFrame, m_usPointer, m_usType, m_usGrade;
    Ref<Label> m_ulName, m_ulBaseOpt, m_ulDesc;
    FIELDS(m_usBGFrame, m_usPointer, m_usType, m_usGrade, m_ulName, m_ulBaseOpt, m_ulDesc)

private:
    void UpdateUI(std::string_view strName, std::string_view strMark, eGrade grade, const Words& text) {
        Utility::SetTextWithFont(m_ulName, strName);
        m_usType->SetPicture(strMark);
        Icon::SetStars(m_usGrade, grade);
        // Labels are stacked from 72 downwards with 6 between them, and an empty one takes no
        // room. Heights of 30 and 60 put them at -72 and -108 and make the frame 174 + 14 = 188
        // high. Without the first, the second moves up to -72 and the frame is 152 high.
        float fHeight = 72;
        for (auto [label, strText] :
             {std::pair(m_ulBaseOpt, &text.strFirst), std::pair(m_ulDesc, &text.strMore)}) {
            label->SetActive(!strText->empty());
            if (strText->empty()) continue;
            // The text goes in before the height is read below, as the height has to be that of
            // the new text.
            Utility::SetTextWithFont(label, *strText);
            Vec3 at = label->Owner().Position();
            label->Owner().SetPosition({at.x, -fHeight, at.z});
            fHeight += static_cast<float>(label->Height()) + 6;
        }
        m_usBGFrame->SetHeight(fHeight + 14);
    }

    float m_fDestroyTime = 0;
    bool m_bJustOpened = true;
};
REGISTER(CpUI_TooltipInfo)

void TooltipInfo::Show(bool bShow, const Ref<Object>& goBeside) {
    if (!bShow) return CpUI_TooltipInfo::Close();
    if (!goBeside) return;
    // The old bubble goes before the subject is known, so a tap on something that has nothing to
    // say still removes it.
    CpUI_TooltipInfo::Close(true);
    Subject subject = SubjectOf(*goBeside);
    if (!subject || !CpUI_TooltipInfo::Open()) return;
    CpUI_TooltipInfo& bubble = *CpUI_TooltipInfo::m_This;
    // The bubble takes the layer of the tapped thing, so that it appears together with the window
    // in which that thing lies.
    Utility::SetLayer(&bubble.Owner(), static_cast<eLayer>(goBeside->Layer()), true);
    bubble.UpdateUI(subject);
    bubble.PlaceBeside(*goBeside);
}

void Cmd_TT_ShowToolTip(Ref<Object> goButton, int) {
    if (!Chatting::IsShow()) TooltipInfo::Show(true, goButton);
}
