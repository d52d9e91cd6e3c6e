/*
 * Draws particles without storing any of them: which ones live, and how each looks, is worked out
 * anew from the effect's time. OnUpdate only moves m_time on; ForEachParticle derives number and
 * age of the living ones, and PlaceOf, SourceOf and Draw turn these into corners on the canvas.
 * Randomness comes from Chance, which depends on the number alone, so a particle keeps its traits
 * from frame to frame.
 */
#include "platform/render/ParticleEffect.h"

#include "platform/render/Camera.h"

REGISTER(ParticleEffect)

namespace {

constexpr int MostParticles = 1000;

// 0 to 1, always the same for the same particle and purpose.
float Chance(std::uint32_t number, std::uint32_t purpose) {
    std::uint32_t mixed = number * 0x9E3779B9u + purpose * 0x85EBCA6Bu;
    mixed = (mixed ^ mixed >> 16) * 0x7FEB352Du;
    mixed = (mixed ^ mixed >> 15) * 0x846CA68Bu;
    // The upper 24 bits fit a float exactly and the result stays below 1, which SourceOf needs to
    // pick a valid index.
    return static_cast<float>((mixed ^ mixed >> 16) >> 8) / 0x1p24f;
}

}

void ParticleEffect::Play() {
    for (const Ref<ParticleEffect>& effect : AllBelow()) {
        // Only an effect that has ended starts over; a paused one goes on from where it stood.
        if (effect->HasEnded()) effect->m_time = 0;
        effect->m_playing = true;
    }
}

void ParticleEffect::Pause() {
    for (const Ref<ParticleEffect>& effect : AllBelow()) effect->m_playing = false;
}

void ParticleEffect::SimulateTo(float seconds) {
    // Setting the time is enough to jump there, forward or back, since no particle depends on an
    // earlier step.
    for (const Ref<ParticleEffect>& effect : AllBelow()) effect->m_time = std::max(seconds, 0.0f);
}

void ParticleEffect::OnEnabled() {
    Renderer::OnEnabled();
    m_time = 0;
    m_playing = m_playsAtOnce;
}

void ParticleEffect::OnUpdate() {
    if (!m_playing) return;
    m_time += static_cast<double>(Clock::Delta()) * m_speed;
    if (HasEnded()) m_playing = false;
}

int ParticleEffect::ParticleCount() const {
    int count = 0;
    ForEachParticle([&](const Particle&) { ++count; });
    return count;
}

// Particles come out in rounds of m_duration seconds; the first m_burst of each round at once, the others
// evenly.
template <class Visit> void ParticleEffect::ForEachParticle(const Visit& visit) const {
    // The lower limit keeps the divisions by the round's length away from zero.
    double since = m_time - m_startDelay, round = std::max(m_duration, 0.01f);
    int burst = std::clamp(m_burst, 0, MostParticles);
    // With a burst of 5, a rate of 10 and rounds of 2 seconds this is 25. At rate 0 only the burst
    // is left, and the division by the rate below is never reached.
    int inRound = std::clamp(burst + ToWhole<int>(std::ceil(m_rate * round)), 0, MostParticles);
    constexpr double forever = 1e9;
    // Written as a negation so that a time that isn't a number is refused as well, along with the
    // start delay, when the time is still negative.
    if (!(since >= 0 && since < forever) || inRound == 0) return;
    auto lastRound = m_repeats ? ToWhole<std::int64_t>(since / round) : 0;
    // Earlier rounds have no living particles left: at 10 seconds, with rounds of 2 and a life of
    // 4, the search begins at round 3. The second bound limits the work when lives are long; with
    // 400 in a round it goes back 2 rounds at most.
    auto firstRound =
        std::max(ToWhole<std::int64_t>((since - m_life) / round), lastRound - MostParticles / inRound);
    for (std::int64_t at = std::max<std::int64_t>(firstRound, 0); at <= lastRound; ++at) {
        for (int i = 0; i < inRound; ++i) {
            double born =
                static_cast<double>(at) * round + (i < burst ? 0 : (i - burst) / static_cast<double>(m_rate));
            // Births never go backwards within a round, so the rest of it is still to come.
            if (born > since) break;
            if (since - born < m_life)
                visit(
                    Particle{static_cast<std::uint32_t>(at * inRound + i), static_cast<float>(since - born)});
        }
    }
}

