#pragma once

#include "debug/robot/Robot.h"

// What `./play --chart` does once it has logged in: a real solo live, played by the one at the keyboard or by a robot.
struct ChartRun {
    // Several make a medley.
    std::vector<int> ChartIds;
    std::optional<Robot::Style> RobotStyle;
    // JSON, laid over the settings.
    std::string Options;
    int AssistStatus = 0;
    // At those seconds of the song somebody presses pause, and goes on or starts over.
    std::vector<float> Pauses, Retries;
    // So many seconds into the live. Without it the run lasts until the screen behind the live has opened.
    std::optional<float> StopAt;
};

// Gives the line that tells how it went. Fails when the live does not start.
Task<std::string> RunChartAsync(ChartRun run);
