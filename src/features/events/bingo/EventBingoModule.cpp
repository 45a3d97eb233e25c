#include "features/events/bingo/EventBingoModule.h"

#include "app/links/LinkTargets.h"
#include "assets/sound/SoundExtensions.h"
#include "engine/motion/Tween.h"
#include "engine/tasks/Waits.h"
#include "features/events/EventTermFilters.h"
#include "features/events/bingo/BingoCardPanel.h"
#include "features/events/common/EventCommonButtonsView.h"
#include "features/multi/rooms/MultiRoomSelectPresenter.h"
#include "framework/ui/OnPress.h"
#include "master/events/BingoMasters.h"
#include "master/events/EventMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/logic/EventBingo.h"
#include "ui/text/LoopText.h"

using Shared::Services::EventBingoData;

REGISTER_COMPONENT(EventBingoModule, FadeModuleBase);

namespace {

// Returns what a complete card brings, as a text. Empty if it brings nothing.
std::string NoticeOf(int cardNumber)
{
    const int phase = Shared::Logic::EventBingo::GetBingoCardMaster(cardNumber)->RewardPhaseId;
    const auto* row = BingoRewardMaster::FirstOrDefault([phase](const BingoRewardMaster* reward) {
        return reward->RewardPhaseId == phase && reward->Category == BingoRewardCategory::Complete;
    });
    if (!row)
        return {};
    const Shared::Objects::Reward reward = row->ToReward();
    return Format(CommonTextType::BingoCompleteRewardNotice, reward.Name());
}

} // namespace

Task<> EventBingoModule::InitializeAsync(std::shared_ptr<EventBingoData> data, const EventMaster* master,
                                         Ref<EventCommonButtonsView> buttonContainer)
{
    using namespace EventMasterExtensions;
    PointAggregateTermFilter(SoundExtensions::AddSE(_freeLiveButton->OnClick), master).Subscribe(this, [] {
        SceneLink::Open(LinkItems("SingleMusicSelect"));
    });
    PointAggregateTermFilter(SoundExtensions::AddSE(_battleLiveButton->OnClick), master).Subscribe(this, [master] {
        MultiRoomSelectPresenter::Load(LiveType::SingleBattle, master);
    });
    TermFilter(SoundExtensions::AddSE(_bingoCardButton->OnClick), master).Subscribe(this, [this, master] {
        OpenCardAsync(master).Forget();
    });
    buttonContainer->AddButton(_bingoCardButton);

    const std::string notice = NoticeOf(data->BingoModel.CardNumber);
    _canvasRewardText->SetActive(!notice.empty());
    _completeRewardText->SetText(notice);
    _textCurrentCardNum->SetNumber(data->BingoModel.CardNumber);
    OnPress(this, _buttonBalloonPanel, [this] { return HideNoticeAsync(); });
    return {};
}

Task<> EventBingoModule::OpenAsync()
{
    if (_canvasRewardText->GetNode()->IsActive())
        ShowNoticeAsync().Forget();
    return FadeModuleBase::OpenAsync();
}

Task<> EventBingoModule::OpenCardAsync(const EventMaster* master)
{
    if (const auto panel = co_await BingoCardPanel::OpenAsync(master))
        panel->OnNextCard().Subscribe(this, [this](int number) { _textCurrentCardNum->SetNumber(number); });
}

Task<> EventBingoModule::ShowNoticeAsync()
{
    constexpr float SecondsBefore = 1.5f;
    constexpr float SecondsAfter = 2;
    co_await Delay(SecondsBefore);
    co_await _completeRewardText->PlayAsync(1);
    co_await Delay(SecondsAfter);
    co_await HideNoticeAsync();
}

Task<> EventBingoModule::HideNoticeAsync()
{
    constexpr float FadeSeconds = 0.2f;
    if (!_canvasRewardText->GetNode()->IsActive())
        co_return;
    co_await Animate(this, Animated::Alpha(_canvasRewardText), 0, FadeSeconds);
    _canvasRewardText->SetActive(false);
}
