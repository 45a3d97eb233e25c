#include "features/medley/DJBoothModel.h"

#include "shared/Player.h"

using Shared::Objects::Card;
using Shared::Services::DJBoothMedley;

DJBoothModel::DJBoothModel(const Shared::Services::UserClubResponse& response)
    : Profile(response.Profile), Club(response.Club)
{
    for (const int id : response.MainDeck.MainCardIds())
        Cards.push_back(std::make_shared<Card>(Card{.Id = id}));
    for (const DJBoothMedley& medley : response.Medleys)
        MedleyList.push_back(std::make_shared<DJBoothMedley>(medley));
}

bool DJBoothModel::IsMine() const
{
    return Profile->Id == Player::Data->Profile->Id;
}

std::vector<DJBoothModel::Setlist> DJBoothModel::OpenMedleys() const
{
    std::vector<Setlist> open;
    std::ranges::copy_if(MedleyList, std::back_inserter(open), [](const Setlist& medley) { return medley->IsActive; });
    return open;
}

void DJBoothModel::SetOpenMedleys(const std::vector<int>& openMedleyIds)
{
    for (const Setlist& medley : MedleyList)
        medley->IsActive = std::ranges::count(openMedleyIds, medley->SetlistId) > 0;
}
