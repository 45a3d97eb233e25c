#include "live/result/RankIcon.h"

using Shared::Objects::ClearRank;

REGISTER_COMPONENT(RankIcon);

void RankIcon::SetUp(std::optional<ScoreRank> rank, ScoreViewType type)
{
    const bool isTechnical = type == ScoreViewType::TechnicalScore;
    Show(rank.transform(std::to_underlying<ScoreRank>),
         isTechnical ? *_technicalScoreRankIconSprites : *_scoreRankIconSprites, *_scoreRankIconBaseSprites);
}

void RankIcon::SetUp(std::optional<ComboRank> rank, ClearRank clearRank)
{
    Show(rank.transform(std::to_underlying<ComboRank>), *_comboRankIconSprites, *_comboRankIconBaseSprites);
    if (rank == ComboRank::SS && clearRank == ClearRank::AssistFullCombo)
        _rankIconImage->SetPicture(*_assistSSSprite);
}

void RankIcon::Show(std::optional<int> rank, const Pictures& letters, const Pictures& backgrounds)
{
    _rankIconImage->SetEnabled(rank.has_value());
    _shinyEffect->SetEnabled(rank >= std::to_underlying(ScoreRank::S));
    if (rank)
        _rankIconImage->SetPicture(letters.at(*rank));
    if (!_rankIconBaseImage)
        return;
    _rankIconBaseImage->SetEnabled(rank && _isShowBackground);
    if (rank)
        _rankIconBaseImage->SetPicture(backgrounds.at(*rank));
}
