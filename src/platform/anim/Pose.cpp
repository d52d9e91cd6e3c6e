/*
 * Turns the values of an object's running clips into positions, angles, scales, alpha, active
 * states and pictures of its parts. Bind gives the tracks places in one list that all clips of the
 * object share, so that two clips moving the same part meet in one value. In a frame Begin resets
 * the values, Lay blends the clips in and Show writes them; Keep saves what an ending clip leaves
 * behind. Active states and pictures go to a list shared by all poses, which ShowChanges works off
 * at the end.
 */
#include "platform/anim/Pose.h"

namespace {

using Motion = Clip::Motion;

struct Change {
    Ref<Object> part;
    std::variant<bool, std::string> to;
};
List<Change> changes;
bool isSeen = true;

bool IsStepped(Motion motion) { return motion == Motion::Active || motion == Motion::Picture; }

Ref<Object> FindPart(Object& owner, const std::string& name) {
    if (name.empty()) return &owner;
    return name.find('/') == std::string::npos ? owner.FindBelow(name) : owner.Find(name);
}

// Whether it matters to those who see nothing: it changes more than a look, or what is measured hangs on it.
bool IsMeasured(const Object& part, Motion motion, const ClipPlayer& player) {
    if (IsStepped(motion) || &part == &player.Owner()) return true;
    return std::ranges::any_of(player.Measured(), [&](const Ref<Object>& measured) {
        const Object* object = measured.Get();
        while (object && object != &part) object = object->Parent().Get();
        return object;
    });
}

}

// Gives one place for each track, in the clip's order and with -1 as a filler, since Lay and Keep
// pair places and tracks by counting. The places stay valid, as m_moved only grows.
List<int> Pose::Bind(ClipPlayer& player, const Clip& clip) {
    Object& owner = player.Owner();
    List<int> motions;
    Ref<Object> part;
    const std::string* name = nullptr;
    for (const Clip::Track& track : clip.Tracks()) {
        if (!name || *name != track.part) {
            part = FindPart(owner, track.part);
            if (!part)
                DeveloperLog::Write(
                    fmt::format("{} has no {} for clip {}", owner.Name(), track.part, clip.Name()));
        }
        name = &track.part;
        if (!part || !(isSeen || IsMeasured(*part, track.motion, player))) {
            motions.push_back(-1);
            continue;
        }
        auto known = std::find_if(m_moved.begin(), m_moved.end(), [&](const Moved& moved) {
            return moved.motion == track.motion && moved.part == part;
        });
        if (known == m_moved.end()) {
            Moved moved{part, {}, track.motion};
            if (track.motion == Motion::Alpha) moved.fadeable = FadeableOf(*part);
            moved.below = moved.Read();
            // A clip's value becomes rest + factor * value. A part at x 10 that a clip moves by 8
            // goes to 18; one of scale 2 under a clip's 1.5 gets 3; alpha, with rest 0 and factor
            // 1, is taken as it is.
            if (track.motion == Motion::Move || track.motion == Motion::Turn) moved.rest = moved.below;
            if (track.motion == Motion::Scale) moved.factor = moved.below;
            known = m_moved.insert(m_moved.end(), std::move(moved));
        }
        motions.push_back(static_cast<int>(known - m_moved.begin()));
    }
    return motions;
}

bool Pose::HasLost(const List<int>& motions) const {
    return std::any_of(motions.begin(), motions.end(), [&](int at) { return at >= 0 && !m_moved[at].part; });
}

void Pose::ReadParts() {
    for (Moved& moved : m_moved) moved.below = moved.Read();
}

// The last frame's result is thrown away; blended onto itself, a clip at half weight would creep
// towards its full value from frame to frame.
void Pose::Begin() {
    for (Moved& moved : m_moved) {
        moved.value = moved.below;
        moved.moves = false;
    }
}

void Pose::Lay(const Clip& clip, const List<int>& motions, float time, float weight) {
    const Clip::Track* track = clip.Tracks().data();
    for (int at : motions) {
        if (at >= 0) {
            Moved& moved = m_moved.data()[at];
            // There is nothing halfway between two pictures or between on and off, so from half
            // weight on a clip replaces the value whole.
            if (!IsStepped(moved.motion)) {
                moved.Blend(moved.value, moved.rest + moved.factor * track->At(time), weight);
                moved.moves = true;
            } else if (weight >= 0.5f) {
                moved.value = track->At(time);
                if (moved.motion == Motion::Picture) moved.picture = &track->pictures[moved.value.x];
                moved.moves = true;
            }
        }
        ++track;
    }
}

void Pose::Keep(const Clip& clip, const List<int>& motions, float time, float weight) {
    for (std::size_t i = 0; i < motions.size(); ++i) {
        if (motions[i] < 0) continue;
        Moved& moved = m_moved[motions[i]];
        moved.Blend(moved.below, moved.rest + moved.factor * clip.Tracks()[i].At(time), weight);
    }
}

void Pose::Show() {
    for (Moved& moved : m_moved) {
        if (moved.moves) moved.Write();
    }
}

Vec3 Pose::Moved::Read() const {
    if (!part) return Vec3(0);
    switch (motion) {
    case Motion::Move: return part->Position();
    case Motion::Turn: return part->Angles();
    case Motion::Scale: return part->Scale();
    case Motion::Alpha: return Vec3(fadeable ? fadeable->Alpha() : 0);
    default: return Vec3(0);
    }
}

// From 350 to 10 degrees the way is -340, which rounds to one full turn back; taking that off
// leaves 20, so at half weight the part stands at 360 and not at 180.
void Pose::Moved::Blend(Vec3& under, const Vec3& over, float weight) const {
    if (weight >= 1) {
        under = over;
        return;
    }
    Vec3 way = over - under;
    if (motion == Motion::Turn) way -= 360.0f * glm::round(way / 360.0f); // the short way round
    under += way * weight;
}

void Pose::Moved::Write() {
    Object* object = part.Get();
    if (!object) return;
    switch (motion) {
    case Motion::Move: return object->SetPosition(value);
    case Motion::Turn: return object->SetAngles(value);
    case Motion::Scale: return object->SetScale(value);
    case Motion::Alpha:
        if (fadeable) fadeable->SetAlpha(value.x);
        return;
    case Motion::Active:
        if (object->IsActiveSelf() != (value.x > 0)) changes.emplace_back(part, value.x > 0);
        return;
    case Motion::Picture:
        // Compared with the name last handed on, which is noted at once, so a picture that stays
        // isn't passed on again each frame.
        if (shownPicture != *picture) changes.emplace_back(part, shownPicture = *picture);
    }
}

void Pose::MoveOnlyMeasured() { isSeen = false; }

void Pose::ShowChanges() {
    // The list is taken out first, so whatever is added during these calls waits for the next
    // time. An earlier change may have removed a later one's part, hence the test for each.
    for (Change& change : std::exchange(changes, {})) {
        Guard({"clip", "change"}, [&] {
            if (!change.part) return;
            if (auto* active = std::get_if<bool>(&change.to))
                change.part->SetActive(*active);
            else
                change.part->Call("SetPictureName", std::get<std::string>(change.to));
        });
    }
}
