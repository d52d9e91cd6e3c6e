/*
 * Moves a panel's object by finger, wheel, bar or spring. MoveBy takes a way in the units of the
 * panel's parent and tells the bars; WayBack turns distances in the panel's own space into such a
 * way. Bounds are reckoned from m_content, so Refresh has to run after the content has changed and
 * before they matter. A finger builds up momentum while it is down, and after its release OnUpdate
 * spends that until it fades or the content leaves its bounds.
 */
#include "platform/ui/ScrollView.h"

#include "platform/anim/Spring.h"

REGISTER(ScrollView)

namespace {

// How fast content that was let go comes to rest.
constexpr float Friction = 6;
// How soon it takes on the speed of a finger.
constexpr float Grip = 40;
constexpr float SlowestMomentum = 5;
constexpr float WheelStep = 80;

}

void ScrollView::SetBars(const Ref<ScrollBar>& horizontal, const Ref<ScrollBar>& vertical) {
    // Cleared before the new ones are set, since OnCreated hands over the same bars again. A bar
    // that was replaced must no longer move the content.
    for (const Ref<ScrollBar>& old : {m_horizontalBar, m_verticalBar}) {
        if (!old) continue;
        old->onMoved = nullptr;
        old->onDragFinished = nullptr;
    }
    ListenTo(m_horizontalBar = horizontal, 0);
    ListenTo(m_verticalBar = vertical, 1);
    TellBars();
}

void ScrollView::ListenTo(const Ref<ScrollBar>& bar, int axis) {
    if (!bar) return;
    Ref<ScrollView> self = this;
    bar->onMoved = [self, axis](float begin) {
        // With 1000 units of content, 300 of them above the view, and a begin of 0.5, less is 300
        // - 500 = -200: the content goes up by 200 at scale 1.
        Vec2 less(0);
        less[axis] = self->Before()[axis] - begin * Vec2(self->m_content.width, self->m_content.height)[axis];
        self->StopSpring();
        self->MoveBy(self->WayBack(less));
    };
    bar->onDragFinished = [self] {
        if (self && self->onDragFinished) self->onDragFinished();
    };
}

void ScrollView::ResetToStart() {
    StopSpring();
    Refresh();
    MoveBy(WayBack(Before()));
}

void ScrollView::GoToEnd() {
    StopSpring();
    Refresh();
    MoveBy(WayBack(Before() - MostBefore()));
}

bool ScrollView::ShowsEnd() const {
    // Being up to a unit short still counts as the end. An axis that doesn't scroll has 0 on both
    // sides and so passes.
    constexpr float Rounding = 1;
    return glm::all(glm::greaterThan(Before() + Rounding, MostBefore()));
}

void ScrollView::MoveBy(const Vec2& way) {
    Shown().MoveContent(Owner().Position() + Vec3(way, 0));
    TellBars();
}

void ScrollView::PullBack(bool atOnce) {
    Vec2 way = WayBack(OutOfBounds());
    // Returns before StopSpring, so that momentum within bounds goes on.
    if (way == Vec2(0)) return;
    StopSpring();
    if (atOnce)
        MoveBy(way);
    else
        SpringPanel::Begin(&Owner(), Owner().Position() + Vec3(way, 0));
}

void ScrollView::StopSpring() {
    m_momentum = Vec2(0);
    SpringPosition::End(&Owner());
}

// A speed that fades at the rate Friction covers speed / Friction in all: 600 units a second still
// go 100 units. Bounds aren't considered.
Vec2 ScrollView::WayToRest() const { return m_momentum / Friction; }

void ScrollView::Refresh() {
    // y grows upwards, so the room below moves the lower edge down, while the room above only adds
    // height.
    Rect widgets = AreaOfWidgetsBelow(Owner());
    m_content = {widgets.x - m_roomBefore.x, widgets.y - m_roomAfter.y,
                 widgets.width + m_roomBefore.x + m_roomAfter.x,
                 widgets.height + m_roomBefore.y + m_roomAfter.y};
    TellBars();
}

void ScrollView::SetRoomAround(Vec2 before, Vec2 after) {
    m_roomBefore = before;
    m_roomAfter = after;
}

void ScrollView::OnCreated() { SetBars(m_horizontalBar, m_verticalBar); }

void ScrollView::OnFirstFrame() {
    Owner().GetOrAdd<Collider>(); // the gaps between the rows drag it, too
    // Also tells the bars again: a bar without its collider ignored what SetBars told it in
    // OnCreated.
    Refresh();
}

void ScrollView::OnDisabled() { m_momentum = m_wayInFrame = Vec2(0); }

void ScrollView::OnUpdate() {
    if (Owner().Position() != m_toldAt) TellBars(); // a spring moves it
    // While the finger is down OnDrag moves the content; here only its speed is taken.
    if (m_finger) return TakeMomentum();
    if (m_momentum == Vec2(0)) return;
    Vec3 momentum(m_momentum, 0);
    Vec2 way = SpringToRest(momentum, Friction, Clock::RealDelta());
    m_momentum = glm::length(momentum) > SlowestMomentum ? Vec2(momentum) : Vec2(0);
    MoveBy(way);
    // PullBack also ends the momentum, or it would push against the spring in the next frames.
    if (OutOfBounds() != Vec2(0)) PullBack(!m_elastic);
}

