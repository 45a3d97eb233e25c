#pragma once

#include "live/result/LiveResultPresenterBase.h"
#include "live/result/exp/LiveResultExpModel.h"

class LiveResultBoostRewardCutIn;
class LiveResultExpGroupView;
class LiveResultExpView;
class LiveResultItemView;

// The third result page: the experience that the live has earned, with a gauge for each kind, and the items that it has
// dropped.
class LiveResultExpPresenter : public LiveResultPresenterBase {
protected:
    Task<> InitializeInternalAsync() override;
    Task<> PlayAsync() override;
    Task<> OpenNextPageAsync() override;
    bool IsLastPage() const override;

private:
    Task<> ShowGainsAsync();
    Task<> ShowUnitRankUpsAsync();

    Wired<LiveResultExpView> _view{this, "_view"};
    Wired<LiveResultExpGroupView> _userExpView{this, "_userExpView"};
    Wired<LiveResultExpGroupView> _cardAffectionView{this, "_cardAffectionView"};
    Wired<LiveResultExpGroupView> _unitExpView{this, "_unitExpView"};
    Wired<LiveResultItemView> _itemView{this, "_itemView"};
    Wired<LiveResultBoostRewardCutIn> _boostCutIn{this, "_boostCutIn"};
    std::optional<LiveResultExpModel> _model;
};
