#pragma once

#include "platform/anim/Clips.h"
#include "platform/render/Fadeable.h"

// How the parts of one object stand while clips move them, and how several clips blend. For the clip player
// alone.

class Pose {
public:
    // Which motion of which part each track of the clip moves; -1 where none is to be moved.
    List<int> Bind(ClipPlayer& player, const Clip& clip);
    // Whether a part that the clip moved is gone.
    bool HasLost(const List<int>& motions) const;

    // Parts stand where the game has put them since clips last moved them.
    void ReadParts();
    // Clips are laid over each other from the lowest up; a weight below 1 lets through what lies below.
    void Begin();
    void Lay(const Clip& clip, const List<int>& motions, float time, float weight);
    void Show();
    // The clip ends, and what it moved stays so.
    void Keep(const Clip& clip, const List<int>& motions, float time, float weight);

    static void MoveOnlyMeasured(); // see ClipTime

    // Parts that go on or off and pictures that change, after all poses: other code runs then.
    static void ShowChanges();

private:
    struct Moved {
        Ref<Object> part;
        Ref<Fadeable> fadeable;
        Clip::Motion motion;
        // The template's value, and how much of the clip's comes to it.
        Vec3 rest{0};
        Vec3 factor{1};

        Vec3 below{0}; // shows where no clip covers it
        Vec3 value{0};
        bool moves = false;
        const std::string* picture = nullptr;
        std::string shownPicture;

        Vec3 Read() const;
        void Blend(Vec3& below, const Vec3& above, float weight) const;
        void Write();
    };
    List<Moved> m_moved;
};
