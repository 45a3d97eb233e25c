#pragma once

#include "server/ServerProcess.h"

// Starts a server for one test, and sets up all that ApiClient needs to reach it. The server keeps its data in the
// test's folder, and follows the test's stepped clock. Make it a member of a fixture that is derived from EngineTest.
// Then call `Await(ApiClient::InitializeAsync())`, or open the title screen.
class TestServer : public Server::ServerProcess {
public:
    // Serves the resources that the build has packed for tests.
    TestServer();
    explicit TestServer(std::filesystem::path resources);

    // Returns the paths of the calls that the server has received since this was last called, such as
    // "ISystemService/PingAsync".
    std::vector<std::string> TakeCalls() const;

    // Keeps errors about missing pictures out of the log. Tests lack many pictures, because these are only rendered
    // when the game is built with ./play. The constructor already calls this function. Call it again after creating a
    // Wanderer, otherwise the Wanderer notes these errors as faults.
    static void IgnoreMissingPictures();
};
