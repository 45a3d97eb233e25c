#pragma once

#include "app/header/SharedButton.h"
#include "engine/text/Label.h"
#include "framework/appbase/FadeModuleBase.h"

// The base of all status headers. It has the number of diamonds, a button that opens the diamond shop, and a timer that
// updates the numbers.
class StatusHeaderModuleBase : public FadeModuleBase {
public:
    static constexpr int UpdateIntervalMilliseconds = 300;

    Task<> InitializeAsync() override;
    Task<> OnChangeSceneAsync() override;
    void OnChangeSceneFailed() override { _diamondPurchaseButton.Restore(); }

    virtual void UpdateInterval() { UpdateDiamondText(); }
    virtual void UpdateDiamondText();

protected:
    StatusHeaderModuleBase() = default;

    void OnStart() final;

    Wired<Label> _diamondText{this, "_diamondText"};
    SharedButton _diamondPurchaseButton{this, "_diamondPurchaseButton"};
};
