/*
 * Answers the four requests about the guild board: reading it, writing, deleting and changing the
 * notice. Reading first switches to the board of the player's present guild and then adds what
 * other members would have written since the newest post. Writing and deleting work on the board
 * that is loaded, so a read has to come before them. These three send the whole board back, while
 * the notice belongs to the membership record and is sent alone.
 */
#include "core/Def.h"
#include "data/tables/SlangTbl.h"
#include "practice/Pages.h"
#include "practice/People.h"
#include "practice/answers/Guild.h"

// The board of the player's guild. Others write on it, too, while nobody looks.

namespace {

using enum NET_RESULT;

struct Board {
    // Compared with the number of the player's guild to see whether the posts must be swapped.
    I64 guild;                     // whose it is
    List<GUILDBOARD_DATA_S> posts; // the newest first
    List<LeftBehind<GUILDBOARD_DATA_S>> leftPosts;
    FIELDS(guild, posts, leftPosts)
};
Kept<Board> board;

// Each guild has its own.
void GoToBoard() {
    I64 guild = membership->guild.nSeq;
    if (board->guild == guild) return;
    // The exchange hands over the old number while the new one is already set, so the posts are
    // filed under the guild they came from. Going from guild 5 to 8 files them under 5 and takes
    // back those under 8. Filing comes first because the next line overwrites the list.
    LeaveBehind(board->posts, std::exchange(board->guild, guild), board->leftPosts);
    board->posts = FindAgain(board->leftPosts, guild);
}

// Puts the post in front, so callers must pin in order of time or the list is no longer sorted.
// Level and grade are copied as they are now and don't follow the writer's later promotions.
void Pin(const GUILD_MEMBER_DATA_S& writer, const Text<40>& text, std::int64_t time) {
    People::WasHere(ToText(writer.szName), time);
    board->posts.insert(board->posts.begin(), {.szName = writer.szName,
                                               .szContents = text,
                                               .byLv = writer.byLv,
                                               .nGrade = writer.nGrade,
                                               .tLogTime = I64(time)});
    // One post comes in and at most one, the oldest, goes out.
    if (board->posts.size() > Def::GUILD_BOARD_CONTENT_CNT) board->posts.pop_back();
}

// Somebody comes by every few hours.
void LetOthersWrite() {
    constexpr Line Lines[] = {
        {"Skorrath is grumpy today. Bring water!", "오늘 스코라스 기분이 안 좋아요. 물 챙겨요!",
         "Skorrath ist mürrisch. Bringt Wasser!"},
        {"Who has an owl to spare?", "부엉이 남는 분 있어요?", "Wer hat eine Eule übrig?"},
        {"Thanks for the helper yesterday!", "어제 도와줘서 고마워요!", "Danke für die Hilfe gestern!"},
        {"I've found the door with the roots.", "뿌리로 덮인 문을 찾았어요.",
         "Ich habe die Tür mit den Wurzeln."},
        {"오늘 레이드 같이 가요!"},
        {"Away until Thursday. Guard my soup.", "목요일까지 없어요. 제 수프 지켜 줘요.",
         "Bis Donnerstag weg. Hütet meine Suppe."},
        {"New here. Hello!", "새로 왔어요. 안녕하세요!", "Neu hier. Hallo!"},
        {"Don't feed the giant.", "거인에게 먹이 주지 마세요.", "Den Riesen bitte nicht füttern."},
    };
    // An empty board is treated as if its last post were 25 hours old, which gives five posts: 20,
    // 15, 10, 5 and 0 hours ago.
    constexpr int Pause = 5 * Hour, AtFirst = 5;
    GoToBoard();
    List<const GUILD_MEMBER_DATA_S*> others;
    for (const GUILD_MEMBER_DATA_S& member : membership->members)
        if (People::Find(ToText(member.szName))) others.push_back(&member);
    // Without this the remainder by others.size() below would divide by zero.
    if (others.empty()) return;
    std::int64_t last = board->posts.empty() ? Now() - AtFirst * Pause : board->posts[0].tLogTime;
    // The pause counts from the newest post, whoever wrote it: after one 12 hours old, posts
    // follow at 7 and 2 hours ago. The maximum keeps a long absence from adding more than five.
    for (std::int64_t time = std::max(last, Now() - AtFirst * Pause) + Pause; time <= Now(); time += Pause) {
        // Posts a pause apart have successive turns, so writers and lines both rotate. With three
        // others, turn 10 takes others[1] and Lines[2].
        auto turn = static_cast<std::size_t>(time / Pause);
        Pin(*others[turn % others.size()], Text<40>(Lines[turn % std::size(Lines)]), time);
    }
}

template <class Reply> Reply Tell(NET_RESULT result) {
    Reply res{{I32(result)}};
    Fill(res.aGuildBoardData, board->posts);
    return res;
}

GUILD_BOARD_WRITE_RES_S_TO_C Write(const GUILD_BOARD_WRITE_REQ_C_TO_S& req) {
    GUILD_MEMBER_DATA_S* writer = membership->Player();
    if (!writer || req.szContents.Empty() || SlangTbl::IsBanned(ToText(req.szContents)))
        return Refused<GUILD_BOARD_WRITE_RES_S_TO_C>(RES_GUILD_BOARD_WRITE_FAILED);
    Pin(*writer, req.szContents, Now());
    return Tell<GUILD_BOARD_WRITE_RES_S_TO_C>(RES_GUILD_BOARD_WRITE_SUCCESS);
}

// His own posts, all for the master, and for a vice-master those whose grade number was at least
// that of a new member when they were written.
bool MayDelete(const GUILDBOARD_DATA_S& post) {
    GUILD_MEMBER_DATA_S* member = membership->Player();
    if (!member) return false;
    return post.szName == member->szName || membership->IsMaster() ||
           (membership->MayManage() && post.nGrade >= I32(eGuildGrade::eGD_NewMember));
}

GUILD_BOARD_DELETE_RES_S_TO_C Delete(const GUILD_BOARD_DELETE_REQ_C_TO_S& req) {
    // A post has no number of its own, so writer and time identify it. A count of zero means
    // either that there is no such post or that the player may not delete it.
    auto count = std::erase_if(board->posts, [&](const GUILDBOARD_DATA_S& post) {
        return post.szName == req.szName && post.tLogTime == req.tLogTime && MayDelete(post);
    });
    if (count == 0) return Refused<GUILD_BOARD_DELETE_RES_S_TO_C>(RES_GUILD_BOARD_DELETE_FAILED);
    return Tell<GUILD_BOARD_DELETE_RES_S_TO_C>(RES_GUILD_BOARD_DELETE_SUCCESS);
}

GUILD_BOARD_NOTICE_RES_S_TO_C ChangeNotice(const GUILD_BOARD_NOTICE_REQ_C_TO_S& req) {
    // The right left from handing over is used up by this one request, even if the notice is then
    // refused for a banned word.
    bool isHandingOver = std::exchange(membership->hasHandedOver, false);
    if ((!membership->IsMaster() && !isHandingOver) || SlangTbl::IsBanned(ToText(req.szNotice)))
        return Refused<GUILD_BOARD_NOTICE_RES_S_TO_C>(RES_GUILD_BOARD_NOTICE_FAILED);
    membership->guild.szBoardNotice = req.szNotice;
    return {{I32(RES_GUILD_BOARD_NOTICE_SUCCESS)}, req.szNotice};
}

}

static const Answers answers{
    [](const GUILD_BOARD_INFO_REQ_C_TO_S&) {
        if (!membership->Player()) return Refused<GUILD_BOARD_INFO_RES_S_TO_C>(RES_GUILD_BOARD_INFO_FAILED);
        LetOthersWrite();
        return Tell<GUILD_BOARD_INFO_RES_S_TO_C>(RES_GUILD_BOARD_INFO_SUCCESS);
    },
    [](const GUILD_BOARD_WRITE_REQ_C_TO_S& req) { return Write(req); },
    [](const GUILD_BOARD_DELETE_REQ_C_TO_S& req) { return Delete(req); },
    [](const GUILD_BOARD_NOTICE_REQ_C_TO_S& req) { return ChangeNotice(req); },
};
