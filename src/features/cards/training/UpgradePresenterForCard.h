#pragma once

#include "features/cards/ISingleCardPresenter.h"
#include "features/cards/training/UpgradePresenterBase.h"
#include "shared/services/ProgressRecords.h"

class TutorialNavigator;
class UpgradeAnimation;

// The base of the screens that train one card. It asks for a confirmation, calls the server, plays the animation, and
// then calls OnExecuteAsync().
class UpgradePresenterForCard : public UpgradePresenterBase, public ISingleCardPresenter {
public:
    using UpgradePresenterBase::InitializeAsync;

    Task<> InitializeAsync(std::shared_ptr<Shared::Objects::Card> card) override;
    Task<> FinishOpenAsync() override;

protected:
    virtual std::string UpgradeName() const = 0;
    // How much experience the chosen items give beyond the maximum.
    virtual std::int64_t LostExp() const { return 0; }
    virtual Task<Shared::Services::UpgradeCardResponse> ConnectAsync(UseItemSelectModel::Items usedStocks) const = 0;
    // Called after the animation, except in the tutorial. The default tells the player that the card has reached the
    // maximum, and leaves the training screens. It does not check whether this is true, so override it for cards that
    // can be trained further.
    virtual Task<> OnExecuteAsync(Shared::Objects::Card cardBefore);

    Task<> ExecuteAsync() final;

    std::shared_ptr<Shared::Objects::Card> _card; // the object in the player's data, not a copy

private:
    Wired<UpgradeAnimation> _animation{this, "_animation"};
    Ref<TutorialNavigator> _tutorialNavigator;
};
