#pragma once

// The choice between the raids.

namespace SelectRaid {

void Show(bool bShow);

}
