#pragma once

// Notes from friends.

namespace Note {

void Init();

}
