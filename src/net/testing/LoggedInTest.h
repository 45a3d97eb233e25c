#pragma once

#include "framework/popup/testing/PopupTest.h"
#include "net/testing/TestServer.h"
#include "shared/Player.h"

// The fixture of tests that begin where the title screen ends: a new account on a real server is logged in, the
// tables are downloaded, and Player::Data is its record. It is the server's user 1. Home opens without the shows of the
// day's first visit.
class LoggedInTest : public PopupTest {
protected:
    struct Options {
        Shared::Objects::TutorialPhase Phase = Shared::Objects::TutorialPhase::None;
        std::filesystem::path Resources; // empty: those that the build has packed for tests
    };

    LoggedInTest();
    explicit LoggedInTest(Options options);

    // Tells the server's console, such as "give 1 Card 213001" or "stamina 1 0", and fetches the record again.
    void ChangePlayer(const std::string& command);

    TestServer _server;

private:
    std::shared_ptr<void> _album;
};
