#pragma once

#include "engine/tasks/Task.h"
#include "shared/objects/Tutorial.h"

// Which of a phase's stories is meant. The second one has a name for each place that plays it.
enum class TutorialAdvSubId {
    Default = 1,
    FinishCardUpgradeMissionTop = 2,
    StartClubClubCustomize = 2,
    FinishSetlistMusicShop = 2,
};

// Knows where the player stands in the tutorials, and leads from one step to the next.
class TutorialManager {
public:
    using TutorialPhase = Shared::Objects::TutorialPhase;

    // True in the beginning tutorial and in that of the club, but not between them. False without the player's data.
    static bool IsTutorial();
    // True in the beginning tutorial only. The server asks the same: there a live is the song's end and costs nothing,
    // and there is one draw. The club's tutorial changes nothing about them.
    static bool IsMainTutorial();
    // Whether the present step is made on that screen, or on the way there. On any other one may always go back.
    static bool LeadsThrough(const std::string& sceneName);
    // Moves the phase of the player's data forward, without a word to the server.
    static void UpdatePhase(TutorialPhase newPhase);
    // Tells the server, and takes over the phase that it then holds.
    static Task<> UpdateServerPhaseAsync(TutorialPhase newPhase);

    // Plays a story of the present phase; outside the tutorial only when forced.
    static Task<> PlayAdvAsync(TutorialAdvSubId subId = TutorialAdvSubId::Default, bool forcePlay = false);
    // After the login: opens the screen that is due, and is done when that has opened.
    static Task<> StartGameAsync();
    // After the first live: a story, and the choice of assists.
    static Task<> OnFinishLiveAsync();
    // For the club's screens to await while they initialize. Where the club's tutorial is yet to begin, it opens the
    // club and ends as cancelled, and so does the caller.
    static Task<> OnLoadClubTutorialScene();
    // The closing story, the tips, whatever is left to download, and home.
    static Task<> FinishBeginningAsync();
};
