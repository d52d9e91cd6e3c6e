/*
 * Fills the header of a battle with the stage's name, number, level and element, moves the marker
 * along the way through its battles, and shows the boss with his health and his title. Init and
 * UpdateUI_KW both write into the header, the second one choosing place and size by the kind of
 * stage. Fill prepares the boss's title and hides it, and SlideIn shows it, so Fill has to come
 * first.
 */
#include "battle/hud/StagePanels.h"

#include "battle/Stage.h"
#include "battle/hud/CpUI_Battle_Unit.h"
#include "battle/stage/Director.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "heroes/UnitProfile.h"
#include "player/ServerDate.h"
#include "player/User.h"
#include "player/model/CArea.h"
#include "ui/CpTweenCmd.h"

REGISTER(CpUI_BattleStageInfo)
REGISTER(CpUI_StageGauge)
REGISTER(CpUI_BossGauge)
REGISTER(CpUI_MeetBoss)

namespace {

std::string_view NameOfStage() { return Stage::m_Stage->tbl->Name[CurLanguage]; }

// Ten stages an area.
std::string NumberOfStage() {
    // Stage 23 is the third of its area; stage 20 leaves the remainder 0 and is the tenth. The
    // caller has to make sure that there is a current area with its table row.
    int nStage = Stage::m_Stage->tbl->wIdx % 10;
    return fmt::format("{}-{}", User::CurArea->tbl->areaNumber, nStage ? nStage : 10);
}

std::string_view NameOfDifficulty(int nDifficulty) {
    constexpr std::string_view keys[] = {"STR_DIFFICULTY_03", "STR_DIFFICULTY_04", "STR_DIFFICULTY_05"};
    // The cast makes a negative number huge, so one test keeps both ends out.
    auto at = static_cast<std::size_t>(nDifficulty);
    return at < std::size(keys) ? KW::Get(keys[at]) : "";
}

}

// The header

void CpUI_BattleStageInfo::Init() {
    eStageType type = Stage::StageType();
    bool bNamed = type != eStageType::Raid;
    m_ulStageName->SetActive(bNamed);
    // ShowParts switches this label too, off in a labyrinth for instance, so the later of the two
    // calls decides.
    m_ulStageIndex->SetActive(bNamed);
    if (bNamed && User::CurArea && User::CurArea->tbl) {
        Utility::SetTextWithFont(m_ulStageIndex, NumberOfStage());
        // The other modes are entered from the map and have no difficulty.
        if (type == eStageType::Normal || type == eStageType::Labyrinth)
            Utility::SetTextWithFont(m_ulStageMode, NameOfDifficulty(User::CurArea->tbl->AreaDifficulty));
    }
    Utility::SetTextWithFont(m_ulLvValue, ToText(Stage::m_Stage->Level()));
    Utility::SetLabelPos_Auto(Alignment::Right, m_ulLvValue, m_ulLvTitle, 6);
    m_usStageAttr->SetPicture(type == eStageType::RealTimeRaid
                                  ? "Img_tooltip_01"
                                  : UnitProfile::Get_AttributeSpr_L(Stage::m_Stage->tbl->attribute));
}

void CpUI_BattleStageInfo::UpdateUI_KW() {
    struct Place {
        Vec3 pos;
        int nSize;
        float fWidth = 184;
    };
    Place place = []() -> Place {
        switch (Stage::StageType()) {
        case eStageType::DefenseDungeon: return {{-43, 0, 0}, 22};
        case eStageType::RealTimeRaid: return {{-75, 0, 0}, 22};
        // Without a number and an element before it, a long name has more room.
        case eStageType::Wanted:
        case eStageType::TrialTower:
        case eStageType::EventDungeon: return {{-65, 0, 0}, 18, 250};
        default: return {{1.23f, 0, 0}, 18};
        }
    }();
    m_ulStageName->Owner().SetPosition(place.pos);
    m_ulStageName->SetWidth(place.fWidth);
    m_ulStageName->SetFontSize(place.nSize);
    Utility::SetTextWithFont(m_ulStageName, NameOfStage());
}

// The way

namespace {

constexpr float Begin = 82.4f; // of the bar
constexpr float MarkHeight = -6;

// Where the battles of a stage are marked; the boss can have a mark of his own at the end.
struct Marks {
    eBossType boss;
    int nSteps;
    List<float> x;
    bool bBoss = false;
};
const Marks marks[] = {
    {eBossType::Boss, 1, {485}},
    {eBossType::Boss, 2, {260, 485}},
    {eBossType::Boss, 3, {170, 330}, true},
    {eBossType::Boss, 4, {130, 250, 370}, true},
    {eBossType::Normal, 1, {485}},
    {eBossType::Normal, 2, {260, 485}},
    {eBossType::Normal, 3, {170, 330, 485}},
};

}

