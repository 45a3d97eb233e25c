#pragma once

#include "app/header/StatusHeaderModuleBase.h"

class MileageNextRankGauge;
class StockItemOneLineView;

// The status header of screens on which the player buys diamonds or spends many of them. Shows free and paid diamonds
// separately, and this month's mileage points. For a draw that costs other items, shows how many of these the player
// has, in place of the diamonds.
class StatusHeaderBillingModule : public StatusHeaderModuleBase {
public:
    Task<> InitializeAsync() override;
    Task<> OnChangeSceneAsync() override;
    void OnChangeSceneFailed() override;
    void UpdateDiamondText() override;

    // If the server refuses to send the mileage points, tells the player why, and then throws the refusal.
    Task<> RequestMileagePointUpdateAsync();
    // Animates the gauge: it grows by `usePoint`, and ends at the current points.
    void PlayGaugeAnimation(int usePoint);

    // `stockItemIds` are the items that the player can pay with on this screen. Shows how many of them the player has.
    // If diamonds are among them, shows only the diamonds.
    void RenderRequiredStockItems(const std::vector<int>& stockItemIds);
    void ResetAmountView() { ToggleView(true); }
    void ToggleView(bool isDiamond);

private:
    void ShowCampaign();

    Wired<MileageNextRankGauge> _mileage{this, "_mileage"};
    SharedButton _mileageButton{this, "_mileageButton"};
    // The parent node of this label is shown and hidden, not the label itself.
    Wired<Label> _mileageCampaignText{this, "_mileageCampaignText"};
    Wired<Label> _diamondFree{this, "_diamondFree"};
    Wired<Label> _diamondPaid{this, "_diamondPaid"};
    Wired<Node> _diamondAmountView{this, "_diamondAmountView"};
    Wired<Node> _stockItemsAmountView{this, "_stockItemsAmountView"};
    Wired<StockItemOneLineView> _stockItemView{this, "_stockItemView"};
    int _point = 0;
};
