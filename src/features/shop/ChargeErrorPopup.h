#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class IAPManager;

namespace Engine {
class Label;
}

// Tells players who may not spend more this month what is left to them.
class ChargeErrorPopup : public QZVPopupContentBase {
public:
    // Done when it has opened. The manager has to know the date of birth.
    Task<> ShowAsync(std::shared_ptr<IAPManager> manager);

private:
    using QZVPopupContentBase::ShowAsync;

    Wired<Label> _chargeRemainText{this, "_chargeRemainText"};
    Wired<Label> _chargeLimitText{this, "_chargeLimitText"};
};
