#pragma once

#include "engine/streams/Subject.h"
#include "engine/widgets/Button.h"
#include "framework/popup/FullScreenPopupContentBase.h"
#include "shared/services/EventData.h"

class BingoCard;
struct EventMaster;

// The page of the player's bingo card, from which they go on to the next one.
class BingoCardPanel : public FullScreenPopupContentBase {
public:
    // Without `data` it fetches the card. Done when the draw, if there is one, has been played and the buttons work.
    // Null when the event is over.
    static Task<Ref<BingoCardPanel>> OpenAsync(const EventMaster* event,
                                               std::optional<Shared::Services::EventBingoData> data = {});

    // The number of each card that takes the place of the one shown.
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
