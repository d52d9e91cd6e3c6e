/*
 * Writes the forum's two requests down as service calls; the set-up is recorded only when all
 * three identifiers are filled in.
 */
#include "platform/services/Forum.h"

#include "platform/services/ServiceCalls.h"

namespace Forum {

void SetUp(const ForumKeys& keys, float widgetHeight, bool widgetStays) {
    if (ServiceCalls::CanDo("Forum.SetUp", {keys.applicationId, keys.applicationSecret, keys.globalId}))
        ServiceCalls::Write(fmt::format("Forum.SetUp {} {}", widgetHeight, widgetStays));
}

void ShowNotices() { ServiceCalls::Write("Forum.ShowNotices"); }

}
