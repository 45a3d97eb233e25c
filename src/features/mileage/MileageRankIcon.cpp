#include "features/mileage/MileageRankIcon.h"

REGISTER_COMPONENT(MileageRankIcon);

void MileageRankIcon::SetRank(MileageRank rank)
{
    rank = std::min(rank, MileageRank::Platinum); // higher ranks of newer versions have no emblem here
    const std::vector<std::shared_ptr<Picture>>& emblems = _emblemSprites;
    _emblemImage->SetPicture(emblems.at(std::to_underlying(rank)));
    _nameText->SetText(EnumText(rank));
}
