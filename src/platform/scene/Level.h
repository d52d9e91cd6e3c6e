#pragma once

#include "platform/scene/Object.h"

// The place that the game is in: the lobby, a battlefield. Loading one clears away the objects of the last,
// apart from those that survive level loads.

// A task can wait for it.
class LevelLoading {
public:
    bool Done() const { return *m_done; }

    explicit LevelLoading(std::shared_ptr<bool> done) : m_done(std::move(done)) {}

private:
    std::shared_ptr<bool> m_done;
};

namespace Level {

// Begins after the call has returned. An unknown name is logged and gives an empty level.
LevelLoading Load(std::string_view name);

// The level that is loaded; empty before the first.
const std::string& Name();
// Another one was asked for and isn't there yet.
bool IsChanging();

// The first object with this exact name or path, in child order, inactive ones included.
Ref<Object> Find(std::string_view path);

// For the frame function alone.
void ChangeIfAsked();

}
