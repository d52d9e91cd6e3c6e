/*
 * Runs the one talk box in its several uses: spoken lines, chapter titles, and a hand that points
 * at a place. Show and Show_Chapter go through OpenEmpty, which opens the box or takes the open
 * one and clears it, so both start from the same blank state. Show_Touch and Show_HelpMsg build on
 * the box that is already there and do nothing without one. What the current talk needs is kept in
 * this file's variables and not in the window, so it outlasts a box that fades. A line waits in
 * m_strTyping until OnUpdate or an earlier touch puts it on its label through Skip_Typing.
 */
#include "quests/CpUI_QuestMent.h"

#include "battle/Stage.h"
#include "battle/stage/Speed.h"
#include "core/Utility.h"
#include "core/resources/ResourceMgr.h"
#include "core/resources/SoundMgr.h"
#include "data/KW.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "quests/Quest.h"
#include "quests/Tutorial.h"
#include "store/Package.h"
#include "ui/CpTweenCmd.h"
#include "ui/MsgBox.h"

REGISTER(CpUI_QuestMent)

namespace {

using Speaker = CpUI_QuestMent::Speaker;

constexpr Vec2 WholeScreen{4000, 4000};

Ref<Asset> m_Res; // keeps the template loaded
// Clear leaves it alone, so it lasts from one talk to the next; -1 makes the very first line count
// as a change of side.
int m_nSide = -1; // of who spoke last: 0 left, 1 right
bool m_bQuest = false;
std::optional<std::string> m_strTyping; // what the next frame shows
std::optional<float> m_fChapterEnd;     // real time

CpUI_QuestMent& Box() { return *CpUI_QuestMent::m_This; }

// All that waits counts real time: the story's battle stands still while people talk.
void Fade(const TweenTarget& part, float fDuration, float fAlpha, float fDelay = 0,
          Curve curve = Curve::EaseOut, PlayStyle style = PlayStyle::Once) {
    CpTweenCmd::Alpha(part, fDuration, fAlpha, fDelay, curve, style, TimeBase::Real);
}
void ActivateLater(const TweenTarget& part, bool bActive, float fDelay) {
    CpTweenCmd::Active(CpUI_QuestMent::m_This, part, bActive, fDelay, TimeBase::Real);
}

void FadeAway() {
    if (!CpUI_QuestMent::m_This) return;
    Ref<Object> box = &Box().Owner();
    // Let go before the fade begins: a Show in the meantime finds no open box to reuse, and
    // OnUpdate of the fading one returns at once. The object itself goes 0.01 seconds after its
    // alpha has reached 0.
    CpUI_QuestMent::m_This = nullptr;
    WindowSteps::IgnoreTouches(box);
    Fade(box, 0.1f, 0);
    CpTweenCmd::Destroy(box, 0.11f, TimeBase::Real);
}

// Nothing of what was shown, or is still to come, is left.
void Clear() {
    CpUI_QuestMent& box = Box();
    // Goes first, so that a part which ActivateLater was still to switch doesn't change under the
    // new content.
    Destroy(Ref<Component>(box.Owner().Get<CpTweenCmd>()));
    for (const TweenTarget& part : std::initializer_list<TweenTarget>{
             box.m_goTalk, box.m_Touch, box.m_goArrow, box.m_goHelp, box.m_goChapter, box.m_goSkip})
        part->SetActive(false);
    // Show_Touch may have switched it off.
    box.m_goBG->SetActive(true);
    m_fChapterEnd = {};
    m_strTyping = {};
}

void SetTouch(eCmd command, Vec2 centre, Vec2 size) {
    CpCmd& touch = *Box().m_Touch;
    touch.SetCmd(command);
    touch.Owner().SetPosition({centre, touch.Owner().Position().z});
    touch.Owner().Get<Collider>()->SetSize({size, 0});
}

// The whole screen, but for one place.
void Darken(Vec2 centre, Vec2 size) {
    constexpr float Far = 2000;
    // The left and right shades run over the full height, those above and below only fill the gap
    // between them, so no two overlap and darken twice. For centre (100, 50) and size (200, 100)
    // the hole goes from (0, 0) to (200, 100): the left shade covers x from -2000 to 0, the right
    // one 200 to 2000, and the other two x from 0 to 200, above y 100 and below y 0.
    Vec2 from = centre - size / 2.0f, to = centre + size / 2.0f;
    const std::pair<Vec2, Vec2> parts[] = {{{-Far, -Far}, {from.x, Far}},
                                           {{to.x, -Far}, {Far, Far}},
                                           {{from.x, to.y}, {to.x, Far}},
                                           {{from.x, -Far}, {to.x, from.y}}};
    for (std::size_t i = 0; i < std::size(parts); ++i) {
        auto& [corner, opposite] = parts[i];
        Sprite& shade = *Box().m_aShade[i];
        shade.Owner().SetPosition(Vec3((corner + opposite) / 2.0f, 0));
        shade.SetWidth(opposite.x - corner.x);
        shade.SetHeight(opposite.y - corner.y);
    }
}
// An empty hole on the right edge: the left shade then reaches from -2000 to 2000, and the other
// three have no width.
void DarkenAll() { Darken({2000, 0}, Vec2(0)); }

// Lines

// The steward wears the colours of the player's kingdom, in all moods.
std::string PortraitOf(std::string_view strImage) {
    constexpr std::string_view Steward = "UITexture_UnitPortrait/Por_QuestNPC0";
    if (!strImage.starts_with(Steward)) return std::string(strImage);
    // What follows the prefix is kept behind the number of the kingdom: a rest of "_2" becomes
    // "Por_QuestNPC0_0_2" for kingdom 0 and "Por_QuestNPC0_1_2" for each other. The folder is
    // dropped, as SetPortrait passes it separately.
    std::string_view strMood = strImage.substr(Steward.size());
    return fmt::format("Por_QuestNPC0_{}{}", User::data.byKingdom == 0 ? 0 : 1, strMood);
}

void SetPortrait(const Speaker& speaker, std::string_view strImage, bool bOtherSide) {
    speaker.m_utPortrait->SetActive(!strImage.empty());
    if (strImage.empty()) return;
    CpTweenCmd::Texture(speaker.m_utPortrait, "UITexture_UnitPortrait", PortraitOf(strImage));
    // While the same side goes on talking the portrait just changes; only a change of speaker lets
    // it rise from 0.45 to full.
    if (!bOtherSide) return;
    FadeableOf(*speaker.m_utPortrait)->SetAlpha(0.45f);
    Fade(speaker.m_utPortrait, 0.22f, 1, 0, Curve::EaseIn);
}

std::string_view TextOf(std::string_view strKey) { return m_bQuest ? Q_KW::Get(strKey) : T_KW::Get(strKey); }

std::string LineOf(std::string_view strKey) {
    // Only tutorial texts of type 1 get the player's name filled in; quest texts are never asked
    // for their type.
    bool bNamesPlayer = !m_bQuest && T_KW::GetStrType(strKey) == 1;
    return bNamesPlayer ? Format(TextOf(strKey), User::data.chName) : std::string(TextOf(strKey));
}

void SetLine(const sQuestInfo& info) {
    // Stores the new side and compares it with the old one in a single step, so it must run just
    // once for a line.
    bool bOtherSide = info.nPos != std::exchange(m_nSide, info.nPos);
    Box().m_goNext->SetActive(false);
    Box().m_goTouchEfx->SetActive(false);
    for (int nSide = 0; nSide < std::ssize(Box().m_aSpeaker); ++nSide) {
        const Speaker& speaker = Box().m_aSpeaker[nSide];
        speaker.m_goPanel->SetActive(nSide == info.nPos);
        if (nSide != info.nPos) continue;
        SetPortrait(speaker, info.image, bOtherSide);
        Utility::SetTextWithFont(speaker.m_ulName, TextOf(info.name));
        speaker.m_ulLine->SetText("");
        // Set only when nPos is one of the two speakers. Skip_Typing relies on that: while a text
        // waits, m_nSide is a valid index.
        m_strTyping = LineOf(info.line);
    }
}

// Another line, the end, or what the quest brings.
void ShowWhatComesNext() {
    bool bQuestEnds = m_bQuest && CpUI_QuestMent::m_bLast &&
                      (Quest::m_CompleteQuest || Quest::m_StartQuest || Quest::m_LobbyQuest);
    Box().m_goNext->SetActive(!bQuestEnds);
    Box().m_goTouchEfx->SetActive(bQuestEnds);
    if (!bQuestEnds) return;
    // Claiming goes before starting if both are set. With m_LobbyQuest alone the touch keeps the
    // command it has.
    if (Quest::m_CompleteQuest)
        Box().m_Touch->SetCmd(eCmd::QU_RequestStoryQuest);
    else if (Quest::m_StartQuest)
        Box().m_Touch->SetCmd(eCmd::QU_StartQuestInfo);
    Fade(Box().m_goTouchEfx, 0.1f, 1, 0, Curve::Linear);
    // The delay of 0.12 seconds lets the fade-in of 0.1 seconds end before the pulsing begins.
    Fade(Box().m_goTouchEfx, 0.5f, 0, 0.12f, Curve::Linear, PlayStyle::PingPong);
}

}

