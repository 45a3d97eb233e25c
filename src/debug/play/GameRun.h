#pragma once

#include "core/Files.h"
#include "debug/play/PlayOptions.h"
#include "debug/wander/Album.h"
#include "engine/tasks/Task.h"
#include "server/ServerProcess.h"

// Runs the game once, as the command line of ./play asks for it: chooses the data folder, starts the server, opens the
// window and the first screen, and shuts everything down at the end.
class GameRun : public std::enable_shared_from_this<GameRun> {
public:
    explicit GameRun(PlayOptions options) : _options(std::move(options)) {}

    // Returns the program's exit code.
    int Run();

private:
    std::filesystem::path ChooseDataFolder();
    void SetUpScreenAndClock();
    void StartServer();
    void RunFrames();
    void Film();

    Task<> PlayAsync();
    Task<> OpenFirstSceneAsync();
    Task<> PlayChartAsync();
    Task<> StartEpisodeAsync();
    Task<> LogInAsync();
    void TellServer() const;
    Task<> WanderAsync();

    PlayOptions _options;
    std::optional<TemporaryFolder> _freshFolder;
    std::optional<Server::ServerProcess> _server;
    std::optional<Album> _album;
    std::optional<Robot> _robot;
    std::optional<double> _filmStart;
    int _filmedPictures = 0;
};
