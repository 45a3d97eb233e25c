#pragma once

#include "framework/popup/testing/PopupTest.h"
#include "net/testing/TestServer.h"
#include "shared/resources/testing/TestResources.h"

// The fixture for tests that begin with the start of the program. The program is initialized, a real server is running,
// and no screen is open yet. New players skip the tutorial.
class TitleTest : public PopupTest {
protected:
    TitleTest();

    // Opens the title screen, which then shows the first logo.
    static void LoadTitle();
    // Skips the logos and the movie by tapping, until the title can be pressed.
    static void SkipOpening();
    // Presses everything that a new player has to press to reach the home screen.
    static void PlayToHome();
    // Like PlayToHome(), but for tests that have switched the tutorial on. Stops in the tutorial, when the player can
    // choose the first song.
    static void PlayToFirstSong();
    static void ReturnToTitle();
    // Stores that the player has already accepted the terms.
    static void AcceptTerms();

    static constexpr std::string_view FirstSong = "SingleMusicSelect";
    static bool IsOpen(std::string_view sceneName);
    // Returns the number of calls to this method of the server since the test began, for example "LoginAsync".
    int CountCalls(std::string_view method);

    // Must be the first member, so that the program is initialized before the other members are created.
    struct StartUp {
        StartUp();
    } _startUp;
    TestResources _resources;
    TestServer _server{_resources.Folder()};

private:
    std::vector<std::string> _calls;
};