Ref<CpUI_QuestMent> CpUI_QuestMent::OpenEmpty() {
    // Has to be read before Open, which sets m_This. Only a new box fades in; from line to line it
    // stands still.
    bool bNew = !m_This;
    if (!Open()) return {};
    if (bNew) {
        FadeableOf(m_This->Owner())->SetAlpha(0);
        Fade(m_This, 0.3f, 1);
    }
    Clear();
    return m_This;
}

void CpUI_QuestMent::Show(bool bShow, const sQuestInfo& info, bool bQuest) {
    if (!bShow) {
        // With no box open the flags below and the speed of the game stay as they are.
        if (!m_This) return;
        FadeAway();
        Tutorial::m_bStop = Package::m_bStandby = false;
        if (Tutorial::m_bStoryTutorial) Stage::ApplyGameSpeed();
        return;
    }
    if (!OpenEmpty()) return;
    m_bQuest = bQuest;
    DarkenAll();
    // Show_Touch may have faded the talk to 0; a tween of no length brings it back to full.
    TweenAlpha::Begin(m_This->m_goTalk, 0, 1);
    m_This->m_goTalk->SetActive(true);
    m_This->m_goSkip->SetActive(Tutorial::m_bStoryTutorial);
    SetTouch(bQuest ? eCmd::QU_OpenQuestMent : eCmd::ProcTutorial, Vec2(0), WholeScreen);
    m_This->m_Touch->SetActive(true);
    SetLine(info);
}

