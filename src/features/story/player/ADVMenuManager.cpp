#include "features/story/player/ADVMenuManager.h"

#include "assets/sound/SoundExtensions.h"
#include "assets/sound/SoundPlayer.h"
#include "features/story/player/ADVMenuView.h"
#include "features/story/player/ADVStarterQZV.h"
#include "features/story/player/ADVTitleAnimation.h"
#include "framework/adv/ADVInstanceManager.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/input/InputBlockController.h"

using namespace Orvel::ADV;

REGISTER_COMPONENT(ADVMenuManager);

namespace {

constexpr float FadeSeconds = 0.3f;

Task<> FadeGroupAsync(Ref<CanvasGroup> group, float end)
{
    group->SetCatchesTouches(false);
    group->SetAlpha(1 - end);
    co_await Animate(group.Get(), Animated::Alpha(group), end, FadeSeconds, {.ease = Ease::Linear});
    group->SetCatchesTouches(true);
}

} // namespace

void ADVMenuManager::OnStart()
{
    _saveData = ADVUserConfigSaveData::Load();
    SoundExtensions::AddSE(_menuView->OnPushOpenButton()).Add(this, [this] { _menuView->Toggle(); });
    _menuView->OnClickSkipButton().Add(this, [this] { SkipAsync().Forget(); });
    _menuView->OnClickAutoButton().Subscribe(this, [this] { ToggleAuto(); });
    // ScaleBacklogAsync() only plays the animation. The backlog manager listens to the same button, and opens the
    // backlog.
    _menuView->OnClickBacklogButton().Add(this, [this] { ScaleBacklogAsync(0, 1).Forget(); });
    SoundExtensions::AddSE(_menuView->OnClickCloseBacklogButton(), OutgameSE::Cancel).Add(this, [this] {
        CloseBacklogAsync().Forget();
    });
    _menuView->OnClickHideUIButton().Add(this, [this] { SetUIActiveAsync(false).Forget(); });
    _menuView->OnClickShowUIButton().Add(this, [this] { SetUIActiveAsync(true).Forget(); });

    const Ref<ADVMenuManager> self = this;
    const auto press = [self] {
        self->OnBackKey();
        return true;
    };
    AndroidBackKey::RegisterCallback(press, [self] { return !self; });
    ApplyAuto();
}

void ADVMenuManager::Update()
{
    _messageManager->SetAutoHeld(_menuView->IsUIHidden() || _backlogManager->IsOpen());
}

void ADVMenuManager::OnBackKey()
{
    (_backlogManager->IsOpen() ? _menuView->OnClickCloseBacklogButton() : _menuView->OnPushOpenButton()).Invoke();
}

Task<> ADVMenuManager::SkipAsync()
{
    const Ref<ADVStarter> story = ADVInstanceManager::Instance().Current();
    if (!story)
        co_return;
    ADVStarterQZV::IsSkipped = true;
    const auto block = InputBlockController::BlockWithUsing();
    co_await story->DestroyAsync();
}

void ADVMenuManager::ToggleAuto()
{
    _saveData.UserConfig.Auto = !_saveData.UserConfig.Auto;
    _saveData.Save();
    ApplyAuto();
    SoundPlayer::SE().Play(_saveData.UserConfig.Auto ? OutgameSE::OK : OutgameSE::Cancel);
}

void ADVMenuManager::ApplyAuto()
{
    const bool isOn = _saveData.UserConfig.Auto;
    _menuView->ToggleAutoUI(isOn);
    if (isOn)
        _menuView->Close();
    _messageManager->SetAutoOn(isOn);
    _messageManager->SetTargetWindowSetAction([isOn](Ref<ADVViewMessageWindow> window) {
        if (!window)
            return;
        window->SetAutoIndicatorActive(isOn);
        window->SetFinishIconEnabled(!isOn);
    });
    for (const Ref<ADVTitleAnimation>& title : _titleAnimations) {
        title->AllowPause = !isOn;
        if (isOn)
            title->Unpause();
    }
}

Task<> ADVMenuManager::ScaleBacklogAsync(float from, float to)
{
    const auto block = InputBlockController::BlockWithUsing();
    _backlogWindow->SetScale({from, from, from});
    co_await Animate(this, Animated::Scale(Ref<Rect>(_backlogWindow)), to, FadeSeconds);
}

Task<> ADVMenuManager::CloseBacklogAsync()
{
    co_await ScaleBacklogAsync(1, 0);
    _backlogManager->Close();
}

Task<> ADVMenuManager::SetUIActiveAsync(bool active)
{
    _menuView->SetShowUIButtonActive(!active);
    const float end = active ? 1 : 0;
    // Remembers which window is hidden. By the time it is to be shown again, the story may have gone on in another
    // window.
    if (!active)
        _hiddenWindow = _messageManager->TargetWindow();
    Task<> window;
    if (_hiddenWindow)
        window = Settled(FadeGroupAsync(_hiddenWindow->GetNode()->GetOrAdd<CanvasGroup>(), end));
    co_await WhenAll(window, FadeGroupAsync(_menuView->GetNode()->GetOrAdd<CanvasGroup>(), end));
}
