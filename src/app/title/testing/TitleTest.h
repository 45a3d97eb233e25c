#pragma once

#include "framework/popup/testing/PopupTest.h"
#include "net/testing/TestServer.h"
#include "shared/resources/testing/TestResources.h"

// The fixture of tests that begin as the program does: it is initialized, a real server is running, and no screen is
// open yet. New players skip the tutorial.
class TitleTest : public PopupTest {
protected:
    TitleTest();

    // Opens the title as the first screen. It then shows the first logo.
    static void LoadTitle();
    // Taps the logos and the movie away, until the title can be pressed.
    static void SkipOpening();
    // Presses what a new player would press, until the home screen is open.
    static void PlayToHome();
    // The same until the player can choose a first song. For players who begin with the tutorial.
    static void PlayToFirstSong();
    // Goes to the title from the screen that is open.
    static void ReturnToTitle();
    // Acts as if the player had accepted the terms at an earlier start.
    static void AcceptTerms();

    static constexpr std::string_view FirstSong = "SingleMusicSelect";
    static bool IsOpen(std::string_view sceneName);
    // Returns how often a method such as "LoginAsync" has been called on the server since the test began.
    int CountCalls(std::string_view method);

    // Must be the first member, because the program initializes itself before anything else.
    struct StartUp {
        StartUp();
    } _startUp;
    TestResources _resources;
    TestServer _server{_resources.Folder()};

private:
    std::vector<std::string> _calls;
};
