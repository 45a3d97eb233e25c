#include "live/display/ScoreView.h"

#include "engine/canvas/Rect.h"
#include "engine/motion/ClipPlayer.h"
#include "framework/appbase/Option.h"
#include "live/rules/LiveModel.h"

using Shared::Logic::LiveCalculator;

REGISTER_COMPONENT(ScoreView);

void ScoreView::Initialize(bool isTower, bool showTechnicalScore)
{
    _addScoreBuffer.emplace(_addScoreBase, 4);
    _currentScoreRank.Subscribe(this, [this, topRank = isTower ? ScoreRank::S : ScoreRank::SS](ScoreRank rank) {
        _rank->SetPicture(_rankSprites->at(std::to_underlying(rank)));
        _ssRankObject->SetActive(rank >= topRank);
    });
    _normalObject->SetActive(!isTower);
    _towerObject->SetActive(isTower);
    _technicalScore->SetActive(showTechnicalScore);
    _technicalScore->SetValue(0);
    _score->SetValue(0);
}

void ScoreView::UpdateView(const LiveModel& model, int addScore)
{
    ShowCombo(model.Combo());
    if (MultiData) {
        UpdateForMulti(0, model.Score());
    } else {
        _score->SetValue(model.Score());
        _gauge->SetAnchorMax({LiveCalculator::GetGaugeValue(model.Score(), model.TargetScore()), 1});
        _currentScoreRank.Set(model.ScoreRank());
    }
    if (model.ShowTechnicalScore())
        _technicalScore->SetValue(model.TechnicalScore());
    ShowAddedScore(addScore);
}

void ScoreView::UpdateForMulti(int index, int score)
{
    if (index < 0 || index >= std::ssize(MultiData->Scores))
        return;
    MultiData->Scores[index] = score;

    int total = 0;
    float edge = 0;
    for (std::size_t slot = 0; slot < MultiData->Scores.size(); ++slot) {
        if (MultiData->Scores[slot] == 0)
            continue;
        total += MultiData->Scores[slot];
        const float left = std::exchange(edge, LiveCalculator::GetGaugeValue(total, MultiData->TargetScore));
        _multiGauges[slot]->SetAnchors({left, 0}, {edge, 1});
    }
    _score->SetValue(total);
    _currentScoreRank.Set(MultiData->ScoreRank());
}

void ScoreView::ShowCombo(int combo)
{
    const bool isShown = Option::Current().ComboViewType == ComboViewType::Center && combo > 0;
    _combo->SetActive(isShown);
    _combo->SetValue(combo);
    if (isShown) {
        _comboAnime->Stop();
        _comboAnime->Play();
    }
}

// Shows the points of the latest hit. The points of the hit before are hidden, because two numbers in the same place
// could not be read.
void ScoreView::ShowAddedScore(int points)
{
    if (_latestAddScore)
        _latestAddScore->SetActive(false);
    _latestAddScore = _addScoreBuffer->Get();
    _latestAddScore->SetActive(true);
    _latestAddScore->SetValue(points);
    _latestAddScore->Play();
}
