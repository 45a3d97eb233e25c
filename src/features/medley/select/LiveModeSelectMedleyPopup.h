#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

// Offers three ways to play a medley. The player can choose four songs, or play a set list that a friend or a random
// player has opened to visitors.
class LiveModeSelectMedleyPopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync() override;

private:
    Wired<Button> _medleyLiveButton{this, "_medleyLiveButton"};
    Wired<Button> _randomVisitButton{this, "_randomVisitButton"};
    Wired<Button> _friendVisitButton{this, "_friendVisitButton"};
};
