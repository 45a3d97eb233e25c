#pragma once

#include "features/voltage/VoltageRecoveryChoices.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

// Asks the player how to recover stamina: with items or with diamonds.
class VoltageRecoveryMethodSelectPopup : public QZVPopupContentBase {
public:
    // `recoveryCount` is how often the player has recovered stamina with diamonds today. The task ends when the popup
    // has closed.
    Task<VoltageRecoveryChoices> ShowAsync(int recoveryCount, bool showRehearsal);

private:
    using QZVPopupContentBase::ShowAsync;

    Task<> OpenAsync(int recoveryCount, bool showRehearsal);

    Wired<Button> _itemButton{this, "_itemButton"};
    Wired<Button> _diamondButton{this, "_diamondButton"};
    Wired<Node> _hasNoItem{this, "_hasNoItem"};
    Wired<Node> _freeRecovery{this, "_freeRecovery"};
    Wired<Node> _rehearsalObject{this, "_rehearsalObject"};
    Wired<Button> _rehearsalButton{this, "_rehearsalButton"};
    PopupAnswer<VoltageRecoveryChoices> _answer{this};
};