void CpUI_QuestMent::Close() {
    if (!m_This) return;
    m_bLast = false;
    Window::Close(true);
    Tutorial::m_bStop = Package::m_bStandby = false;
    // Comes last, when the box is gone and the flags are down, and only while there is a stage to
    // go on in.
    if (Tutorial::m_bStoryTutorial && Stage::m_Stage) Tutorial::GoOnWithStory();
}

bool CpUI_QuestMent::Skip_Typing() {
    if (!m_strTyping || !m_This) return false;
    // The exchange empties m_strTyping, so that a second call returns false and the caller can
    // tell a completed line from one that is already read.
    m_This->m_aSpeaker[m_nSide].m_ulLine->SetText(*std::exchange(m_strTyping, std::nullopt));
    ShowWhatComesNext();
    return true;
}

void CpUI_QuestMent::OnUpdate() {
    if (this != m_This.Get()) return; // it fades
    // The time isn't reset here: Clear drops it when something new is shown, and so does
    // Show_Touch. ProcTutorial can also close the box, which is why Skip_Typing looks at m_This
    // again.
    if (m_fChapterEnd && Clock::RealTime() > *m_fChapterEnd) Tutorial::ProcTutorial();
    Skip_Typing();
}

void CpUI_QuestMent::Show_Chapter(bool bShow, std::string_view strTitle, std::string_view strDesc) {
    constexpr float AfterTitle = 6, Length = 6.5f;
    if (!bShow) return FadeAway();
    if (!OpenEmpty()) return;
    m_bQuest = m_bLast = false;
    // Counted from now, the chapter is there after 1 second, its texts come in from 2.5 to 3.5 and
    // go from 4.5 to 5.5, a touch counts from 6, and at 6.5 OnUpdate goes on without one.
    m_fChapterEnd = Clock::RealTime() + Length;
    SoundMgr::PlayUIEffectSound("QuestEffect");
    DarkenAll();
    SetTouch(eCmd::ProcTutorial, Vec2(0), WholeScreen);
    ActivateLater(m_This->m_Touch, true, AfterTitle);
    ActivateLater(m_This->m_goChapter, true, 1);
    for (auto& [label, strKey] :
         {std::pair(m_This->m_ulTitle, strTitle), std::pair(m_This->m_ulDesc, strDesc)}) {
        Utility::SetTextWithFont(label, T_KW::Get(strKey));
        label->SetAlpha(0);
        Fade(label, 1, 1, 1.5f, Curve::EaseIn); // from the moment it is there
        Fade(label, 1, 0, 3.5f);
    }
}

