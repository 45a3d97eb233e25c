#pragma once

#include "server/ServerProcess.h"

// A server of the test's own, on its data folder and its stepped clock, and all that ApiClient needs to reach it.
// Make it a member of a fixture that derives EngineTest; then `Await(ApiClient::InitializeAsync())`, or open the title.
class TestServer : public Server::ServerProcess {
public:
    // Serves what the build has packed for tests.
    TestServer();
    explicit TestServer(std::filesystem::path resources);

    // The paths of the calls that have come in since this was last asked, such as "ISystemService/PingAsync".
    std::vector<std::string> TakeCalls() const;

    // The pictures of the downloads are drawn for ./play only, so a screen under test looks for them in vain. This
    // keeps that from whoever listens to the log at present; the constructor does it.
    static void OverlookMissingPictures();
};
