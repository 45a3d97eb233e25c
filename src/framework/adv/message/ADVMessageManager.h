#pragma once

#include "engine/audio/Playback.h"
#include "engine/tasks/Completion.h"
#include "engine/widgets/Button.h"
#include "framework/adv/ADVDebugLog.h"
#include "framework/adv/message/ADVViewMessageWindow.h"
#include "framework/adv/message/ADVViewTitleWindow.h"
#include "framework/adv/view/ADVViewCharacterIcon.h"

namespace Orvel::ADV {

// Shows one message at a time, until a tap, auto mode or skipping turns the page.
class ADVMessageManager : public Component, public IKeyHandler {
public:
    using Action = std::function<void()>;

    // `onCancel` runs when a tap cuts the typing short, `onFinish` when the page is turned. When the play ends first,
    // the task is cancelled without either. Without a target window the page is turned all the same.
    virtual Task<> ShowMessageAsync(std::string message, Action onCancel = {}, Action onFinish = {});
    // Shows nothing while skipping.
    Task<> ShowTitleAsync(const std::string& title, bool isMain);
    // Logs a text that has more rows, or longer ones, than the window is made for.
    static void WarningChecker(const std::string& text, LogType level);

    virtual void UpdateSpeaker(const std::string& speakerName, int characterId);
    // Auto mode waits for it, and turning the page stops it.
    void AddVoicePlayback(Playback playback) { _playbacks.push_back(std::move(playback)); }

    bool IsAutoOn() const { return _isAutoOn; }
    void SetAutoOn(bool isAutoOn);
    // Auto mode waits while the text cannot be read. After that the page has its whole time again.
    void SetAutoHeld(bool isAutoHeld);
    bool IsRunning() const { return _currentTaskSource.has_value(); }

    // A copy of the layout of that name, or else of the default window.
    Task<Ref<ADVViewMessageWindow>> CreateWindowAsync(std::string templateName);
    Ref<ADVViewMessageWindow> TargetWindow() const { return _targetWindow; }
    void SetTargetWindow(Ref<ADVViewMessageWindow> window);
    // Is told of the present window, if there is one, and of each change.
    void SetTargetWindowSetAction(std::function<void(Ref<ADVViewMessageWindow>)> action);
    // In that window, or else in the target window.
    Ref<ADVViewCharacterIcon> CreateCharacterIcon(Ref<ADVViewMessageWindow> window);
    // Until the next message.
    void Hide();

    int LastSpeakerCharacterId = -1;
    std::string LastSpeakerName;
    // Replays the voices of the coming message.
    Action LastVoiceAction;
    // These two run once, and are then cleared.
    Action OnStartRunningMessage;
    Action OnFinishRunningMessage;
    Action OnMessageShowingCompleted;

protected:
    void OnWake() override;
    void Update() override { CheckSkip(); }
    // The space bar taps the screen, wherever the focus is not on another button.
    bool OnKey(KeyStroke stroke) override { return stroke.key == Key::Space && _screenButton->OnKey(stroke); }

    virtual Task<> AutoTurnPageAsync(CancelToken token);
    virtual Task<> WaitMessageFinishedAsync(CancelToken token);
    Task<> WaitMinimumWaitTimeAsync(CancelToken token);

private:
    bool IsTyping() const { return _targetWindow && _targetWindow->IsRunningMessage(); }
    void OnScreenTapped();
    void CheckSkip();
    void ApplyAuto();
    void TurnPage();

    Wired<ADVViewMessageWindow> _defaultWindow{this, "_defaultWindow"};
    Wired<ADVViewCharacterIcon> _iconTemplate{this, "_iconTemplate"};
    Wired<ADVViewTitleWindow> _titleWindow{this, "_titleWindow"};
    Wired<ADVViewTitleWindow> _subTitleWindow{this, "_subTitleWindow"};
    Wired<Button> _screenButton{this, "_screenButton"};

    Ref<ADVViewMessageWindow> _targetWindow;
    std::function<void(Ref<ADVViewMessageWindow>)> _onTargetWindowSet;
    std::optional<Completion<>> _currentTaskSource;
    int _messageCount = 0;
    Action _onCancel;
    std::vector<Playback> _playbacks;
    CancelSource _autoCancellationSrc;
    bool _isAutoOn = false;
    bool _isAutoHeld = false;
};

} // namespace Orvel::ADV
