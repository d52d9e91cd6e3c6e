#pragma once

// Pictures by which to judge whether a battle can be read: a fight of each kind of stage, from every camera
// that its button offers, at the first meeting, in the middle and against the boss. The player is in the
// lobby, and there again afterwards. Only kinds that are wanted, by the names of their pictures; false when
// one of them can't be fought.
bool LookAtFights(const std::function<void(std::string_view screen)>& look,
                  const std::function<bool(std::string_view name)>& isWanted);
