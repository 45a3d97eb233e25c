#include "live/result/score/LiveResultScoreView.h"

#include "features/music/select/ScoreToggleButton.h"
#include "features/music/widgets/ClearRankIcon.h"
#include "framework/ui/OnPress.h"
#include "live/result/LiveResultData.h"
#include "live/result/RankIcon.h"
#include "live/result/score/LiveResultTapTimingView.h"
#include "live/rules/LiveModel.h"
#include "live/start/LiveStartInfo.h"
#include "shared/logic/LiveCalculator.h"
#include "ui/score/ScoreText.h"
#include "ui/text/RichTextExtensions.h"

REGISTER_COMPONENT(LiveResultScoreView, LiveResultAnimationPanelBase);

namespace {

constexpr int FramesBetweenEvaluations = 3;

Task<> CountUpAsync(Ref<Label> label, int from, int to)
{
    return RichTextExtensions::PlayRaiseDurationTimeAsync(label, to, from,
                                                          LiveResultAnimationPanelBase::TextAnimationDuration);
}

} // namespace

Task<> LiveResultScoreView::AnimateAsync(std::shared_ptr<LiveResultData> data, bool showHighScore)
{
    _data = std::move(data);
    _showHighScore = showHighScore;
    Prepare();

    co_await CountScoreAsync();
    _toggleButton->OnChange().Subscribe(this, [this](ScoreViewType type) { ShowScores(type); });

    _tapTimingView->AnimateAsync(_data->LiveModel->Gaps()).Forget();
    std::vector<Task<>> counts;
    for (int index = 0; index < _evaluations.Count(); ++index)
        counts.push_back(CountEvaluationAsync(index));
    co_await WhenAll(std::move(counts));
    co_await CountUpAsync(_maxCombo, 0, _data->LiveModel->MaxCombo());
    ShowRanks();
}

void LiveResultScoreView::Prepare()
{
    const LiveModel& live = *_data->LiveModel;
    const auto& formerBest = *_data->LiveStartInfo->Charts.at(0)->ClearInfo;
    _scores = {{
        {live.Score(), formerBest.GetScore(ScoreViewType::Score)},
        {live.TechnicalScore(), formerBest.GetScore(ScoreViewType::TechnicalScore)},
    }};

    for (const Ref<Node>& node : _livePassObjects)
        node->SetActive(live.HasLivePass());
    _highScoreObject->SetActive(_showHighScore);
    _toggleButton->Initialize(live.ShowTechnicalScore(), nullptr);
    OnPress(this, _toggleDetailButton, [this] { ToggleDetail(); });
}

Task<> LiveResultScoreView::CountScoreAsync()
{
    const ScoreViewType type = _toggleButton->CurrentType();
    const auto [played, formerBest] = _scores[std::to_underlying(type)];
    _highScore->SetInt(formerBest, type);
    const Ref<Label> score = _score->Toggle(type);

    co_await ShowAsync();
    co_await CountUpAsync(score, 0, played);
    if (_showHighScore && formerBest < played) {
        co_await _newRecord->PlayToEnd();
        co_await CountUpAsync(_highScore->Toggle(type), formerBest, played);
    }
}

void LiveResultScoreView::ShowScores(ScoreViewType type)
{
    const auto [played, formerBest] = _scores[std::to_underlying(type)];
    _score->SetInt(played, type);
    _highScore->SetInt(std::max(played, formerBest), type);
    _newRecord->SetActive(_showHighScore && formerBest < played);
}

Task<> LiveResultScoreView::CountEvaluationAsync(int index)
{
    for (int frame = 0; frame < FramesBetweenEvaluations * index; ++frame)
        co_await NextFrame();
    co_await CountUpAsync(_evaluations[index], 0, _data->LiveModel->EvaluationCounts().at(index));
}

void LiveResultScoreView::ShowRanks()
{
    const LiveModel& live = *_data->LiveModel;
    _clearRankIcon->SetData(live.ClearRank());
    _clearRankIcon->SetActive(live.ClearRank() != Shared::Objects::ClearRank::NotClear);

    if (_data->LiveStartInfo->Kind->IsLent())
        return _comboRankIconEmpty->SetActive(true);
    const auto charts = _data->LiveStartInfo->ChartMasters();
    using Shared::Logic::LiveCalculator;
    const ComboRank rank = _data->IsMedley() ? LiveCalculator::GetComboRank(live.MaxCombo(), charts)
                                             : LiveCalculator::GetComboRank(live.MaxCombo(), charts.front());
    _comboRankIcon->SetUp(rank, live.ClearRank());
    _comboRankIcon->SetActive(true);
}

void LiveResultScoreView::ToggleDetail()
{
    _isDetailOpen = !_isDetailOpen;
    _tapTimingView->SetActive(!_isDetailOpen);
    for (const Ref<Node>& node : _detailObjects)
        node->SetActive(_isDetailOpen);
    if (std::exchange(_isDetailFilled, true))
        return;

    // Index 0 is the best judgement, which counts as neither early nor late.
    const LiveModel& live = *_data->LiveModel;
    for (int index = 1; index < _fastEvaluations.Count(); ++index) {
        _fastEvaluations[index]->SetNumber(live.FastCounts().at(index));
        _slowEvaluations[index]->SetNumber(live.EvaluationCounts().at(index) - live.FastCounts().at(index));
    }
    _tapTimingDetailView->AnimateAsync(live.Gaps()).Forget();
}
