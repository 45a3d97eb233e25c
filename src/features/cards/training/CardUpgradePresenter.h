#pragma once

#include "features/cards/training/UpgradePresenterForCardLevel.h"

class CardParameterView;

// The screen on which the player spends items to raise a card's level.
class CardUpgradePresenter : public UpgradePresenterForCardLevel {
protected:
    std::string UpgradeName() const override;
    bool CanUseItem(const StockMaster* stock) const override;
    std::shared_ptr<UseItemSelectModel> CreateModel(const UseItemSelectModel::Items& items) const override;
    ExpDiffModel CreateDiffModel(const Shared::Objects::Card& card) const override;
    int GetLevelValue(int currentValue) const override;
    void ShowPreview(Shared::Objects::Level level) override;
    Task<Shared::Services::UpgradeCardResponse> ConnectAsync(UseItemSelectModel::Items usedStocks) const override;
    Task<> OnExecuteAsync(Shared::Objects::Card cardBefore) override;

private:
    Wired<CardParameterView> _cardParameterView{this, "_cardParameterView"};
};
