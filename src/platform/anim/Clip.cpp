/*
 * Reads a ".clip" XML asset into tracks of timed keys and a list of events. Clip::Read takes the
 * length and the loop flag first, because the tracks and events are checked against them.
 * ReadTrack cuts an attribute into keys, ReadMotion turns each value into a vector, and Smooth
 * fits a cubic between neighbouring keys, which Track::At evaluates later. A mistake on the way
 * throws through Refuse; Read catches it, logs the line and gives up the whole clip.
 */
#include "platform/anim/Clip.h"

#include <pugixml.hpp>

namespace {

using Motion = Clip::Motion;
using Key = Clip::Track::Key;

// The order must match Clip::Motion: Read casts a place in this list to a Motion, and ReadMotion
// uses the Motion as an index to get the name back.
constexpr std::array<std::string_view, 6> motionNames{"move", "turn", "scale", "alpha", "active", "picture"};

constexpr float ShortestClip = 0.01f;
constexpr float LongestClip = 3600;
// Neighbouring floats near LongestClip are about 0.00024 apart, so this step survives rounding
// there and Smooth has a gap above 0 to divide by.
constexpr float ShortestStep = 0.001f; // between two values of one motion
constexpr float GreatestNumber = 1e6f;

bool IsStepped(Motion motion) { return motion == Motion::Active || motion == Motion::Picture; }

[[noreturn]] void Refuse(std::string_view what, std::string_view text) {
    throw std::runtime_error(fmt::format("\"{}\" is no {}", text, what));
}

float ReadTime(std::string_view text, float earliest, float latest) {
    float time = 0;
    // Written as a negated test so that NaN, which fails both comparisons, is refused too.
    if (!ReadValue(text, time) || !(time >= earliest && time <= latest))
        Refuse(fmt::format("time from {} to {}", earliest, latest), text);
    return time;
}

Vec3 ReadMotion(Clip::Track& track, std::string_view text) {
    Vec3 value(0);
    float number = 0;
    bool on = false, isNumber = ReadValue(text, number), read = false;
    switch (track.motion) {
    case Motion::Move: read = ReadValue(text, value); break;
    case Motion::Turn:
        // A lone number is a turn about z: "90" gives (0, 0, 90).
        read = isNumber || ReadValue(text, value);
        if (isNumber) value.z = number;
        break;
    case Motion::Scale:
        read = isNumber || ReadValue(text, value);
        if (isNumber) value = Vec3(number);
        if (Vec2 flat; ReadValue(text, flat)) value.z = 1; // or its parts would lose their order
        break;
    case Motion::Alpha:
        read = isNumber;
        value.x = number;
        break;
    case Motion::Active:
        read = ReadValue(text, on);
        value.x = on;
        break;
    case Motion::Picture:
        read = true;
        // The value is the index of the name added next: the first key gets 0, the second 1, even
        // if both name the same picture.
        value.x = static_cast<float>(track.pictures.size());
        track.pictures.emplace_back(text);
    }
    // NaN compares as false here, so it is refused along with numbers that are too great.
    bool usable = glm::all(glm::lessThanEqual(glm::abs(value), Vec3(GreatestNumber)));
    if (!read || !usable)
        Refuse(fmt::format("value for {}", motionNames[static_cast<std::size_t>(track.motion)]), text);
    return value;
}

// Each value is passed at the mean speed of its two sides, and where the direction changes it is a moment of
// rest: so the motion is smooth and never shoots over.
Vec3 SpeedBetween(const Vec3& before, const Vec3& after) {
    Vec3 speed(0);
    for (int axis = 0; axis < 3; ++axis) {
        float a = before[axis], b = after[axis];
        // Speeds 2 and 6 give 24 / 8 = 3, nearer to the slower side. Equal signs also keep a + b
        // away from 0.
        if (a * b > 0) speed[axis] = 2 * a * b / (a + b);
    }
    return speed;
}

void Smooth(List<Key>& keys, bool goesRound) {
    // Needs at least one key, or the unsigned subtraction would wrap; a single key gives no steps
    // and stays constant.
    std::size_t steps = keys.size() - 1;
    List<Vec3> speeds(steps);
    for (std::size_t i = 0; i < steps; ++i)
        speeds[i] = (keys[i + 1].curve[0] - keys[i].curve[0]) / (keys[i + 1].time - keys[i].time);
    for (std::size_t i = 0; i < steps; ++i) {
        Vec3 before = i > 0 ? speeds[i - 1] : goesRound ? speeds.back() : Vec3(0);
        Vec3 after = i + 1 < steps ? speeds[i + 1] : goesRound ? speeds.front() : Vec3(0);
        Vec3 begin = SpeedBetween(before, speeds[i]), end = SpeedBetween(speeds[i], after);
        float span = keys[i + 1].time - keys[i].time;
        keys[i].curve[1] = begin;
        // Makes the cubic reach the next key with speed end. Two keys alone, 0 at time 0 and 10 at
        // time 2, have speed 5 and rest at both ends: the terms are 7.5 and -2.5, so time 1 gives
        // 5 and time 2 gives 30 - 20 = 10.
        keys[i].curve[2] = (3.0f * speeds[i] - 2.0f * begin - end) / span;
        keys[i].curve[3] = (begin + end - 2.0f * speeds[i]) / (span * span);
    }
}

Clip::Track ReadTrack(std::string part, Motion motion, std::string_view text, const Clip& clip) {
    Clip::Track track{std::move(part), motion, {}, {}};
    while (!text.empty()) {
        std::string_view step = text.substr(0, text.find(','));
        // Drops the step with its comma; the min covers the last step, which may have none. A
        // comma at the very end is accepted, but a value cannot contain one.
        text.remove_prefix(std::min(step.size() + 1, text.size()));
        std::size_t colon = step.find(':');
        if (colon == std::string_view::npos) Refuse("\"time: value\"", Trimmed(step));
        float earliest = track.keys.empty() ? 0 : track.keys.back().time + ShortestStep;
        float time = ReadTime(Trimmed(step.substr(0, colon)), earliest, clip.Length());
        track.keys.push_back({time, {ReadMotion(track, Trimmed(step.substr(colon + 1)))}});
    }
    if (track.keys.empty()) Refuse("motion", text);
    // Only when keys sit exactly on both ends does the last step lead into the first, so that the
    // speed matches where the loop starts again. Such a track has at least two keys, as Smooth
    // needs for speeds.back().
    bool goesRound = clip.Loops() && track.keys.front().time == 0 && track.keys.back().time == clip.Length();
    // Stepped motions keep only curve[0], so At holds each value until the next key instead of
    // blending flags or picture indices.
    if (!IsStepped(motion)) Smooth(track.keys, goesRound);
    return track;
}

Clip::Event ReadEvent(const pugi::xml_node& node, const Clip& clip) {
    Clip::Event event{
        ReadTime(node.attribute("time").value(), 0, clip.Length()), node.attribute("call").value(), {}};
    // pugixml gives an empty string for an attribute that is absent, so a forgotten call ends
    // here.
    if (event.operation.empty()) Refuse("operation to call", "");
    if (auto text = node.attribute("text")) event.argument = text.value();
    if (auto attribute = node.attribute("number")) {
        int whole = 0;
        float number = 0;
        // The whole number is tried first, so "3" is passed as an int and "2.5" as a float. A
        // number replaces a text given on the same event.
        if (ReadValue(attribute.value(), whole))
            event.argument = whole;
        else if (ReadValue(attribute.value(), number))
            event.argument = number;
        else
            Refuse("number", attribute.value());
    }
    return event;
}

}

