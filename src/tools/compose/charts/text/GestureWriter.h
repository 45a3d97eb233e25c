#pragma once

#include "tools/compose/charts/text/WrittenSection.h"

namespace Compose {

// Turns the bars of one thumb into its gestures, from the song's first bar to its last.
class GestureWriter {
public:
    GestureWriter(const Song& song, Thumb thumb) : _song(song), _thumb(thumb) {}

    void WriteBar(const WrittenSection::Bar& bar, double beat);
    std::vector<Gesture> Finish();

private:
    void WriteMark(std::string_view mark, double beat, const WrittenSection::Bar& bar);
    void WriteFlick(std::string_view mark, double beat, const WrittenSection::Bar& bar);
    void Begin(Gesture::Control control, int lane, double beat, const WrittenSection::Bar& bar);
    // Adds a point to what the thumb holds: in the same lane if none is given.
    void GoOn(std::optional<int> lane, double beat);
    Gesture::Point PointAt(double beat, int lane) const;

    const Song& _song;
    Thumb _thumb;
    std::vector<Gesture> _gestures;
    bool _isDown = false;     // the latest gesture can go on
    bool _endsOnDash = false; // so its last point gives way to whatever goes on
};

} // namespace Compose
