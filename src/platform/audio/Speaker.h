#pragma once

// The sound device. Without one everything goes on as if there was. For the audio module and the program's
// loop alone; everybody else plays sounds by a SoundSource.

class Voice;

namespace Speaker {

void Open();
void Close();
// While the game is in the background. What was playing goes on afterwards.
void SetSilent(bool silent);

void Play(std::shared_ptr<Voice> voice);

}
