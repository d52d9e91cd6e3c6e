/*
 * Shows how a match against other players ended. Victory and defeat share ShowWayOn, which sets
 * the exit from a table by kind of match. A victory first clears its texts and flags, because each
 * kind fills only some of them, and then shows a rank, flags or a plain line. Its rank panel comes
 * on after a delay, and the later steps are queued on that panel.
 */
#include "rewards/result/Match.h"

#include "battle/CpUI_BattleOption.h"
#include "battle/stage/SetMatch.h"
#include "core/Utility.h"
#include "core/resources/SoundMgr.h"
#include "data/KW.h"
#include "player/User.h"
#include "rewards/CpUI_Reward.h"
#include "rewards/result/Result.h"
#include "ui/CpTweenCmd.h"
#include "ui/PlaceInRow.h"
#include "ui/commands/CpCmd.h"

REGISTER(CpUI_MatchVictory)
REGISTER(CpUI_MatchDefeat)

namespace {

// Where each kind of match leads. Those without statistics also take a touch anywhere.
struct WayOn {
    eCmd command;
    Array<int, 2> aValue{};
    bool bStatistics = false;
};
constexpr int BattleList = 4, RealTimeRaidTab = 11;
// Indexed by the value of eMatch, so the rows must keep the order of that enum.
constexpr WayOn waysOn[] = {
    {eCmd::ToBattleArena, {}, true},
    {eCmd::GD_Enter_War, {}, true},
    {eCmd::SC_ButtonCombine, {BattleList, 0}},
    {eCmd::OpenRaidInfo, {RealTimeRaidTab, 0}},
};

constexpr float RankAfter = 2.3f;

}

void CpUI_MatchResult::ShowWayOn(eMatch match) {
    const auto& [command, aValue, bStatistics] = waysOn[static_cast<std::size_t>(match)];
    m_goMenu->SetActive(bStatistics);
    Ref<CpCmd> exit = m_goExit->Get<CpCmd>();
    exit->SetCmd(command);
    std::ranges::copy(aValue, exit->Value.begin());
    if (!bStatistics) CpUI_Reward::m_This->m_upTouchScreen->Show(command, {aValue[0], aValue[1]}, 1);
}

void CpUI_MatchVictory::UpdateUI(eMatch match) {
    CpUI_BattleOption::Show(false, true);
    Result::ShowTitle(m_utTitle, "Img_BattleWin");
    Result::PlayVictory();
    SoundMgr::PlayUIEffectSound("BArenaWin");
    ShowWayOn(match);
    for (const Ref<Label>& label : {m_ulArenaResult, m_ulDescription, m_ulNewRank, m_ulArrow_New, m_ulOldRank,
                                    m_ulCompare, m_ulArrow_Compare, m_ulBracket})
        label->SetText("");
    for (const Ref<Sprite>& flag : m_usFlag) flag->SetActive(false);
    m_goArenaCompare->SetActive(false);
    m_goArenaRank->SetActive(false);
    // Queued on the window, since the panel itself is still switched off.
    CpTweenCmd::Active(&Owner(), m_goArenaRank, true, RankAfter);
    switch (match) {
    case eMatch::BattleArena: return ShowRank();
    case eMatch::GuildWar: return ShowFlags();
    default: Utility::SetTextWithFont(m_ulDescription, KW::Get("STR_HINTHEROARENA02"));
    }
}

void CpUI_MatchVictory::ShowRank() {
    Utility::SetTextWithFont(m_ulArenaResult, KW::Get("STR_BA_RANKRESULT"));
    int nOld = User::BattleArenaData.nOldRanking, nNew = User::BattleArenaData.nRanking;
    // A smaller number is the better rank. Without a climb, which includes an old rank of 0, only
    // the present rank is shown, in the middle.
    if (nOld > nNew) return ShowClimb(nOld, nNew);
    m_ulNewRank->SetText(ToText(nNew, "n0"));
    m_ulNewRank->Owner().SetX(static_cast<float>(m_ulNewRank->Width()) / 2);
}

