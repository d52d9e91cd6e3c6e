#pragma once

#include "platform/scene/Object.h"

// The body of a hero, pet or monster: it stands, runs, strikes and falls.

class CpActCtrl : public Component {
public:
    // Where hits land, where its head bar hangs, and its middle.
    Ref<Object> Dummy_Hit;
    Ref<Object> Dummy_Head;
    Ref<Object> Dummy_Center;
    FIELDS(Dummy_Hit, Dummy_Head, Dummy_Center)
};
