#include "live/modes/SingleLivePresenter.h"

#include "app/tutorial/TutorialManager.h"
#include "features/shop/SubscriptionIAPManager.h"
#include "framework/appbase/TipsPopUp.h"
#include "framework/input/PopupUnblocker.h"
#include "framework/scene/DebugStarterBase.h"
#include "live/scene/LiveExit.h"
#include "live/scene/LiveMainPresenter.h"
#include "live/scene/NormalPauseManager.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "shared/api/ILiveService.h"

using namespace Shared::Services;

class SingleLiveDebugStarter : public DebugStarterBase<SingleLivePresenter> {
    Task<> InitializeAsync(Ref<SingleLivePresenter> live) override
    {
        return live->InitializeAsync(LiveStartInfo::CreateMock(/*isMedley*/ false));
    }
};

REGISTER_COMPONENT(SingleLivePresenter, LiveScreenBase);
REGISTER_COMPONENT(SingleLiveDebugStarter);

Task<> SingleLivePresenter::InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo)
{
    return LiveExit::LeaveOnFailure(startInfo, SetUpAsync(startInfo));
}

Task<> SingleLivePresenter::SetUpAsync(std::shared_ptr<LiveStartInfo> startInfo)
{
    using enum NormalPauseManager::Retry;
    const bool offersRetry = startInfo->IsRehearsal && !startInfo->IsMedley()
                             && co_await SubscriptionIAPManager::IsSubscribedLivePassAsync();
    co_await _mainModule->InitializeAsync(
        startInfo, std::make_shared<NormalPauseManager>(startInfo, offersRetry ? Offered : Hidden));

    // The live is only started on the server once it has loaded. So no stamina is spent on a live that cannot be
    // loaded.
    const auto merge = [](const LiveStartResponse& reply) {
        Player::UpdateVoltage(reply.Voltage);
        Player::UpdateStocks(reply.AffectedStocks);
    };
    _playId =
        (co_await Merged(ApiClient::Create<ILiveService>().StartSoloLiveAsync(startInfo->ToRequest()), merge)).PlayIdx;
}

Task<> SingleLivePresenter::PlayAsync()
{
    using namespace Shared::Objects;
    if (TutorialManager::IsMainTutorial()) {
        constexpr bool ForceRead = true;
        co_await TipsPopUp::ShowAsync(CommonTextType::Help, "ondemand/tips/SingleLive_{0:00}.jpg", ForceRead);
        TutorialActionId::SendTutorialAction(TutorialActionType::StartTutorialLive);
        // If the tutorial action cannot be sent, the player is asked whether to try again. The song must not begin
        // before the player has answered.
        co_await PopupUnblocker::UntilInputIsFree(this);
        _mainModule->ShowOptionTips();
    }
    co_await LiveScreenBase::PlayAsync();
}
