#include "master/cards/CardMaster.h"
#include "master/characters/AppearanceMasters.h"
#include "server/calls/Routes.h"
#include "server/players/Growth.h"
#include "server/players/Ledger.h"
#include "shared/Player.h"
#include "shared/api/ICharacterService.h"

namespace Server {

using Shared::Services::ApiStatusCode;
using Shared::Services::ICharacterService;

namespace {

// Card id 0 takes back the player's choice: the character then wears the costume of whichever card is shown.
void ChangeClothes(Call&, int characterId, int cardId)
{
    if (cardId == 0) {
        Player::Data->CharacterClothes.erase(characterId);
        return;
    }
    const bool isBought = Player::Data->Inventory.Clothes.contains(cardId);
    const CardMaster* card = isBought ? CardMaster::Get(cardId) : OwnCard(cardId)->Master();
    Require(card->CharacterPrimaryKey == characterId && card->ClothCardId == 0, ApiStatusCode::BadRequest,
            "The card brings the character no costume");
    Player::Data->CharacterClothes.insert_or_assign(characterId, cardId);
}

// A costume without a price is not for sale, because it comes with its card.
void PurchaseCloth(Call& call, int clothId)
{
    const ClothMaster* cloth = ClothMaster::GetOrDefault(clothId);
    Require(cloth && cloth->RequiredStockId > 0, ApiStatusCode::BadRequest, "The costume is not for sale");
    Require(cloth->IsValidTerm(), ApiStatusCode::TermsNotValid);
    Require(!Player::Data->Inventory.Clothes.contains(clothId), ApiStatusCode::LimitExceed);
    Ledger(call).Spend(cloth->RequiredStockId, cloth->RequiredAmount);
    Player::Data->Inventory.Clothes.insert(clothId);
}

const Service service([](Routes& routes) {
    routes.On(ICharacterService::ChangeClothesAsync, ChangeClothes);
    routes.On(ICharacterService::PurchaseClothAsync, PurchaseCloth);
});

} // namespace

} // namespace Server
