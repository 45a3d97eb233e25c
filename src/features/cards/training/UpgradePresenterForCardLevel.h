#pragma once

#include "features/cards/training/UpgradePresenterForCard.h"
#include "ui/gauges/ExpDiffModel.h"

class CardIcon;
class CardTitleView;
class UpgradingLevelView;

// The training of one of a card's two levels, with a preview of where the chosen items lead.
class UpgradePresenterForCardLevel : public UpgradePresenterForCard {
public:
    using UpgradePresenterForCard::InitializeAsync;

    Task<> InitializeAsync(std::shared_ptr<Shared::Objects::Card> card) override;

protected:
    // Without a gain.
    virtual ExpDiffModel CreateDiffModel(const Shared::Objects::Card& card) const = 0;
    // The level that so much experience reaches.
    virtual int GetLevelValue(int currentValue) const = 0;
    virtual void ShowPreview(Shared::Objects::Level level) = 0;

    void UpdateView(int currentValue) final;
    std::int64_t LostExp() const final { return _selectModel->ExcessValue(); }

private:
    Wired<CardTitleView> _cardTitleView{this, "_cardTitleView"};
    Wired<CardIcon> _cardIcon{this, "_cardIcon"};
    Wired<UpgradingLevelView> _upgradingLevelView{this, "_upgradingLevelView"};
    std::optional<ExpDiffModel> _diffModel;
};
