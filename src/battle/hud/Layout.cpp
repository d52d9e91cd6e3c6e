/*
 * Decides which parts of the battle screen are in sight for the current kind of stage and where
 * they stand. ShowParts reads one table, with a row for a part and a column for a kind of stage,
 * and then has the panel of the current mode fill itself. UpdateUI_Layout places the heroes and
 * the switches from small tables of positions, and hands a real-time raid over to
 * SetPlayerInfoPos. Both rely on what UpdateUI_Skill has counted before them: m_nMemberCnt for the
 * row of heroes, m_nPlayerNum for the player's own place.
 */
#include "battle/CpUI_Battle.h"
#include "battle/Stage.h"
#include "battle/hud/CpUI_Battle_Unit.h"
#include "battle/hud/ModePanels.h"
#include "battle/hud/StagePanels.h"
#include "battle/stage/Speed.h"
#include "platform/scene/Collider.h"

// What the battle screen shows in each kind of stage, and where it stands.

namespace {

using Part = Ref<Object> (*)(const CpUI_Battle& ui);

// Turns a field of the screen into a plain function, so that constexpr tables can name parts of
// different types side by side. A Ref<Object> is handed out as it is; for a component the object
// it sits on is taken, so that field must be set before its row is used.
template <auto Field> Ref<Object> PartOf(const CpUI_Battle& ui) {
    if constexpr (std::same_as<decltype(ui.*Field), const Ref<Object>&>)
        return ui.*Field;
    else
        return &(ui.*Field)->Owner();
}

// + shown
// - hidden
// b shown unless a boss waits at the end, who has a bar of his own
// f shown during a fight
// . as it was
struct PartRow {
    Part part;
    std::string_view strShown;
};
using UI = CpUI_Battle;
// The letters of a row stand two apart, so the spaces between them count. The columns follow the
// values of eStageType; a new kind of stage needs its letter in every row, before the last one,
// which belongs to MeetBoss whatever the stage.
constexpr PartRow parts[] = {
    // clang-format off
    //                                           Normal
    //                                           | Labyrinth
    //                                           | | Raid
    //                                           | | | Wanted
    //                                           | | | | BattleArena
    //                                           | | | | | TrialTower
    //                                           | | | | | | GuildRaid
    //                                           | | | | | | | Tutorial
    //                                           | | | | | | | | GuildWar
    //                                           | | | | | | | | | HallOfHeroes
    //                                           | | | | | | | | | | EndlessDungeon
    //                                           | | | | | | | | | | | EventDungeon
    //                                           | | | | | | | | | | | | DefenseDungeon
    //                                           | | | | | | | | | | | | | RealTimeRaid
    //                                           | | | | | | | | | | | | | |  MeetBoss, in any of them
    {PartOf<&UI::m_goMeetBoss>,                 "- - - - - - - - - - - - - -  -"},
    {PartOf<&UI::m_Raid>,                       "- - + - - - - - - - - - - -  -"},
    {PartOf<&UI::m_goStageGauge>,               "b b - b - - - - - - - b - -  -"},
    {PartOf<&UI::m_goStageInfo>,                "+ + - + - + - - - - - + + +  -"},
    {PartOf<&UI::m_goArenaBattle>,              ". . . . . - - . . - - . . -  ."},
    {PartOf<&UI::m_goEndlessDungeon_StageInfo>, "- - - - - - - - - - + - - -  -"},
    {PartOf<&UI::m_goGuildRaid_StageInfo>,      ". . . . . . + . . . . . . .  ."},
    {PartOf<&UI::m_goUnitInfo_RTR>,             "- - - - - - - - - - - - - +  ."},
    {PartOf<&UI::m_goDefenseSkill>,             "- - - - - - - - - - - - + -  ."},
    {PartOf<&UI::m_utDefenseMark>,              "- - - - - - - - - - - - + -  ."},
    {PartOf<&UI::m_goBtnPause>,                 "+ + f + + + + - + + + + + +  -"},
    {PartOf<&UI::m_goBtnChatting>,              "+ + f + + + + - + + + + + +  -"},
    {PartOf<&UI::m_goBtnCamera>,                "+ + - + + + - - + + + + - -  -"},
    {PartOf<&UI::m_goAutoRoot>,                 ". . . . . . . . . . . . - .  -"},
    {PartOf<&UI::m_btnAuto>,                    ". . . . . . . - . . . . . .  ."},
    {PartOf<&UI::m_goAllSelect>,                "- - - - - - - - - - - - + -  ."},
    {PartOf<&UI::m_goAutoReplayRoot>,           "+ + - - - - - - - - + + - -  -"},
    {PartOf<&UI::m_goDoubleSpeedRoot>,          ". . . . . . . . . . . . . .  -"},
    {PartOf<&UI::m_goComboSkill>,               ". . . . . . . . . . . . . -  -"},
    {[](const UI& ui) -> Ref<Object> { return &ui.m_goStageInfo->m_ulStageIndex->Owner(); },
                                                ". - . - . - - . . . . - - -  ."},
    {[](const UI& ui) -> Ref<Object> { return &ui.m_goStageInfo->m_usStageAttr->Owner(); },
                                                "+ + . - . - - . . . . - - +  ."},
    // clang-format on
};

// Turns a kind of stage into an index into strShown: the value 6 gives 12, the seventh letter. A
// value out of range falls back to the first column, and so does a negative one, since the cast
// makes it huge.
std::size_t ColumnOf(eStageType type) {
    auto at = static_cast<std::size_t>(type);
    return at < static_cast<std::size_t>(eStageType::CNT) ? 2 * at : 0;
}

void SetTouchable(const Ref<Object>& button, bool bTouchable) {
    button->Get<Collider>()->SetEnabled(bTouchable);
}

}

