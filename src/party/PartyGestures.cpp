/*
 * Moves the places of the party window under the player's fingers and turns a drop into a change
 * of m_TempParty. A drag notes who was held, and its end compares that with who is there now
 * before it changes anything. Dropped near another hero's home, two places change; otherwise the
 * place springs back to its own. m_aSlot and the members of the current party share their indices,
 * so both have to be swapped together.
 */
#include "heroes/CpUI_UnitSlot.h"
#include "party/CpUI_Party.h"
#include "party/CpUI_Party_Friend_Item.h"
#include "party/CpUI_Party_PartyMember_Item.h"
#include "party/EditParty.h"
#include "player/Possessions.h"
#include "ui/CpTweenCmd.h"

// How the places of the party follow the fingers, and what becomes of who is dropped.

namespace {

constexpr int Pet = static_cast<int>(ePartyPos::Pet);

// By what a place is larger or smaller than it is drawn.
struct Scales {
    // At rest, at the height of the short pulse, and at the moment somebody pops in.
    float home, grown, popped;
};
constexpr Scales HeroScales{0.85f, 0.95f, 1.2f}, PetScales{0.6f, 0.65f, 0.9f};
const Scales& ScalesOf(int nPos) { return nPos == Pet ? PetScales : HeroScales; }

enum class eLayer { Home = 4, Dragged = 5 };
void SetLayer(const Object& member, eLayer layer) {
    if (Ref<Panel> panel = member.Get<Panel>()) panel->SetNumber(static_cast<int>(layer));
}

// Takes x and y from the home but a fixed depth, so places at rest lie in one plane.
Vec3 HomeOf(const CpUI_Party& window, int nPos) {
    constexpr float Depth = -10;
    Vec3 home = window.m_aSlotPos[nPos]->Owner().Position();
    return {home.x, home.y, Depth};
}

// Can be called at any time, for the spring starts from wherever the place is just now.
void GoHome(const CpUI_Party& window, int nPos) {
    constexpr float Strength = 10;
    Ref<Object> member = &window.m_aSlot[nPos]->Owner();
    SetLayer(*member, eLayer::Home);
    CpTweenCmd::Scale(member, 0.1f, Vec3(ScalesOf(nPos).home));
    SpringPosition::Begin(member, HomeOf(window, nPos), Strength);
}

// The drag has to belong to one of m_aSlot; for anything else the result is one past the last
// index.
int PlaceOf(const CpUI_Party& window, const CpDrag& drag) {
    auto isIt = [&](auto& slot) { return &slot->Owner() == &drag.Owner(); };
    return static_cast<int>(std::ranges::find_if(window.m_aSlot, isIt) - window.m_aSlot.begin());
}

// The party's index belongs to it, because the same serial may stand at the same place of two
// parties.
std::pair<int, std::int64_t> WhoIsAt(int nPos) {
    return {Party::m_TempParty.m_byCurPartyIdx, Party::m_TempParty.CurParty()->m_aMember[nPos]->serial};
}

// Within the rectangle around all homes.
bool IsInParty(const CpUI_Party& window, const Vec3& place) {
    // Starts with the limits the wrong way round, so the first home sets both. Homes at x 0 and
    // 200, each 100 wide at scale 1, give -50 to 250; a point exactly on the edge is outside.
    Vec2 low(std::numeric_limits<float>::max()), high(std::numeric_limits<float>::lowest());
    for (const Ref<Sprite>& home : window.m_aSlotPos) {
        Vec2 half = Vec2(home->Width(), home->Height()) * Vec2(home->Owner().Scale()) / 2.0f;
        low = glm::min(low, Vec2(home->Owner().Position()) - half);
        high = glm::max(high, Vec2(home->Owner().Position()) + half);
    }
    return glm::all(glm::greaterThan(Vec2(place), low)) && glm::all(glm::lessThan(Vec2(place), high));
}

// Gives a place even for a point far away, so callers have to ask IsInParty as well.
int NearestHome(const CpUI_Party& window, const Vec3& worldPlace) {
    auto distance = [&](const Ref<Sprite>& home) {
        return glm::distance(Vec2(home->Owner().WorldPosition()), Vec2(worldPlace));
    };
    return static_cast<int>(std::ranges::min_element(window.m_aSlotPos, {}, distance) -
                            window.m_aSlotPos.begin());
}

}

