#include "ui/input/InputField.h"

#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/input/Input.h"
#include "engine/input/Picking.h"
#include "engine/tasks/Waits.h"
#include "engine/text/Font.h"
#include "engine/text/Label.h"
#include "engine/widgets/KeyFocus.h"
#include "framework/appbase/Popup.h"
#include "ui/input/InputFieldAttention.h"

REGISTER_COMPONENT(InputField);

namespace {

// The number of characters that the player can type beyond the limit. Input methods need them, because a word that is
// still being spelled may be longer than the finished word.
constexpr int CharactersBeyondLimit = 10;
// How many seconds StoreBeforeShutdown() waits at most until the text is stored. The whole program must end within one
// second.
constexpr double LongestShutdown = 0.8;

Task<bool> latest; // the task that checks and stores the text that was typed last; EndOfStoring() waits for it

// Calls `store`, which usually calls the server. Touches are blocked while `store` is running.
//
// If the player has ended the typing by touching another text field, `store` is only called when the finger has been
// lifted. Otherwise the touched field would not get the focus.
//
// If the player has ended the typing by pressing a button, `store` is called at once. If it is still running when the
// finger is lifted, the button does not react, because touches are blocked. This is intended: the button might close
// the screen before the player can read that the text was refused.
Task<bool> StoreAfterPressAsync(std::function<Task<bool>(std::string)> store, std::string text)
{
    const Ref<Node> pressed = Pointer::IsDown() ? ElementAt(Pointer::Position()) : nullptr;
    if (pressed && pressed->FindAbove<TextField>())
        co_await Until(Owner::Program(), [] { return !Pointer::IsDown(); });
    co_return co_await store(std::move(text));
}

} // namespace

void InputField::Edit(std::function<std::string()> stored, std::function<Task<bool>(std::string)> store)
{
    _inputField->Blur();
    _stored = std::move(stored);
    _store = std::move(store);
    ShowStored();
}

Task<bool> InputField::EndOfStoring()
{
    // If the text has characters that the font cannot show, a popup tells the player so. If the field is destroyed
    // while this popup is open, the task `latest` is cancelled. The text then counts as refused.
    co_return !latest.IsRunning() || (co_await CatchCancel(latest)).value_or(false);
}

void InputField::StoreBeforeShutdown()
{
    if (const auto field = KeyFocus::Current().As<TextField>())
        field->Blur();
    const Task<bool> end = EndOfStoring();
    for (const double start = Clock::RealTime(); end.IsRunning() && Clock::RealTime() < start + LongestShutdown;) {
        Frame::Run();
        Clock::AwaitNextFrame();
    }
}

void InputField::SetInteractable(bool isInteractable)
{
    _inputField->SetInteractable(isInteractable);
    if (_editIcon)
        _editIcon->SetActive(isInteractable);
}

void InputField::OnWake()
{
    _inputField->OnFocus.Add(this, [this] {
        _textAtFocus = Text();
        HasCleanup = false;
    });
    _inputField->OnEndEdit.Add(this, [this] {
        Task<bool> finishing = FinishEditAsync(_textAtFocus);
        if (finishing.IsRunning())
            latest = finishing;
        finishing.Forget();
    });
}

void InputField::OnStart()
{
    if (!_autoCharacterLimitAttention)
        return;
    const int limit = IsDefined(*_valueType) ? CommonValueTypeExtensions::GetValue(_valueType) : _inputField->Limit();
    if (limit <= 0)
        return;
    InputFieldAttention::Set(_inputField, _targetName, limit);
    _inputField->SetLimit(limit + CharactersBeyondLimit);
}

Task<bool> InputField::FinishEditAsync(std::string formerText)
{
    const bool isShowable = _inputField->GetLabel()->GetFont().HasCharactersInOneFace(Text());
    if (!isShowable) {
        HasCleanup = true;
        const std::string refused = Text();
        co_await CatchCancel(Popup().ShowApiErrorPopupAsync(Shared::Services::ApiStatusCode::StringNGWordIncluded));
        // If the field belongs to a list, the list may have reused it for another row while the popup was open.
        if (Text() != refused)
            co_return false;
        SetText(formerText);
    }
    if (_store && Text() != _stored()) {
        const auto outcome = co_await ToTheEnd(Outcome(StoreAfterPressAsync(_store, Text())));
        if (_inputField) // null if the form has been closed
            ShowStored();
        // Reports the error here, because there may be no other code that awaits this task.
        if (!outcome)
            FailedTask(outcome.Error()).Forget();
        co_return outcome && *outcome;
    }
    if (!_ignoreSameTextNotify || Text() != formerText)
        _onEndEdit.Emit(Text());
    co_return isShowable;
}

void InputField::ShowStored()
{
    if (!_inputField->HasFocus())
        SetText(_stored());
}
