#pragma once

#include "framework/popup/testing/PopupTest.h"
#include "net/testing/TestServer.h"
#include "shared/resources/testing/TestResources.h"

// The fixture of tests that begin as the program does: started up, with a real server, and nothing on the screen yet.
// New players are taken past the tutorial.
class TitleTest : public PopupTest {
protected:
    TitleTest();

    // As the first scene. It stands at its first logo.
    static void LoadTitle();
    // Taps through logos and movie, until the title can be pressed.
    static void SkipOpening();
    // Presses whatever a newcomer would, until home has opened.
    static void PlayToHome();
    // The same for who begins the tutorial.
    static void PlayToFirstSong();
    // From the screen that is open.
    static void ReturnToTitle();
    // As if that had been done at an earlier start.
    static void AcceptTerms();

    static constexpr std::string_view FirstSong = "SingleMusicSelect";
    static bool IsOpen(std::string_view sceneName);
    // How often the server has been called so, such as "LoginAsync", since the test began.
    int CountCalls(std::string_view method);

    // Comes first, as it does in the program.
    struct StartUp {
        StartUp();
    } _startUp;
    TestResources _resources;
    TestServer _server{_resources.Folder()};

private:
    std::vector<std::string> _calls;
};
