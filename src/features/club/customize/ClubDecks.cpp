#include "features/club/customize/ClubDecks.h"

#include "features/club/stage/ClubBackgroundModule.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/IClubService.h"

using Shared::Objects::Club;
using Shared::Objects::ClubDeck;
using Shared::Services::IClubService;

Task<> ClubDecks::SaveAsync(ClubDeck deck)
{
    co_await ApiClient::Create<IClubService>().ModifyDeckContentAsync(deck);
    Player::Data->ClubDecks.at(deck.DeckId) = std::move(deck);
}

Task<> ClubDecks::SetVisualAsync(int deckId)
{
    co_await ApiClient::Create<IClubService>().SetVisualDeckIdAsync(deckId);
    Player::Data->ClubVisualDeckId = deckId;
}

Task<> ClubDecks::SetEffectiveAsync(int deckId)
{
    co_await ApiClient::Create<IClubService>().SetEffectDeckIdAsync(deckId);
    Player::Data->ClubEffectDeckId = deckId;
}

Task<> ClubDecks::ToggleFormationAsync()
{
    constexpr float MoveSeconds = 0.3f;
    const int next = (Player::Data->ClubFormationId + 1) % Club::MaxFormationCount;
    co_await ApiClient::Create<IClubService>().ModifyFormationAsync(next);
    Player::Data->ClubFormationId = next;
    const auto stage = co_await ClubBackgroundModule::GetInstanceAsync();
    stage->ApplyFormation(next, MoveSeconds);
}
