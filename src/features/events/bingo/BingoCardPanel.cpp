#include "features/events/bingo/BingoCardPanel.h"

#include "assets/sound/SoundPlayer.h"
#include "features/events/bingo/BingoAcquiredRewardsPopup.h"
#include "features/events/bingo/BingoCard.h"
#include "features/events/bingo/BingoDraw.h"
#include "features/events/bingo/BingoRewardConfirmPopup.h"
#include "features/events/common/EventEndedPopup.h"
#include "features/missions/MissionCompletedModule.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/appbase/Popup.h"
#include "framework/appbase/SimplePopup.h"
#include "framework/popup/FullScreenPopupCreator.h"
#include "framework/popup/OpenPopup.h"
#include "master/events/BingoMasters.h"
#include "master/events/EventMaster.h"
#include "master/missions/MissionMaster.h"
#include "net/ApiClient.h"
#include "shared/api/IEventBingoService.h"
#include "shared/logic/EventBingo.h"

using namespace Shared::Services;

REGISTER_COMPONENT(BingoCardPanel, FullScreenPopupContentBase);

Task<Ref<BingoCardPanel>> BingoCardPanel::OpenAsync(const EventMaster* event, std::optional<EventBingoData> data)
{
    if (!data) {
        auto card = co_await UnlessEventEnded(ApiClient::Create<IEventBingoService>().GetBingoCardAsync(event->Id));
        if (!card)
            co_return {};
        data.emplace().BingoModel = std::move(*card);
    }
    const auto panel = co_await FullScreenPopupCreator::CreateAsync<BingoCardPanel>();
    co_await panel->ShowAsync(event, std::move(*data));
    co_return panel;
}

Task<> BingoCardPanel::ShowAsync(const EventMaster* event, EventBingoData data)
{
    _event = event;
    _model = std::move(data.BingoModel);
    SetTitleActive(false);
    co_await _bingoCard->RenderAsync(_model, data.Lottery ? data.Lottery->BallNumbers : Bytes());
    AndroidBackKey::RegisterClickCallback(_closeButton);
    co_await ShowAsync(false);

    // If the draw has completed the card, AnimateAsync() also requests the next card, which may fail. The error is
    // thrown only after the buttons have been set up, so that the player can close the page.
    const auto outcome = co_await Outcome(data.Lottery ? AnimateAsync(*data.Lottery) : Task<>());
    OnPress(this, _rewardsButton, [this] { return ShowRewardsAsync(); });
    OnPress(this, _nextCardButton, [this] { return ConfirmNextCardAsync(); });
    OnPress(this, _closeButton, [this] { return HideAsync(); }, OutgameSE::Cancel);
    _rewardsButton->SetInteractable(true);
    _closeButton->SetInteractable(true);
    UpdateNextCardButton();
    outcome.Rethrow();
}

Task<> BingoCardPanel::AnimateAsync(BingoLottery lottery)
{
    constexpr float SecondsToSeeTheCard = 0.5f;
    co_await Delay(SecondsToSeeTheCard);
    const BingoDraw draw(_model.Numbers, lottery.BallNumbers);
    co_await _bingoCard->PlayLotteryAnimationAsync(_event, draw);
    _model.Numbers = draw.NumbersAfter;
    MissionCompletedModule::NotifyRefType(AchievementNotifyType::BingoCard);
    if (lottery.Rewards.empty())
        co_return;

    OpenPopupAsync<BingoAcquiredRewardsPopup>(lottery.Rewards).Forget();
    bool isComplete = false;
    for (const auto& [rewardId, count] : lottery.Rewards) {
        _model.GotRewards[rewardId] += count;
        isComplete |= BingoRewardMaster::Get(rewardId)->Category == BingoRewardCategory::Complete;
    }
    if (isComplete)
        co_await LeaveCompletedCardAsync();
}

// When the player presses the close button on a completed card, the page does not close yet, but shows the next card.
Task<> BingoCardPanel::LeaveCompletedCardAsync()
{
    _bingoCard->ClearCardNumbers();
    _closeButton->SetInteractable(true);
    co_await _closeButton->NextClick();
    SoundPlayer::SE().Play(OutgameSE::OK);
    co_await Popup(CommonTextType::BingoCardSwitchConfirm).ShowOkPopupAsync(CommonTextType::CurrentBingoCardCompleted);
    co_await SwitchToAsync(ApiClient::Create<IEventBingoService>().GetBingoCardAsync(_event->Id));
}

Task<> BingoCardPanel::ConfirmNextCardAsync()
{
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<SimplePopup>();
    popup->SetTitle(CommonTextType::BingoCardSwitchConfirm);
    co_await popup->AddTextAsync(CommonTextType::MoveToNextBingoCardConfirm);
    const auto rewards = co_await popup->AddComponentAsync<Orvel::Popup::ButtonElement>();
    rewards->SetText(GetText(CommonTextType::RewardsConfirm));
    OnPress(this, rewards->GetButton(), [this] { return ShowRewardsAsync(); });

    co_await popup->AddCloseButtonAsync();
    co_await popup->AddDangerButtonAsync(CommonTextType::ToNextCard, [self = Ref(this), popup] {
        popup->HideAsync().Forget();
        return self->SwitchToAsync(ApiClient::Create<IEventBingoService>().UpdateBingoCardAsync(self->_event->Id));
    });
    co_await popup->ShowAsync();
}

Task<> BingoCardPanel::SwitchToAsync(Task<BingoModel> nextCard)
{
    std::optional<BingoModel> card = co_await UnlessEventEnded(std::move(nextCard));
    if (!card)
        co_return;
    _model = std::move(*card);
    _bingoCard->RenderAsync(_model).Forget();
    UpdateNextCardButton();
    _onNextCard.Emit(_model.CardNumber);
}

Task<> BingoCardPanel::ShowRewardsAsync() const
{
    return OpenPopupAsync<BingoRewardConfirmPopup>(_model);
}

void BingoCardPanel::UpdateNextCardButton()
{
    _nextCardButton->SetInteractable(!Shared::Logic::EventBingo::CheckBingo(_model.Numbers).Bingo.empty());
}
