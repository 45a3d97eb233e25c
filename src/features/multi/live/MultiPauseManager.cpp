#include "features/multi/live/MultiPauseManager.h"

#include "engine/app/Clock.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "framework/appbase/Popup.h"
#include "framework/input/BlockInputBriefly.h"
#include "framework/scene/SceneManager.h"
#include "live/sound/SoundManager.h"

Task<> MultiPauseManager::OnInterruptAsync()
{
    const auto self = std::static_pointer_cast<MultiPauseManager>(shared_from_this());
    // If another screen is opening at this moment, waits until it is open. Its animation needs the clock, which is
    // stopped below. If the results have opened, SoundManager is null, and no popup is needed.
    co_await SceneManager::EndOfLoading(_holder.Get());
    if (!SoundManager)
        co_return;
    const bool hasBegun = SoundManager->Time > 0;
    const bool isPlaying = hasBegun && !SoundManager->IsFinished();
    const std::string message = MultiConnectionHolderModule::LossInLive();
    // When the song is over, the popup only informs the player. It does not offer to quit, because the player would
    // lose the results. The clock is not stopped, because the screen with the results needs it to open.
    if (hasBegun && !isPlaying)
        co_return co_await Popup().ShowOkPopupAsync(message);
    // The clock must run again even if a change of screen closes the popup.
    const OnExit letTimeRun([] { Clock::SetScale(1); });
    Clock::SetScale(0);
    if (isPlaying)
        SoundManager->TogglePause();
    BlockInputBrieflyAsync(SecondsToStopPlaying).Forget();
    const bool goesOn =
        co_await Popup().ShowOkCancelPopupAsync(message, CommonTextType::Retire, CommonTextType::RestartAlone);
    Clock::SetScale(1);
    if (goesOn) {
        _isAlone = true;
        if (isPlaying && SoundManager)
            SoundManager->RewindAsync(std::numeric_limits<float>::max()).Forget();
        co_return;
    }
    IsExit = true;
    co_await LeaveAsync();
}

Task<> MultiPauseManager::OnPauseAsync()
{
    return _isAlone ? NormalPauseManager::OnPauseAsync() : Task<>();
}

Task<> MultiPauseManager::LeaveAsync()
{
    return _holder ? _holder->BackSceneAsync() : Task<>();
}
