#pragma once

#include "engine/tasks/Task.h"
#include "shared/objects/Tutorial.h"

// The number of a story within its tutorial phase. Some phases have a second story. Its constant is named after the
// phase and the screen that plays the story.
enum class TutorialAdvSubId {
    Default = 1,
    FinishCardUpgradeMissionTop = 2,
    StartClubClubCustomize = 2,
    FinishSetlistMusicShop = 2,
};

// Stores how far the player is in the tutorials, and leads from one step to the next. There are two tutorials: the main
// tutorial for new players, and later the tutorial of the club.
class TutorialManager {
public:
    using TutorialPhase = Shared::Objects::TutorialPhase;

    // True during both tutorials, but not in the time between them. False if Player::Data is null.
    static bool IsTutorial();
    // True only during the main tutorial. The server has the same rule. During this time, a live costs nothing and only
    // has the last part of the song, and there is only one draw. In the tutorial of the club, everything is as usual.
    static bool IsMainTutorial();
    // Whether the player needs this screen for the current step, or passes it on the way there. On all other screens,
    // the back button is enabled.
    static bool LeadsThrough(const std::string& sceneName);
    // Changes the phase in Player::Data, if `newPhase` comes later. The server is not told.
    static void UpdatePhase(TutorialPhase newPhase);
    // Tells the server that the player has reached this phase, and stores the phase in its reply.
    static Task<> UpdateServerPhaseAsync(TutorialPhase newPhase);

    // Plays a story of the current phase. When there is no tutorial, a story is only played if `forcePlay` is true.
    static Task<> PlayAdvAsync(TutorialAdvSubId subId = TutorialAdvSubId::Default, bool forcePlay = false);
    // Call this after the login. Opens the screen on which the player has to continue. The task ends when it has
    // opened.
    static Task<> StartGameAsync();
    // Call this after the first live. Plays a story, and then lets the player choose which assists to use.
    static Task<> OnFinishLiveAsync();
    // Called by the initializers of the club's screens. If the tutorial of the club has not started yet, opens the club
    // to start it, and cancels the initializer, so that its own screen does not open.
    static Task<> OnLoadClubTutorialScene();
    // Ends the main tutorial: plays the last story, shows tips, downloads all remaining files, and opens the home
    // screen.
    static Task<> FinishBeginningAsync();
};
