#pragma once

// Advertising videos that the player watches for a reward.

enum class VideoEnd { Failed, Skipped, Finished };

namespace RewardedVideo {

void Start(std::string_view gameId, bool testMode);
// There is one to watch. A device without such a service never has any.
bool IsReady();
// Says exactly once how the video ended.
void Show(std::string_view placement, std::function<void(VideoEnd)> then);

// How every video ends from here on; at first it fails.
void Answer(VideoEnd answer);

}
