#pragma once

#include "platform/ui/Panel.h"
#include "platform/ui/ScrollBar.h"
#include "platform/ui/Touch.h"

// Lets the player move what a panel shows: lists, long texts, maps. It stands beside the panel. A finger that
// goes down anywhere in view drags the content, which goes on by itself, slows down and never stays out of
// bounds.
// Disabled, it leaves the content where it is.

enum class ScrollDirection { Horizontal, Vertical, Free };

class ScrollView : public Component, public TouchListener {
public:
    ScrollDirection Direction() const { return m_direction; }
    void SetDirection(ScrollDirection direction) { m_direction = direction; }
    // Otherwise the content leaps to the finger when a drag begins.
    void SetSmoothStart(bool smooth) { m_smoothStart = smooth; }
    // Whether the content can be pulled a little out of bounds.
    void SetElastic(bool elastic) { m_elastic = elastic; }
    void SetBars(const Ref<ScrollBar>& horizontal, const Ref<ScrollBar>& vertical);

    // Shows the beginning of the content.
    void ResetToStart();
    // The end of it; the beginning of what is shorter than the view.
    void GoToEnd();
    bool ShowsEnd() const;
    // In units of the panel's parent.
    void MoveBy(const Vec2& way);
    // To the nearest place within bounds.
    void PullBack(bool atOnce = false);
    void StopSpring();

    // In units a second.
    Vec2 Momentum() const { return m_momentum; }
    void SetMomentum(const Vec2& momentum) { m_momentum = momentum; }
    // How far the content would still go by itself.
    Vec2 WayToRest() const;

    // After the content has changed: measures it and tells the bars.
    void Refresh();
    // What belongs to the content and has no widgets at the moment, as most rows of a long list: so much to
    // the left and above, and to the right and below.
    void SetRoomAround(Vec2 before, Vec2 after);

    // After each drag of the content or of a bar.
    std::function<void()> onDragFinished;

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnUpdate() override;
    void OnDisabled() override;
    void OnPress(const TouchInfo& touch) override;
    void OnDrag(const TouchInfo& touch) override;
    void OnRelease(const TouchInfo& touch) override;
    void OnWheel(float steps) override;
    bool HearsTouchesBelow() const override { return true; }

    FIELDS(m_direction, m_smoothStart, m_elastic, m_horizontalBar, m_verticalBar)

private:
    Panel& Shown() const { return *Owner().Get<Panel>(); }
    // How much of the content lies before what is shown, to the left and above, in the panel's own space.
    Vec2 Before() const;
    // How much of it has to, to show the end.
    Vec2 MostBefore() const;
    // The same, as far as it lies out of bounds.
    Vec2 OutOfBounds() const;
    // The way that the content has to go so that so much less lies before.
    Vec2 WayBack(const Vec2& less) const;
    void ListenTo(const Ref<ScrollBar>& bar, int axis);
    void TellBars();
    void TakeMomentum();

    ScrollDirection m_direction = ScrollDirection::Vertical;
    bool m_smoothStart = true;
    bool m_elastic = true;
    Ref<ScrollBar> m_horizontalBar;
    Ref<ScrollBar> m_verticalBar;

    Rect m_content; // in the panel's own space
    Vec2 m_roomBefore{0};
    Vec2 m_roomAfter{0};
    Vec3 m_toldAt{0}; // when the bars last heard of it
    Vec2 m_momentum{0};
    std::optional<int> m_finger;
    Vec2 m_waySincePress{0};
    Vec2 m_wayInFrame{0};
    bool m_isDragged = false;
};
