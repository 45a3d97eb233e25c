#include "features/multi/live/MultiPauseManager.h"

#include "engine/app/Clock.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "framework/appbase/Popup.h"
#include "framework/input/LetFingersStop.h"
#include "framework/scene/SceneManager.h"
#include "live/sound/SoundManager.h"

Task<> MultiPauseManager::OnInterruptAsync()
{
    const auto self = std::static_pointer_cast<MultiPauseManager>(shared_from_this());
    // A change of screen needs time, and blocks the input. When it leads to the results, nothing is left to ask.
    co_await SceneManager::EndOfLoading(_holder.Get());
    if (!SoundManager)
        co_return;
    const bool hasBegun = SoundManager->Time > 0;
    const bool isPlaying = hasBegun && !SoundManager->IsFinished();
    const std::string message = MultiConnectionHolderModule::LossInLive();
    // Behind the song, only its results could be given up. They open by themselves, which needs time too.
    if (hasBegun && !isPlaying)
        co_return co_await Popup().ShowOkPopupAsync(message);
    // Whatever ends the question, also a change of screen, time must run again.
    const OnExit letTimeRun([] { Clock::SetScale(1); });
    Clock::SetScale(0);
    if (isPlaying)
        SoundManager->TogglePause();
    LetFingersStopAsync(SecondsToStopPlaying).Forget();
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
