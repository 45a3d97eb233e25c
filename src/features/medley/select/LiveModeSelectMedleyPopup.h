#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

// The ways to a medley live: one's own four songs, or a set list that stands open at somebody's.
class LiveModeSelectMedleyPopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync() override;

private:
    Wired<Button> _medleyLiveButton{this, "_medleyLiveButton"};
    Wired<Button> _randomVisitButton{this, "_randomVisitButton"};
    Wired<Button> _friendVisitButton{this, "_friendVisitButton"};
};
