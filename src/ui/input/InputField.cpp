#include "ui/input/InputField.h"

#include "engine/text/Font.h"
#include "engine/text/Label.h"
#include "framework/appbase/Popup.h"
#include "ui/input/InputFieldAttention.h"

REGISTER_COMPONENT(InputField);

namespace {

// An input method needs room to spell a word that comes out shorter.
constexpr int CharactersBeyondLimit = 10;

} // namespace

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
    _inputField->OnEndEdit.Add(this, [this] { FinishEditAsync(_textAtFocus).Forget(); });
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

Task<> InputField::FinishEditAsync(std::string formerText)
{
    if (!_inputField->GetLabel()->GetFont().HasCharactersInOneFace(Text())) {
        HasCleanup = true;
        const std::string refused = Text();
        co_await Quietly(Popup().ShowApiErrorPopupAsync(Shared::Services::ApiStatusCode::StringNGWordIncluded));
        // Its row may show something else by now.
        if (Text() != refused)
            co_return;
        SetText(formerText);
    }
    if (!_ignoreSameTextNotify || Text() != formerText)
        _onEndEdit.Emit(Text());
}
