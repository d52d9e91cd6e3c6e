#include "platform/app/App.h"

int main() { return App::Run("Game") ? 0 : 1; }