// A finger that rests before it goes up leaves the content where it is.
void ScrollView::TakeMomentum() {
    float seconds = std::max(Clock::RealDelta(), 0.001f);
    // The way is used up here, so a frame without a drag counts as speed 0 and the momentum sinks.
    // 10 units in 0.02 seconds make 500 a second.
    Vec3 speed(std::exchange(m_wayInFrame, Vec2(0)) / seconds, 0);
    m_momentum = SpringTowards(Vec3(m_momentum, 0), speed, Grip, seconds);
}

void ScrollView::OnPress(const TouchInfo& touch) {
    Touch::ClickOnlyInPlace();
    // The first finger keeps the content until it goes up; others are ignored.
    if (m_finger) return;
    m_finger = touch.finger;
    m_waySincePress = Vec2(0);
    StopSpring();
    Refresh();
}

void ScrollView::OnDrag(const TouchInfo& touch) {
    if (m_finger != touch.finger) return;
    Vec2 way = touch.WayWithin(Owner().Parent());
    if (m_direction == ScrollDirection::Horizontal) way.y = 0;
    if (m_direction == ScrollDirection::Vertical) way.x = 0;
    m_waySincePress += way;
    if (!touch.hasMoved) return;
    // If 8 units went by before the touch counted as moved and 4 come now, the first step is 4
    // with a smooth start and 12 without.
    if (!std::exchange(m_isDragged, true) && !m_smoothStart) way = m_waySincePress;

    m_wayInFrame = way;
    MoveBy(m_elastic && OutOfBounds() != Vec2(0) ? way / 2.0f : way);
    if (!m_elastic) MoveBy(WayBack(OutOfBounds()));
}

void ScrollView::OnRelease(const TouchInfo& touch) {
    if (m_finger != touch.finger) return;
    m_finger.reset();
    bool wasDragged = std::exchange(m_isDragged, false);
    if (IsGone()) return;
    // Takes the last drag if no OnUpdate came after it; a way of 0 leaves the momentum as it is.
    if (m_wayInFrame != Vec2(0)) TakeMomentum();
    if (OutOfBounds() != Vec2(0)) PullBack(!IsRunning());
    if (wasDragged && IsRunning() && onDragFinished) onDragFinished();
}

void ScrollView::OnWheel(float steps) {
    Refresh();
    int axis = m_direction == ScrollDirection::Horizontal ? 0 : 1;
    Vec2 less(0);
    less[axis] = steps * WheelStep;
    // The reverse of WayToRest: at scale 1 a step adds 80 * 6 = 480 units a second, which carry
    // the content 80 units. Positive steps lead towards the beginning.
    m_momentum += WayBack(less) * Friction;
}

Vec2 ScrollView::Before() const {
    Rect shown = Shown().ClipArea();
    // Upper edges are compared for y: content from -900 to 100 and a view from -500 to -100 leave
    // 200 above.
    Vec2 before(shown.x - m_content.x, m_content.y + m_content.height - shown.y - shown.height);
    if (m_direction == ScrollDirection::Horizontal) before.y = 0;
    if (m_direction == ScrollDirection::Vertical) before.x = 0;
    return before;
}

Vec2 ScrollView::MostBefore() const {
    Rect shown = Shown().ClipArea();
    Vec2 most = glm::max(Vec2(m_content.width - shown.width, m_content.height - shown.height), Vec2(0));
    if (m_direction == ScrollDirection::Horizontal) most.y = 0;
    if (m_direction == ScrollDirection::Vertical) most.x = 0;
    return most;
}

Vec2 ScrollView::OutOfBounds() const {
    Vec2 before = Before();
    // Keeps its sign: with at most 600 before, -50 gives -50, 650 gives 50 and 300 gives 0.
    return before - glm::clamp(before, Vec2(0), MostBefore());
}

// Less on the left means going right, but less above means going down, hence the minus. The scale
// leads from the panel's own space to its parent's.
Vec2 ScrollView::WayBack(const Vec2& less) const { return Vec2(less.x, -less.y) * Vec2(Owner().Scale()); }

void ScrollView::TellBars() {
    m_toldAt = Owner().Position();
    if (!m_horizontalBar && !m_verticalBar) return;
    Rect shown = Shown().ClipArea();
    Vec2 before = Before();
    auto tell = [](const Ref<ScrollBar>& bar, float fBefore, float fShown, float fAll) {
        // Empty content counts as wholly in view, which also avoids dividing by 0.
        if (bar) fAll > 0 ? bar->ShowPart(fBefore / fAll, fShown / fAll) : bar->ShowPart(0, 1);
    };
    tell(m_horizontalBar, before.x, shown.width, m_content.width);
    tell(m_verticalBar, before.y, shown.height, m_content.height);
}
