#pragma once

#include "tools/compose/charts/text/WrittenSection.h"

namespace Compose {

// Turns the bars that are written for one thumb into gestures. WriteBar() must be called in the order of the song.
class GestureWriter {
public:
    GestureWriter(const Song& song, Thumb thumb) : _song(song), _thumb(thumb) {}

    void WriteBar(const WrittenSection::Bar& bar, double beat);
    std::vector<Gesture> Finish();

private:
    void WriteMark(std::string_view mark, double beat, const WrittenSection::Bar& bar);
    void WriteFlick(std::string_view mark, double beat, const WrittenSection::Bar& bar);
    void Begin(Gesture::Control control, int lane, double beat, const WrittenSection::Bar& bar);
    // Adds a point to the gesture that the thumb is holding. Without a lane, the thumb stays in the same lane.
    void GoOn(std::optional<int> lane, double beat);
    Gesture::Point PointAt(double beat, int lane) const;

    const Song& _song;
    Thumb _thumb;
    std::vector<Gesture> _gestures;
    bool _isDown = false; // whether the latest gesture is still held
    // Whether the last point comes from a "-", and only marks how long the gesture has been held so far. The next point
    // of the gesture replaces it.
    bool _endsOnDash = false;
};

} // namespace Compose
