/*
 * Runs the commands of the cheat window. ProcCheat takes the number of a command and the text of
 * the input field, and calls the function at that place in Commands. The function may change the
 * game at once, fill in the request, or both, and its result decides whether the request goes to
 * the server. Commands that only matter on this device return false. The window itself exists only
 * while it is shown, and m_This tells whether it is.
 */
#include "game/Cheat.h"

#include "account/UserConfirm_Key.h"
#include "arena/BattleArena.h"
#include "battle/Stage.h"
#include "battle/units/UnitMgr.h"
#include "core/Def.h"
#include "core/debug/CpDebug.h"
#include "core/resources/ResourceMgr.h"
#include "data/tables/ItemTbl.h"
#include "guild/Guild.h"
#include "net/Net.h"
#include "net/protocol/System.h"
#include "platform/base/ReadValue.h"
#include "platform/tasks/Clock.h"
#include "platform/ui/InputField.h"
#include "player/User.h"
#include "quests/CpUI_Attendance.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/Tutorial.h"
#include "scenes/SceneMgr.h"
#include "social/Chatting.h"
#include "ui/MsgBox.h"

namespace {

// What the text means for the request, and what happens at once. False when nothing is to be sent.
using Command = bool (*)(CHEAT_REQ_C_TO_S& req, const std::string& strText);

void Report(std::string_view strWhat, std::string_view strState) {
    CpDebug::Log(fmt::format("Cheat - {} :::: {}", strWhat, strState));
}

void Toggle(bool& bFlag, std::string_view strWhat) {
    bFlag = !bFlag;
    Report(strWhat, ToText(bFlag));
}

bool Send(CHEAT_REQ_C_TO_S&, const std::string&) { return true; }

// Text that is no number leaves the request as it was and returns false. Most commands then send
// nothing, but some callers put in a default.
bool Number(CHEAT_REQ_C_TO_S& req, const std::string& strText) {
    int nValue = 0;
    if (!ReadValue(strText, nValue)) return false;
    req.nValue = nValue;
    return true;
}

// None for a number that no row can have.
template <class T> Row<T> RowOf(int nIdx, Row<T> (*getData)(std::uint16_t)) {
    // Without the range check the cast would wrap, and 65537 would find row 1.
    return std::in_range<std::uint16_t>(nIdx) ? getData(static_cast<std::uint16_t>(nIdx)) : nullptr;
}
Row<CItemData> ItemOf(int nIdx) { return RowOf<CItemData>(nIdx, ItemTbl::GetData); }

bool ItemIndex(CHEAT_REQ_C_TO_S& req, const std::string& strText) {
    if (!Number(req, strText)) return false;
    // An unknown number is still sent, as 0. Only text that can't be read stops the request.
    if (!ItemOf(req.nValue)) req.nValue = 0;
    return true;
}

bool HeroIndex(CHEAT_REQ_C_TO_S& req, const std::string& strText) {
    if (!Number(req, strText)) return false;
    if (!RowOf<CUnitData>(req.nValue, UnitTbl::GetData)) req.nValue = 0;
    return true;
}

bool CardIndex(CHEAT_REQ_C_TO_S& req, const std::string& strText) {
    if (!Number(req, strText)) return false;
    Row<CItemData> item = ItemOf(req.nValue);
    // An item that exists but isn't a card counts as unknown, too.
    if (!item || item->itemType != eItemType::Card) req.nValue = 0;
    return true;
}

bool SoulStoneIndex(CHEAT_REQ_C_TO_S& req, const std::string& strText) {
    if (!Number(req, strText)) return false;
    Row<CItemData> item = ItemOf(req.nValue);
    // Stricter than the other index commands: a number that isn't a soul stone sends nothing at
    // all, not 0.
    return item && item->itemType == eItemType::SoulStone;
}

bool OpenStage(CHEAT_REQ_C_TO_S& req, const std::string& strText) {
    constexpr int Quarter = 3, LastStage = 471;
    // A readable number is sent as it is. Any other text, even none, goes on to the tutorial call
    // and the last stage.
    if (Number(req, strText)) return true;
    Tutorial::SendTutorial(Quarter, 0);
    req.nValue = LastStage;
    return true;
}

template <class Change> void ForEachAlly(const Change& change) {
    // Places without a unit, and units without info, are passed over, so the change can rely on a
    // valid info.
    for (int i = 0; i < UnitMgr::GetAllyCnt(); ++i)
        if (Ref<CUnit> ally = UnitMgr::GetAllyAt(i); ally && ally->m_UnitInfo) change(*ally->m_UnitInfo);
}

bool OneKill(CHEAT_REQ_C_TO_S&, const std::string&) {
    if (!Stage::m_Stage) return false;
    if (Tutorial::m_bStoryTutorial) Tutorial::EndStory();
    // Counts down, so that an enemy that leaves the list when it is hit can't shift those still to
    // come. The damage equals the current health of each.
    for (int i = UnitMgr::GetEnemyCnt() - 1; i >= 0; --i)
        if (Ref<CUnit> enemy = UnitMgr::GetEnemyAt(i); enemy && enemy->m_UnitInfo)
            enemy->ApplyDamage(eDmgType::Dmg, enemy->m_nCurHealth);
    Report("OneKill", "To Next");
    return true;
}

bool Special(CHEAT_REQ_C_TO_S&, const std::string&) {
    if (!Stage::m_Stage) return false;
    ForEachAlly([](CUnitInfo& info) {
        info.data.nSpecial = Def::SPECIAL_MAX;
        // The last skill is the special one. Cooltime leaves out just this one, so the two
        // commands don't overlap.
        SKILL& special = info.aSkill.back();
        if (special.IsValid()) special.fCooltime = 0;
    });
    return false;
}

bool Cooltime(CHEAT_REQ_C_TO_S&, const std::string&) {
    Chatting::SendChattingMsg("Valcrest: test notice", eChatting::SystemAlram, 0);
    Cheat::m_bCoolTime = !Cheat::m_bCoolTime;
    Report("CoolTime", Cheat::m_bCoolTime ? "Enbale" : "Disable");
    // Only switching it on clears the running cooldowns. Switching it off leaves them as they are.
    if (Cheat::m_bCoolTime)
        ForEachAlly([](CUnitInfo& info) {
            // All but the last skill, which belongs to Special.
            for (SKILL& skill : std::span(info.aSkill).first(info.aSkill.size() - 1))
                if (skill.IsValid()) skill.fCooltime = 0;
        });
    return false;
}

bool Unbeatable(CHEAT_REQ_C_TO_S&, const std::string&) {
    Toggle(Cheat::m_bUnbetable, "Unbeatable");
    return false;
}

bool GameSpeed(CHEAT_REQ_C_TO_S&, const std::string& strText) {
    constexpr float Fast = 5;
    float fSpeed = 0;
    // Text that can't be read, or a number below 0, switches between the speeds: from 1 to 5, and
    // from anything else back to 1. A 0 is accepted and stops the clock.
    if (!ReadValue(strText, fSpeed) || fSpeed < 0) fSpeed = Clock::Scale() != 1 ? 1 : Fast;
    Clock::SetScale(fSpeed);
    Report("GameSpeed", ToText(fSpeed));
    return false;
}

// "0 13": in the first quarter, the player has been shown the first thirteen steps.
void SetTutorial(const std::string& strText) {
    constexpr std::int64_t LastStep = 64;
    List<std::string> parts = Split(Replace(strText, " ", "#"), '#');
    // Blanks in a row leave empty parts, so "0  13" would otherwise give three parts with the step
    // in the wrong place.
    std::erase(parts, "");
    if (parts.size() < 2)
        return CpDebug::Log("올바르지 않은 숫자 - (분기 튜토리얼인덱스)\n분기 튜토리얼인덱스\n ex)0 13");
    int nQuarter = 0;
    std::int64_t nStep = 0;
    if (!ReadValue(parts[0], nQuarter)) return CpDebug::Log(parts[0]);
    // From 1 to 64, which keeps the shift below between 0 and 63, the places of a 64-bit number.
    if (!ReadValue(parts[1], nStep) || nStep < 1 || nStep > LastStep) return CpDebug::Log(parts[1]);
    // Step 13 gives 1 << 12, or 4096. The stored flags become 4095, the twelve bits below it, and
    // 4096 itself is passed on. It is unsigned because for step 64 the subtraction would overflow
    // a signed number.
    std::uint64_t nBit = std::uint64_t(1) << (nStep - 1);
    User::data.nTutorialInfo = static_cast<std::int64_t>(nBit - 1);
    Tutorial::Cheat_SendTutorial(nQuarter, static_cast<std::int64_t>(nBit));
}

bool TutorialSteps(CHEAT_REQ_C_TO_S&, const std::string& strText) {
    // Done for both uses of the command, so that a step that locked the input can't keep it
    // locked.
    Tutorial::m_bLockInput = false;
    // Without text the command switches the skipping of tutorials. With text it sets the progress.
    if (strText.empty())
        Toggle(Cheat::m_bTutorialSkip, "Tutorial");
    else
        SetTutorial(strText);
    return false;
}

bool UpdateUnit(CHEAT_REQ_C_TO_S&, const std::string&) {
    Toggle(Cheat::m_bUpdateUnit, "UpdateUnit");
    return false;
}

bool ResetWanted(CHEAT_REQ_C_TO_S&, const std::string&) {
    // Set here and also requested, so the game shows the count without waiting for an answer.
    User::data.byWantedCnt = 2;
    return true;
}

bool MaxStageReward(CHEAT_REQ_C_TO_S& req, const std::string& strText) {
    // No number is needed here: text that can't be read counts as 1.
    if (!Number(req, strText)) req.nValue = 1;
    return true;
}

bool BattleArenaRank(CHEAT_REQ_C_TO_S&, const std::string&) {
    BattleArena::ArenaClassUp_Test(true);
    // Zeroes all three times of the free draws along with the arena test.
    User::data.tLastStoreFreeUnit = User::data.tLastStoreFreeItem = User::data.tLastStoreFreeCard = 0;
    return true;
}

bool TrialCntMax(CHEAT_REQ_C_TO_S&, const std::string&) {
    TRIAL_TOWER_DATA& tower = User::m_TrialTower;
    tower.byTrialtower_NCnt = tower.byTrialtower_HCnt = tower.byTrialtower_ECnt = Def::TRIAL_MAX_CNT;
    return true;
}

bool TrialClean(CHEAT_REQ_C_TO_S&, const std::string&) {
    TRIAL_TOWER_DATA& tower = User::m_TrialTower;
    tower.wTrialtower_normal = tower.wTrialtower_hard = tower.wTrialtower_extreme = 0;
    return true;
}

bool HallOfHeroReward(CHEAT_REQ_C_TO_S&, const std::string&) {
    User::m_HeroStone.wHeroStoneExp = 10;
    return true;
}

bool GuildCheat(CHEAT_REQ_C_TO_S&, const std::string&) {
    // An empty guild name means that the player is in no guild. He is told so, and nothing is
    // sent.
    if (!User::m_GuildInfo.m_szGuildName.Empty()) return true;
    MsgBox::Open(eMsgBoxType::OneButton, "길드 가입 하세요");
    return false;
}

bool GuildLv(CHEAT_REQ_C_TO_S& req, const std::string& strText) {
    if (!Number(req, strText)) return false;
    // The level changes here before the server has answered.
    Guild::m_Guild.nLv = req.nValue;
    return true;
}

bool TransferKey(CHEAT_REQ_C_TO_S&, const std::string&) {
    UserConfirm_Key::Show(true, UserConfirm_Key::eState::Button);
    return true;
}

// By eCheat
constexpr Command Commands[] = {
    ItemIndex,        // Item
    ItemIndex,        // ItemCntMax
    HeroIndex,        // Unit
    HeroIndex,        // UnitLvMax
    Number,           // Money
    CardIndex,        // Card
    Number,           // GP
    OpenStage,        // OpenStage
    OneKill,          // OneKill
    Special,          // Special
    Cooltime,         // Cooltime
    Unbeatable,       // Unbeatable
    GameSpeed,        // GameSpeed
    TutorialSteps,    // Tutorial
    UpdateUnit,       // UpdateUnit
    ResetWanted,      // ResetWanted
    MaxStageReward,   // MaxStageReward
    ItemIndex,        // Gift
    BattleArenaRank,  // BattleArenaRank
    ItemIndex,        // Essence
    ItemIndex,        // EssenceCntMax
    TrialCntMax,      // TrialCntMax
    TrialClean,       // TrialClean
    HallOfHeroReward, // HallOfHeroReward
    HeroIndex,        // Pet
    HeroIndex,        // PetLvMax
    GuildCheat,       // GuildCheat
    ItemIndex,        // Piece
    ItemIndex,        // PieceMax
    ItemIndex,        // Medal
    ItemIndex,        // MedalMax
    Number,           // HCoin
    SoulStoneIndex,   // SoulStone
    Send,             // VipUp
    Send,             // VipDown
    Number,           // AccountLv
    GuildLv,          // GuildLv
    TransferKey,      // UserConfirm
};
// The place in the list is the value of eCheat. This catches a missing or extra entry, but not two
// that are swapped, so a new command has to go in at the same place in both.
static_assert(std::size(Commands) == static_cast<std::size_t>(Cheat::eCheat::CNT));

}

