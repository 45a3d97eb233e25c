#include "live/result/LiveResultRankView.h"

#include "framework/extensions/AnimationExtensions.h"
#include "live/result/RankIcon.h"

REGISTER_COMPONENT(LiveResultRankView);

void LiveResultRankView::Show(ScoreRank rank)
{
    _icon->SetUp(rank, ScoreViewType::Score);
    _effect->SetActive(rank >= ScoreRank::S);
    if (!GetNode()->IsActive())
        _animation->PlayToEnd().Forget();
}

void LiveResultRankView::Keep(ScoreRank rank)
{
    Show(rank);
    Orvel::Extensions::AnimationExtensions::Skip(_animation);
    StopParticles();
}
