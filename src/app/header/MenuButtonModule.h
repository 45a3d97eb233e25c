#pragma once

#include "app/header/SharedButton.h"
#include "framework/appbase/FadeModuleBase.h"

// The menu button of the standard screens.
class MenuButtonModule : public FadeModuleBase {
public:
    Task<> OnChangeSceneAsync() override;
    void OnChangeSceneFailed() override { _button.Restore(); }

    // Until the next screen.
    void Disable() { _button->SetInteractable(false); }

private:
    SharedButton _button{this, "_button"};
};