// Pointing

// It touches the edge of the place, so that it hides nothing of it, and comes from the other side where there
// is no room for it.
static void PutHand(float fAngle, Vec2 place, Vec2 size) {
    constexpr float Length = 110;
    constexpr Vec2 Screen{640, 360};
    // A unit vector from the place towards the hand: angle 0 gives (0, 1), straight up, and 90
    // gives (-1, 0), to the left.
    Vec2 way{-std::sin(glm::radians(fAngle)), std::cos(glm::radians(fAngle))};
    // How far it is along that way to the side edges and to the upper or lower one; the nearer is
    // met first. For a size of (200, 100) at angle 0 this is (10000, 50), so 50. The 0.01 keeps a
    // way along an axis from dividing by zero.
    Vec2 toEdge = size / 2.0f / glm::max(glm::abs(way), Vec2(0.01f));
    float fDistance = std::min(toEdge.x, toEdge.y);
    Vec2 wrist = glm::abs(place + way * (fDistance + Length));
    // With the place at y 300 and a distance of 50, the wrist would be at 300 + 50 + 110 = 460,
    // beyond 360, so the hand turns to come from below. The distance still holds, as the place is
    // symmetric.
    if (wrist.x > Screen.x || wrist.y > Screen.y) fAngle += 180;
    CpUI_QuestMent& box = Box();
    box.m_goArrow->SetPosition({place, box.m_goArrow->Position().z});
    box.m_goArrow->SetAngles({0, 0, fAngle});
    box.m_goHand->SetY(fDistance);
    box.m_goArrow->SetActive(true);
}

void CpUI_QuestMent::Show_Touch(int nDir, Vec2 centre, Vec2 size, int nMsgBox, bool bBG) {
    constexpr float Angles[] = {30, 120}; // where the hand comes from; otherwise from above
    constexpr float HelpAbove = 190, HelpBelow = -290;
    if (!m_This) return;
    // From here on only the touch goes on, not the time.
    m_fChapterEnd = {};
    // The button's own position replaces the given centre, while the size remains the caller's.
    if (Ref<Object> button = MsgBox::Getbutton(static_cast<MsgBox::eButton>(nMsgBox)))
        centre = Vec2(m_This->Owner().ToLocal(button->WorldPosition()));
    SetTouch(eCmd::ProcTutorial, centre, size);
    m_This->m_Touch->SetActive(true);
    Darken(centre, size);
    m_This->m_goBG->SetActive(bBG);
    PutHand(nDir == 0 || nDir == 1 ? Angles[nDir] : 0, centre, size);
    // The help stands in the other half of the screen, away from the place that is pointed at.
    m_This->m_goHelp->SetY(centre.y < 0 ? HelpAbove : HelpBelow);
    Fade(m_This->m_goTalk, 0.2f, 0);
    ActivateLater(m_This->m_goTalk, false, 0.2f);
}

void CpUI_QuestMent::Show_HelpMsg(std::string_view strMsg) {
    constexpr Vec2 Margin{110, 44};
    if (!m_This) return;
    m_This->m_goHelp->SetActive(true);
    m_This->m_ulHelp->SetText(strMsg);
    // Read after SetText, as the background follows the size of the new text: 300 wide gives 410.
    m_This->m_usHelp->SetWidth(static_cast<float>(m_This->m_ulHelp->Width()) + Margin.x);
    m_This->m_usHelp->SetHeight(static_cast<float>(m_This->m_ulHelp->Height()) + Margin.y);
    FadeableOf(*m_This->m_goHelp)->SetAlpha(0);
    Fade(m_This->m_goHelp, 0.2f, 1, 0.01f, Curve::EaseIn);
}

void CpUI_QuestMent::LoadRes() { m_Res = ResourceMgr::Load("UI", Plan.strTemplate, eLoadType::AssetBundle); }
void CpUI_QuestMent::ReleaseRes() { m_Res = nullptr; }
