#pragma once

#include "app/header/SharedButton.h"
#include "framework/appbase/FadeModuleBase.h"

// The strip at the top right of the standard screens, with the buttons that lead to more voltage and diamonds.
class StatusHeaderModule : public FadeModuleBase {
public:
    Task<> OnChangeSceneAsync() override;
    void OnChangeSceneFailed() override;

    // Until the next screen.
    void DisableButtons();

private:
    SharedButton _voltagePurchaseButton{this, "_voltagePurchaseButton"};
    SharedButton _diamondPurchaseButton{this, "_diamondPurchaseButton"};
};