void CpUI_Battle::ShowParts() {
    bool bBoss = UIState == eUIState::MeetBoss;
    eStageType type = Stage::StageType();
    for (const PartRow& row : parts) {
        switch (bBoss ? row.strShown.back() : row.strShown[ColumnOf(type)]) {
        case '+': row.part(*this)->SetActive(true); break;
        case '-': row.part(*this)->SetActive(false); break;
        case 'f': row.part(*this)->SetActive(Stage::m_eState == Stage::eState::Battle); break;
        case 'b':
            // With a boss at the end the part is not hidden here, only left as it was.
            if (Stage::m_Stage->tbl->bossType != eBossType::Boss) row.part(*this)->SetActive(true);
            break;
        default: break;
        }
    }
    // The last column of the table has been applied by now. Fill prepares the title but leaves it
    // inactive until SlideIn brings it in.
    if (bBoss) {
        for (const Ref<CpUI_Battle_Unit>& hero : m_aUnit) hero->SetActive(false);
        return m_goMeetBoss->Fill();
    }
    if (type == eStageType::Raid) m_Raid->UpdateUI();
    if (type == eStageType::EndlessDungeon) m_goEndlessDungeon_StageInfo->UpdateUI();
    if (type == eStageType::GuildRaid) m_goGuildRaid_StageInfo->UpdateUI();
    // The button may still be seen in these modes but no longer answers. Nothing in this method
    // turns touch on again.
    if (type == eStageType::BattleArena || type == eStageType::Tutorial)
        SetTouchable(m_goComboSkill_Btn, false);
    if (type != eStageType::Tutorial) return;
    // In the story's own battle the player touches what he is shown.
    SetTouchable(m_goReserveSkill_Btn, false);
    for (const Ref<CpUI_Battle_Unit>& hero : m_aUnit)
        for (const Ref<CpUI_SkillIcon>& icon : hero->m_CpUI_SkillIcon) icon->SetTouchable(false);
}

namespace {

// Where the parts of a hero's place stand.
struct HeroLook {
    Vec3 unitIcon, profile, special;
    float fScale, fPortrait;
};
constexpr HeroLook inRow{{6, 62.7f, 0}, {7.31f, 33.4f, 0}, {3, 116.18f, 0}, 1, 1};
constexpr HeroLook inColumn{{-117, 0, 0}, {-116, -27, 0}, {-144, 18, 0}, 0.9f, 0.75f};

// Every value is written in either look, so a hero can go from row to column and back without
// keeping anything of the former one. He needs at least one skill icon, as the last one is taken
// for the special skill.
void Arrange(CpUI_Battle_Unit& hero, const HeroLook& look) {
    hero.m_UnitIcon->Owner().SetPosition(look.unitIcon);
    hero.m_utProfile_BG->Owner().SetPosition(look.profile);
    hero.m_CpUI_SkillIcon.back()->Owner().SetPosition(look.special);
    hero.m_UnitIcon->Owner().SetScale(look.fPortrait);
    hero.m_utProfile_BG->Owner().SetScale(look.fPortrait);
    hero.Owner().SetScale(look.fScale);
}

// The switches at the edge, which leave room for their names and for a third one.
struct Place {
    Part part;
    Vec3 pos;
};
constexpr Place withSpeed[] = {
    {PartOf<&UI::m_goAutoRoot>, {585, 44, 0}},        {PartOf<&UI::m_goDoubleSpeedRoot>, {585, 130, 0}},
    {PartOf<&UI::m_goAutoReplayRoot>, {585, -62, 0}}, {PartOf<&UI::m_goComboSkill>, {0, 92, 0}},
    {PartOf<&UI::m_upReserveSkill>, {0, -62, 0}},     {PartOf<&UI::m_SkillSlotToolTip>, {0, 0, -10}},
};
constexpr Place usual[] = {
    {PartOf<&UI::m_goAutoRoot>, {585, 60, 0}},      {PartOf<&UI::m_goAutoReplayRoot>, {585, -50, 0}},
    {PartOf<&UI::m_goComboSkill>, {0, 34, 0}},      {PartOf<&UI::m_upReserveSkill>, {0, -50, 0}},
    {PartOf<&UI::m_SkillSlotToolTip>, {0, 0, -10}},
};
// The replay switch has no place here because ShowParts hides it in a guild raid.
constexpr Place guildRaid[] = {
    {PartOf<&UI::m_goAutoRoot>, {-566, -168, 0}},
    {PartOf<&UI::m_goComboSkill>, {-1151, -193, 0}},
    {PartOf<&UI::m_upReserveSkill>, {-1151, -278, 0}},
    {PartOf<&UI::m_SkillSlotToolTip>, {-323, -201, -10}},
};

}

