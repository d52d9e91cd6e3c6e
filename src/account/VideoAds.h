#pragma once

// Advertising videos. Whoever watches one to its end gets what the chosen article of the store promises.

namespace VideoAds {

// Once, when the game starts, so that the first video is there in time.
void Init();
void ShowAd();
inline bool m_bPlaying = false; // the player watches one

}