void Cheat::Show(bool bShow) {
    // The member is emptied before the window goes, so that Toggle sees it as closed at once.
    if (!bShow) return Destroy(std::exchange(m_This, nullptr));
    // A second call while it is open would otherwise make another window and lose hold of the
    // first.
    if (m_This) return;
    m_This = ResourceMgr::Instantiate("UI", "Cheat", eLoadType::AssetBundle);
    // If the window couldn't be made, m_This stays null and the next Toggle tries again.
    if (!m_This) return;
    m_This->SetParent(UIMgr::UINormal());
    m_This->SetScale(1);
    m_This->SetPosition({0, 0, -640}); // above all windows
}

void Cheat::Toggle() { Show(!m_This); }

void Cheat::ProcCheat(int nValue) {
    // The window has to be open, since the text is read from it. The number is checked because it
    // indexes Commands.
    if (!m_This || nValue < 0 || nValue >= static_cast<int>(std::size(Commands))) return;
    std::string strText = m_This->Find("Input")->Get<InputField>()->Text();
    CHEAT_REQ_C_TO_S req;
    req.nType = nValue;
    // The text goes along unchanged, even where a command turns it into nValue.
    req.code = strText;
    // The command runs first, as it may still fill in the request or hold it back.
    if (Commands[nValue](req, strText)) Net::Send(req);
}
