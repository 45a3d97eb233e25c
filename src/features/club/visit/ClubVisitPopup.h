#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

namespace Engine {
class Button;
}

// Asks whose club to visit: anybody's, or a friend's.
class ClubVisitPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Done when it has opened. With `isDirectMedley` the visit is for playing the set list there.
    Task<> ShowAsync(bool isDirectMedley);

private:
    Wired<Button> _randomVisitButton{this, "_randomVisitButton"};
    Wired<Button> _friendVisitButton{this, "_friendVisitButton"};
};
