/*
 * Opens the help box for a topic and fits the box to what it has to say. Show opens it and hands
 * over to UpdateUI, which picks a text and title from Topics or, for the arena, passes on to
 * UpdatgeUI_BAHelpTab and its four pages. Either way ShowPart fills the two pairs of text and
 * picture, and Arrange comes last, since it measures what is active by then. LieOverHeroPanel
 * moves the box in front of the heroes and has to be undone before the box closes.
 */
#include "help/CpUI_HelpMsgBox.h"

#include "core/Language.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "heroes/CpUI_UnitEvolution.h"
#include "heroes/UnitEnchant.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitSuccession.h"
#include "heroes/UnitTranscendence.h"
#include "heroes/UnitUpgrade.h"
#include "quests/CpUI_Mission.h"
#include "store/Store.h"
#include "tooltips/TooltipUnit.h"
#include "ui/CpTweenCmd.h"
#include "ui/Tabs.h"
#include "world/CpUI_BattleInfo.h"

REGISTER(CpUI_HelpMsgBox)

namespace {

using eTopic = CpUI_HelpMsgBox::eHelpMsgState;

constexpr auto Pet = eUnitDataType::Pet;

bool IsRealTimeRaid() {
    using enum CpUI_BattleInfo::eUIState;
    auto page = CpUI_BattleInfo::m_UIState;
    return page == Real_Raid_Rank_Friend || page == Real_Raid_Rank_Total || page == Real_Raid_Reward;
}

bool IsAwakening() {
    using enum CpUI_UnitEvolution::eState;
    // A range, so it relies on the awakening states standing together in the enum, Awaken_BaseUnit
    // first and Awaken_Default last. IsChangingHero does the same with its own.
    return CpUI_UnitEvolution::UIState >= Awaken_BaseUnit && CpUI_UnitEvolution::UIState <= Awaken_Default;
}

bool IsChangingHero() {
    using enum CpUI_UnitEvolution::eState;
    return CpUI_UnitEvolution::UIState >= Change_BaseUnit && CpUI_UnitEvolution::UIState <= Change_Default;
}

// UpdateUI takes the first row of a topic whose test passes, so a row without a test has to come
// after those with one. UnitUpgrade for a pet stops at STR_PET19; for a hero it falls to the next
// row. UnitEnchant and Mission have no such last row and may find nothing.
struct Topic {
    eTopic state;
    std::string_view strText, strTitle;
    bool (*applies)() = nullptr; // always, unless it says otherwise
};

// The first row that applies.
constexpr Topic Topics[] = {
    {eTopic::Raid, "STR_RAID_STRING01", "STR_RAID_STRING00", IsRealTimeRaid},
    {eTopic::Raid, "STR_MSG_HINTRAID00", "STR_HINTRAID00"},
    {eTopic::UnitUpgrade, "STR_PET19", "STR_PET02",
     [] { return UnitUpgrade::m_eUpGradeUnit == UnitUpgrade::eUpGradeUnit::Pet; }},
    {eTopic::UnitUpgrade, "STR_UNITUPGRADE_Info00", "STR_UNITUPGRADE_Info01"},
    {eTopic::UnitSuccession, "STR_PET27", "STR_PET26", [] { return UnitSuccession::m_eUnit == Pet; }},
    {eTopic::UnitSuccession, "STR_SUCCESSION_Info00", "STR_SUCCESSION_Info01"},
    {eTopic::UnitEvolution, "STR_PET18", "STR_PET25", [] { return UnitEvolution::m_eUnit == Pet; }},
    {eTopic::UnitEvolution, "STR_CHANGE_HERO05", "STR_CHANGE_HERO04", IsChangingHero},
    {eTopic::UnitEvolution, "STR_AROUSAL05", "STR_AROUSAL04", IsAwakening},
    {eTopic::UnitEvolution, "STR_UNITEVOLUTION_Info00", "STR_UNITEVOLUTION_Info01"},
    {eTopic::UnitTranscendence, "STR_PET17", "STR_PET24", [] { return UnitTranscendence::m_eUnit == Pet; }},
    {eTopic::UnitTranscendence, "STR_TRANSCENDENCE_Info00", "STR_TRANSCENDENCE_Info01"},
    {eTopic::UnitEnchant, "STR_ENHANCE05", "STR_ENHANCE06", [] { return UnitEnchant::m_eUnit != Pet; }},
    {eTopic::Mission, "STR_Mission028", "STR_Mission026",
     [] { return CpUI_Mission::m_tabState == CpUI_Mission::eTabType::Knight; }},
    {eTopic::Mission, "STR_Mission029", "STR_Mission027",
     [] { return CpUI_Mission::m_tabState == CpUI_Mission::eTabType::Guild; }},
    {eTopic::Endless, "STR_MSG_HINTDIMENSION00", "STR_HINTDIMENSION00"},
    {eTopic::HallOfHeroes, "STR_MSG_HINTHEROARENA00", "STR_HINTHEROARENA00"},
    {eTopic::Wanted, "STR_MSG_HINTWANTED00", "STR_HINTWANTED00"},
    {eTopic::Labyrinth, "STR_MSG_HINTLABYRINTH00", "STR_HINTLABYRINTH00"},
    {eTopic::Attendance, "STR_MSG_HINTATTENDANCE00", "STR_MSG_HINTATTENDANCE01"},
    {eTopic::NewAttendance, "STR_MSG_ATTENDANCENEW02", "STR_ATTENDANCENEW02"},
    {eTopic::ComeBackAttendance, "STR_MSG_ATTENDANCENEW03", "STR_ATTENDANCENEW03"},
    {eTopic::TrialTower, "STR_MSG_TRIALTOWER00", "STR_TRIALTOWER01"},
    {eTopic::Subscribe, "STR_SUBSCRIBE_MSG01", "STR_SUBSCRIBE_MSG00"},
    {eTopic::GuildAttend, "STR_MSG_GUILD46", "STR_GUILD48"},
    {eTopic::GuildContribute, "STR_MSG_GUILD47", "STR_GUILD53"},
    {eTopic::GuildRaid, "STR_GUILDRAID_MSG03", "STR_GUILD72"},
    {eTopic::GuildStore, "STR_GUILD81", "STR_GUILD45"},
    {eTopic::GuildWar, "STR_GUILD80", "STR_GUILD74"},
    {eTopic::Chain, "STR_CHAIN_05", "STR_CHAIN_04"},
    {eTopic::RefreshStore, "STR_REFRESHSTORE_04", "STR_REFRESHSTORE_03"},
    {eTopic::DefenseDungeon, "STR_DefenseDungeon_05", "STR_DefenseDungeon_04"},
    {eTopic::MedalUpgrade, "STR_GRADE0015", "STR_GRADE0014"},
    {eTopic::EventAttendance, "STR_EVENT_ATTENDANCE01", "STR_EVENT_ATTENDANCE00"},
    {eTopic::RealTimeRaid_Ranking, "STR_RAID_STRING01", "STR_RAID_STRING00"},
    {eTopic::SoulScroll, "STR_SOUL19", "STR_SOUL18"},
    {eTopic::SoulStoneMix, "STR_SOUL22", "STR_SOUL21"},
    {eTopic::RealTimeRaid_StageSelect, "STR_RAID_STRING05", "STR_RAID_STRING04"},
    {eTopic::AutoReplay, "STR_AUTO_02", "STR_AUTO_01"},
    {eTopic::GuildBoard, "STR_GUILD90", "STR_GUILD89"},
    {eTopic::GuildManager, "STR_GUILD93", "STR_GUILD92"},
};

// A page has up to two texts and two pictures; whatever is left empty gets no room. The first tab
// has a text alone, the second uses all four.
struct ArenaPage {
    std::string_view strTab;
    std::string_view strText, strPicture = "";
    std::string_view strSecondText = "", strSecondPicture = "";
};

// By eHelpBAState. The pictures have the language behind their names.
constexpr Array<ArenaPage, 4> ArenaPages{
    {{{"STR_BATTLE_INFO_TAP_00", "STR_BA_RULE"},
      {"STR_BATTLE_INFO_TAP_01", "STR_BTA_INFO00", "Bta_Grade_Reward00", "STR_BTA_INFO01",
       "Bta_Grade_Reward01"},
      {"STR_BATTLE_INFO_TAP_02", "STR_BTA_INFO02", "Bta_Daily_Reward00"},
      {"STR_BATTLE_INFO_TAP_03", "STR_BTA_INFO03", "Bta_Season_Reward00"}}}};

std::string InLanguage(std::string_view strPicture) {
    // Stays empty rather than becoming a bare ending, so that ShowPart hides the picture.
    if (strPicture.empty()) return {};
    using enum eLanguage;
    // Bta_Daily_Reward00 becomes Bta_Daily_Reward00_KR under KR; a language other than KR and JP,
    // CH included, gets the _EN picture.
    std::string_view strEnd = CurLanguage == KR ? "_KR" : CurLanguage == JP ? "_JP" : "_EN";
    return fmt::format("{}{}", strPicture, strEnd);
}

std::string_view MedalGrades() {
    switch (CurLanguage) {
    case eLanguage::KR: return "Icon_GradeInfo_Kr";
    case eLanguage::CH: return "Icon_GradeInfo_Ch";
    case eLanguage::JP: return "Icon_GradeInfo_Jp";
    default: return "Icon_GradeInfo_En";
    }
}

}

