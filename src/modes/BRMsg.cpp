/*
 * Shows short lines during a battle when somebody enters or leaves, one stack for the player's
 * side and one for the other. RecvBattleRoomMsg either brings a line in at once or, when the stack
 * is full, puts it in that side's queue. Update has to run regularly, since it retires lines whose
 * time is up and brings in the next from the queue. Both stacks are static, so Clear must empty
 * them between battles.
 */
#include "modes/BRMsg.h"

#include "core/Utility.h"
#include "core/debug/CpDebug.h"
#include "core/resources/ResourceMgr.h"
#include "data/tables/UnitTbl.h"
#include "platform/tasks/Clock.h"
#include "platform/ui/Picture.h"
#include "player/Forgets.h"
#include "ui/CpTweenCmd.h"
#include "ui/UIMgr.h"

namespace {

struct Kind {
    std::string_view strTemplate;
    Vec3 vFrom;
};
// The type of the message is used as the index, so the order has to follow eBRMsg, with an entry
// for each type below CNT.
constexpr Kind kinds[] = {
    // by eBRMsg
    {"BattleMsg_Friend_Enter", {-1024, 0, -5}},
    {"BattleMsg_Friend_Leave", {-1024, 0, -5}},
    {"BattleMsg_Enemy_Enter", {1024, 0, -5}},
};

struct MsgInfo {
    Ref<Object> obj;
    float fLife = 0; // in game time, until when it stands
};

// The lines of one side go from place to place: the first is where they come from, in the second stands the
// newest, and in the third the one before.
struct Side {
    // The sign of the y coordinate along which older lines move: with -1 they go to -150 and leave
    // for -720, with 1 to 150 and 720.
    float fAway;
    TimeBase time; // friends are seen to come while the game is paused, too
    std::deque<BRMSG_DATA> waiting = {};
    Array<MsgInfo, 3> aShow = {};
};
// The time base governs the movement alone. How long a line stands is counted in game time on both
// sides.
Side myTeam{-1, TimeBase::Real}, otherTeam{1, TimeBase::Game};

constexpr float StandsFor = 2;

}

class CpUI_BRMsg : public Component {
public:
    void Init(const BRMSG_DATA& data) {
        Row<CUnitData> hero = UnitTbl::GetData(data.wUnitIdx);
        // A unit without a table row still gets an icon, the fixed one named here.
        CpTweenCmd::Texture(icon, "UITexture_Icon_Unit", hero ? hero->IconCode : "Mordet000");
        Utility::SetTextWithFont(userName, ToText(data.szName), false);
        Show(userNameSide, userName);
        // A template without a damage label is complete at this point.
        if (!dmg) return;
        dmg->SetText(ToText(data.nDmg, "n0"));
        Show(dmgSide, dmg);
    }

    Ref<Picture> icon;
    Ref<Label> userName, userNameSide, dmg, dmgSide; // these are what is said of the name and the damage
    FIELDS(icon, userName, userNameSide, dmg, dmgSide)

private:
    static void Show(const Ref<Label>& side, const Ref<Label>& label) {
        if (side) Utility::SetLabelPos_Auto(Alignment::Left, label, side, -10);
    }
};
REGISTER(CpUI_BRMsg)

namespace {

Ref<Object> CreateMsgUI(const BRMSG_DATA& data) {
    const Kind& kind = kinds[data.byType];
    Ref<Object> line = ResourceMgr::Instantiate("UI", kind.strTemplate, eLoadType::AssetBundle);
    Ref<CpUI_BRMsg> msg = line ? line->Get<CpUI_BRMsg>() : nullptr;
    if (!msg) {
        CpDebug::Log("CpUI_BRMsg 없음");
        // The object was already created, so it has to be destroyed when it lacks the component.
        // The caller gets an empty reference.
        if (line) Destroy(line);
        return {};
    }
    msg->Init(data);
    line->SetParent(UIMgr::UINormal());
    line->SetPosition(kind.vFrom);
    return line;
}

void Move(const Ref<Object>& line, float fHeight, float fAlpha, TimeBase time) {
    CpTweenCmd::Position(line, 0.3f, {0, fHeight, -5}, 0, Curve::EaseIn, PlayStyle::Once, time);
    CpTweenCmd::Alpha(line, 0.2f, fAlpha, 0, Curve::EaseIn, PlayStyle::Once, time);
}

// Everybody one place on.
void MoveOn(Side& side) {
    // The places are emptied from the far end, because each line moves into the one just freed.
    // Starting with the new line would overwrite the one before it.
    MsgInfo &coming = side.aShow[0], &newest = side.aShow[1], &older = side.aShow[2];
    if (older.obj) {
        Move(older.obj, 720 * side.fAway, 0, side.time);
        // The line is no longer tracked after this, so its destruction is ordered now, a second
        // ahead, which leaves time for the move of 0.3 seconds.
        CpTweenCmd::Destroy(older.obj, 1, side.time);
    }
    if (newest.obj) Move(newest.obj, 150 * side.fAway, 1, side.time);
    older = std::exchange(newest, {});
    // There may be no new line, either because Update merely retires one or because it could not
    // be created. The others have moved on all the same.
    if (!coming.obj) return;
    Move(coming.obj, 0, 1, side.time);
    newest = std::exchange(coming, {});
    // A line that is pushed on gets longer to stand. If the new one lasts until 12, the one before
    // it lasts until 14.
    if (older.obj) older.fLife = newest.fLife + StandsFor;
}

void Bring(Side& side, const BRMSG_DATA& data) {
    side.aShow[0] = {CreateMsgUI(data), Clock::Time() + StandsFor};
    MoveOn(side);
}

void Update(Side& side, int nPlace) {
    const MsgInfo& line = side.aShow[nPlace];
    // Empty places and lines still within their time are left alone.
    if (!line.obj || line.fLife >= Clock::Time()) return;
    if (side.waiting.empty()) return MoveOn(side);
    BRMSG_DATA next = side.waiting.front();
    side.waiting.pop_front();
    // Bringing in the next line also moves the expired one along, so MoveOn isn't called
    // separately.
    Bring(side, next);
}

}

void BRMsg::RecvBattleRoomMsg(const BATTLE_ROOM_MSG_RES_S_TO_C& recv) {
    // Types from CNT upward are dropped here, since CreateMsgUI uses the type as an index without
    // a test of its own.
    if (recv.data.byType >= static_cast<int>(eBRMsg::CNT)) return;
    Side& side = recv.data.byType == static_cast<int>(eBRMsg::EnterOther) ? otherTeam : myTeam;
    // A taken third place means the stack is full, and another line would push the oldest out
    // before its time.
    if (side.aShow[2].obj)
        side.waiting.push_back(recv.data);
    else
        Bring(side, recv.data);
}

void BRMsg::Update() {
    // The leading colons call the function for a single place above, not this one.
    for (int i = 0; i < std::ssize(myTeam.aShow); ++i)
        for (Side* side : {&myTeam, &otherTeam}) ::Update(*side, i);
}

void BRMsg::Clear() {
    for (Side* side : {&myTeam, &otherTeam}) {
        side->waiting.clear();
        // The place is emptied in the same step in which its object is destroyed, so no reference
        // to a dead line is left for Update.
        for (MsgInfo& line : side->aShow) Destroy(std::exchange(line, {}).obj);
    }
}

static const Forgets forgets{BRMsg::Clear};
