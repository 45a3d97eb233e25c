#include "features/mileage/MileageRankIcon.h"

REGISTER_COMPONENT(MileageRankIcon);

void MileageRankIcon::SetRank(MileageRank rank)
{
    rank = std::min(rank, MileageRank::Platinum); // a newer release may have more
    const std::vector<std::shared_ptr<Picture>>& emblems = _emblemSprites;
    _emblemImage->SetPicture(emblems.at(std::to_underlying(rank)));
    _nameText->SetText(EnumText(rank));
}