Ref<CpUI_HelpMsgBox> CpUI_HelpMsgBox::Show(bool bShow, SubState HelpState, int nValue) {
    // Lowers the box before it is closed or filled anew; otherwise the camera that
    // LieOverHeroPanel turned off would stay off after closing.
    if (m_This) m_This->LieOverHeroPanel(false);
    if (!bShow) Close(true);
    if (!bShow || !Open()) return {};
    m_This->UpdateUI(HelpState, nValue);
    return m_This;
}

void CpUI_HelpMsgBox::UpdateUI(eHelpMsgState state, int nValue) {
    bool bBuy = state == eTopic::Subscribe, bArena = state == eTopic::BattleArena;
    m_goButtons->SetActive(bBuy);
    m_goBtnLeft->Value[0] = nValue;
    m_goBattleArena->SetActive(bArena);
    // Heroes stand in front of the windows that are about them.
    static constexpr eTopic ofHeroes[] = {
        eTopic::Chain,         eTopic::MedalUpgrade,      eTopic::UnitUpgrade,
        eTopic::UnitEvolution, eTopic::UnitTranscendence, eTopic::UnitEnchant,
        eTopic::UnitSuccession};
    LieOverHeroPanel(std::ranges::find(ofHeroes, state) != std::end(ofHeroes));
    if (bArena) {
        Utility::SetTextWithFont(m_ulTitle, KW::Get("STR_BA_RULENAME"));
        return UpdatgeUI_BAHelpTab(eHelpBAState::Rule);
    }

    auto found = std::ranges::find_if(
        Topics, [&](const Topic& row) { return row.state == state && (!row.applies || row.applies()); });
    // Without a row the blank Topic leads to an empty key, and ShowPart hides the text. Store has
    // no row either, but brings title and help of its own; the title is used as it stands, the
    // help is looked up as a key.
    Topic topic = found != std::end(Topics) ? *found : Topic{};
    Utility::SetTextWithFont(m_ulTitle, state == eTopic::Store ? Store::m_strTitle : KW::Get(topic.strTitle));
    ShowPart(0, state == eTopic::Store ? Store::m_strHelp : topic.strText, "UITexture_Icon_Rank",
             state == eTopic::MedalUpgrade ? MedalGrades() : "");
    // The second pair may still show an arena page from before.
    ShowPart(1, "");
    Arrange();
}

