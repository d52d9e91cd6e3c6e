#include "pending/NotBuiltYet.h"
#include "ui/CSBox.h"

PENDING void CSBox::Open(std::string_view) { NotBuiltYet(); }
PENDING void CSBox::Close() {}
