#include "features/cards/decks/DeckHelper.h"

#include "engine/net/RpcError.h"
#include "framework/appbase/Popup.h"
#include "net/ApiClient.h"
#include "net/filters/StatusPopups.h"
#include "shared/Player.h"
#include "shared/api/ICardService.h"

using Shared::Objects::Deck;
using Shared::Services::ICardService;

Task<> DeckHelper::SaveAsync(int deckId, std::function<void(Deck&)> converter)
{
    Deck deck = Player::Data->UserDecks.at(deckId);
    converter(deck);
    if (deckId == Player::Data->MainDeckId && !deck.IsFilledMainCards()) {
        co_await Popup("確認").ShowOkPopupAsync(CommonTextType::CannotRemoveMainUnitMember);
        co_await CancelledTask();
    }

    const auto saved = co_await Outcome(ApiClient::Create<ICardService>().ModifyDeckContentAsync(deck));
    const RpcError* refusal = saved.As<RpcError>();
    if (saved)
        Player::Data->UserDecks.at(deckId) = std::move(deck);
    else if (refusal && !HasStatusPopup(*refusal))
        co_await Popup("確認").ShowApiErrorPopupAsync(refusal->Status());
    else if (!refusal || !refusal->Is(Shared::Services::ApiStatusCode::TemporaryUnavailable))
        saved.Rethrow();
}
