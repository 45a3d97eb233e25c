#include "shared/services/UserResponse.h"

#include "core/RecordTable.h"

namespace Shared::Objects {

const RecordTable<MusicFavoriteDeck>& MusicFavoriteDeck::Describe()
{
    static const RecordTable<MusicFavoriteDeck> table{
        "MusicFavoriteDeck",
        {0, "DeckId", &MusicFavoriteDeck::DeckId},
        {1, "Name", &MusicFavoriteDeck::Name},
        {2, "MusicIds", &MusicFavoriteDeck::MusicIds},
    };
    return table;
}

} // namespace Shared::Objects

namespace Shared::Services {

const RecordTable<UserResponse>& UserResponse::Describe()
{
    static const RecordTable<UserResponse> table{
        "UserResponse",
        {0, "Profile", &UserResponse::Profile},
        {1, "Inventory", &UserResponse::Inventory},
        {2, "Voltage", &UserResponse::Voltage},
        {3, "MainDeckId", &UserResponse::MainDeckId},
        {4, "UserDecks", &UserResponse::UserDecks},
        {5, "UnitLevels", &UserResponse::UnitLevels},
        {6, "ClubDecks", &UserResponse::ClubDecks},
        {7, "ClubVisualDeckId", &UserResponse::ClubVisualDeckId},
        {8, "ClubEffectDeckId", &UserResponse::ClubEffectDeckId},
        {9, "ClubFormationId", &UserResponse::ClubFormationId},
        {10, "Episodes", &UserResponse::Episodes},
        {11, "CharacterClothes", &UserResponse::CharacterClothes},
        {12, "FavoriteStamps", &UserResponse::FavoriteStamps},
        {13, "ChartClearInfos", &UserResponse::ChartClearInfos},
        {14, "MusicFavoriteDecks", &UserResponse::MusicFavoriteDecks},
        {15, "TutorialPhase", &UserResponse::TutorialPhase},
        {16, "ParameterLevels", &UserResponse::ParameterLevels},
        {17, "LiveSEs", &UserResponse::LiveSEs},
    };
    return table;
}

static Objects::ClubItemMap ItemsOfClubDeck(const UserResponse& user, int deckId)
{
    Objects::ClubItemMap items;
    for (const auto& [spotId, itemId] : user.ClubDecks.at(deckId).ItemIds) {
        // A spot whose item the player does not have stays empty.
        if (const auto* item = user.Inventory.ClubItems.Find(itemId))
            items.insert_or_assign(spotId, *item);
    }
    return items;
}

const Objects::Deck& UserResponse::MainDeck() const
{
    return UserDecks.at(MainDeckId);
}

std::vector<std::shared_ptr<Objects::Card>> UserResponse::MainCardsOf(int deckId) const
{
    std::vector<std::shared_ptr<Objects::Card>> cards;
    // When an update withdraws a main card, RestrictToTables() replaces it by another card of the player. So a card is
    // only missing here if the player had no card left for its place.
    for (const int id : UserDecks.at(deckId).MainCardIds())
        if (const auto* card = Inventory.Cards.Find(id))
            cards.push_back(*card);
    return cards;
}

Objects::ClubItemMap UserResponse::ClubEffectItems() const
{
    return ItemsOfClubDeck(*this, ClubEffectDeckId);
}

Objects::Club UserResponse::GetClub(std::optional<int> deckId) const
{
    return {.Items = ItemsOfClubDeck(*this, deckId.value_or(ClubVisualDeckId)), .FormationId = ClubFormationId};
}

Objects::UserDetailProfile UserResponse::ToUserDetailProfile() const
{
    Objects::UserDetailProfile page;
    page.Profile = Profile;
    page.MainDeck = MainDeck();
    page.Cards = Inventory.Cards;
    page.ChartClearInfos = ChartClearInfos;
    page.ClubEffectItems = ClubEffectItems();
    page.ParameterLevels = ParameterLevels;
    return page;
}

} // namespace Shared::Services
