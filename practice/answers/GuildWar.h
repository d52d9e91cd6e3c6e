#pragma once

// The player's guild is at war with the first one that is large enough. So many fights are over already.
void BeginWar(int fights = 0);
