#include "pending/NotBuiltYet.h"
