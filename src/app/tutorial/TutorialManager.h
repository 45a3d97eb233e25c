#pragma once

#include "engine/tasks/Task.h"
#include "shared/objects/Tutorial.h"

// The id of a story within its phase of the tutorial. Default is the first story. Each of the other constants is a
// second story. Its name joins the phase and the screen that plays the story: FinishCardUpgrade + MissionTop.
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

    // True during the main tutorial and during the tutorial of the club, but not in the time between them. False if
    // Player::Data is null.
    static bool IsTutorial();
    // Whether the player is in the main tutorial. During this time, a live costs nothing and contains only the last
    // part of the song, and the player can draw only once. This does not apply to the tutorial of the club.
    static bool IsMainTutorial();
    // Whether the current step of the tutorial leads to this screen or through it. If so, the screen's back button
    // stays disabled when the screen has opened.
    static bool LeadsThrough(const std::string& sceneName);
    // Changes the phase in Player::Data, if `newPhase` comes later. The server is not told.
    static void UpdatePhase(TutorialPhase newPhase);
    // Tells the server that the player has reached `newPhase`, and then calls UpdatePhase() with the phase in the
    // server's reply.
    static Task<> UpdateServerPhaseAsync(TutorialPhase newPhase);

    // Plays the story of the current phase that has this id, if there is one. When IsTutorial() is false, does nothing
    // unless `forcePlay` is true. The last story of the main tutorial needs `forcePlay`, because IsTutorial() is
    // already false in its phase.
    static Task<> PlayAdvAsync(TutorialAdvSubId subId = TutorialAdvSubId::Default, bool forcePlay = false);
    // Call this after the login. Opens the screen on which the player has to continue. The task ends when it has
    // opened.
    static Task<> StartGameAsync();
    // Call this after the first live. Plays a story, and then lets the player choose which assists to use.
    static Task<> OnFinishLiveAsync();
    // Called by the initializers of ClubCustomizePresenter and ClubUpgradeItemPresenter. If the player has not begun
    // the tutorial of the club, cancels the initializer, and opens the club in place of the requested screen. The
    // tutorial starts there.
    static Task<> OnLoadClubTutorialScene();
    // Ends the main tutorial: plays the last story, shows tips, downloads all remaining files, and opens the home
    // screen.
    static Task<> FinishBeginningAsync();
};
