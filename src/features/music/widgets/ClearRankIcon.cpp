#include "features/music/widgets/ClearRankIcon.h"

#include "master/music/ChartMaster.h"
#include "shared/Player.h"

REGISTER_COMPONENT(ClearRankIcon);
REGISTER_COMPONENT(ClearRankStarsIcon);

void ClearRankIcon::SetData(Shared::Objects::ClearRank rank)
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
        _clearRankStars[difficulty]->SetColor(_starColors->at(results ? std::to_underlying(results->ClearRank) : 0));
    }
}

void ClearRankStarsIcon::Clear()
{
    for (const Ref<Graphic>& star : _clearRankStars) {
        if (star)
            star->SetColor(_starColors->front());
    }
}
