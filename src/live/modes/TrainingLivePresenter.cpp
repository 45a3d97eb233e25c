#include "live/modes/TrainingLivePresenter.h"

#include "live/modes/TrainingLiveManager.h"
#include "live/scene/LiveExit.h"
#include "live/scene/LiveMainPresenter.h"
#include "net/ApiClient.h"
#include "shared/api/ILiveService.h"
#include "shared/helpers/CommonTexts.h"

REGISTER_COMPONENT(TrainingLivePresenter, LiveScreenBase);

Task<> TrainingLivePresenter::InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo)
{
    return LiveExit::LeaveOnFailure(startInfo, SetUpAsync(startInfo));
}

Task<> TrainingLivePresenter::SetUpAsync(std::shared_ptr<LiveStartInfo> startInfo)
{
    co_await ApiClient::Create<Shared::Services::ILiveService>().StartTrainingLiveAsync(startInfo->ChartIds().at(0));
    _manager = _mainModule->GetNode()->Find<TrainingLiveManager>(WithInactive);
    co_await _manager->InitializeAsync(startInfo);
    _mainModule->ShowOptionTips(GetText(CommonTextType::TrainingLiveFinish));
}

Task<> TrainingLivePresenter::PlayAsync()
{
    return _manager->MainLoopAsync();
}
