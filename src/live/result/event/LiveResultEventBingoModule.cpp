#include "live/result/event/LiveResultEventBingoModule.h"

#include "features/events/bingo/BingoBallContainer.h"
#include "features/events/bingo/BingoCardPanel.h"
#include "framework/ui/OnPress.h"
#include "master/events/BingoMasters.h"
#include "shared/logic/EventBingo.h"

REGISTER_COMPONENT(LiveResultEventBingoModule, FadeModuleBase);

Task<> LiveResultEventBingoModule::InitializeAsync(const EventMaster* event, Shared::Services::EventBingoData data,
                                                   bool isSeen)
{
    const BingoCardMaster* phase = Shared::Logic::EventBingo::GetBingoCardMaster(data.BingoModel.CardNumber);
    _pointForNextBingoBall->SetText(fmt::format("{} / {} P", data.BingoModel.RestPoint, phase->LotNumberNeedPoint));
    OnPress(this, _bingoCardButton, [event] { return BingoCardPanel::OpenAsync(event); });
    _bingoBallContainer->RenderHidingNumbers(data.Lottery ? data.Lottery->BallNumbers : Bytes());
    if (data.Lottery && !isSeen) {
        // The card opens by itself after a short pause. During the pause its button is disabled, so that the card
        // cannot be opened twice.
        _bingoCardButton->SetInteractable(false);
        const OnExit letPress([this] { _bingoCardButton->SetInteractable(true); });
        constexpr float SecondsBeforeCard = 0.2f;
        co_await Delay(SecondsBeforeCard);
        co_await UntilDestroyed(co_await BingoCardPanel::OpenAsync(event, data));
    }
    _bingoBallContainer->AllOpenImmediately();
}
