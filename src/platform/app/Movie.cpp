/*
 * Plays a film as a timed still picture in place of the game's frames. Play only notes the wish
 * and posts Begin, which puts up a camera and a screen of their own and tells the components to
 * pause. From then on Takes claims each frame and counts the seconds down. Once they are used up,
 * the next call ends the film and lets the game have that frame.
 */
#include "platform/app/Movie.h"

#include "platform/app/App.h"
#include "platform/assets/Assets.h"
#include "platform/input/Input.h"
#include "platform/render/Camera.h"
#include "platform/render/Drawable.h"
#include "platform/scene/Scene.h"
#include "platform/tasks/Clock.h"
#include "platform/tasks/MainThread.h"

namespace {

struct Film {
    float seconds = 0;
    Ref<Texture> picture;
    Color background;
    MovieTouch touch = MovieTouch::Ignored;
    MovieSize size = MovieSize::Fits;
};

// Covers the whole screen, in front of all other cameras.
class FilmScreen : public Component, public Drawable {
public:
    static constexpr int Layer = 31;

    Film m_film;

    void OnEnabled() override { Screen::Add(*this); }
    void OnDisabled() override { Screen::Remove(*this); }

    int DrawnLayer() const override { return Layer; }
    DrawOrder OrderIn(const Camera&) const override { return {}; }
    void Draw(Canvas& canvas, const Camera&) override {
        Vec2 screen(Screen::Width(), Screen::Height());
        // The background covers everything first, since a fitted picture can leave edges free.
        DrawArea(canvas, {}, screen / 2.0f, screen, m_film.background);
        if (!m_film.picture) return;
        Vec2 natural(m_film.picture->Width(), m_film.picture->Height());
        Vec2 stretch = screen / natural;
        // On a screen of 1600 x 900, a picture of 800 x 600 could grow by 2 or by 1.5. Fills takes
        // 2 and loses some height; Fits takes 1.5 and is 1200 wide.
        float scale =
            m_film.size == MovieSize::Fills ? std::max(stretch.x, stretch.y) : std::min(stretch.x, stretch.y);
        DrawArea(canvas, m_film.picture, screen / 2.0f, natural * scale, Color());
    }

private:
    static void DrawArea(Canvas& canvas, const Ref<Texture>& picture, Vec2 centre, Vec2 size,
                         const Color& color) {
        std::array<Vertex, 4> corners;
        for (std::size_t i = 0; i < 4; ++i) {
            // The low bit of i is the column and the high bit the row, so corner 2 is (0, 1).
            Vec2 uv(i & 1, i >> 1);
            corners[i] = {centre + (uv - 0.5f) * size, uv, color};
        }
        // Without a graphics card, SDL reads beyond the end of a picture unless it knows these as a
        // rectangle.
        canvas.Draw(picture, corners, std::array{0, 1, 3, 3, 2, 0}, Blend2D::Alpha);
    }
};

std::optional<Film> asked;
std::optional<Film> playing;
Ref<Object> screen;

void TellPaused(bool paused) {
    Scene::ForEachRunning("OnPaused", [=](Component& component) { component.OnPaused(paused); });
}

void Begin() {
    // Emptying the wish lets the next Play post Begin again.
    playing = std::exchange(asked, std::nullopt);
    if (playing->seconds > 0) {
        screen = Object::Make("movie");
        // A level change may follow in this very frame, right after the posted work.
        screen->SurviveLevelLoads();
        screen->SetLayer(FilmScreen::Layer);
        Ref<Camera> camera = screen->Add<Camera>();
        camera->SetDepth(std::numeric_limits<float>::max());
        // This camera shows the film's layer and nothing else.
        camera->SetLayers(1u << FilmScreen::Layer);
        // The screen gets a copy; the seconds that run down are those in playing.
        screen->Add<FilmScreen>()->m_film = *playing;
    }
    TellPaused(true);
}

void End() {
    playing.reset();
    Destroy(screen);
    // Posted because Takes runs at the very start of a frame: the components hear of it after the
    // clock and the input have moved on.
    MainThread::Post([] { TellPaused(false); });
}

// "2.5 Pictures/Castle"
void ReadFrames(std::string_view file, Film& film) {
    auto text = Assets::Load<TextAsset>("Movies/" + std::filesystem::path(file).stem().string());
    if (!text) return;
    std::string_view line = Trimmed(text->Text());
    // Without a blank, find gives npos, and substr would throw for it below; the line's size gives
    // an empty rest.
    std::size_t blank = std::min(line.find(' '), line.size());
    // An infinite length would never run out, and neither would NaN, which is not <= 0 either.
    if (!ReadValue(line.substr(0, blank), film.seconds) || !std::isfinite(film.seconds)) {
        Log::Warn(fmt::format("Movie {}: no length", file));
        film.seconds = 0;
    }
    film.picture = Assets::Load<Texture>(Trimmed(line.substr(blank)));
}

}

namespace Movie {

void Play(std::string_view file, const Color& background, MovieTouch touch, MovieSize size) {
    // A second call before Begin has run replaces the film without posting again.
    if (!asked) MainThread::Post(Begin);
    asked = Film{.background = background, .touch = touch, .size = size};
    ReadFrames(file, *asked);
}

bool IsPlaying() { return playing.has_value(); }

bool Takes(float seconds) {
    // After a quit the components get their frame even in the middle of a film, and settings are
    // saved at its end.
    if (!playing || App::HasQuit()) return false;
    if (playing->seconds <= 0) {
        End();
        return false;
    }
    Clock::PassBetweenFrames(seconds);
    Input::Sample();
    // A film of 0.25 seconds takes three frames of 0.1; the fourth finds -0.05 and ends it.
    playing->seconds -= seconds;
    // The film still takes this frame and ends in the next.
    if (playing->touch == MovieTouch::Ends && Input::AnythingPressed()) playing->seconds = 0;
    return true;
}

}
