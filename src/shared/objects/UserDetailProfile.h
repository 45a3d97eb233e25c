#pragma once

#include "core/Record.h"
#include "shared/objects/Card.h"
#include "shared/objects/ClearInfo.h"
#include "shared/objects/Club.h"
#include "shared/objects/Deck.h"
#include "shared/objects/IParameterCalculable.h"
#include "shared/objects/Level.h"
#include "shared/objects/UserProfile.h"

namespace Shared::Objects {

// What the profile page of a player shows.
struct UserDetailProfile : IParameterCalculable {
    std::shared_ptr<UserProfile> Profile;
    Deck MainDeck;
    OrderedMap<int, std::shared_ptr<Card>> Cards;
    OrderedMap<int, std::shared_ptr<ClearInfo>> ChartClearInfos;
    Objects::FriendStatus FriendStatus{};
    OrderedMap<int, std::shared_ptr<ClubItem>> ClubEffectItems; // by spot id
    std::vector<int> MusicWishlists;
    std::vector<ProfileAccessType> ProfileDisables;      // what others cannot see or do, such as send a friend request
    OrderedMap<int, std::vector<Level>> ParameterLevels; // by character id

    const CardMap& GetCards() const override { return Cards; }
    ClubItemMap GetClubEffectItems() const override { return ClubEffectItems; }
    ParameterLevelMap& GetParameterLevelMap() override { return ParameterLevels; }

    static const RecordTable<UserDetailProfile>& Describe();
};

} // namespace Shared::Objects
