#pragma once

#include "framework/popup/testing/PopupTest.h"
#include "net/testing/TestServer.h"
#include "shared/Player.h"

// The fixture for tests that begin after the title screen. A new account is logged in on a real server, where it has
// the user id 1. The tables are downloaded, and Player::Data is the account's record. The home screen opens without the
// login bonuses and news of the day's first visit.
class LoggedInTest : public PopupTest {
protected:
    struct Options {
        Shared::Objects::TutorialPhase Phase = Shared::Objects::TutorialPhase::None;
        std::filesystem::path Resources; // if empty, the resources that the build has packed for tests
    };

    LoggedInTest();
    explicit LoggedInTest(Options options);

    // Runs a command of the server's console, such as "give 1 Card 213001" or "stamina 1 0", and then loads
    // Player::Data again.
    void ChangePlayer(const std::string& command);

    TestServer _server;

private:
    std::shared_ptr<void> _album;
};
