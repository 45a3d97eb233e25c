#pragma once

#include "tools/compose/charts/Chart.h"

namespace Compose {

// Collects the errors of one chart, one line of text for each.
class Breaches {
public:
    Breaches(const Song& song, ChartDifficulty difficulty) : _song(song), _difficulty(difficulty) {}

    // Adds an error. When a section is played several times, the same error is added only once.
    void Add(const std::string& place, double beat, const std::string& message);
    void Add(const Gesture& gesture, const std::string& message) { Add(gesture.Place, gesture.Start().Beat, message); }
    void Add(const Stroke& stroke, const std::string& message) { Add(stroke.Of->Place, stroke.Beat, message); }
    void Add(const SpeedChange& change, const std::string& message) { Add(change.Place, change.Beat, message); }

    const Words& Lines() const { return _lines; }

private:
    const Song& _song;
    ChartDifficulty _difficulty;
    std::set<std::tuple<std::string, double, std::string>> _told;
    Words _lines;
};

} // namespace Compose
