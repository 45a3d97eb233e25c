#pragma once

#include "shared/objects/Card.h"
#include "shared/services/ClubRecords.h"

// The DJ booth of one player's club, with its set lists.
struct DJBoothModel {
    explicit DJBoothModel(const Shared::Services::UserClubResponse& response);

    // Makes these set lists the public ones.
    void SetOpenMedleys(const std::vector<int>& openMedleyIds);

    std::shared_ptr<Shared::Objects::UserProfile> Profile;
    Shared::Objects::Club Club;
    // The owner's main cards, of which only the ids are known.
    std::vector<std::shared_ptr<Shared::Objects::Card>> Cards;
    std::vector<Shared::Services::DJBoothMedley> MedleyList;
};
