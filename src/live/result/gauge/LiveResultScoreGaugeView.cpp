#include "live/result/gauge/LiveResultScoreGaugeView.h"

#include "core/Numbers.h"
#include "shared/helpers/AsyncTaskHelper.h"
#include "shared/logic/LiveCalculator.h"
#include "ui/text/CountingSound.h"

REGISTER_COMPONENT(LiveResultScoreGaugeView);

void LiveResultScoreGaugeView::Initialize(bool isTower)
{
    _normalObject->SetActive(!isTower);
    _towerObject->SetActive(isTower);
}

Task<> LiveResultScoreGaugeView::AnimateAsync(int score, int targetScore, std::optional<int> technicalScore)
{
    _technicalScoreText->GetNode()->Parent()->SetActive(technicalScore.has_value());
    const CountingSound ticking;
    // `progress` is a double, because a float is too coarse for the last digits of a room's total score.
    co_await AsyncTaskHelper::SetIntervalAsync(*this, _animationDuration, [=, this](double progress) {
        const int shown = Truncate(score * progress);
        _scoreText->SetNumber(shown);
        _gauge->SetFillAmount(Shared::Logic::LiveCalculator::GetGaugeValue(shown, targetScore));
        _technicalScoreText->SetNumber(Truncate(technicalScore.value_or(0) * progress));
    });
}
