#include "features/multi/live/MultiPlayerScoreView.h"

#include "engine/canvas/Rect.h"
#include "engine/motion/ClipPlayer.h"

REGISTER_COMPONENT(MultiPlayerScoreView);

void MultiPlayerScoreView::SetUser(const std::string& name, Color color, bool isBattle)
{
    SetActive(true);
    _nameBar->SetColor(color);
    _nameText->SetColor(color);
    _nameText->SetText(name);
    _rankText->SetActive(isBattle);
    SetScore(0);
}

void MultiPlayerScoreView::SetScore(int score)
{
    _score = score;
    _scoreText->SetNumber(score);
}

void MultiPlayerScoreView::SetLeft()
{
    _leftArea->SetActive(true);
}

void MultiPlayerScoreView::SetRank(int rank)
{
    _rank = rank;
    _rankText->SetNumber(rank + 1);
}

void MultiPlayerScoreView::PlayFeverAvailable()
{
    _animation->SetActive(true);
    _animation->Play(_animation->States().front().Name());
}

void MultiPlayerScoreView::PlayFever()
{
    _animation->SetActive(true);
    _animation->Play(_animation->States().back().Name());
}

void MultiPlayerScoreView::StopAnimation()
{
    _animation->SetActive(false);
}

void MultiPlayerScoreView::Update()
{
    constexpr float ShareOfWay = 0.1f;
    const float y = GetRect()->Position().y;
    GetRect()->SetY(y + (static_cast<float>(_rank) * PositionY - y) * ShareOfWay);
}