void CpUI_HelpMsgBox::UpdatgeUI_BAHelpTab(eHelpBAState nTabState) {
    ShowTabs(m_usBattleArenaTab, nTabState);
    for (int i = 0; i < static_cast<int>(ArenaPages.size()); ++i)
        Utility::SetTextWithFont(m_usBattleArenaTab[i]->Owner().GetBelow<Label>(),
                                 KW::Get(ArenaPages[i].strTab));
    // The tab's number is the index, so eHelpBAState has to keep the order of ArenaPages.
    const ArenaPage& page = ArenaPages[nTabState];
    ShowPart(0, page.strText, "UITexture_Etc", InLanguage(page.strPicture));
    ShowPart(1, page.strSecondText, "UITexture_Etc", InLanguage(page.strSecondPicture));
    Arrange();
}

void CpUI_HelpMsgBox::ShowPart(int nPart, std::string_view strKey, std::string_view strBundle,
                               std::string_view strPicture) {
    m_ulInfo[nPart]->SetActive(!strKey.empty());
    if (!strKey.empty()) Utility::SetTextWithFont(m_ulInfo[nPart], KW::Get(strKey));
    m_utDesc[nPart]->SetActive(!strPicture.empty());
    if (strPicture.empty()) return;
    CpTweenCmd::Texture(m_utDesc[nPart], strBundle, strPicture);
    // Arrange stacks by height, so the picture needs its own size before that.
    m_utDesc[nPart]->SetNaturalSize();
}

