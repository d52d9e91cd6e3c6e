#pragma once

// Says that something is coming soon.

namespace CSBox {

void Open(std::string_view desc);
void Close();

}
