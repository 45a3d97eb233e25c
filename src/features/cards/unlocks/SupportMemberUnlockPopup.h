#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

// Tells the player that decks now have more slots for support members.
class SupportMemberUnlockPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Returns true when the player wants to fill the new slots at once.
    Task<bool> ShowAsync(int beforeNum, int afterNum)
    {
        return _answer.WhenClosedAsync(OpenAsync(beforeNum, afterNum));
    }

private:
    Task<> OpenAsync(int beforeNum, int afterNum);

    Wired<Label> _beforeNum{this, "_beforeNum"};
    Wired<Label> _afterNum{this, "_afterNum"};
    PopupAnswer<bool> _answer{this};
};
