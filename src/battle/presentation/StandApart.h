#pragma once

// Whoever would hide another fighter, or be hidden by him, is drawn a little aside, so that the player sees
// everybody and whom he fights; who stands near the camera is drawn smaller and who is far from it larger;
// and who still covers a blow that isn't his is see-through meanwhile. Where units stand doesn't change, and
// so nothing that the rules make of it. The battle's camera calls this once a frame, when it has moved.

void StandApart();
