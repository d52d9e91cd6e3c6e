#pragma once

#include "net/protocol/Wire.h"

// The player's guild is at war with the first one that is large enough. So many fights are over already.
void BeginWar(int fights = 0);
// What has happened in the guild and its war since the player looked last.
void LiveInWar();
// Its wars stay with a guild when the player goes, and are there when he comes back.
void LeaveWars(I64 guild);
void FindWarsAgain(I64 guild);
