#include "live/modes/TrainingLivePresenter.h"

#include "framework/scene/DebugStarterBase.h"
#include "live/modes/TrainingLiveManager.h"
#include "live/scene/LiveExit.h"
#include "live/scene/LiveMainPresenter.h"
#include "net/ApiClient.h"
#include "shared/api/ILiveService.h"
#include "shared/helpers/CommonTexts.h"

class TrainingLiveDebugStarter : public DebugStarterBase<TrainingLivePresenter> {
    Task<> InitializeAsync(Ref<TrainingLivePresenter> screen) override
    {
        const auto startInfo = LiveStartInfo::CreateMock(false);
        startInfo->IsTraining = true;
        return screen->InitializeAsync(startInfo);
    }
};

REGISTER_COMPONENT(TrainingLivePresenter, LiveScreenBase);
REGISTER_COMPONENT(TrainingLiveDebugStarter);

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
