#pragma once

#include "platform/ui/Touch.h"
#include "platform/ui/Widget.h"

// Shows which part of a long content is in view, and moves it when the player drags the thumb. It stands on
// the widget in whose length the thumb moves, and isn't there while everything is in view.

class ScrollBar : public Component, public TouchListener {
public:
    // In fractions of the content.
    void ShowPart(float begin, float size);

    // With the wanted begin, and after the drag.
    std::function<void(float begin)> onMoved;
    std::function<void()> onDragFinished;

    void OnCreated() override;
    void OnPress(const TouchInfo&) override { m_wanted = m_begin; }
    void OnDrag(const TouchInfo& touch) override;
    void OnRelease(const TouchInfo&) override;
    bool HearsTouchesBelow() const override { return true; }

    FIELDS(m_thumb)

private:
    bool IsUpright() const;

    Ref<Widget> m_thumb;
    float m_begin = 0;
    float m_size = 1;
    float m_wanted = 0; // the begin to which the finger has dragged the thumb, perhaps beyond an end
};
