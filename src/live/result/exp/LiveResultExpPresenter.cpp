#include "live/result/exp/LiveResultExpPresenter.h"

#include "features/items/ConvertedRewardsPopup.h"
#include "framework/popup/OpenPopup.h"
#include "live/result/LiveResultCommonModule.h"
#include "live/result/LiveResultDebugStarterBase.h"
#include "live/result/event/LiveResultEventPresenter.h"
#include "live/result/exp/LiveResultBoostViews.h"
#include "live/result/exp/LiveResultExpGroupView.h"
#include "live/result/exp/LiveResultExpView.h"
#include "live/result/exp/LiveResultItemView.h"
#include "live/result/exp/RankupPopups.h"
#include "live/start/LiveStartInfo.h"
#include "ui/items/RewardListPopup.h"

class LiveResultExpDebugStarter : public LiveResultDebugStarterBase<LiveResultExpPresenter> {};

REGISTER_COMPONENT(LiveResultExpPresenter, LiveResultPresenterBase);
REGISTER_COMPONENT(LiveResultExpDebugStarter);

Task<> LiveResultExpPresenter::InitializeInternalAsync()
{
    _model.emplace(*_data);
    _view->SetDataAsync(*_data, *_model).Forget();
    _itemView->SetData(*_data);
    // A quest is played with lent cards, which gain no affection, so the panel is hidden.
    _cardAffectionView->SetActive(!_data->LiveStartInfo->Kind->IsLent());
    _commonModule->ToggleChartInfoView(false);
    _commonModule->KeepScoreRank(*_data);
    return {};
}

Task<> LiveResultExpPresenter::PlayAsync()
{
    co_await ShowGainsAsync();

    co_await _userExpView->GaugeAnimateAsync({_model->UserModel});
    if (_model->UserModel.IsLevelUp())
        co_await OpenPopupAsync<PlayerRankupPopup>(_model->UserModel);

    co_await _cardAffectionView->GaugeAnimateAsync(_model->CardAffectionModels);
    co_await RewardListPopup::ShowAsync(CommonTextType::AffectionReachRewards, "", _model->AffectionRewards);
    co_await RewardListPopup::ShowAsync(CommonTextType::CharacterRankUpRewards, "", _model->CharacterRankUpRewards);

    co_await _unitExpView->GaugeAnimateAsync(_model->UnitModels);
    co_await ShowUnitRankUpsAsync();
    co_await _itemView->AnimateAsync();
    // The server may have replaced some rewards with others. The last page of the results tells the player which
    // rewards were replaced. This page is the last one if no event pages follow.
    if (IsLastPage() && !(_model->AffectionRewards.empty() && _model->CharacterRankUpRewards.empty()))
        co_await ConvertedRewardsPopup::ShowAsync(_data->LiveResult.Inventory);
}

Task<> LiveResultExpPresenter::OpenNextPageAsync()
{
    return OpenPageAsync<LiveResultEventPresenter>(_data);
}

bool LiveResultExpPresenter::IsLastPage() const
{
    return _data->LiveResult.EventData.empty();
}

// Shows first what the live has earned without the boost, then counts up to the value with the boost.
Task<> LiveResultExpPresenter::ShowGainsAsync()
{
    const auto& result = _data->LiveResult;
    const int boost = result.BoostMultiplier;
    const auto unboosted = [boost](int gain) { return boost > 0 ? gain / boost : 0; };
    co_await WhenAll(_userExpView->ShowExpAsync(unboosted(result.UserExp)),
                     _cardAffectionView->ShowExpAsync(unboosted(result.CardAffectionExp)),
                     _unitExpView->ShowExpAsync(unboosted(result.UnitExp)));
    if (!_data->StockUseMaster)
        co_await _boostCutIn->ShowAsync(boost);
    co_await WhenAll(_userExpView->BoostAnimateAsync(boost, result.UserExp),
                     _cardAffectionView->BoostAnimateAsync(boost, result.CardAffectionExp),
                     _unitExpView->BoostAnimateAsync(boost, result.UnitExp));
}

Task<> LiveResultExpPresenter::ShowUnitRankUpsAsync()
{
    for (int unitId = 0; unitId < std::ssize(_model->UnitModels); ++unitId) {
        if (const auto& unit = _model->UnitModels[unitId]; unit && unit->IsLevelUp())
            co_await OpenPopupAsync<UnitRankupPopup>(unitId, unit->Before.Level.Value, unit->After.Level.Value);
    }
}
