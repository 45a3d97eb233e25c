#include "master/cards/CardMaster.h"
#include "server/calls/Routes.h"
#include "server/players/Growth.h"
#include "shared/Player.h"
#include "shared/api/ICharacterService.h"

namespace Server {

using Shared::Services::ApiStatusCode;
using Shared::Services::ICharacterService;

namespace {

// Without a card, the character wears again what belongs to whichever card is in use.
void ChangeClothes(Call&, int characterId, int cardId)
{
    if (cardId == 0) {
        Player::Data->CharacterClothes.erase(characterId);
        return;
    }
    const CardMaster* card = OwnCard(cardId)->Master();
    Require(card->CharacterPrimaryKey == characterId && card->ClothCardId == 0, ApiStatusCode::BadRequest,
            "The card brings the character no costume");
    Player::Data->CharacterClothes.insert_or_assign(characterId, cardId);
}

const Service service([](Routes& routes) {
    routes.On(ICharacterService::ChangeClothesAsync, ChangeClothes);
    routes.AnswerEmpty(ICharacterService::PurchaseClothAsync);
});

} // namespace

} // namespace Server
