#pragma once

#include "platform/assets/AssetKind.h"
#include "platform/scene/Object.h"

// A short performance that a ClipPlayer plays on an object: a hero's blow, an opening window. It is written
// by hand, one file a clip:
//
//     <Clip length="0.66">
//         <Event time="0.33" call="ActEvent_Hit"/>
//         <Event time="0.3" call="ActEvent_Sound" text="swing"/>
//         <Part name="Body" move="0: 0 0, 0.33: 8 -2, 0.66: 0 0"/>
//         <Part name="Body/ArmRight" turn="0: 0, 0.2: 110, 0.33: -40, 0.66: 0"/>
//         <Part name="Flash" active="0: false, 0.3: true, 0.45: false"/>
//     </Clip>
//
// In a bundle many have a clip "run": what stands before a dot in a file's name only tells them apart.
// loop="true" plays it over and over. An event calls an operation of the object's components, with nothing, a
// text or a number. A part is found by its name at any depth or by its path; without a name it is the object
// itself. Each motion is a row of "time: value":
//     move    x y, or x y z, from where the part stands in its template
//     turn    degrees about z, or about x y z, from how it stands in its template
//     scale   one factor, or x y, or x y z, of its size in the template
//     alpha   0 to 1
//     active  true or false
//     picture the name of a picture in the atlas that the part shows
// Numbers pass smoothly through their values, without shooting over.

class Clip : public Asset {
public:
    float Length() const { return m_length; }
    bool Loops() const { return m_loops; }

    struct Event {
        float time = 0;
        std::string operation;
        Argument argument;
    };
    // In time order.
    const List<Event>& Events() const { return m_events; }

    enum class Motion { Move, Turn, Scale, Alpha, Active, Picture };
    struct Track {
        std::string part;
        Motion motion = Motion::Move;

        // A number of the value stands in x; of a picture it is the place in this list.
        Vec3 At(float time) const;
        List<std::string> pictures;

        // From its time on, the value is curve[0] + t curve[1] + t² curve[2] + t³ curve[3].
        struct Key {
            float time = 0;
            std::array<Vec3, 4> curve{};
        };
        List<Key> keys;
    };
    const List<Track>& Tracks() const { return m_tracks; }

    // None, with a log line, for a text that is no clip.
    static std::unique_ptr<Clip> Read(const AssetSource& source);

private:
    explicit Clip(std::string name) : Asset(std::move(name)) {}

    float m_length = 0;
    bool m_loops = false;
    List<Event> m_events;
    List<Track> m_tracks;
};
