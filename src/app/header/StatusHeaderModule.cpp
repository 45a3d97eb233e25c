#include "app/header/StatusHeaderModule.h"

REGISTER_COMPONENT(StatusHeaderModule, FadeModuleBase);

Task<> StatusHeaderModule::OnChangeSceneAsync()
{
    _voltagePurchaseButton.ResetForNextScreen();
    _diamondPurchaseButton.ResetForNextScreen();
    return {};
}

void StatusHeaderModule::OnChangeSceneFailed()
{
    _voltagePurchaseButton.Restore();
    _diamondPurchaseButton.Restore();
}

void StatusHeaderModule::DisableButtons()
{
    _voltagePurchaseButton->SetInteractable(false);
    _diamondPurchaseButton->SetInteractable(false);
}
