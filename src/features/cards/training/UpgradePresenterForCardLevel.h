#pragma once

#include "features/cards/training/UpgradePresenterForCard.h"
#include "ui/gauges/ExpDiffModel.h"

class CardIcon;
class CardTitleView;
class UpgradingLevelView;

// The base of the screens that raise the level of a card or of its skill. They show in advance which level the chosen
// items lead to.
class UpgradePresenterForCardLevel : public UpgradePresenterForCard {
public:
    using UpgradePresenterForCard::InitializeAsync;

    Task<> InitializeAsync(std::shared_ptr<Shared::Objects::Card> card) override;

protected:
    // Returns a model that starts from the card's current experience, with nothing gained yet.
    virtual ExpDiffModel CreateDiffModel(const Shared::Objects::Card& card) const = 0;
    // Returns the level that belongs to `currentValue`, the total experience of the card or of its skill.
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
