#pragma once

// Plays as a new player who does nothing but what he is shown: he reads what people say, touches what they
// point at, and goes home after a battle. The tutorial has to lead him on from there.

namespace Lessons {

using Look = std::function<void(std::string_view screen)>;

// Until the condition holds. False when nothing has led him anywhere for a while.
bool Follow(const std::function<bool()>& isDone, const Look& look = {});

}
