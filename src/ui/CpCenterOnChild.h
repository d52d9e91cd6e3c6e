#pragma once

#include "platform/ui/ScrollView.h"

// Never lets a list stop between two entries: after every drag the one that is nearest to the middle of the
// view springs into it. Its object stands in the scroll view, and its children are the entries.

class CpCenterOnChild : public Component {
public:
    // The entry nearest to where the list would come to rest.
    void Recenter();
    void Recenter(const Ref<Object>& entry);
    // The last one that was centred.
    Ref<Object> centeredObject() const { return mCenteredObject; }

    std::function<void()> onStart;    // another entry, or the same again, is on its way to the middle
    std::function<void()> onFinished; // it has got there

    void OnEnabled() override;

    float springStrength = 8;
    FIELDS(springStrength)

private:
    Vec3 Centre() const;

    Ref<ScrollView> mDrag;
    Ref<Object> mCenteredObject;
};
