#pragma once

#include "features/cards/training/UpgradePresenterForCard.h"

class LimitBreakIcon;
class RequiredStockList;
class UsingNumberGauge;

// The screen for limit breaks, which raise the highest level of a card. A limit break costs fixed numbers of some
// items, and also items of the player's choice that together have a certain value.
class LimitBreakPresenter : public UpgradePresenterForCard {
public:
    using UpgradePresenterForCard::InitializeAsync;

    Task<> InitializeAsync(std::shared_ptr<Shared::Objects::Card> card) override;

protected:
    std::string UpgradeName() const override;
    bool CanUseItem(const StockMaster* stock) const override;
    std::shared_ptr<UseItemSelectModel> CreateModel(const UseItemSelectModel::Items& items) const override;
    void UpdateView(int usingNum) override;
    Task<Shared::Services::UpgradeCardResponse> ConnectAsync(UseItemSelectModel::Items usedStocks) const override;
    Task<> OnExecuteAsync(Shared::Objects::Card cardBefore) override;

private:
    void ShowPriceOf(const Shared::Objects::Card& card);
    void HideChoice();
    void OfferExchangeShop();

    Wired<LimitBreakIcon> _cardIcons{this, "_cardIcons"};
    Wired<RequiredStockList> _requiredStockList{this, "_requiredStockList"};
    // Some limit breaks cost only fixed items, so the player has nothing to choose. This gauge is then hidden, together
    // with its parent node.
    Wired<UsingNumberGauge> _limitBreakItemUsageIndicator{this, "_limitBreakItemUsageIndicator"};
    Wired<Button> _exchangeShopButton{this, "_exchangeShopButton"};
    // How much the gauge grows by one item of the kind that the tables name as the price. The gauge needs this value to
    // show how many of these items are still missing.
    int _baseLimitBreakItemEffect = 1;
    int _neededLimitBreakItemNum = 0;
    bool _enoughItems = true;
};
