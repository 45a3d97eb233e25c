#pragma once

#include "server/ServerProcess.h"

// Starts a server for one test, with the test's own data folder and its stepped clock, and sets up all that ApiClient
// needs to reach it. Make it a member of a fixture that is derived from EngineTest. Then call
// `Await(ApiClient::InitializeAsync())`, or open the title screen.
class TestServer : public Server::ServerProcess {
public:
    // Serves the resources that the build has packed for tests.
    TestServer();
    explicit TestServer(std::filesystem::path resources);

    // Returns the paths of the calls that the server has received since this was last called, such as
    // "ISystemService/PingAsync".
    std::vector<std::string> TakeCalls() const;

    // Drops the log messages about pictures that are made only for ./play, before they reach the present log sink. The
    // constructor calls it. Call it again after creating a Wanderer, because that puts its own sink in front.
    static void IgnoreMissingPictures();
};
