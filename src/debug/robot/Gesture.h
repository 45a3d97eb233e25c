#pragma once

#include "shared/objects/ChartData.h"

class NoteManager;

// What one thumb does from landing to lifting: a note, or a chain of them.
struct Gesture {
    struct Point {
        float Time;
        int Lane;
        int Direction;
    };

    // Those of the notes that are still to come and that no assist plays, in the order of time.
    static std::deque<Gesture> ReadAll(const NoteManager& notes);

    Shared::Objects::NoteType Type{};
    std::vector<Point> Points;
    // By how many lanes, and by what share of the screen's height, the finger lands beside the mark.
    Vector2 Aim;

    bool IsSlide() const { return Type == Shared::Objects::NoteType::Slide; }
    bool IsScratch() const { return Shared::Objects::NoteTraits::Of(Type).IsScratch(); }
    // A scratch and a flick are motions, so their finger must land a frame before.
    bool NeedsRunUp() const { return IsScratch() || Points.front().Direction != 0; }
    // On the straight line between its points.
    float LaneAt(float time) const;
};
