#pragma once

// The players' forum, which one market's builds reach through a small floating widget.

// Settings of the build.
struct ForumKeys {
    std::string applicationId;
    std::string applicationSecret;
    std::string globalId;
};

namespace Forum {

// The widget starts at the left edge, at this fraction of the screen's height, and may stay when the forum's
// pages are closed.
void SetUp(const ForumKeys& keys, float widgetHeight, bool widgetStays);
void ShowNotices();

}
