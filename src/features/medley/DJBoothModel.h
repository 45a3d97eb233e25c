#pragma once

#include "engine/streams/Event.h"
#include "shared/objects/Card.h"
#include "shared/services/ClubRecords.h"

// The DJ booth of one player's club, with its set lists.
struct DJBoothModel {
    // Each set list is one object, which all widgets that show this set list share. When the server has accepted a
    // change, the object is changed in place, so that all these widgets show the same.
    using Setlist = std::shared_ptr<Shared::Services::DJBoothMedley>;

    explicit DJBoothModel(const Shared::Services::UserClubResponse& response);

    bool IsMine() const;
    // Returns the set lists that visitors can see, in the order of MedleyList.
    std::vector<Setlist> OpenMedleys() const;
    // Opens the set lists with these ids to visitors, and closes all others.
    void SetOpenMedleys(const std::vector<int>& openMedleyIds);

    std::shared_ptr<Shared::Objects::UserProfile> Profile;
    Shared::Objects::Club Club;
    // The cards of the owner's main deck. Only their ids are filled in.
    std::vector<std::shared_ptr<Shared::Objects::Card>> Cards;
    std::vector<Setlist> MedleyList;

    Event<> OnRenamed;
};
