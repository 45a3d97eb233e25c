#pragma once

#include "app/header/SharedButton.h"
#include "engine/text/Label.h"
#include "framework/appbase/FadeModuleBase.h"

// What every status header has: the diamonds, the way to their shop, and a timer that keeps its numbers fresh.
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