Vec3 Clip::Track::At(float time) const {
    const Key* key = keys.data();
    // Stops at the last key whose time has come; a time equal to a key's already belongs to that
    // key. ReadTrack refuses empty tracks, so there is a first key to start from.
    for (const Key* last = key + keys.size() - 1; key < last && key[1].time <= time;) ++key;
    // Before the first key this is 0, which gives that key's value instead of running its curve
    // backwards.
    float since = std::max(time - key->time, 0.0f);
    return key->curve[0] + since * (key->curve[1] + since * (key->curve[2] + since * key->curve[3]));
}

std::unique_ptr<Clip> Clip::Read(const AssetSource& source) {
    pugi::xml_document document;
    pugi::xml_parse_result parsed = document.load_buffer(source.bytes.data(), source.bytes.size());
    std::ptrdiff_t place = parsed.offset; // of what is being read, for the log
    // Keeps what follows the last dot, "a.b.Walk" becoming "Walk"; with no dot, npos + 1 wraps to
    // 0 and the whole name stays.
    std::unique_ptr<Clip> clip(new Clip(source.name.substr(source.name.rfind('.') + 1)));
    try {
        if (!parsed) throw std::runtime_error(parsed.description());
        pugi::xml_node root = document.document_element();
        place = root.offset_debug();
        if (root.name() != std::string_view("Clip")) Refuse("Clip", root.name());
        clip->m_length = ReadTime(root.attribute("length").value(), ShortestClip, LongestClip);
        if (auto loop = root.attribute("loop"); loop && !ReadValue(loop.value(), clip->m_loops))
            Refuse("true or false", loop.value());

        for (pugi::xml_node node : root.children()) {
            place = node.offset_debug();
            if (node.name() == std::string_view("Event")) {
                clip->m_events.push_back(ReadEvent(node, *clip));
                continue;
            }
            // Stray text between the elements is a child with an empty name in pugixml, so it is
            // refused here as well.
            if (node.name() != std::string_view("Part")) Refuse("Event or Part", node.name());
            for (pugi::xml_attribute attribute : node.attributes()) {
                if (attribute.name() == std::string_view("name")) continue;
                auto known = std::find(motionNames.begin(), motionNames.end(), attribute.name());
                if (known == motionNames.end()) Refuse("motion", attribute.name());
                auto motion = static_cast<Motion>(known - motionNames.begin());
                clip->m_tracks.push_back(
                    ReadTrack(node.attribute("name").value(), motion, attribute.value(), *clip));
            }
        }
    } catch (const std::exception& mistake) {
        auto begin = source.bytes.begin();
        auto end =
            begin + std::clamp<std::ptrdiff_t>(place, 0, static_cast<std::ptrdiff_t>(source.bytes.size()));
        Log::Error(fmt::format("{}.clip, line {}: {}", source.name, 1 + std::count(begin, end, '\n'),
                               mistake.what()));
        return nullptr;
    }
    // Stable, so events at the same time keep their order in the asset.
    std::stable_sort(clip->m_events.begin(), clip->m_events.end(),
                     [](const Event& a, const Event& b) { return a.time < b.time; });
    return clip;
}

static std::unique_ptr<Asset> ReadClip(const AssetSource& source) { return Clip::Read(source); }
ASSET_KIND(".clip", ReadClip)
