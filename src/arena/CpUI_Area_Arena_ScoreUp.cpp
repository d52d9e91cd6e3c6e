/*
 * Lets a developer type an amount of GP, raise it by buttons and send it to the server as arena
 * score. The commands work on the open window through m_This; the server's answer comes back to
 * RecvIncreaseArenaScoreRes, which reports it and opens the board.
 */
#include "arena/BattleArena.h"
#include "arena/CpUI_Area_BattleArena.h"
#include "core/debug/CpDebug.h"
#include "net/Net.h"
#include "net/protocol/NetResult.h"
#include "platform/ui/InputField.h"
#include "player/User.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// For developers: turns the player's GP into score in the arena.

class CpUI_Area_Arena_ScoreUp : public Window<CpUI_Area_Arena_ScoreUp> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "ArenaScore", .vPos{0, 0, -100}};
    using Window::Close;
    using Window::Open;

    // None for what is no number.
    std::optional<int> Score() const {
        int nScore = 0;
        return ReadValue(m_Input->Text(), nScore) ? std::optional(nScore) : std::nullopt;
    }

    Ref<InputField> m_Input;
    FIELDS(m_Input)
};
REGISTER(CpUI_Area_Arena_ScoreUp)

using ScoreUp = CpUI_Area_Arena_ScoreUp;

void Cmd_BA_OpenScore(int nValue) {
    if (nValue == 0) return ScoreUp::Close();
    ScoreUp::Open();
}

void Cmd_BA_IncreaseBattleArenaScoreMacro(int nValue) {
    if (!ScoreUp::m_This) return;
    // Text that is no number counts as 0, so a step of 100 gives 100. The sum is taken in 64 bits
    // and cut to the largest int: 2147483600 and 100 become 2147483647 instead of overflowing.
    std::int64_t nScore = std::int64_t(ScoreUp::m_This->Score().value_or(0)) + nValue;
    ScoreUp::m_This->m_Input->SetText(
        ToText(std::min<std::int64_t>(nScore, std::numeric_limits<int>::max())));
}

void Cmd_BA_IncreaseBattleArenaScore() {
    // A closed window and unreadable text both end as nullopt and get the same notice as a
    // negative number.
    std::optional<int> score = ScoreUp::m_This ? ScoreUp::m_This->Score() : std::nullopt;
    if (!score || *score < 0) return MsgBox::Notice(" [Test] 올바르지않은 정보");
    if (*score == 0) return MsgBox::Notice(" [Test] Gp를 입력하세요.");
    if (User::data.nGp < *score) return MsgBox::Notice(" [Test] Gp가 부족합니다.");
    INCREASE_BATTLE_ARENA_SCORE_REQ_C_TO_S req;
    req.nArenaScore = *score;
    Net::SendOnce(req);
    // Emptied without waiting for the answer, so a second press meets the notice for 0 and does
    // not send the amount again.
    ScoreUp::m_This->m_Input->SetText("0");
}

void BattleArena::RecvIncreaseArenaScoreRes(const INCREASE_BATTLE_ARENA_SCORE_RES_S_TO_C& recv) {
    CpDebug::Log(fmt::format("AreaMap::RecvIncreaseArenaScoreRes{}", recv.nResult));
    if (recv.nResult == NET_RESULT::RES_WRONG_GP_VALUE) return MsgBox::Notice(" [Test] Gp가 부족합니다.");
    if (recv.nResult != NET_RESULT::RES_SUCCESS)
        return MsgBox::Notice(fmt::format(" [Test] 기여도 올리기 실패{}", recv.nResult));
    MsgBox::Notice(" [Test] 기여도 올리기 성공");
    CpUI_Area_BattleArena::Show(true, CpUI_Area_BattleArena::eBattleArenaUIState::MyRank);
}
