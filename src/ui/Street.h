#pragma once

#include "platform/ui/Panel.h"
#include "platform/ui/ScrollView.h"

// What is wider than the screen and has buildings in it: the town, and the guild's hall. The player drags it
// along, also with his finger on a building.

class Street : public TouchListener {
public:
    bool HearsTouchesBelow() const override { return true; }
    void OnPress(const TouchInfo& touch) override;
    void OnDrag(const TouchInfo& touch) override;
    void OnRelease(const TouchInfo& touch) override;
    void OnWheel(float steps) override;

protected:
    // So far to either side.
    void SetReach(float fReach) const;
    // None when the street has gone, which can happen under the finger.
    Ref<ScrollView> Way() const;

private:
    virtual Ref<Panel> Dragged() const = 0;
};
