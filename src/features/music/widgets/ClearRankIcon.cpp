#include "features/music/widgets/ClearRankIcon.h"

#include "master/music/ChartMaster.h"
#include "shared/Player.h"

REGISTER_COMPONENT(ClearRankIcon);
REGISTER_COMPONENT(ClearRankStarsIcon);

using Shared::Objects::ClearRank;

void ClearRankIcon::SetData(ClearRank rank)
{
    for (int index = 0; index < _clearRankObjects.Count(); ++index) {
        if (_clearRankObjects[index])
            _clearRankObjects[index]->SetActive(index == std::to_underlying(rank));
    }
}

void ClearRankStarsIcon::Show(int musicId)
{
    for (int difficulty = 0; difficulty < _clearRankStars.Count(); ++difficulty) {
        if (!_clearRankStars[difficulty])
            continue;
        const ChartMaster* chart = ChartMaster::Get(musicId, static_cast<ChartDifficulty>(difficulty));
        const auto results = chart ? Player::FindClearInfo(chart->Id) : nullptr;
        ShowRank(*_clearRankStars[difficulty], results ? results->ClearRank : ClearRank::NotClear);
    }
}

void ClearRankStarsIcon::Clear()
{
    for (const Ref<Image>& star : _clearRankStars) {
        if (star)
            ShowRank(*star, ClearRank::NotClear);
    }
}

void ClearRankStarsIcon::ShowRank(Image& star, ClearRank rank)
{
    star.SetPicture(_starSprites->at(std::to_underlying(rank)));
    star.SetColor(_starColors->at(std::to_underlying(rank)));
}
