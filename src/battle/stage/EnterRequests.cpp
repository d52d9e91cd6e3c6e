/*
 * Asks the server to let the party into a battle and acts on its reply. The entry functions choose
 * m_Stage, fill a request and pass it to Send, which remembers the stage in m_Asked and starts the
 * wait with Await. RecvEnterStageRes compares the reply with m_Asked, because m_Stage may have
 * changed while the request was under way. It changes to the battle scene only if the same stage
 * is still chosen and TakeAnswer agrees. A battle room has a reply of its own, which builds a new
 * stage from the server's values.
 */
#include "arena/CpUI_BattleArena_Preview.h"
#include "battle/PerfectClear.h"
#include "battle/Statistics.h"
#include "battle/stage/Camera.h"
#include "battle/stage/Defense.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/stage/Replies.h"
#include "battle/stage/Requests.h"
#include "battle/stage/SetMatch.h"
#include "battle/stage/Speed.h"
#include "battle/stage/Stamina.h"
#include "core/debug/CpDebug.h"
#include "data/tables/EndlessDungeonTbl.h"
#include "guild/CpUI_Guild_War_Preview.h"
#include "guild/Guild.h"
#include "modes/BattleRecord.h"
#include "modes/DefenseDungeon.h"
#include "modes/EndlessDungeon.h"
#include "modes/Labyrinth.h"
#include "modes/Raid.h"
#include "modes/TrialTower.h"
#include "modes/WantedSys.h"
#include "net/Ask.h"
#include "net/protocol/NetResult.h"
#include "net/protocol/Note.h"
#include "party/EditParty.h"
#include "player/Forgets.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "scenes/SceneMgr.h"
#include "social/CpUI_GiftNoteBox.h"
#include "ui/CSBox.h"
#include "ui/MsgBox.h"
#include "ui/News.h"
#include "world/CpUI_WorldMap.h"
#include "world/WorldMap.h"

// The way into a battle.

