#pragma once

// A film that fills the screen while the game stands still behind it: the opening story, the makers' signs.
// Its frames are one picture: the built-in text "Movies/splash" says how many seconds "splash.mp4" shows
// which.
//
//     2.5 Pictures/Castle
//
// Without a picture the background stays empty, and without such a text the film is over in a frame.

enum class MovieTouch { Ignored, Ends };
enum class MovieSize { Fits, Fills }; // the whole picture, or one without edges around it

namespace Movie {

// Returns at once. The components hear OnPaused(true) in the next frame and OnPaused(false) at the end.
void Play(std::string_view file, const Color& background, MovieTouch touch, MovieSize size = MovieSize::Fits);

// From its first picture to its last.
bool IsPlaying();

// For the frame function alone: whether the film takes this frame.
bool Takes(float seconds);

}
