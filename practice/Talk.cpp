/*
 * Supplies chatter for the channel and the guild, and news, from fixed lists in English, Korean
 * and German. The caller keeps a running turn, and the list starts over when the turn passes its
 * end. Nothing is stored between calls, so the same turn picks the same line each time.
 */
#include "practice/Talk.h"

#include "practice/Line.h"

namespace {

// Several conversations.
constexpr Line channel[] = {
    {"Hello! Good to see you.", "안녕하세요! 반가워요.", "Hallo! Schön, dich zu sehen."},
    {"Where do I get a pet?", "펫은 어디서 얻나요?", "Wo bekomme ich ein Tier?"},
    {"At the store's pet draw!", "상점의 펫 소환에서요!", "Bei der Tierziehung im Laden!"},
    {"Oh, I've got an owl!", "와, 부엉이가 나왔어요!", "Oh, ich habe eine Eule!"},

    {"Has anybody beaten the Goblin King yet?", "고블린 왕 잡은 사람 있어요?",
     "Hat schon jemand den Goblinkönig besiegt?"},
    {"Twice. Bring somebody who heals!", "두 번이요. 치유하는 영웅을 데려가세요!",
     "Zweimal. Nimm jemanden mit, der heilt!"},
    {"And leave the fire heroes at home.", "불 속성 영웅은 두고 가세요.", "Und lass die Feuerhelden daheim."},
    {"Thanks, that did it!", "고마워요, 덕분에 이겼어요!", "Danke, so ging es!"},

    {"Floor 40 of the tower is too hard for me.", "시련의 탑 40층이 너무 어려워요.",
     "Ebene 40 des Turms ist mir zu schwer."},
    {"Are your cards any good?", "카드는 좋은 걸 쓰고 있어요?", "Taugen deine Karten etwas?"},
    {"I've got cards?", "저한테 카드가 있어요?", "Ich habe Karten?"},
    {"There's your answer.", "그게 이유네요.", "Da hast du deine Antwort."},
    {"Put them into your weapons. It's worth it.", "무기에 끼워 보세요. 확실히 달라져요.",
     "Steck sie in deine Waffen. Es lohnt sich."},

    {"Looking for a fifth for tonight's raid.", "오늘 밤 레이드 한 명 구해요.",
     "Wir suchen noch wen für den Raid heute Abend."},
    {"I'm in. Eight o'clock?", "저요. 여덟 시?", "Ich bin dabei. Um acht?"},
    {"Eight is fine. Bring soup!", "여덟 시 좋아요. 수프 가져와요!", "Acht ist gut. Bring Suppe mit!"},
    {"There is always soup.", "수프는 늘 있죠.", "Suppe gibt es immer."},

    {"Who leads your party?", "파티 리더 누구예요?", "Wer führt deine Gruppe an?"},
    {"Keld. He's the only one who listens.", "켈드요. 말을 듣는 건 걔뿐이에요.",
     "Keld. Er hört als Einziger zu."},
    {"Mine charges ahead and complains later.", "제 리더는 먼저 뛰어들고 나중에 투덜대요.",
     "Meiner stürmt los und beschwert sich danach."},

    {"I've fed the wrong slime.", "엉뚱한 슬라임을 먹였어요.", "Ich habe den falschen Schleim verfüttert."},
    {"We all have, once.", "다들 한 번쯤은 그래요.", "Das ist uns allen mal passiert."},
    {"Lock those you like. That helps.", "아끼는 건 잠가 두세요.",
     "Sperr die, an denen du hängst. Das hilft."},

    {"Good night, everybody!", "다들 잘 자요!", "Gute Nacht zusammen!"},
    {"One more stage, then I'll go, too.", "한 판만 더 하고 저도 갈게요.",
     "Noch ein Kampf, dann gehe ich auch."},
    {"That's what you said an hour ago.", "한 시간 전에도 그랬잖아요.",
     "Das hast du vor einer Stunde auch gesagt."},
    {"It was a long stage.", "긴 스테이지였어요.", "Es war ein langer Kampf."},
};
// The list has 27 lines, so turn 27 reads the first one again. As 27 is a multiple of Speakers,
// somebody chosen by the turn modulo Speakers meets the same lines in each round. With one line
// more, the second round would hand everybody's words to somebody else, so lines have to be added
// or removed in multiples of Speakers.
static_assert(std::size(channel) % Talk::Speakers == 0, "each has his own lines, also the second time");

// Questions and their answers stand next to each other, so a new line between them would tear a
// conversation apart and move the later lines to other speakers.
constexpr Line guild[] = {
    {"Has everybody checked in today?", "다들 오늘 출석했어요?", "Haben sich heute alle gemeldet?"},
    {"Just now!", "방금 했어요!", "Gerade eben!"},
    {"Our raid boss is nearly down.", "길드 보스 거의 다 잡았어요.", "Unser Raidboss wankt schon."},
    {"I still have an entry. On my way.", "입장 한 번 남았어요. 갑니다.",
     "Ich darf noch einmal. Bin unterwegs."},
    {"Who took the last flag? That was brilliant!", "마지막 깃발 누가 땄어요? 최고였어요!",
     "Wer hat die letzte Fahne geholt? Großartig!"},
    {"Pure luck. And a good friend.", "운이 좋았죠. 친구 덕분이고요.", "Reines Glück. Und ein guter Freund."},
    {"I'll be away until Thursday.", "목요일까지 못 들어와요.", "Ich bin bis Donnerstag weg."},
    {"We'll keep the lamp lit.", "등불은 저희가 지킬게요.", "Wir lassen das Licht an."},
    {"Is there soup in Velmora?", "벨모라에도 수프가 있나요?", "Gibt es in Velmora Suppe?"},
};
// The same rule for the nine lines of the guild: turn 9 begins again with the first speaker.
static_assert(std::size(guild) % Talk::Speakers == 0);

// Nobody in particular says these, so their number is free. With two, even turns read the first
// and odd ones the second.
constexpr Line news[] = {
    {"Fridays are lantern nights!", "금요일은 등불의 밤입니다!", "Freitags ist Laternennacht!"},
    {"A warm hearth to all who came today.", "오늘 찾아와 주신 모든 분께 따뜻한 화로를!",
     "Allen, die heute da waren, einen warmen Herd!"},
};

// The remainder keeps the index inside the list, however far the turn has counted: in the channel,
// turn 30 reads the line at 30 % 27 = 3, the one about the owl. A list can't be empty, as its size
// is the divisor.
std::string_view Read(std::span<const Line> lines, std::size_t turn) { return lines[turn % lines.size()]; }

}

std::string_view Talk::InChannel(std::size_t turn) { return Read(channel, turn); }
std::string_view Talk::InGuild(std::size_t turn) { return Read(guild, turn); }
std::string_view Talk::News(std::size_t turn) { return Read(news, turn); }
