#pragma once

// Where the player stands in the tutorials.
class TutorialManager {
public:
    // True in the beginning tutorial and in that of the club, but not between them. False without the player's data.
    static bool IsTutorial();
};