void CpUI_Party::onPartyMemberDragStart(CpDrag& drag) {
    SetLayer(drag.Owner(), eLayer::Dragged);
    CpTweenCmd::Scale(&drag.Owner(), 0.1f, Vec3(1.2f));
    int nPos = PlaceOf(*this, drag);
    // Noted at the start, so the end of the drag can tell whether the place still holds the same
    // one.
    m_aSlot[nPos]->m_Held = WhoIsAt(nPos);
}

void CpUI_Party::onPartyMemberDragFinished(CpDrag& drag) {
    // The finger may still be down when the window closes, or goes with its scene.
    if (!m_This) return;
    // A hidden window changes no party any more, but its places still have to return for the next
    // time.
    if (!IsShow()) return SettleSlots();
    const Object& dropped = drag.Owner();
    int nPos = PlaceOf(*this, drag);
    int nParty = Party::m_TempParty.m_byCurPartyIdx;
    const auto& member = *Party::m_TempParty.CurParty()->m_aMember[nPos];
    // Another finger may have put somebody else there, or have chosen another party.
    bool bTaken = (member.IsValid() || member.bFriend) && m_aSlot[nPos]->m_Held == WhoIsAt(nPos);

    int nTarget = NearestHome(*this, dropped.WorldPosition());
    bool bInside = IsInParty(*this, dropped.Position());
    // The pet's place takes part in no swap, neither as the start nor as the target.
    if (bTaken && bInside && nPos != Pet && nTarget != Pet && nTarget != nPos) {
        // After a drag from 0 to 2, the dragged object is m_aSlot[2] and the displaced one
        // m_aSlot[0]. The two GoHome calls then send each of them to its new home.
        std::swap(m_aSlot[nPos], m_aSlot[nTarget]);
        Party::SwapMembers(nPos, nTarget);
        GoHome(*this, nTarget);
    }
    GoHome(*this, nPos);
    if (!bTaken || bInside) return;
    if (member.bFriend) Party::InitPartyFriend();
    Party::RemoveMember(nParty, nPos);
}

void CpUI_Party::SettleSlots() {
    for (int i = 0; i < std::ssize(m_aSlot); ++i) GoHome(*this, i);
}

void CpUI_Party::PlaySlots() {
    for (int i = 0; i < std::ssize(m_aSlot); ++i) {
        CpTweenCmd::Scale(m_aSlot[i], 0.09f, Vec3(ScalesOf(i).grown), 0, Curve::EaseIn);
        // Its delay of 0.1 lets the growth, which takes 0.09, end first: a hero goes to 0.95 and
        // back to 0.85.
        CpTweenCmd::Scale(m_aSlot[i], 0.2f, Vec3(ScalesOf(i).home), 0.1f, Curve::EaseOut);
    }
}

void CpUI_Party::PopSlot(int nPos) {
    Ref<Object> member = &m_aSlot[nPos]->Owner();
    // A spring still running would go on moving the place after it has been set down.
    SpringPosition::End(member);
    member->SetPosition(HomeOf(*this, nPos));
    member->SetScale(ScalesOf(nPos).popped);
    CpTweenCmd::Scale(member, 0.1f, Vec3(ScalesOf(nPos).home));
}

void CpUI_Party::SelectFriend(int nIdx) {
    for (int i = 0; i < std::ssize(m_aFriendListItem); ++i)
        m_aFriendListItem[i]->UpdateUI_Select(nIdx >= 0 && m_CpUIList_Friend->GetDataIdx(i) == nIdx);
}

void CpUI_Party::Select_Unit(int nListIdx, bool bShow) { m_aUnit[nListIdx]->m_select->SetActive(bShow); }

void CpUI_Party::UnitListPosReset() {
    m_CpUIList_Unit->ShowFromStart(ListState == eListState::Pet ? User::GetPetCnt() : User::GetUnitCnt());
}
