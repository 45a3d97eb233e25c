#pragma once

#include "debug/robot/ChartRun.h"
#include "shared/objects/Episode.h"

#include <filesystem>
#include <optional>
#include <span>
#include <string>
#include <vector>

// What the command line of ./play asks for. PlayOptions.txt tells about each option.
struct PlayOptions {
    // Throws std::invalid_argument with a line for the user.
    static PlayOptions Parse(std::span<const std::string> arguments);

    // Such a run needs no display and ends by itself.
    bool IsUnattended() const
    {
        return !until.empty() || !picture.empty() || (chart.RobotStyle && fast) || wanderSteps > 0 || readsAllStories;
    }

    // In the order in which the help tells them.
    std::string scene;
    bool listScenes = false;
    bool veteran = false;
    std::optional<Shared::Objects::Episode> episode;
    bool readsAllStories = false;
    bool fresh = false;
    bool skipTutorial = false;
    std::string date;
    std::vector<std::string> commands; // for the server's console

    std::string until;
    std::vector<std::string> presses;
    int wanderSteps = 0;
    int seed = 1;
    bool faults = false;
    float linger = 0;
    std::filesystem::path picture;
    float film = 0;
    std::filesystem::path album;

    ChartRun chart; // its robot plays other lives too

    bool hasSize = false;
    int width = 1920;
    int height = 1080;
    bool fast = false;
    bool ignoreFocus = false;
    std::filesystem::path data;
    std::filesystem::path resources;
    std::string server;
    bool signIn = false;

    std::string link;
};
