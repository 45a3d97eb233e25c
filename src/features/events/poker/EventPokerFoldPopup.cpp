#include "features/events/poker/EventPokerFoldPopup.h"

#include "app/header/StatusHeaderModule.h"
#include "assets/sound/SoundPlayer.h"
#include "engine/tasks/Waits.h"
#include "features/events/common/EventEndedPopup.h"
#include "features/events/poker/TrumpCard.h"
#include "framework/input/InputBlockController.h"
#include "framework/scene/SceneManager.h"
#include "master/events/EventMaster.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "shared/api/IEventPokerService.h"
#include "shared/helpers/CommonTexts.h"

using namespace Shared::Services;
using Cards = std::vector<Ref<TrumpCard>>;

REGISTER_COMPONENT(EventPokerFoldPopup, QZVPopupContentBase);

namespace {

constexpr float PauseSeconds = 0.3f;

Task<> TurnAsync(Ref<TrumpCard> card, float halfSeconds, bool isInverse)
{
    SoundPlayer::SE().Play(OutgameSE::PokerCardOpen);
    return card->PlayOpenAnimation(halfSeconds, isInverse);
}

// Turns the old cards face down, and then the new ones face up, one after the other.
Task<> ShowNewHandAsync(std::vector<EventTrump> hand, Cards cards)
{
    constexpr float ClosingSeconds = 0.05f;
    constexpr float OpeningSeconds = 0.2f;
    for (const Ref<TrumpCard>& card : cards)
        if (card->IsExistData())
            co_await TurnAsync(card, ClosingSeconds, /*isInverse*/ true);

    // On the result page, no further card is dealt. So the place of the next card is not marked there.
    const bool marksNextPlace = SceneManager::CurrentSceneName() != "LiveResultEvent";
    for (std::size_t index = 0; index < cards.size(); ++index) {
        co_await cards[index]->SetDataAsync(index < hand.size() ? std::optional(hand[index]) : std::nullopt, false);
        if (marksNextPlace)
            cards[index]->ShowNextFrame(/*isHidden*/ index != hand.size());
    }
    co_await Delay(PauseSeconds);
    for (std::size_t index = 0; index < std::min(hand.size(), cards.size()); ++index)
        co_await TurnAsync(cards[index], OpeningSeconds, /*isInverse*/ false);
}

Task<> FoldAsync(int eventId, Cards cards, EventPokerFoldPopup::Data data, std::function<void()> onFold)
{
    const auto block = InputBlockController::BlockWithUsing();
    const std::optional<EventPokerFoldResponse> reply =
        co_await UnlessEventEnded(Merged(ApiClient::Create<IEventPokerService>().PokerFoldAsync(eventId)));
    if (!reply)
        co_return;
    co_await Delay(PauseSeconds);
    co_await ShowNewHandAsync(reply->DrawCards, std::move(cards));
    if (onFold)
        onFold();
    data->TotalPoint = 0;
    data->DrawCards = reply->DrawCards;
}

} // namespace

Task<> EventPokerFoldPopup::ShowAsync(const EventMaster* master, Cards cards, Data data, std::function<void()> onFold)
{
    SetTitle(CommonTextType::EventPokerFoldConfirm);
    const int stamina = Player::Data->Voltage.GetCurrentValue();
    const bool isEnough = stamina >= EventPokerFoldResponse::FoldVoltageUseCount;
    _currentVoltageText->SetNumber(stamina);
    _afterVoltageText->SetNumber(stamina - EventPokerFoldResponse::FoldVoltageUseCount);
    _pointText->SetNumber(data->TotalPoint);
    if (!isEnough) {
        _afterVoltageText->SetColor(_voltageValueLackColor);
        _confirmationText->SetText(GetText(CommonTextType::PokerFoldVoltageNotEnoughConfirm));
        _confirmationText->SetColor(_voltageValueLackColor);
    }

    co_await AddCancelButtonAsync();
    if (isEnough) {
        co_await AddDangerButtonAsync(CommonTextType::FoldButton, [=, this, id = master->Id] {
            HideAsync().Forget();
            return FoldAsync(id, cards, data, onFold);
        });
    } else {
        const auto recover =
            co_await AddCloseButtonAsync(CommonTextType::FoldVoltageRecoveryButton, /*isPrimary*/ true);
        recover->GetButton()->OnClick.Add(
            Owner::Program(), [] { StatusHeaderModule::ShowVoltageRecoveryPopupAsync(false, false).Forget(); });
    }
    co_await ShowAsync();
}