// The rank runs up to the new one, and then it is said how many places that are.
void CpUI_MatchVictory::ShowClimb(int nOld, int nNew) {
    // The last step comes at 0.2 + 0.04 * 40 = 1.8 seconds, just before the comparison at 1.9.
    constexpr int Steps = 40;
    constexpr float Begin = 0.2f, Step = 0.04f, CompareAfter = 1.9f;
    constexpr Color Black{0, 0, 0, 1};
    int nPlaces = nOld - nNew;
    m_ulCompare->SetText(fmt::format("[FABA00]{})", ToText(nPlaces, "n0")));
    m_ulArrow_Compare->SetText("[76EC00]▲");
    m_ulBracket->SetText("[FABA00](");
    m_ulArrow_New->SetText("[FABA00]▶");
    m_ulOldRank->SetText(ToText(nOld, "n0"));
    // It starts with the old rank, so the line is laid out for that width; the new one never has
    // more digits.
    m_ulNewRank->SetText(ToText(nOld, "n0"));
    for (int i = 0; i < Steps; ++i) {
        // From 100 to 20 the steps read 100, 98, 96 and so on. The formula would end at 100 - 78 =
        // 22, so the last step takes the new rank itself. The product is made in 64 bits, as it
        // could overflow an int.
        int nRank = i == Steps - 1 ? nNew : nOld - static_cast<int>(std::int64_t(nPlaces) * i / Steps);
        CpTweenCmd::Label(m_ulNewRank, ToText(nRank, "n0"), Black, Begin + Step * static_cast<float>(i + 1));
    }
    // Two lines, each written from its right end.
    float x = m_ulCompare->Owner().Position().x;
    // Puts a label to the left of the next one and returns its position, so that calls can be
    // nested from right to left. With the right end at 300, a width of 60 and a gap of 10, it
    // lands at 230. The widths come from the texts, which must be set before.
    auto PutBefore = [](const Ref<Label>& label, float fRight, const Ref<Label>& next, float fGap) {
        label->Owner().SetX(fRight - static_cast<float>(next->Width()) - fGap);
        return label->Owner().Position().x;
    };
    PutBefore(m_ulBracket, PutBefore(m_ulArrow_Compare, x, m_ulCompare, 4), m_ulArrow_Compare, 4);
    PutBefore(m_ulOldRank, PutBefore(m_ulArrow_New, x, m_ulNewRank, 10), m_ulArrow_New, 10);

    // It appears half as large again and quickly shrinks to its proper size.
    m_goArenaCompare->SetScale({1.5f, 1.5f, 1});
    CpTweenCmd::Active(m_goArenaRank, m_goArenaCompare, true, CompareAfter);
    CpTweenCmd::Scale(m_goArenaCompare, 0.08f, Vec3(1), 0, Curve::EaseIn);
}

// As many as the guild was better by, around the middle.
void CpUI_MatchVictory::ShowFlags() {
    constexpr float Unfurl = 0.3f, Pitch = 150, Staff = 10;
    constexpr std::string_view shown[] = {"", " + ", "++ ", "+++"};
    Utility::SetTextWithFont(m_ulArenaResult, KW::Get("STR_GUILDWAR13"));
    int nBetter = Stage::m_SetMatch.nAllyWinSetCnt - Stage::m_SetMatch.nEnemyWinSetCnt;
    // Keeps the index within the patterns: a lead of none or of more than three sets shows no
    // flags.
    if (nBetter < 1 || nBetter >= std::ssize(shown)) return;
    for (int i = 0, nth = 0; i < std::ssize(m_usFlag); ++i) {
        // Each character of the pattern stands for one flag: a lead of one uses the middle flag, a
        // lead of two the first two. nth counts only those in use, so they are spaced by their own
        // number.
        if (shown[nBetter][i] != '+') continue;
        m_usFlag[i]->Owner().SetX(Staff + PlaceInRow(nth++, nBetter, Pitch));
        CpTweenCmd::Active(m_goArenaRank, m_usFlag[i], true, Unfurl);
    }
}

// Has no rank or flags to show, so the title, the sound and the way on are enough.
void CpUI_MatchDefeat::UpdateUI(eMatch match) {
    CpUI_BattleOption::Show(false, true);
    Result::ShowTitle(m_utTitle, "Img_BattleLose");
    Result::PlayDefeat();
    ShowWayOn(match);
}
