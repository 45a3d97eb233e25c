#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class IAPManager;

namespace Engine {
class Label;
}

// Shown when a purchase would exceed what the player may spend in this month. Tells how much is left.
class ChargeErrorPopup : public QZVPopupContentBase {
public:
    // The task ends once the popup has opened. The manager must know the player's date of birth.
    Task<> ShowAsync(std::shared_ptr<IAPManager> manager);

private:
    using QZVPopupContentBase::ShowAsync;

    Wired<Label> _chargeRemainText{this, "_chargeRemainText"};
    Wired<Label> _chargeLimitText{this, "_chargeLimitText"};
};
