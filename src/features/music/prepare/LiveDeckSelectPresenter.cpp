#include "features/music/prepare/LiveDeckSelectPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "app/tutorial/TutorialManager.h"
#include "app/tutorial/TutorialNavigator.h"
#include "assets/sound/SoundPlayer.h"
#include "features/music/prepare/NeedLivePassButton.h"
#include "features/music/widgets/ChartInfoView.h"
#include "features/options/AssistOption.h"
#include "framework/appbase/Popup.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneManager.h"
#include "live/modes/SingleLivePresenter.h"
#include "live/modes/TrainingLivePresenter.h"
#include "live/start/CutToLive.h"
#include "live/start/LiveStartCutinModule.h"
#include "live/start/LiveStartInfo.h"
#include "live/start/PreLiveModule.h"
#include "master/cards/CardMaster.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/EventMaster.h"
#include "master/music/ChartMaster.h"
#include "shared/Player.h"

REGISTER_COMPONENT(LiveDeckSelectPresenter, LiveDeckSelectPresenterBase);

Task<> LiveDeckSelectPresenter::InitializeAsync(std::shared_ptr<const LiveStartInfo> startInfo)
{
    _startInfo = std::move(startInfo);
    const bool isLesson = _startInfo->IsLesson();
    const std::string title = _startInfo->Kind->Title(*_startInfo);
    _titleHeaderModule->UpdateData(title, CommonTextType::UnitConfirm);
    _chartInfoView->SetData(*_startInfo);

    _preLiveModule->Initialize({.StockUseMaster = StockUseEvent(), .ForceAssistOff = isLesson, .IsLesson = isLesson});
    // The bonuses of this live are included in the power that is shown for each deck.
    InitializeDecks(title, _startInfo->GetBonusEvent() != nullptr, _startInfo->ParameterBonusMaster());

    _startTrainingButton->SetActive(!isLesson && !_startInfo->IsMedley());
    return _startTrainingButton->InitializeAsync([this] { TrainAsync().Forget(); });
}

// Plays the preview of the song. Does not call the base class, which would start the menu's music instead.
Task<> LiveDeckSelectPresenter::FinishOpenAsync()
{
    _preview.PlayAsync(_startInfo->Charts.at(0)->Master->Music()).Forget();
    if (TutorialManager::IsMainTutorial())
        TutorialNavigator::Show(_preLiveModule->StartButton());
    else if (_startInfo->EventAggregationId() == 0)
        return ShowTipsOnceAsync();
    return {};
}

Task<> LiveDeckSelectPresenter::CloseAsync()
{
    _preview.Cancel();
    return StandardSceneBase::CloseAsync();
}

const EventMaster* LiveDeckSelectPresenter::StockUseEvent() const
{
    const auto* aggregation = EventAggregationBaseMaster::GetOrDefault(_startInfo->EventAggregationId());
    return aggregation ? aggregation->GetStockUseMaster() : nullptr;
}

void LiveDeckSelectPresenter::ShowDeck(int deckId)
{
    LiveDeckSelectPresenterBase::ShowDeck(deckId);
    const bool isComplete = Player::Data->UserDecks.at(deckId).IsFilledMainCards();
    const EventMaster* event = StockUseEvent();
    _preLiveModule->StartButton()->SetInteractable(isComplete && (!event || event->HasResource()));
    _startTrainingButton->SetInteractable(isComplete);
}

Task<> LiveDeckSelectPresenter::StartAsync()
{
    const bool isLesson = _startInfo->IsLesson();
    if (!co_await (isLesson ? ConfirmLessonAsync() : _preLiveModule->ConfirmStartAsync()))
        co_return;

    LiveStartInfo startInfo = *_startInfo;
    const bool isFree = isLesson || TutorialManager::IsMainTutorial() || Player::Data->Voltage.GetCurrentValue() == 0;
    startInfo.VoltageUseCount = isFree ? 0 : _preLiveModule->VoltageUseCount();
    startInfo.BoostUseCount = _preLiveModule->BoostUseCount();
    startInfo.IsRehearsal = isLesson || (startInfo.VoltageUseCount == 0 && startInfo.BoostUseCount == 0);
    co_await OpenLiveAsync<SingleLivePresenter>(std::move(startInfo));
}

Task<bool> LiveDeckSelectPresenter::ConfirmLessonAsync()
{
    using enum CommonTextType;
    SoundPlayer::SE().Play(OutgameSE::OK);
    const bool agrees = co_await Popup().ShowOkCancelPopupAsync(LessionNotConsumeVoltage, Cancel, LiveStart);
    if (agrees)
        AssistOption::Current().SetOffAll();
    co_return agrees;
}

Task<> LiveDeckSelectPresenter::TrainAsync()
{
    if (!co_await Popup().ShowOkCancelPopupAsync(CommonTextType::TrainingLiveConfirm))
        co_return;
    LiveStartInfo startInfo = *_startInfo;
    startInfo.IsRehearsal = true;
    startInfo.IsTraining = true;
    co_await OpenLiveAsync<TrainingLivePresenter>(std::move(startInfo));
}

template <class Presenter> Task<> LiveDeckSelectPresenter::OpenLiveAsync(LiveStartInfo startInfo)
{
    startInfo.DeckId = DeckId();
    startInfo.AssistStatus = AssistOption::Current().StatusCode();
    const auto cards = startInfo.GetMainCards();
    return CutToLiveAsync<Presenter>(LiveStartCutinModule::ShowAsync(cards, this),
                                     std::make_shared<LiveStartInfo>(std::move(startInfo)));
}

namespace {

class LiveDeckSelectDebugStarter : public DebugStarterBase<LiveDeckSelectPresenter> {
    Task<> InitializeAsync(Ref<LiveDeckSelectPresenter> screen) override
    {
        return screen->InitializeAsync(LiveStartInfo::CreateMock(true));
    }
};

} // namespace

REGISTER_COMPONENT(LiveDeckSelectDebugStarter);
