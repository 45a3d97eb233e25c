#include "live/scene/NormalPauseManager.h"

#include "engine/app/Clock.h"
#include "features/options/InGameOptionPopup.h"
#include "features/options/OptionButtonElement.h"
#include "framework/appbase/Popup.h"
#include "framework/appbase/SimplePopup.h"
#include "framework/input/BlockInputBriefly.h"
#include "framework/popup/OpenPopup.h"
#include "framework/popup/elements/BaseElement.h"
#include "live/scene/LiveExit.h"
#include "live/sound/SoundManager.h"
#include "master/music/ChartMaster.h"

// Shows which keys of the keyboard control the live.
class LiveKeysElement : public Orvel::Popup::BaseElement {};

REGISTER_COMPONENT(LiveKeysElement);

namespace {

Task<> ShowSettingsAsync(Ref<SimplePopup> menu)
{
    menu->SetActive(false);
    // The menu must come back even when the settings could not be stored, otherwise the player could not leave the
    // pause.
    const auto settings = co_await Outcome(OpenPopupAsync<InGameOptionPopup>());
    if (menu)
        menu->SetActive(true);
    settings.Rethrow();
}

} // namespace

Task<> NormalPauseManager::OnPauseAsync()
{
    const bool isRunning = SoundManager->Time > 0 && !SoundManager->IsRewinding()
                           && (!SoundManager->IsFinished() || _startInfo->IsTraining);
    if (_isPaused || IsExit || !isRunning)
        co_return;

    _isPaused = true;
    Clock::SetScale(0);
    SoundManager->TogglePause();
    BlockInputBrieflyAsync(SecondsToStopPlaying).Forget();
    // If the menu cannot be opened, the live goes on, otherwise the player could not leave the pause.
    const auto menu = co_await Outcome(ShowMenuAsync());
    if (!menu && SoundManager)
        Resume();
    menu.Rethrow();
}

Task<> NormalPauseManager::ShowMenuAsync()
{
    // The menu's buttons hold `self`, so that this object exists at least as long as the menu.
    const auto self = std::static_pointer_cast<NormalPauseManager>(shared_from_this());
    _menu = co_await Orvel::Popup::PopupCreator::CreateAsync<SimplePopup>();
    _menu->SetTitle(_startInfo->IsMedley() ? "組曲LIVE" : _startInfo->ChartMasters().front()->Music()->Name);
    co_await _menu->AddTextAsync(CommonTextType::UnpauseLiveConfirm);
    co_await _menu->AddComponentAsync<LiveKeysElement>();

    constexpr bool IsPrimary = false;
    const CommonTextType leave = _startInfo->IsTraining ? CommonTextType::End : CommonTextType::Retire;
    co_await _menu->AddButtonAsync(leave, [self] { return self->RetireAsync(); }, IsPrimary);
    if (_retry == Retry::Offered && !_startInfo->IsLesson())
        co_await _menu->AddButtonAsync(CommonTextType::Retry, [self] { return self->RetryAsync(); }, IsPrimary);
    // A quest lends the player a deck and settings. The player's own settings are not used, so the menu does not offer
    // them.
    if (!_startInfo->Kind->IsLent()) {
        const auto settings = co_await _menu->AddComponentAsync<OptionButtonElement>();
        settings->Initialize();
        OnPress(_menu.Get(), settings->GetButton(), [menu = _menu] { return ShowSettingsAsync(menu); });
    }
    co_await _menu->AddButtonAsync(CommonTextType::Restart, [self] { self->Resume(); });
    co_await _menu->ShowAsync();
}

void NormalPauseManager::Resume()
{
    CloseMenu();
    SoundManager->RewindAsync(std::numeric_limits<float>::max()).Forget();
}

Task<> NormalPauseManager::RetryAsync()
{
    if (!co_await Popup().ShowOkCancelPopupAsync(CommonTextType::LiveRetryConfirm))
        co_return;
    CloseMenu();
    OnReset.Invoke();
}

Task<> NormalPauseManager::RetireAsync()
{
    const bool costsNothing = _startInfo->IsLesson() || _startInfo->IsTraining || _startInfo->Kind->IsMission();
    if (!costsNothing && !co_await Popup::ConfirmLiveRetireAsync())
        co_return;
    IsExit = true;
    CloseMenu();
    co_await LeaveAsync();
}

Task<> NormalPauseManager::LeaveAsync()
{
    return LiveExit::ReturnAsync(_startInfo);
}

void NormalPauseManager::CloseMenu()
{
    _isPaused = false;
    Clock::SetScale(1);
    if (_menu)
        _menu->HideAsync().Forget();
}
