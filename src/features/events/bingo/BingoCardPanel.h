#pragma once

#include "engine/streams/Subject.h"
#include "engine/widgets/Button.h"
#include "framework/popup/FullScreenPopupContentBase.h"
#include "shared/services/EventData.h"

class BingoCard;
struct EventMaster;

// The page with the player's bingo card. From here the player can also go on to the next card.
class BingoCardPanel : public FullScreenPopupContentBase {
public:
    // Opens the page. Without `data`, requests the card from the server. If `data` contains a draw, plays its
    // animation. Completes when the player can use the buttons. Returns null if the server refuses the request, for
    // example because the event is over.
    static Task<Ref<BingoCardPanel>> OpenAsync(const EventMaster* event,
                                               std::optional<Shared::Services::EventBingoData> data = {});

    // Emits the number of the new card when the player has gone on to the next one.
    const Stream<int>& OnNextCard() const { return _onNextCard; }

private:
    Task<> ShowAsync(const EventMaster* event, Shared::Services::EventBingoData data);
    Task<> AnimateAsync(Shared::Services::BingoLottery lottery);
    Task<> LeaveCompletedCardAsync();
    Task<> ConfirmNextCardAsync();
    Task<> SwitchToAsync(Task<Shared::Services::BingoModel> nextCard);
    Task<> ShowRewardsAsync() const;
    void UpdateNextCardButton();

    using FullScreenPopupContentBase::ShowAsync;

    Wired<BingoCard> _bingoCard{this, "_bingoCard"};
    Wired<Button> _rewardsButton{this, "_rewardsButton"};
    Wired<Button> _nextCardButton{this, "_nextCardButton"};
    Wired<Button> _closeButton{this, "_closeButton"};

    const EventMaster* _event = nullptr;
    Shared::Services::BingoModel _model;
    Subject<int> _onNextCard;
};
