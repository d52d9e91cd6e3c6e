#include "platform/ui/ScrollBar.h"

REGISTER(ScrollBar)

static constexpr float ShortestThumb = 24;
static constexpr float FingerWidth = 40;

// Thinner than a finger, it can be touched beside it, too.
void ScrollBar::OnCreated() {
    if (Owner().Get<Collider>()) return;
    Owner().Add<Collider>()->SetSize(IsUpright() ? Vec3(FingerWidth, 0, 0) : Vec3(0, FingerWidth, 0));
}

void ScrollBar::ShowPart(float begin, float size) {
    Ref<Collider> touched = Owner().Get<Collider>();
    if (!touched) return; // not made yet; the view says it again in its first frame
    touched->SetEnabled(size < 1);
    m_begin = begin;
    m_size = size;
    Widget& track = *Owner().Get<Widget>();
    track.SetAlpha(size < 1 ? 1.0f : 0.0f);

    Rect area = track.LocalArea();
    float length = IsUpright() ? area.height : area.width;
    // Pulled out of bounds, the thumb is pressed together at the end.
    float from = std::clamp(begin, 0.0f, 1.0f) * length, to = std::clamp(begin + size, 0.0f, 1.0f) * length;
    float thumb = std::min(std::max(to - from, ShortestThumb), length);
    float middle = std::clamp((from + to) / 2, thumb / 2, length - thumb / 2);
    if (IsUpright()) {
        m_thumb->SetHeight(thumb);
        m_thumb->Owner().SetY(area.y + area.height - middle);
    } else {
        m_thumb->SetWidth(thumb);
        m_thumb->Owner().SetX(area.x + middle);
    }
}

void ScrollBar::OnDrag(const TouchInfo& touch) {
    Vec2 way = touch.WayWithin(&Owner());
    Rect area = Owner().Get<Widget>()->LocalArea();
    m_wanted += IsUpright() ? -way.y / area.height : way.x / area.width;
    if (onMoved) onMoved(std::clamp(m_wanted, 0.0f, std::max(1 - m_size, 0.0f)));
}

void ScrollBar::OnRelease(const TouchInfo&) {
    if (onDragFinished) onDragFinished();
}

bool ScrollBar::IsUpright() const {
    Rect area = Owner().Get<Widget>()->LocalArea();
    return area.height > area.width;
}
