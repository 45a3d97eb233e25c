#include "live/result/exp/LiveResultExpGroupView.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/motion/Tween.h"
#include "live/result/exp/LiveResultExpGaugeView.h"
#include "shared/helpers/AsyncTaskHelper.h"
#include "ui/text/CountingSound.h"
#include "ui/text/RichTextExtensions.h"

REGISTER_COMPONENT(LiveResultExpGroupView, LiveResultExpSlideInPanelBase);

Task<> LiveResultExpGroupView::ShowExpAsync(int exp)
{
    _getExpText->SetNumber(exp);
    return Animate(this, Animated::Alpha(_getExpText->GetNode()->FindAbove<CanvasGroup>()), 1, SlideInSeconds);
}

Task<> LiveResultExpGroupView::BoostAnimateAsync(int boostMultiplier, int getExp)
{
    if (boostMultiplier < 2)
        return {};
    return RichTextExtensions::PlayRaiseDurationTimeAsync(_getExpText, getExp, getExp / boostMultiplier,
                                                          GaugeAnimateSeconds);
}

Task<> LiveResultExpGroupView::GaugeAnimateAsync(std::vector<std::optional<ExpDiffModel>> dataList)
{
    dataList.resize(_gauges.size());
    const auto showAt = [&](float time) {
        for (int index = 0; index < _gauges.Count(); ++index) {
            if (!_gauges[index])
                continue;
            _gauges[index]->SetActive(dataList[index].has_value());
            if (dataList[index])
                _gauges[index]->SetData(*dataList[index], time);
        }
    };
    showAt(0);
    co_await SlideInAsync();
    if (std::ranges::none_of(dataList, [](const auto& data) { return data && data->GetExp() > 0; }))
        co_return;

    const CountingSound ticking;
    co_await AsyncTaskHelper::SetIntervalAsync(*this, GaugeAnimateSeconds,
                                               [&](float progress) { showAt((2 - progress) * progress); });
}
