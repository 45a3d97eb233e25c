#pragma once

#include "engine/tasks/Task.h"
#include "shared/objects/Tutorial.h"

// Selects one of the stories of a tutorial phase. The second story has a name for each screen that plays it.
enum class TutorialAdvSubId {
    Default = 1,
    FinishCardUpgradeMissionTop = 2,
    StartClubClubCustomize = 2,
    FinishSetlistMusicShop = 2,
};

// Knows how far the player is in the tutorials, and leads from one step to the next. There are two: the main tutorial
// for new players, and later that of the club.
class TutorialManager {
public:
    using TutorialPhase = Shared::Objects::TutorialPhase;

    // True during both tutorials, but not between them. False while there is no Player::Data.
    static bool IsTutorial();
    // True during the main tutorial only. The server uses the same rule: until the main tutorial ends, a live plays
    // only the last part of the song and costs nothing, and there is only one draw. The club's tutorial changes none of
    // this.
    static bool IsMainTutorial();
    // Whether the current step takes place on this screen, or on the way there. On any other screen, the player can
    // always go back.
    static bool LeadsThrough(const std::string& sceneName);
    // Moves the phase in Player::Data forward, without telling the server.
    static void UpdatePhase(TutorialPhase newPhase);
    // Tells the server that the player has reached this phase, and stores the phase with which the server answers.
    static Task<> UpdateServerPhaseAsync(TutorialPhase newPhase);

    // Plays one of the stories of the current phase. Outside the tutorials, it does so only with `forcePlay`.
    static Task<> PlayAdvAsync(TutorialAdvSubId subId = TutorialAdvSubId::Default, bool forcePlay = false);
    // Call this after the login. Opens the screen on which the player has to go on, and completes when that has opened.
    static Task<> StartGameAsync();
    // Call this after the first live. Plays a story, and then lets the player choose which assists to use.
    static Task<> OnFinishLiveAsync();
    // The club's screens await this in their initializers. If the club's tutorial has not begun yet, this opens the
    // club to begin it, and ends as cancelled, which also cancels the screen that awaits it.
    static Task<> OnLoadClubTutorialScene();
    // Ends the main tutorial: plays the last story, shows the tips, downloads all remaining files, and opens the home
    // screen.
    static Task<> FinishBeginningAsync();
};
