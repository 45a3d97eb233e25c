#include "features/cards/decks/DeckHelper.h"

#include "framework/appbase/Popup.h"
#include "net/ApiClient.h"
#include "net/UnlessRefused.h"
#include "shared/Player.h"
#include "shared/api/ICardService.h"

using Shared::Objects::Deck;
using Shared::Services::ICardService;

Task<bool> DeckHelper::SaveAsync(int deckId, std::function<void(Deck&)> converter)
{
    Deck deck = Player::Data->UserDecks.at(deckId);
    converter(deck);
    if (deckId == Player::Data->MainDeckId && !deck.IsFilledMainCards()) {
        co_await Popup().ShowOkPopupAsync(CommonTextType::CannotRemoveMainUnitMember);
        co_await CancelledTask();
    }

    if (!co_await UnlessRefused(ApiClient::Create<ICardService>().ModifyDeckContentAsync(deck)))
        co_return false;
    Player::Data->UserDecks.at(deckId) = std::move(deck);
    co_return true;
}
