#include "live/result/exp/LiveResultExpGaugeView.h"

#include "core/Numbers.h"
#include "ui/gauges/ExpDiffModel.h"
#include "ui/gauges/Gauge.h"

REGISTER_COMPONENT(LiveResultExpGaugeView);

void LiveResultExpGaugeView::SetData(const ExpDiffModel& data, float time)
{
    const bool isAtMost = data.Before.IsMaxLevel || (time == 1 && data.After.IsMaxLevel);
    if (_nextLevelExp) {
        _nextLevelExp->GetNode()->Parent()->SetActive(!isAtMost);
        _nextLevelExp->SetNumber(data.LerpExpToNextLevel(time));
    }
    if (_max)
        _max->SetActive(isAtMost);

    const float shownTime = isAtMost ? 1 : time;
    const float levelAndProgress =
        data.Lerp([](const ExpGaugeModel& gauge) { return gauge.LevelAndProgress(); }, shownTime);
    const int level = Truncate(levelAndProgress);
    _gauge->SetFillAmount(isAtMost ? 1 : levelAndProgress - static_cast<float>(level));
    if (_level)
        _level->SetNumber(level);
    if (_currentValue)
        _currentValue->SetNumber(data.LerpExp(shownTime));
}
