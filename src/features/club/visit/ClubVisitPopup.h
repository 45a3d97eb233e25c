#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

namespace Engine {
class Button;
}

// Asks whether to visit a random club or that of a friend.
class ClubVisitPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Completes when the popup has opened. ClubVisitModel explains `isDirectMedley`.
    Task<> ShowAsync(bool isDirectMedley);

private:
    Wired<Button> _randomVisitButton{this, "_randomVisitButton"};
    Wired<Button> _friendVisitButton{this, "_friendVisitButton"};
};
