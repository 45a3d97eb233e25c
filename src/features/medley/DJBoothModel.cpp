#include "features/medley/DJBoothModel.h"

using Shared::Objects::Card;

DJBoothModel::DJBoothModel(const Shared::Services::UserClubResponse& response)
    : Profile(response.Profile), Club(response.Club), MedleyList(response.Medleys)
{
    for (const int id : response.MainDeck.MainCardIds())
        Cards.push_back(std::make_shared<Card>(Card{.Id = id}));
}

void DJBoothModel::SetOpenMedleys(const std::vector<int>& openMedleyIds)
{
    for (auto& medley : MedleyList)
        medley.IsActive = std::ranges::count(openMedleyIds, medley.SetlistId) > 0;
}
