#pragma once

#include "debug/robot/ChartRun.h"
#include "shared/objects/Episode.h"

#include <filesystem>
#include <optional>
#include <span>
#include <string>
#include <vector>

// The options of the command line of ./play. PlayOptions.txt explains each of them.
struct PlayOptions {
    // Throws std::invalid_argument, with a message for the user.
    static PlayOptions Parse(std::span<const std::string> arguments);

    // Whether the game needs no display and ends by itself.
    bool IsUnattended() const
    {
        return !until.empty() || !picture.empty() || (chart.RobotStyle && fast) || wanderSteps > 0 || readsAllStories;
    }

    // In the order of PlayOptions.txt.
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

    ChartRun chart; // for --chart; its RobotStyle also applies to all other lives, see --robot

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