// A short text gets a small box.
void CpUI_HelpMsgBox::Arrange() {
    constexpr float Gap = 20, Margin = 18, Highest = 660;
    constexpr float Hanging = 6; // a g reaches below the last line
    float fText = 0;
    // Puts a visible part below those before it and moves fText on by height and gap; a hidden one
    // takes no room. A text 100 high and a picture 200 high after it stand at 0 and -120, and
    // fText ends at 340.
    auto stack = [&](Widget& part) {
        if (!part.Owner().IsActiveSelf()) return;
        part.Owner().SetY(-fText);
        fText += static_cast<float>(part.Height()) + Gap;
    };
    for (int i = 0; i < static_cast<int>(m_ulInfo.size()); ++i) {
        stack(*m_ulInfo[i]);
        stack(*m_utDesc[i]);
    }

    bool bTabs = m_goBattleArena->IsActiveSelf();
    float fAbove = bTabs ? 98 : 54, fBelow = m_goButtons->IsActiveSelf() ? 100 : 22;
    float fMost = Highest - fAbove - fBelow;
    // The last gap is taken off again. One text 100 high, without tabs or buttons, gives 120 - 20
    // + 6 + 36 = 142, well under the 584 that 660 - 54 - 22 allows; anything beyond that is left
    // to scrolling. With tabs the page is 540 high whatever it holds.
    float fPage =
        bTabs ? fMost : std::min(fText - Gap + Hanging + 2 * Margin, fMost); // turning pages moves nothing
    m_usFrame->SetHeight(fAbove + fPage + fBelow);
    // Half the height up, so the box stays centred as it grows: 54 + 142 + 22 = 218 puts its top
    // at 109.
    m_usFrame->Owner().SetY(static_cast<float>(m_usFrame->Height()) / 2);
    m_usPage->SetHeight(fPage);
    m_usPage->Owner().SetY(-fAbove);
    m_goButtons->SetY(-fAbove - fPage - 50);

    Panel& panel = *m_Text->Owner().Get<Panel>();
    // The window onto the text keeps its width and loses the margin above and below: 142 leaves
    // 106, just the text of 100 and the 6 for hanging letters.
    panel.SetClipRegion({0, -fPage / 2, panel.ClipRegion().z, fPage - 2 * Margin});
    m_usBar->SetHeight(fPage - 2 * Margin);
    m_usBar->Owner().SetY(-fPage / 2);
    m_Text->ResetToStart();
}

void CpUI_HelpMsgBox::LieOverHeroPanel(bool bOver) {
    if (bOver == m_bOverHeroPanel) return;
    m_bOverHeroPanel = bOver;
    Utility::SetLayer(&Owner(), bOver ? eLayer::GUI_TOP_TRAY : eLayer::GUI, true);
    Owner().SetPosition(bOver ? Vec3(0, 0, -170) : Plan.vPos);
    // The camera rests while the box lies over the heroes and comes back when it is lowered; there
    // may be none.
    if (TooltipUnit::m_UnitCam) TooltipUnit::m_UnitCam->SetActive(!bOver);
}
