#include "pending/NotBuiltYet.h"
#include "store/Store.h"

// What the options, the opening story, the servers and the advertising videos call of features that aren't
// built yet. Whoever builds one takes it out of here.

PENDING void Store::SendUseStore(int) { NotBuiltYet(); }
