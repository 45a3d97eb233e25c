// The methods of ICardService that arrange cards and cost nothing.

#include "master/cards/CardMaster.h"
#include "server/calls/Routes.h"
#include "server/players/Growth.h"
#include "server/players/PlayerTexts.h"
#include "server/progress/Progress.h"
#include "shared/Player.h"
#include "shared/api/ICardService.h"
#include "shared/logic/CardIllusts.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

void ModifyDeckContent(Call& call, Deck deck)
{
    Deck& stored = OwnDeck(deck.DeckId);
    if (deck.Name != stored.Name)
        CheckPlayerText(deck.Name, CommonValueType::CardDeckNameMaxLength, Blank::Refused);
    Require(std::ssize(deck.CardIds) <= Player::GetMaxDeckCardNum(), ApiStatusCode::LimitExceed);

    std::set<int> characters;
    for (const int cardId : deck.CardIds)
        Require(cardId == 0 || characters.insert(OwnCard(cardId)->Master()->CharacterPrimaryKey).second,
                ApiStatusCode::MainDeckSettingNotCorrect);
    Require(deck.DeckId != Player::Data->MainDeckId || deck.IsFilledMainCards(),
            ApiStatusCode::MainDeckSettingNotCorrect);

    stored = std::move(deck);
    call.Report(Progress::DeckSaved{});
}

void SetMainDeckId(Call&, int deckId)
{
    Player::Data->MainDeckId = OwnFilledDeck(deckId).DeckId;
}

void SetMainCard(Call&, int cardId)
{
    Player::Data->Profile->ProfileCard = cardId == 0 ? nullptr : OwnCard(cardId);
}

std::shared_ptr<Card> ChangeIllustType(Call&, int cardId, CardIllustType type)
{
    const auto card = OwnCard(cardId);
    Require(Shared::Logic::HasIllust(*card, type), ApiStatusCode::ConditionNotSatisfied);
    card->IllustType = type;
    return card;
}

const Service deckService([](Routes& routes) {
    routes.On(ICardService::ModifyDeckContentAsync, ModifyDeckContent);
    routes.On(ICardService::SetMainDeckIdAsync, SetMainDeckId);
    routes.On(ICardService::SetMainCardAsync, SetMainCard);
    routes.On(ICardService::ChangeIllustTypeAsync, ChangeIllustType);
});

} // namespace

} // namespace Server