namespace {

using namespace Stage;

// The place in the current area; none outside.
Shared<CStage> StageAt(int nValue) {
    // nValue is a position in the area's table, not in aStage. The code found there picks the
    // stage, so the two lists needn't have the same order or length.
    if (!User::CurArea || !User::CurArea->tbl) return {};
    const auto& codes = User::CurArea->tbl->StageCode;
    if (nValue < 0 || nValue >= std::ssize(codes)) return {};
    const List<Shared<CStage>>& stages = User::CurArea->aStage;
    auto stage = std::ranges::find_if(stages, [&](auto& other) { return other->code == codes[nValue]; });
    return stage == stages.end() ? nullptr : *stage;
}

// Some kinds of stage have been chosen in a window of their own.
void ChooseStage(int nValue) {
    switch (StageType()) {
    case eStageType::EventDungeon:
    case eStageType::GuildRaid:
    case eStageType::DefenseDungeon:
    case eStageType::RealTimeRaid:
    case eStageType::Labyrinth: return;
    default: break;
    }
    Shared<CStage> stage = StageAt(nValue);
    if (!stage) return;
    // For the trial tower m_Stage stays as it is, even when the index leads to a stage.
    if (StageType() != eStageType::TrialTower) m_Stage = stage;
}

bool HasFriend(eStageType type) {
    constexpr eStageType with[] = {eStageType::Normal, eStageType::Labyrinth,    eStageType::Raid,
                                   eStageType::Wanted, eStageType::HallOfHeroes, eStageType::EventDungeon};
    return std::ranges::find(with, type) != std::end(with);
}

// Three things must hold before a friend is named: the kind of stage allows one, his unit is
// valid, and the current party has a place marked bFriend without a valid unit of its own.
// Otherwise the friend's fields of the request are left untouched.
void AddFriend(ENTER_STAGE_REQ_C_TO_S& req) {
    if (!HasFriend(StageType())) return Party::InitPartyFriend();
    if (!User::PartyFriendUnit || !User::PartyFriendUnit->IsValid()) return;
    // Of the kinds that allow a friend, only the raid looks in a party list of its own.
    eParty type = StageType() == eStageType::Raid ? eParty::Raid : eParty::Normal;
    Shared<CPartyInfo::CParty> party = User::aParty[type] ? User::aParty[type]->CurParty() : nullptr;
    if (!party) return;
    bool bComesAlong =
        std::ranges::any_of(party->m_aMember, [](const Own<CPartyInfo::CParty::CMember>& member) {
            return member->bFriend && !(member->unit() && member->unit()->IsValid());
        });
    if (!bComesAlong) return;
    req.szFriendName = User::PartyFriendID;
    req.byFriendReward = 1;
}

// What the last request is about, and the date of the note that a revenge uses up.
Shared<CStage> m_Asked;
std::optional<std::int64_t> m_tRevenge;
const Forgets forgets{[] { m_Asked = nullptr; }};

// False means that nothing was sent, and then neither m_Asked nor the running wait has changed.
bool Send(const ENTER_STAGE_REQ_C_TO_S& req) {
    if (!Net::SendOnce(req)) return false;
    Party::BeginEntry();
    m_Asked = m_Stage;
    // A date left from an earlier revenge must not delete a note when this fight begins.
    // EnterWanted_CounterAttack sets its own date after Send has returned.
    m_tRevenge.reset();
    Await(eAnswer::Fight, MessageOf<ENTER_STAGE_RES_S_TO_C>());
    return true;
}

ENTER_STAGE_REQ_C_TO_S RequestForStage() {
    ENTER_STAGE_REQ_C_TO_S req;
    req.wStageIdx = m_Stage->tbl->wIdx;
    req.byStageType = static_cast<std::uint8_t>(m_Stage->tbl->StageType);
    return req;
}

// False where the tables lack what the stage needs.
bool AddExtras(ENTER_STAGE_REQ_C_TO_S& req) {
    // Some cases don't just fill the request but already change shared battle state, and that
    // isn't undone if Send fails afterwards.
    switch (StageType()) {
    case eStageType::Labyrinth:
        req.byLabyrinthArea = static_cast<std::uint8_t>(Labyrinth::m_nCurDungeonType);
        req.byLabyrinthFloor = static_cast<std::uint8_t>(Labyrinth::m_nCurFloor);
        return true;
    case eStageType::Wanted:
        if (WantedSys::m_WantedTbl) req.wWantedIdx = static_cast<std::uint16_t>(WantedSys::m_WantedTbl->nIdx);
        return true;
    case eStageType::BattleArena:
    case eStageType::GuildWar:
        if (m_SetMatch.Enemy) req.szTargetUserName = m_SetMatch.Enemy->strName;
        // The number of sets to win is 0 while the request is out. MakeReady makes it 3 when the
        // server has agreed.
        ResetSetMatch(0);
        Statistics::Init();
        return true;
    case eStageType::DefenseDungeon:
        DefenseDungeon::InitDefenseSkillCoolTime();
        m_vDefenseCameraSet = Vec3(0);
        // The one case that can fail. SendEnterStage then stops before anything is sent.
        return InitRegenPoint();
    default: return true;
    }
}

bool IsBagFull() {
    if (User::GetEmptyItemSlotCnt() != 0 || MsgBox::bShow()) return false;
    MsgBox::Notice(KW::Get("STR_MESSAGE_27_30"));
    return true;
}

// The reply

void MarkEntered(CStage& stage) {
    stage.bUnlock = true;
    if (stage.type == CStage::eType::New) stage.type = CStage::eType::Default;
}

// The first party that has anybody goes in; false when there is none.
bool SendFirstParty(eParty type, int& rCurrPartyIdx) {
    constexpr int Nobody = 255;
    // The reference leads into the raid or the endless dungeon, so their index is written even on
    // failure, and may then hold 255.
    rCurrPartyIdx = Party::GetFirstPartyIdx(type);
    if (rCurrPartyIdx == Nobody || !User::aParty[type]) {
        MsgBox::Open(eMsgBoxType::Dev, fmt::format("Call by DC - CurrIdx = {}", rCurrPartyIdx), "[BUG]");
        return false;
    }
    User::aParty[type]->m_byCurPartyIdx = static_cast<std::uint8_t>(rCurrPartyIdx);
    return true;
}

// The entries that are left, also for who doesn't wait any more.
void TakeNumbers(eStageType type, const ENTER_STAGE_RES_S_TO_C& recv) {
    // Taken whatever the kind of stage, while the counts below belong to one kind each.
    User::data.byWantedCnt = recv.byWantedCnt;
    switch (type) {
    case eStageType::Raid: User::data.byRaidCnt = recv.byRaidCnt; return;
    case eStageType::TrialTower:
        User::m_TrialTower.byTrialtower_NCnt = recv.byTrialNCnt;
        User::m_TrialTower.byTrialtower_HCnt = recv.byTrialHCnt;
        User::m_TrialTower.byTrialtower_ECnt = recv.byTrialECnt;
        return;
    case eStageType::GuildRaid:
        // Without an entry for the player in the guild there is nowhere to put the count.
        // MakeReady asks for the same entry and then refuses the guild raid.
        if (Shared<GUILD_MEMBER_DATA> member = Guild::GetMyGuildInfo())
            member->byRaidCnt = recv.byGuildRaidCnt;
        return;
    default: return;
    }
}

// False when there is nobody to go in.
bool MakeReady() {
    switch (StageType()) {
    case eStageType::Normal:
        WorldMap::Save_UserAreaIdx();
        WorldMap::Save_LastPlayStage(m_Stage->tbl->wIdx);
        return true;
    case eStageType::Raid: return SendFirstParty(eParty::Raid, Raid::m_byCurrPartyIdx);
    case eStageType::EndlessDungeon:
        return SendFirstParty(eParty::EndlessDungeon, EndlessDungeon::m_byCurrPartyIdx);
    case eStageType::BattleArena:
    case eStageType::GuildWar: ResetSetMatch(3); return true;
    case eStageType::GuildRaid: return static_cast<bool>(Guild::GetMyGuildInfo());
    default: return true;
    }
}

// The guild's boss of yesterday is gone, and the way leads to today's.
void TellWhatIsMissing(const Shared<CStage>& stage) {
    // stage is null when no request is remembered. That case, other kinds of stage and a player
    // who no longer waits get the plain news instead of a box.
    bool bNewDay = stage && stage->tbl->StageType == eStageType::GuildRaid;
    if (!bNewDay || !Net::IsAwaited()) return News::Tell(KW::Get("STR_MESSAGE_30"));
    MsgBox::Open(eMsgBoxType::OneButton, KW::Get("STR_GUILDRAID_MSG06"), "default", eCmd::GD_Enter_Raid);
}

}