Vec3 ParticleEffect::PlaceOf(const Particle& particle) const {
    // Centred on zero, from -0.5 to 0.5. Purposes 1 to 3 are used here, 4 to 6 below; a new use
    // needs its own number or it would vary in step with another.
    auto chance = [&](std::uint32_t purpose) { return Chance(particle.number, purpose) - 0.5f; };
    // The golden section keeps neighbours apart, however few they are.
    double section = particle.number * 0.6180339887 + 0.25;
    // Zero points up, and m_spread is the whole angle in degrees: particle 0 at a spread of 60
    // flies at -15.
    float direction = glm::radians((static_cast<float>(section - std::floor(section)) - 0.5f) * m_spread);
    // Drag makes the speed fade exponentially, so the way approaches m_startSpeed / m_drag: speed
    // 4 and drag 2 never lead further than 2.
    float distance =
        m_startSpeed * (m_drag > 0 ? (1 - std::exp(-m_drag * particle.age)) / m_drag : particle.age);
    Vec3 way = Vec3(std::sin(direction), std::cos(direction), 0) * distance;
    Vec3 fallen(0, -m_fall * particle.age * particle.age / 2, 0);
    // The owner's present place and direction are used, so living particles move along with it,
    // while the fall stays on the world's y axis.
    return Owner().ToWorld(m_area * Vec3(chance(1), chance(2), chance(3))) + Owner().DirectionToWorld(way) +
           fallen;
}

ParticleEffect::Source ParticleEffect::SourceOf(const Particle& particle) const {
    if (!m_atlas || !m_atlas->Page() || m_pictures.empty()) return {};
    auto chosen = ToWhole<std::size_t>(Chance(particle.number, 4) * static_cast<float>(m_pictures.size()));
    const AtlasPicture* picture = m_atlas->Find(m_pictures[chosen]);
    // A name that the atlas doesn't have gives a form of zero, so the particle is drawn without
    // any area.
    if (!picture) return {.form = Vec2(0)};
    const Rect& area = picture->area;
    Vec2 page(m_atlas->Page()->Width(), m_atlas->Page()->Height()), size(area.width, area.height);
    // The longer side becomes 1, so a picture of 64 by 32 has the form 1 by 0.5 and m_startSize
    // means its longer side.
    return {{area.x / page.x, area.y / page.y, size.x / page.x, size.y / page.y},
            size / std::max(size.x, size.y)};
}

void ParticleEffect::Draw(Canvas& canvas, const Camera& camera) {
    constexpr Vec2 corners[] = {{0, 0}, {1, 0}, {1, 1}, {0, 1}};
    Mat4 toCanvas = camera.ToCanvas();
    float near = camera.FlatHeight() > 0 ? 0 : camera.Near();
    std::vector<Vertex> vertices;
    std::vector<int> indices;
    ForEachParticle([&](const Particle& particle) {
        Vec4 place = toCanvas * Vec4(PlaceOf(particle), 1);
        // Places behind or too near the camera must go before the divisions by w below.
        if (place.w < near) return;
        // A visited particle is younger than m_life, so m_life is above zero here.
        float part = particle.age / m_life;
        float size = Blend(m_startSize, m_endSize, part) * camera.PixelsPerUnit() / place.w;
        float turn = glm::radians(m_startRotation + m_turns * (Chance(particle.number, 5) - 0.5f) +
                                  m_spin * particle.age);
        Source source = SourceOf(particle);
        Vec2 right = Vec2(std::cos(turn), std::sin(turn)) * size * source.form.x,
             down = Vec2(-std::sin(turn), std::cos(turn)) * size * source.form.y;
        // The width swings between full and mirrored, as if the particle turned about its upright
        // axis; its own chance keeps the particles out of step.
        if (m_flutter > 0)
            right *= std::cos(glm::two_pi<float>() * (m_flutter * particle.age + Chance(particle.number, 6)));
        Color color = Blend(m_startColor, m_endColor, part);
        auto first = static_cast<int>(vertices.size());
        for (Vec2 corner : corners)
            vertices.push_back({Vec2(place) / place.w + right * (corner.x - 0.5f) + down * (corner.y - 0.5f),
                                {source.part.x + source.part.width * corner.x,
                                 source.part.y + source.part.height * corner.y},
                                color});
        for (int corner : {0, 1, 2, 0, 2, 3}) indices.push_back(first + corner);
    });
    Ref<Texture> page = m_atlas ? m_atlas->Page() : nullptr;
    // The page goes in as the replacing texture, so the material's offset and scale leave the
    // atlas coordinates alone; without a page the material's own texture is used.
    if (Look())
        Look()->Draw(canvas, std::move(vertices), indices, page);
    else
        canvas.Draw(page, vertices, indices, Blend2D::Alpha);
}
