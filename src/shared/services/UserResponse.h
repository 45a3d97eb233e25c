#pragma once

#include "core/Record.h"
#include "shared/objects/Card.h"
#include "shared/objects/ClearInfo.h"
#include "shared/objects/Club.h"
#include "shared/objects/Deck.h"
#include "shared/objects/Episode.h"
#include "shared/objects/IParameterCalculable.h"
#include "shared/objects/Inventory.h"
#include "shared/objects/Level.h"
#include "shared/objects/LiveSE.h"
#include "shared/objects/Tutorial.h"
#include "shared/objects/UserDetailProfile.h"
#include "shared/objects/UserProfile.h"
#include "shared/objects/Voltage.h"

namespace Shared::Objects {

// One of the player's lists of favourite songs.
struct MusicFavoriteDeck {
    static constexpr int MaxDeckCount = 4;

    int DeckId = 0;
    std::string Name;
    std::vector<int> MusicIds;

    static const RecordTable<MusicFavoriteDeck>& Describe();
};

} // namespace Shared::Objects

namespace Shared::Services {

// The player's data, as far as the server stores it and the client needs it.
struct UserResponse : Objects::IParameterCalculable {
    std::shared_ptr<Objects::UserProfile> Profile;
    Objects::Inventory Inventory;
    Objects::Voltage Voltage;
    int MainDeckId = 0;
    OrderedMap<int, Objects::Deck> UserDecks;
    OrderedMap<int, Objects::Level> UnitLevels;
    OrderedMap<int, Objects::ClubDeck> ClubDecks;
    int ClubVisualDeckId = 0; // the club deck that is shown in the club
    int ClubEffectDeckId = 0; // the club deck whose effects count in lives
    int ClubFormationId = 0;
    std::vector<Objects::Episode> Episodes;
    OrderedMap<int, int> CharacterClothes; // the card whose costume each character wears, by character id
    std::vector<int> FavoriteStamps;
    OrderedMap<int, std::shared_ptr<Objects::ClearInfo>>
        ChartClearInfos; // by chart id; none for a chart that was never played
    OrderedMap<int, Objects::MusicFavoriteDeck> MusicFavoriteDecks;
    Objects::TutorialPhase TutorialPhase{};
    OrderedMap<int, std::vector<Objects::Level>> ParameterLevels; // by character id
    OrderedMap<LiveSECategory, int> LiveSEs;

    // The functions below throw when the player does not have the deck. Cards and club items that the player does not
    // own are left out of the returned lists.
    const Objects::Deck& MainDeck() const;
    std::vector<std::shared_ptr<Objects::Card>> MainCardsOf(int deckId) const;
    std::vector<std::shared_ptr<Objects::Card>> MainDeckMainCards() const { return MainCardsOf(MainDeckId); }
    Objects::ClubItemMap ClubEffectItems() const;
    // Returns the club with the items of a club deck. Without an id, uses the club deck that is shown now.
    Objects::Club GetClub(std::optional<int> deckId = {}) const;
    Objects::UserDetailProfile ToUserDetailProfile() const;

    const Objects::CardMap& GetCards() const override { return Inventory.Cards; }
    Objects::ClubItemMap GetClubEffectItems() const override { return ClubEffectItems(); }
    Objects::ParameterLevelMap& GetParameterLevelMap() override { return ParameterLevels; }

    static const RecordTable<UserResponse>& Describe();
};

} // namespace Shared::Services
