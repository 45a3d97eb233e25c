#include "features/cards/ProfileCard.h"

#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/ICardService.h"

Task<> ChangeProfileCardAsync(std::shared_ptr<Shared::Objects::Card> card)
{
    co_await ApiClient::Create<Shared::Services::ICardService>().SetMainCardAsync(card ? card->Id : 0);
    Player::Data->Profile->ProfileCard = std::move(card);
}
