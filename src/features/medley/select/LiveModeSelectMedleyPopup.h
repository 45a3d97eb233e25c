#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

// Offers three ways to play a medley: with four songs of the player's choice, with the set list of a friend, or with
// the set list of a random player.
class LiveModeSelectMedleyPopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync() override;

private:
    Wired<Button> _medleyLiveButton{this, "_medleyLiveButton"};
    Wired<Button> _randomVisitButton{this, "_randomVisitButton"};
    Wired<Button> _friendVisitButton{this, "_friendVisitButton"};
};
