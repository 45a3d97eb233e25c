#include "framework/adv/message/ADVMessageManager.h"

#include "core/Strings.h"
#include "core/Utf8.h"
#include "framework/adv/ADVAssetLoader.h"
#include "framework/adv/ADVFunctionProvider.h"
#include "framework/adv/ADVPlayParams.h"
#include "shared/helpers/StringExtensions.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVMessageManager);

void ADVMessageManager::OnWake()
{
    _screenButton->OnClick.Add(this, [this] { OnScreenTapped(); });
}

Task<> ADVMessageManager::ShowMessageAsync(std::string message, Action onCancel, Action onFinish)
{
    WarningChecker(message, LogType::Warning);
    if (IsRunning())
        ADVDebugLog::LogError("ShowMessageAsyncが二重に呼ばれています。");
    const int number = ++_messageCount;
    const Completion<> page(this, GetNode()->FindAbove<ADVFunctionProvider>()->PlayToken());
    const auto overtaken = std::exchange(_currentTaskSource, page);
    OnExit rest([this, number] {
        if (number != _messageCount)
            return;
        _currentTaskSource.reset();
        _onCancel = nullptr;
        _autoCancellationSrc.Cancel();
    });

    _onCancel = std::move(onCancel);
    if (_targetWindow)
        _targetWindow->Show(message, AtViewSpeed(ADVPlayParams::Instance().TextSpeed()), OnMessageShowingCompleted);
    if (const Action onStart = std::exchange(OnStartRunningMessage, nullptr))
        onStart();
    ApplyAuto();
    // A message ends when its page is turned. From now on, TurnPage() only ends the new message. So if the previous
    // message is still waiting for TurnPage(), it is ended here.
    if (overtaken)
        overtaken->Complete();

    co_await page.Get();
    if (_targetWindow)
        _targetWindow->HideFinishIcon();
    if (number == _messageCount && OnFinishRunningMessage)
        std::exchange(OnFinishRunningMessage, nullptr)();
    rest.Now();
    if (onFinish)
        onFinish();
}

Task<> ADVMessageManager::ShowTitleAsync(const std::string& title, bool isMain)
{
    return AtViewSpeed(1) > 0 ? (isMain ? _titleWindow : _subTitleWindow)->ShowAsync(title) : Task<>();
}

void ADVMessageManager::WarningChecker(const std::string& text, LogType level)
{
    const int maxRows = ADVPlayParams::Instance().Config->MaxTextRow;
    const int maxLength = ADVPlayParams::Instance().Config->MaxTextLength;
    const std::vector<std::string> rows = Split(Extensions::RemoveRichTextTag(text), '\n');
    if (std::ssize(rows) > maxRows)
        ADVDebugLog::Log(
            fmt::format("想定行数より多いセリフです 想定行数 {} : 対象行数 {}：内容 {}", maxRows, rows.size(), text),
            level);
    for (const std::string& row : rows) {
        if (const int length = static_cast<int>(Utf8::Length(row)); length > maxLength)
            ADVDebugLog::Log(
                fmt::format("想定文字数より多いです 想定文字数 {} : 対象文字数 {}：内容 {}", maxLength, length, text),
                level);
    }
}

void ADVMessageManager::UpdateSpeaker(const std::string& speakerName, int characterId)
{
    if (_targetWindow)
        _targetWindow->UpdateSpeaker(speakerName, characterId);
    LastSpeakerName = speakerName;
    LastSpeakerCharacterId = characterId;
}

void ADVMessageManager::SetAutoOn(bool isAutoOn)
{
    if (std::exchange(_isAutoOn, isAutoOn) != isAutoOn)
        ApplyAuto();
}

void ADVMessageManager::SetAutoHeld(bool isAutoHeld)
{
    if (std::exchange(_isAutoHeld, isAutoHeld) != isAutoHeld)
        ApplyAuto();
}

Task<Ref<ADVViewMessageWindow>> ADVMessageManager::CreateWindowAsync(std::string templateName)
{
    Template<> layout;
    if (!templateName.empty())
        layout = co_await ADVAssetLoader::LoadAsync<Template<>>(templateName);
    if (layout) {
        const Ref<Node> root = Instantiate(layout, GetNode());
        if (const auto window = root->Get<ADVViewMessageWindow>())
            co_return window;
        Destroy(root);
    }
    co_return Clone<ADVViewMessageWindow>(_defaultWindow, GetNode());
}

void ADVMessageManager::SetTargetWindow(Ref<ADVViewMessageWindow> window)
{
    _targetWindow = window;
    if (_onTargetWindowSet)
        _onTargetWindowSet(window);
}

void ADVMessageManager::SetTargetWindowSetAction(std::function<void(Ref<ADVViewMessageWindow>)> action)
{
    _onTargetWindowSet = std::move(action);
    if (_targetWindow)
        SetTargetWindow(_targetWindow);
}

Ref<ADVViewCharacterIcon> ADVMessageManager::CreateCharacterIcon(Ref<ADVViewMessageWindow> window)
{
    const auto parent = window ? window : _targetWindow;
    return Clone<ADVViewCharacterIcon>(_iconTemplate, parent ? parent->GetNode() : GetNode());
}

void ADVMessageManager::Hide()
{
    _defaultWindow->SetActive(false);
    if (_targetWindow)
        _targetWindow->SetActive(false);
}

Task<> ADVMessageManager::AutoTurnPageAsync(CancelToken token)
{
    const auto isSilent = [this] { return std::ranges::all_of(_playbacks, &Playback::IsFinished); };
    co_await WhenAll(WaitMessageFinishedAsync(token), Until(this, isSilent, token), WaitMinimumWaitTimeAsync(token));
    co_await Delay(ADVPlayParams::Instance().Config->AutoInterval, token);
    TurnPage();
}

Task<> ADVMessageManager::WaitMessageFinishedAsync(CancelToken token)
{
    return Until(this, [this] { return !IsTyping(); }, token);
}

Task<> ADVMessageManager::WaitMinimumWaitTimeAsync(CancelToken token)
{
    const ADVConfig& config = *ADVPlayParams::Instance().Config;
    const int length = _targetWindow ? _targetWindow->MessageLength() : 0;
    return Delay(config.AutoMinWaitBase + config.AutoMinWaitPerChar * length, token);
}

void ADVMessageManager::OnScreenTapped()
{
    if (!IsRunning())
        return;
    if (!IsTyping())
        return TurnPage();
    const Action onCancel = _onCancel;
    _targetWindow->ShowAll();
    if (onCancel)
        onCancel();
}

void ADVMessageManager::CheckSkip()
{
    if (!IsRunning() || !ADVPlayParams::Instance().IsSkipMode)
        return;
    if (_targetWindow)
        _targetWindow->ShowAll();
    TurnPage();
}

void ADVMessageManager::ApplyAuto()
{
    const CancelToken token = _autoCancellationSrc.Renew();
    if (_isAutoOn && !_isAutoHeld && IsRunning())
        AutoTurnPageAsync(token).Forget();
}

void ADVMessageManager::TurnPage()
{
    for (const Playback& playback : std::exchange(_playbacks, {}))
        playback.Stop();
    // Uses a copy, because Complete() runs the rest of ShowMessageAsync(), which clears the member.
    if (const auto page = _currentTaskSource)
        page->Complete();
}

} // namespace Orvel::ADV
