#pragma once

// What a diligent player does in town, all of it through the practice server's answers.

namespace Habits {

void MeetOthers(); // friends and the guild
void TakePresents();
void Draw();
// His five best heroes go together, those whom he doesn't need feed them, and all that he owns makes them
// stronger.
void Grow();
// On a way that he knows somebody comes along in his twin's place, who will need him when he has learnt
// enough.
void TakeTwinAlong();

}
