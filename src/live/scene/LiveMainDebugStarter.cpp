#include "framework/scene/DebugStarterBase.h"
#include "live/modes/TrainingLiveManager.h"
#include "live/scene/LiveMainPresenter.h"
#include "live/scene/NormalPauseManager.h"

// Starts a live without the server. The layout LiveMain.xml selects a song, a medley or a training.
class LiveMainDebugStarter : public DebugStarterBase<LiveMainPresenter> {
    Task<> InitializeAsync(Ref<LiveMainPresenter> screen) override
    {
        const auto startInfo = LiveStartInfo::CreateMock(_isMedley && !_isTraining);
        startInfo->IsTraining = _isTraining;
        if (_isTraining) {
            const auto training = screen->GetNode()->Find<TrainingLiveManager>(WithInactive);
            co_await training->InitializeAsync(startInfo);
            co_return training->MainLoopAsync().Forget();
        }
        co_await screen->InitializeAsync(
            startInfo, std::make_shared<NormalPauseManager>(startInfo, NormalPauseManager::Retry::Offered));
        co_await screen->PlayMusicInfoAnimationAsync();
        screen->PlayAsync(0).Forget();
    }

    Setting<bool> _isMedley{this, "_isMedley"};
    Setting<bool> _isTraining{this, "_isTraining"};
};

REGISTER_COMPONENT(LiveMainDebugStarter);
