#pragma once

#include "engine/audio/Playback.h"
#include "engine/tasks/Completion.h"
#include "engine/widgets/Button.h"
#include "framework/adv/ADVDebugLog.h"
#include "framework/adv/message/ADVViewMessageWindow.h"
#include "framework/adv/message/ADVViewTitleWindow.h"
#include "framework/adv/view/ADVViewCharacterIcon.h"

namespace Orvel::ADV {

// Shows one message at a time. A tap of the player turns the page to the next message. In auto mode and while the
// player skips, pages turn by themselves.
class ADVMessageManager : public Component, public IKeyHandler {
public:
    using Action = std::function<void()>;

    // Shows the message in the target window, if there is one. The task succeeds when the page is turned. `onCancel` is
    // called when a tap shows the rest of the text at once, `onFinish` when the page is turned. When the play ends
    // before that, the task is cancelled and `onFinish` is not called.
    virtual Task<> ShowMessageAsync(std::string message, Action onCancel = {}, Action onFinish = {});
    // Does nothing while the player skips.
    Task<> ShowTitleAsync(const std::string& title, bool isMain);
    // Writes to the log when the text has more rows, or longer rows, than ADVConfig allows.
    static void WarningChecker(const std::string& text, LogType level);

    virtual void UpdateSpeaker(const std::string& speakerName, int characterId);
    // Adds a voice to the next message. Auto mode waits for the end of this voice. When the player turns the page, the
    // voice stops.
    void AddVoicePlayback(Playback playback) { _playbacks.push_back(std::move(playback)); }

    bool IsAutoOn() const { return _isAutoOn; }
    void SetAutoOn(bool isAutoOn);
    // Pauses auto mode while something hides the text, such as the backlog. Afterwards the waiting time of the message
    // begins anew.
    void SetAutoHeld(bool isAutoHeld);
    bool IsRunning() const { return _currentTaskSource.has_value(); }

    // Creates a message window from the layout `templateName`. If the name is empty or the layout contains no message
    // window, returns a copy of the default window instead.
    Task<Ref<ADVViewMessageWindow>> CreateWindowAsync(std::string templateName);
    Ref<ADVViewMessageWindow> TargetWindow() const { return _targetWindow; }
    void SetTargetWindow(Ref<ADVViewMessageWindow> window);
    // Sets a function that is called with each new target window. If there is a target window already, the function is
    // called with it right away.
    void SetTargetWindowSetAction(std::function<void(Ref<ADVViewMessageWindow>)> action);
    // Creates the icon inside this window, or inside the target window when `window` is null.
    Ref<ADVViewCharacterIcon> CreateCharacterIcon(Ref<ADVViewMessageWindow> window);
    // Hides the target window until the next message.
    void Hide();

    int LastSpeakerCharacterId = -1;
    std::string LastSpeakerName;
    // Despite its name, this function replays the voices of the next message. The script's voice commands, which come
    // before the message, set the function. When the message is shown, the function moves to the message's entry in the
    // backlog. Null when the next message has no voices so far.
    Action LastVoiceAction;
    // OnStartRunningMessage and OnFinishRunningMessage are called for one message and then cleared.
    // OnMessageShowingCompleted stays, and is called each time that a text is fully visible.
    Action OnStartRunningMessage;
    Action OnFinishRunningMessage;
    Action OnMessageShowingCompleted;

protected:
    void OnWake() override;
    void Update() override { CheckSkip(); }
    // The space bar works like a tap on the screen, unless another button has the keyboard focus.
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