void CpUI_StageGauge::PlaceMarks() {
    const CStageData& stage = *Stage::m_Stage->tbl;
    // A stage with a boss and 3 steps has marks at 170 and 330, and the boss's own mark instead of
    // a third number. A stage that fits no row keeps the marks it had.
    for (const Marks& row : marks) {
        if (row.boss != stage.bossType || row.nSteps != stage.nStepCnt) continue;
        for (std::size_t i = 0; i < m_usNumber.size(); ++i) {
            m_usNumber[i]->SetActive(i < row.x.size());
            if (i < row.x.size()) m_usNumber[i]->Owner().SetPosition({row.x[i], MarkHeight, 0});
        }
        m_usNumberBoss->SetActive(row.bBoss);
    }
}

void CpUI_StageGauge::UpdateStep(float fDuration) {
    int nDone = std::max(0, Stage::m_Stage->CurProcCnt()), nSteps = Stage::m_Stage->tbl->nStepCnt;
    PlaceMarks();
    if (nSteps < 1) return;

    float fLength = m_usGauge->PictureAtlas()->Find(m_usGauge->PictureName())->NaturalSize().x;
    float fNow = std::min(ShareOf(nDone, nSteps), 1.0f) * fLength;
    // The marker's present place tells how far the way was shown before, so a move that was cut
    // short goes on from where it stopped.
    Vec3 marker = m_usChar->Owner().Position();
    float fBefore = marker.x - Begin;
    if (fBefore > fNow) fBefore = 0; // another stage begins
    m_usChar->Owner().SetX(Begin + fBefore);
    CpTweenCmd::Position(m_usChar, fDuration, {Begin + fNow, marker.y, marker.z}, 0, Curve::Linear);
    // The bar gets its final width at once and only its scale grows, in step with the marker. With
    // a length of 400, four steps and a move from one done to two, the width is 200 and the scale
    // goes from 0.5 to 1, while the marker goes from 182.4 to 282.4.
    m_usGauge->SetWidth(fNow);
    m_usGauge->Owner().SetScale({ShareOf(fBefore, fNow), 1, 1});
    CpTweenCmd::Scale(m_usGauge, fDuration, Vec3(1), 0, Curve::Linear);
}

// The boss

void CpUI_BossGauge::ShowBoss() {
    constexpr int HoursADay = 24;
    Row<CUnitData> boss = Stage::Boss()->Tbl();
    ShowPicture(m_utBossIcon, "UITexture_Icon_Unit", boss->IconCode);
    Utility::SetTextWithFont(m_ulBossName, boss->aName[CurLanguage]);
    // The guild fights its boss all day long.
    bool bAllDay = Stage::StageType() == eStageType::GuildRaid;
    // At 6 o'clock 18 of 24 hours are left and both bars stand at 0.75. OnAfterUpdate does not
    // touch them in a guild raid, so this value stays.
    float fLeft = bAllDay ? ShareOf(HoursADay - ServerDate().hour, HoursADay) : 1;
    for (const Ref<Sprite>& gauge : {m_usBossHpGauge, m_usBossWhiteGauge}) gauge->SetFillAmount(fLeft);
}

void CpUI_BossGauge::OnAfterUpdate() {
    Ref<CUnit> boss = Stage::Boss();
    if (!IsKnown(boss) || Stage::StageType() == eStageType::GuildRaid) return;
    m_usBossHpGauge->SetFillAmount(ShareOf(boss->m_nCurHealth, boss->Ability(eAbility::Health_Max)));
    TrailHealth(*m_usBossWhiteGauge, m_usBossHpGauge->FillAmount());
}

namespace {

constexpr Vec3 BesideScreen{1280, 0, 0};

}

void CpUI_MeetBoss::Fill() {
    if (Ref<CUnit> boss = Stage::Boss(); IsKnown(boss))
        Utility::SetTextWithFont(m_ulMeetBoss_Name, boss->Tbl()->aName[CurLanguage]);
    Utility::SetTextWithFont(m_ulMeetBoss_Area, NameOfStage());
    ShowPicture(m_utMeetBoss_BG, "UITexture_Etc", "Img_Boss_Title");
    SetActive(false);
}

void CpUI_MeetBoss::SlideIn(bool bComesAndGoes) {
    constexpr float Duration = 0.5f;
    struct Piece {
        Ref<Object> object;
        float fComes, fGoes;
    };
    SetActive(true);
    for (const Piece& piece : {Piece{m_goMeetBoss_BG, 0, 2.1f}, Piece{m_goMeetBoss_Area, 0.1f, 2.15f},
                               Piece{m_goMeetBoss_Name, 0.2f, 2.2f}}) {
        // An earlier run may have left the pieces in place, so they are put beside the screen
        // first. All tweens are ordered at once and kept apart by their delays: the name arrives
        // last, after 0.7 seconds, and is gone last, after 2.7. Without bComesAndGoes the pieces
        // stay.
        piece.object->SetPosition(BesideScreen);
        CpTweenCmd::Position(piece.object, Duration, Vec3(0), piece.fComes);
        if (bComesAndGoes) CpTweenCmd::Position(piece.object, Duration, BesideScreen, piece.fGoes);
    }
}
