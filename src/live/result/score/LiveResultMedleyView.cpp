#include "live/result/score/LiveResultMedleyView.h"

#include "features/medley/MedleyChartView.h"
#include "live/result/LiveResultData.h"
#include "live/rules/LiveModel.h"

REGISTER_COMPONENT(LiveResultMedleyView, LiveResultAnimationPanelBase);

Task<> LiveResultMedleyView::AnimateAsync(std::shared_ptr<LiveResultData> data)
{
    const auto& charts = data->LiveModel->Charts();
    std::vector<Task<>> jackets;
    for (std::size_t index = 0; index < _chartViews.size(); ++index) {
        _chartViews[index]->SetActive(index < charts.size());
        if (index < charts.size())
            jackets.push_back(_chartViews[index]->SetDataAsync(charts[index]->Master, false, true));
    }
    co_await WhenAll(std::move(jackets));
    co_await ShowAsync();
}
