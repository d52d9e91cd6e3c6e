#pragma once

// The bytes of a sound file with these samples, the same in all channels; by ending: ".wav" or ".ogg".
std::string MakeSound(std::string_view ending, const List<float>& samples, int samplesPerSecond = 44100,
                      int channels = 1);
// One that is silent.
std::string MakeSilence(float seconds);

// What the game plays, each sound with its volume: "LevelUp 0.50, 00_Main 0.50".
std::string Heard();
// Also after its end; -1 when it was never played.
float VolumeOf(std::string_view sound);
