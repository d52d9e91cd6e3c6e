/*
 * Fills one row of the battle list from a room: who summoned, which boss, and how the battle
 * stands. The time that remains is looked at first; only when there is none does the state of the
 * room tell a victory from any other end.
 */
#include "modes/CpUI_HallOfHeroesList_Item.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "modes/BattleRecord.h"
#include "platform/base/Date.h"
#include "player/User.h"
#include "ui/Figures.h"
#include "ui/TimeAgo.h"

REGISTER(CpUI_HallOfHeroesList_Item)

namespace {

// Its end isn't known.
std::string HowLongAgo(std::int64_t nSummoned) {
    // A copy, so that the other users of the usual texts keep their own wording for seconds.
    AgoTexts texts = UsualAgoTexts;
    texts.strSeconds = "STR_MESSAGE_27_37";
    return Format(KW::Get("STR_HOH_SUMMONED"), SecondsAgo(nSummoned, texts));
}

// Each part is padded to two digits: 3725 seconds put 01, 02 and 05 into the text.
std::string HowLongStill(std::int64_t nSeconds) {
    Duration time(static_cast<double>(nSeconds));
    auto digits = [](int nPart) { return fmt::format("{:02}", nPart); };
    return "[ff0000]" +
           Format(KW::Get("STR_HOH_08"), digits(time.hours), digits(time.minutes), digits(time.seconds));
}

}

void CpUI_HallOfHeroesList_Item::UpdateUI(const CBattleRoomData& room) {
    const BATTLE_ROOM_DATA& data = room.m_BattleRoomData;
    Utility::SetTextWithFont(m_ulUserName, ToText(data.szCreater), false);
    if (room.m_BossTbl) {
        m_ItemIcon->UpdateData(ItemTbl::GetData(data.wItemIdx));
        m_ulTargetName->SetText(room.m_BossTbl->aName[CurLanguage]);
        m_ulTargetLevel->SetText(AtLevel(int(data.wBaseLv)));
    }
    std::int64_t nRemaining = BattleRecord::RemainingTime(data);
    // The countdown and the battle button go by the time alone, the reward button by the victory
    // alone, so neither rules out the other.
    bool bOpen = nRemaining > 0, bWon = data.byState == static_cast<int>(eBRState::Win);
    m_ulDate->SetText(bOpen  ? HowLongStill(nRemaining)
                      : bWon ? HowLongAgo(User::SecondsBetween(data.tCreate, User::ServerTime()))
                             : std::string(KW::Get("HT_OPTION_9_47")));
    m_BtnCmd->Owner().Get<Sprite>()->SetPicture(bOpen ? "Button" : "ButtonBlue");
    m_BtnText->SetText(KW::Get(bOpen ? "HT_BATTLE_5_7" : "HT_BATTLE_5_8"));
    m_RewardCmd->SetActive(bWon);
}
