#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

// Offers the ways to play a medley: to choose four songs oneself, or to play an open set list of a friend or of a
// random player.
class LiveModeSelectMedleyPopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync() override;

private:
    Wired<Button> _medleyLiveButton{this, "_medleyLiveButton"};
    Wired<Button> _randomVisitButton{this, "_randomVisitButton"};
    Wired<Button> _friendVisitButton{this, "_friendVisitButton"};
};
