/*
 * Runs the profile screen: it opens and closes the panels that belong to it, remembers the last
 * tab on the device, sends requests to raise a skill and names the marks of elements and classes.
 * The unit shown is m_UnitInfo, which has to be set before Show. An answer from the server is
 * applied to the unit that it names, and the profile is redrawn if it still shows that one.
 */
#include "heroes/UnitProfile.h"

#include "battle/units/SkillSys.h"
#include "core/resources/SoundMgr.h"
#include "crafting/SoulStoneMix.h"
#include "data/KW.h"
#include "heroes/AbilitySources.h"
#include "heroes/CpUI_UnitProfile.h"
#include "heroes/MedalUpgrade.h"
#include "inventory/CpUI_InvenCardPopUp.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "net/Ask.h"
#include "platform/settings/Settings.h"
#include "player/DB.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "tooltips/TooltipUnit.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

using Tab = CpUI_UnitProfile::eUIState;

// The tab that the player has looked at last, for all accounts of this device.

static constexpr std::string_view UNIT_PROFILE = "UNIT_PROFILE";

// The tab is stored as its number, so a new order of eUIState would change what a stored value
// means.
static void Save() { Settings::Set(UNIT_PROFILE, ToText(static_cast<int>(CpUI_UnitProfile::m_eUIState))); }

void UnitProfile::Init() {
    int nTab = 0;
    // Text that isn't a number, a negative one, and CNT or more all lead to the skill tab.
    bool bKnown =
        ReadValue(Settings::Text(UNIT_PROFILE), nTab) && nTab >= 0 && nTab < static_cast<int>(Tab::CNT);
    CpUI_UnitProfile::m_eUIState = bKnown ? Tab(nTab) : Tab::Skill;
}

void UnitProfile::Show(bool bShow, int nUIState) {
    m_tTempEquipItemSerial = 0;
    // Chatting counts as a book for the profile itself, while the tooltip beside it has a separate
    // panel for each of the two.
    bool bBook = eType(nUIState) == eType::Book || eType(nUIState) == eType::Chatting;
    using Panel = TooltipUnit::eState;
    TooltipUnit::Show(bShow, m_UnitInfo,
                      !bBook                               ? Panel::UnitProfile
                      : eType(nUIState) == eType::Chatting ? Panel::Chatting
                                                           : Panel::Book);
    CpUI_UnitProfile::Show(bShow, bBook);
    // The rest is for closing: windows that may stand open beside the profile go with it.
    if (bShow) return Save();
    CpUI_InvenCardPopUp::Close();
    CpUI_InvenItemPopUp::Close();
    TooltipItem::Close();
    MedalUpgrade::Show(false);
    SoulStoneMix::Show(false);
}

void Cmd_UP_CloseUnitProfile() { UnitProfile::Show(false, 0); }

void Cmd_UP_ClickUnitProfileTab(int nTab) {
    if (Tab(nTab) == CpUI_UnitProfile::m_eUIState) return;
    CpUI_UnitProfile::m_eUIState = Tab(nTab);
    Save();
    CpUI_UnitProfile::UpdateUI();
}

void Cmd_IUP_ToggleInfo() {
    DB::Save_StatInfo(!DB::Load_StatInfo());
    CpUI_UnitProfile::UpdateUI();
}

// Learning

static void EndLesson() { Tutorial::Tutorial_Exception(eTutorial_0::Skill_Upgrade_0); }

