#pragma once

#include "app/header/StatusHeaderModuleBase.h"

class MileageNextRankGauge;
class StockItemOneLineView;

// The status header of the screens that sell diamonds or take many of them: free and paid ones apart, this month's
// mileage, or the items that a draw costs instead.
class StatusHeaderBillingModule : public StatusHeaderModuleBase {
public:
    Task<> InitializeAsync() override;
    Task<> OnChangeSceneAsync() override;
    void OnChangeSceneFailed() override;
    void UpdateDiamondText() override;

    // Asks the server how many points there are now.
    Task<> RequestMileagePointUpdateAsync();
    // Counts up to those points from before `usePoint` of them came in.
    void PlayGaugeAnimation(int usePoint);

    // Shows the diamonds if they are among them, and else just these items.
    void RenderRequiredStockItems(const std::vector<int>& stockItemIds);
    void ResetAmountView() { ToggleView(true); }
    void ToggleView(bool isDiamond);

private:
    void ShowCampaign();

    Wired<MileageNextRankGauge> _mileage{this, "_mileage"};
    SharedButton _mileageButton{this, "_mileageButton"};
    // Comes and goes with its parent.
    Wired<Label> _mileageCampaignText{this, "_mileageCampaignText"};
    Wired<Label> _diamondFree{this, "_diamondFree"};
    Wired<Label> _diamondPaid{this, "_diamondPaid"};
    Wired<Node> _diamondAmountView{this, "_diamondAmountView"};
    Wired<Node> _stockItemsAmountView{this, "_stockItemsAmountView"};
    Wired<StockItemOneLineView> _stockItemView{this, "_stockItemView"};
    int _point = 0;
};
