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
    // The live is paused automatically at these times, in seconds of the song. After a pause from `Pauses`, the song
    // continues. After a pause from `Retries`, the song starts again.
    std::vector<float> Pauses, Retries;
    // The time at which the run ends, in seconds from the start of the song. It can be later than the end of the song,
    // so that the run includes the ending of the live. If it is empty, the run ends when the screen after the live has
    // opened.
    std::optional<float> StopAt;
};

// Plays a live as `run` describes. Returns a report: how often each judgement was given, the score, and how much
// processor time the frames took. In real time, the report also tells how exact the live's clock was. Fails when the
// live does not start.
Task<std::string> RunChartAsync(ChartRun run);
