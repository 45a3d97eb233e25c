#pragma once

#include "shared/objects/ChartData.h"

class NoteManager;

// What one finger does from going down to lifting, in order to play a single note or a chain of notes.
struct Gesture {
    struct Point {
        float Time;
        int Lane;
        int Direction;
    };

    // Returns the gestures for all notes that are still to come, in the order of time. Notes that an assist plays are
    // left out.
    static std::deque<Gesture> ReadAll(const NoteManager& notes);

    Shared::Objects::NoteType Type{};
    std::vector<Point> Points;
    // How far beside the exact place the finger lands: x in lanes, y as a share of the screen's height.
    Vector2 Aim;

    bool IsSlide() const { return Type == Shared::Objects::NoteType::Slide; }
    bool IsScratch() const { return Shared::Objects::NoteTraits::Of(Type).IsScratch(); }
    // Whether the finger must go down a frame early. Scratches and flicks need this, because they are judged by the
    // finger's movement.
    bool NeedsRunUp() const { return IsScratch() || Points.front().Direction != 0; }
    // The finger's lane at this time of the song. Between two of the `Points`, the finger moves in a straight line.
    float LaneAt(float time) const;
};