void CpUI_Battle::UpdateUI_Layout() {
    constexpr float Height = -300, Apart = 228;
    eStageType type = Stage::StageType();
    if (type == eStageType::RealTimeRaid) return SetPlayerInfoPos();

    bool bColumn = type == eStageType::GuildRaid;
    for (int i = 0; i < std::ssize(m_aUnit); ++i) {
        auto nth = static_cast<float>(i);
        Object& hero = m_aUnit[i]->Owner();
        // In a column the first hero stands at 190 and each next one 120 lower: 70, then -50. In a
        // row they are centred on zero, so four stand at 342, 114, -114 and -342; dividing as
        // float keeps the half that an even number needs. Heroes from m_nMemberCnt on are not
        // moved, only arranged.
        if (bColumn)
            hero.SetPosition({520, 190 - 120 * nth, 0});
        else if (i < m_nMemberCnt) // the first stands on the right, next to the enemies
            hero.SetPosition({Apart * (static_cast<float>(m_nMemberCnt - 1) / 2 - nth), Height, 0});
        Arrange(*m_aUnit[i], bColumn ? inColumn : inRow);
    }
    std::span<const Place> places = usual;
    if (bColumn) places = guildRaid;
    // Asked last, so a stage with the speed switch takes this list even if it is a guild raid.
    // Parts that the chosen list does not name stay where they are.
    if (Stage::HasDoubleSpeed()) places = withSpeed;
    for (const Place& place : places) place.part(*this)->SetPosition(place.pos);
}

// The player's own row is larger and stands above the others.
void CpUI_Battle::SetPlayerInfoPos() {
    // Below zero the player's row is not known. UpdateUI_Skill finds it by his name, and the
    // number counts for m_aUnit and m_aUnit_RTR alike.
    if (m_nPlayerNum < 0) return;
    struct Look {
        Vec3 hp, special, back;
        Vec2 hpSize, specialSize, backSize, iconSize;
    };
    constexpr Look own{{-79, 29, 0}, {-79, 18, 0}, {-84, 24.6f, 0}, {210, 10}, {210, 7}, {220, 27}, {75, 70}};
    constexpr Look other{{-81, 27, 0}, {-81, 20, 0}, {-84, 24, 0}, {180, 8}, {180, 6}, {186, 20}, {60, 55}};
    auto place = [](Widget& widget, const Vec3& pos, Vec2 size) {
        widget.Owner().SetPosition(pos);
        widget.SetWidth(size.x);
        widget.SetHeight(size.y);
    };

    // In a corner, where he hides nobody who fights.
    m_aUnit[m_nPlayerNum]->Owner().SetPosition({440, -300, 0});
    m_upReserveSkill->Owner().SetPosition({0, -70, 0}); // below "Automatic"
    // Only the others use up a place. If the player is number 1, rows 0, 2 and 3 stand at 80, 15
    // and -50, and his own at 160 whatever his number.
    float fNext = 80;
    for (int i = 0; i < std::ssize(m_aUnit_RTR); ++i) {
        CpUI_Battle_Unit& row = *m_aUnit_RTR[i];
        bool bOwn = i == m_nPlayerNum;
        const Look& look = bOwn ? own : other;
        row.Owner().SetPosition(bOwn ? Vec3(-472, 160, 0) : Vec3(-478, fNext, 0));
        if (!bOwn) fNext -= 65;
        // The three bars lie on top of one another, so they must share place and size or one would
        // stick out from behind the rest.
        for (const Ref<Sprite>& bar : {row.m_usHp_Green, row.m_usHp_Red, row.m_usHP_White})
            place(*bar, look.hp, look.hpSize);
        place(*row.m_UnitIcon, {-129, 43, 0}, look.iconSize);
        place(*row.m_Special, look.special, look.specialSize);
        place(*row.m_usRTR_Gague_BG, look.back, look.backSize);
    }
}
