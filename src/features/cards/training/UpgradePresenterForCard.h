#pragma once

#include "features/cards/ISingleCardPresenter.h"
#include "features/cards/training/UpgradePresenterBase.h"
#include "shared/services/ProgressRecords.h"

class TutorialNavigator;
class UpgradeAnimation;

// The training of one card: the question, the call, the show, and whatever follows.
class UpgradePresenterForCard : public UpgradePresenterBase, public ISingleCardPresenter {
public:
    using UpgradePresenterBase::InitializeAsync;

    Task<> InitializeAsync(std::shared_ptr<Shared::Objects::Card> card) override;
    Task<> FinishOpenAsync() override;

protected:
    virtual std::string UpgradeName() const = 0;
    // What the chosen items bring beyond the cap.
    virtual std::int64_t LostExp() const { return 0; }
    virtual Task<Shared::Services::UpgradeCardResponse> ConnectAsync(UseItemSelectModel::Items usedStocks) const = 0;
    // After the show. Unless it is overridden, it tells that the card can go no further, and leaves.
    virtual Task<> OnExecuteAsync(Shared::Objects::Card cardBefore);

    Task<> ExecuteAsync() final;

    std::shared_ptr<Shared::Objects::Card> _card; // The player's own record.

private:
    Wired<UpgradeAnimation> _animation{this, "_animation"};
    Ref<TutorialNavigator> _tutorialNavigator;
};
