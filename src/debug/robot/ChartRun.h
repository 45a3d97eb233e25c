#pragma once

#include "debug/robot/Robot.h"

// What `./play --chart` plays after the login: a real solo live. A robot plays it, or else the person at the keyboard.
struct ChartRun {
    // Several charts make a medley.
    std::vector<int> ChartIds;
    std::optional<Robot::Style> RobotStyle;
    // JSON that overrides single settings of the live.
    std::string Options;
    int AssistStatus = 0;
    // The times, in seconds of the song, at which the live is paused automatically. After the times in `Pauses`, the
    // song continues. After those in `Retries`, it starts again.
    std::vector<float> Pauses, Retries;
    // The time at which the run ends, in seconds from the start of the song. It can be later than the end of the song,
    // so that the run includes the ending of the live. If it is empty, the run ends when the screen after the live has
    // opened.
    std::optional<float> StopAt;
};

// Returns how often each judgement was given, the score and the measured times, as text. Fails when the live does not
// start.
Task<std::string> RunChartAsync(ChartRun run);
