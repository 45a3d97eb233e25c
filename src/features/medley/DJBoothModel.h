#pragma once

#include "engine/streams/Event.h"
#include "shared/objects/Card.h"
#include "shared/services/ClubRecords.h"

// The DJ booth of one player's club, with its set lists.
struct DJBoothModel {
    // Changed in place once the server has accepted the change, so that all who show it agree.
    using Setlist = std::shared_ptr<Shared::Services::DJBoothMedley>;

    explicit DJBoothModel(const Shared::Services::UserClubResponse& response);

    bool IsMine() const;
    // Those that visitors see, in their order.
    std::vector<Setlist> OpenMedleys() const;
    // Makes these set lists the public ones.
    void SetOpenMedleys(const std::vector<int>& openMedleyIds);

    std::shared_ptr<Shared::Objects::UserProfile> Profile;
    Shared::Objects::Club Club;
    // The owner's main cards, of which only the ids are known.
    std::vector<std::shared_ptr<Shared::Objects::Card>> Cards;
    std::vector<Setlist> MedleyList;

    // One of them has a new title.
    Event<> OnRenamed;
};