namespace Stage {

void ResetSetMatch(int nWinNeedSetCnt) {
    // Members not named here go back to their defaults, nCurSet among them. The old Enemy is read
    // before the assignment replaces the whole.
    m_SetMatch = {.Enemy = m_SetMatch.Enemy, .nWinNeedSetCnt = nWinNeedSetCnt};
}

bool SendEnterStage(int nValue) {
    ChooseStage(nValue);
    // ChooseStage has left the tower's stage alone, so the check is about the floor that was
    // chosen earlier.
    if (StageType() == eStageType::TrialTower && !TrialTower::TrialEnterCheck(m_Stage->tbl)) {
        MsgBox::Notice(KW::Get("STR_MSG_TRIALTOWER02"));
        return false;
    }
    return SendEnterStage();
}

// Sends for whatever m_Stage holds, so the stage must be chosen first. BattleRoomClear waits until
// the request is out, and a failed attempt leaves the room as it was.
bool SendEnterStage() {
    if (!m_Stage || !m_Stage->tbl) {
        CpDebug::Log("오류");
        return false;
    }
    ENTER_STAGE_REQ_C_TO_S req = RequestForStage();
    req.UnitSerial = Party::m_UnitPrevSerial;
    if (!AddExtras(req)) return false;
    AddFriend(req);
    if (!Send(req)) return false;
    BattleRoomClear();
    return true;
}

void EnterEndlessDungeon(int idx) {
    if (IsBagFull()) return;
    Row<CStageData> floor = EndlessDungeonTbl::GetData(static_cast<std::uint16_t>(idx));
    if (!floor) return CpDebug::Log(fmt::format("EndlessDungeonTbl: {}", idx));
    // The floor isn't looked up in an area. A new stage is made around the table row, and the area
    // is set separately because BeginExploring takes the music from it.
    m_Stage = Shared<CStage>::Make();
    m_Stage->tbl = floor;
    User::CurArea = User::GetArea("Area00011");
    SendEnterStage();
}

bool EnterRaid(std::string_view strArea) {
    if (IsBagFull()) return false;
    Shared<CArea> area = User::GetArea(strArea);
    // All checks come before CurArea and m_Stage are written, so an unknown or empty area changes
    // neither. The area's first stage stands for the raid.
    if (!area || area->aStage.empty() || !area->aStage[0]->tbl) {
        CpDebug::Log(fmt::format("EnterRaid: {}", strArea));
        return false;
    }
    User::CurArea = area;
    m_Stage = area->aStage[0];
    m_nMobIdx = 0;
    CpDebug::Log("ENTER_STAGE_REQ_C_TO_S");
    // Goes straight to Send, so the request has the stage's index and kind, but neither a friend
    // nor the unit serials.
    return Send(RequestForStage());
}

bool EnterRealTimeRaid() { return m_Stage && SendEnterStage(); }

void EnterKingdomWar(std::string_view) { CSBox::Open(""); }
void EnterKingdomWarRaid(std::string_view) { CSBox::Open(""); }

void EnterWanted_CounterAttack(int nNoteIndex) {
    Shared<CNote> note = CpUI_GiftNoteBox::NoteAt(nNoteIndex);
    Row<CStageData> tbl = StageTbl::GetData(RevengeStage);
    // A missing note, a note of another kind or a missing table row ends it here, before m_Stage
    // or the party is touched.
    if (!note || note->etype != eNoteType::Wanted || !tbl) return;
    m_Stage = Shared<CStage>::Make();
    m_Stage->tbl = tbl;
    m_Stage->code = tbl->Code;
    m_nMobIdx = 0;
    Party::SaveFor(eParty::Normal);
    ENTER_STAGE_REQ_C_TO_S req = RequestForStage();
    req.szTargetUserName = note->strSender;
    // Must follow Send, which clears the date. The note itself is deleted in RecvEnterStageRes
    // once the server has let him in, so a refused revenge keeps its note.
    if (Send(req)) m_tRevenge = note->date;
}

bool ProcEnterStage(int nValue) {
    CpUI_WorldMap::m_bStageToggle = false;
    CpUI_WorldMap::UpdateUI_ToggleLvMenu();
    // An index that leads nowhere keeps the stage chosen before, and m_bBlock with it.
    if (Shared<CStage> stage = StageAt(nValue)) {
        m_Stage = stage;
        CpUI_WorldMap::m_bBlock = !stage->bUnlock;
    }
    if (!m_Stage || !m_Stage->tbl) {
        CpDebug::Log("오류");
        return false;
    }
    // Without a maximum reward the info window opens and that counts as success. With one, the bag
    // is checked first and then the reward is asked for.
    if (!m_Stage->HasMaxReward()) {
        UIMgr::Show(eUI::World, CpUI_WorldMap::eUISubState::StageInfo);
        return true;
    }
    if (!Party::CheckInvenForStageMaxReward(m_Stage->tbl)) return false;
    return SendStageLvMaxRewardReq();
}

void TakeRefusedEntry() {
    TakeRefusal();
    SetAutoReplayFalse();
}

void RecvEnterStageRes(const ENTER_STAGE_RES_S_TO_C& recv) {
    // Closes what Send has begun with BeginEntry, on every path, refused or not.
    Party::EndEntry();
    // Emptied while it is read, so a second acceptance of the same request finds no stage and is
    // only logged.
    Shared<CStage> stage = std::exchange(m_Asked, nullptr);
    // Comes before the stages are compared, so this refusal is handled even if no stage is
    // remembered.
    if (recv.nResult == NET_RESULT::RES_DONT_HAVE_LICENSE) {
        TakeRefusedEntry();
        return TellWhatIsMissing(stage);
    }
    if (!stage || recv.wStageIdx != stage->tbl->wIdx)
        return CpDebug::Log(fmt::format("RecvEnterStageRes: {}", int(recv.wStageIdx)));
    if (recv.nResult != 0) { // too little stamina
        // Both are read before TakeRefusal, which can end the wait and lead to the lobby. The
        // offer opens after that.
        bool bOffers = Net::IsAwaited() && !HasStaminaFor(*stage->tbl);
        TakeRefusal();
        if (bOffers) OfferStaminaFor(*stage->tbl);
        return;
    }
    if (m_tRevenge) {
        DELETE_NOTE_REQ_C_TO_S used;
        used.tTime = *std::exchange(m_tRevenge, {});
        Net::Send(used);
    }
    Net::DropKept(MessageOf<BATTLE_REWARD_RES_S_TO_C>()); // it would judge this fight
    MarkEntered(*stage);
    TakeNumbers(stage->tbl->StageType, recv);
    // Compared by table row, because the same stage may meanwhile be held in another object. What
    // stands above counts even for a player who has turned elsewhere. If he has, TakeAnswer isn't
    // called, and a wait for something newer goes on.
    bool bStillChosen = m_Stage && m_Stage->tbl == stage->tbl;
    if (!bStillChosen || !TakeAnswer()) return;

    // The row is the same, but the object may not be: MarkEntered has changed the one that was
    // asked about.
    m_Stage = stage;
    if (!MakeReady()) return GiveUpStage();
    TakeAllyInfo(recv);
    Party::m_TempUnitSerial = recv.UnitSerial;
    SceneMgr::ChangeScene(eScene::Battle, eUI::Battle, false, 0);
    m_EndlessDungeonClock.Reset();
    m_GuildRaidClock.Reset();
    m_nAccmulateGoldInStage = 0;
    // A copy, so it stays the same even if the total changes during the fight.
    m_nRecordToBeat = User::EndlessDungeon.nTotal_Record_Floor;
    ResetAccuDamage();
    CpUI_Guild_War_Preview::Show(false);
    CpUI_BattleArena_Preview::Show(false, -1);
    PerfectClear::Init();
}

void RecvEnterBattleRoomRes(const ENTER_BATTLE_ROOM_RES_S_TO_C& recv) {
    Party::EndEntry();
    Row<CStageData> tbl = StageTbl::GetData(recv.wStageIdx);
    if (!tbl) return CpDebug::Log("Stage is Null");
    Net::DropKept(MessageOf<BATTLE_REWARD_RES_S_TO_C>()); // it would judge this fight, too
    if (!TakeAnswer()) return;
    // The old stage has to be marked before the next line replaces it.
    if (m_Stage) MarkEntered(*m_Stage);
    // The new stage has only what the table row and the reply give it: the level, the step and the
    // mobs come from the server, so the fight goes on where the room stands.
    m_Stage = Shared<CStage>::Make();
    m_Stage->tbl = tbl;
    m_nMobIdx = recv.byMobIdx;
    m_Stage->SetLevel(recv.byStageLv);
    m_Stage->SetCurProcCnt(recv.wCurrStepCnt);
    TakeAllyInfo(recv);
    m_aMobGenInfo = recv.aMobGenInfo;
    TakeBattleRoom(recv.Serial);
    BattleRecord::m_nAccumDmg = 0;
    SceneMgr::ChangeScene(eScene::Battle, eUI::Battle, false, 0);
}

}
