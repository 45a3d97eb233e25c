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
    // The times, in seconds of the song, at which the pause button is pressed. After a pause the song goes on, after a
    // retry it starts again.
    std::vector<float> Pauses, Retries;
    // The second of the song at which the run ends. A time after the end of the song means a moment in the ending of
    // the live. When this is empty, the run lasts until the screen after the live has opened.
    std::optional<float> StopAt;
};

// Returns the grades, the score and the measured times as text. Fails when the live does not start.
Task<std::string> RunChartAsync(ChartRun run);