void UnitProfile::SendSkillLvUp(int nRow) {
    // A row is a place in the displayed list, and SkillSlots turns it into the index that aSkill
    // and the server use. Without a unit the list is empty and every row fails the test, so
    // m_UnitInfo can be used freely below.
    List<int> slots = m_UnitInfo ? SkillSlots(*m_UnitInfo) : List<int>();
    if (nRow < 0 || nRow >= std::ssize(slots)) return;
    int nSlot = slots[nRow];
    const CSkillData& skill = *m_UnitInfo->aSkill[nSlot].tbl;
    if (!SkillSys::CanSkillLvUp(*m_UnitInfo, nSlot)) return EndLesson();
    if (skill.nSkillUpLvAdjust == 0) return;
    // The price depends on the level that the skill has now, before the raise.
    if (User::data.nMoney < skill.CostAfter(m_UnitInfo->data.aSkillLevel[nSlot])) {
        SoundMgr::PlayUIEffectSound("Gacha_Failed");
        MsgBox::Notice(KW::Get("HT_FRIEND_7_24"));
        return EndLesson();
    }
    UNIT_SKILL_LV_UP_REQ_C_TO_S req;
    req.byType = m_UnitInfo->IsPet() ? 1 : 0;
    req.UnitSerial = m_UnitInfo->data.Serial;
    req.bySkillIdx = nSlot;
    Net::SendOnce(req);
}

void Cmd_UP_SkillLevelUp(int nRow) { UnitProfile::SendSkillLvUp(nRow); }

void UnitProfile::RecvUnitSkillLvUp(const UNIT_SKILL_LV_UP_RES_S_TO_C& recv) {
    User::SetMoney(eMoneyType::Gold, recv.nGold);
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    constexpr int Extra = 4; // of pets, who have another place for its level
    Shared<CUnitInfo> unit = User::GetUnit(recv.UnitSerial, recv.byType != 0);
    // The gold is already updated by now, so an unknown unit or skill loses just the rest.
    if (!unit || recv.bySkillIdx >= unit->data.aSkillLevel.size()) return;
    unit->data.aSkillLevel[recv.bySkillIdx] = recv.bySkillLv;
    if (recv.byType == 1 && recv.bySkillIdx == Extra) unit->data.byExSkillLevel = recv.bySkillLv;
    // The new level must be in place first, as the status panel below shows what comes of it.
    Strengthen(*unit);
    if (unit == TooltipUnit::m_UnitInfo) TooltipUnit::UpdateUI_Status(unit);
    if (unit != m_UnitInfo) return; // the player looks at somebody else by now
    // An answer that nobody waits for redraws the profile quietly, without sound, effect or
    // tutorial.
    if (!Net::IsAwaited()) return CpUI_UnitProfile::UpdateUI();
    if (!CpUI_UnitProfile::IsShow()) return;
    SoundMgr::PlayUIEffectSound("SkillUpgrade_Success");
    CpUI_UnitProfile::UpdateUI_SkillUp(recv.bySkillIdx);
    using enum eTutorial_0;
    Tutorial::StartTutorialAfter(Skill_Upgrade_0, Skill_Upgrade_2, Skill_Upgrade_3);
}

// Marks. Some are called otherwise than what they stand for.

static constexpr Array<std::string_view, 5> elements{"Tree", "Fire", "Ground", "Metal", "Water"};
static constexpr Array<std::string_view, 4> classes{"Tanker", "Dealer", "Healer", "Supporter"};

static std::string Mark(std::string_view strKind, const auto& words, auto value, std::string_view strSize) {
    // The lists follow the order of their enums. A value of 1 with _L gives Img_Material_Fire_L. A
    // negative value becomes huge in this cast, so it fails the same test as one past the end and
    // gives an empty name.
    auto at = static_cast<std::size_t>(value);
    return at < words.size() ? fmt::format("Img_{}_{}{}", strKind, words[value], strSize) : "";
}

std::string UnitProfile::Get_AttributeSpr_L(eAttribute attr) {
    return Mark("Material", elements, attr, "_L");
}
std::string UnitProfile::Get_AttributeSpr_S(eAttribute attr) {
    return Mark("Material", elements, attr, "_S");
}
std::string UnitProfile::Get_ClassSpr(eClassType classType) {
    return Mark("UnitType", classes, classType, "");
}
std::string UnitProfile::Get_ClassSpr_S(eClassType classType) {
    // The small marks of classes end in _s, those of elements in _S.
    return Mark("UnitType", classes, classType, "_s");
}
