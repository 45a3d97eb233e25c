#pragma once

#include "engine/streams/Subject.h"
#include "engine/widgets/TextField.h"
#include "shared/helpers/CommonValueType.h"

// A text field that tells its limit while the player types, and refuses what the fonts cannot show. It lets him type a
// little more than the limit: to check length and content is left to whoever takes the text.
class InputField : public Component {
public:
    // The text of each edit that was accepted and has changed something.
    const Stream<std::string>& OnEndEdit() const { return _onEndEdit; }

    const std::string& Text() const { return _inputField->Text(); }
    void SetText(std::string text) { _inputField->SetText(std::move(text)); }
    // For what is stored, when another text of the same page has changed: what the player is typing here just now
    // stays.
    void ShowStored(std::string text)
    {
        if (!_inputField->HasFocus())
            SetText(std::move(text));
    }
    Ref<TextField> GetTextField() const { return _inputField; }

    void ActivateInputField() { _inputField->Focus(); }
    void SetInteractable(bool isInteractable);

    // The last edit was refused, and the former text comes back.
    bool HasCleanup = false;

protected:
    void OnWake() override;
    void OnStart() override;

private:
    Task<> FinishEditAsync(std::string formerText);

    Setting<std::string> _targetName{this, "_targetName"};
    Wired<TextField> _inputField{this, "_inputField"};
    Wired<Node> _editIcon{this, "_editIcon", Optional};
    // Without one, the limit is the field's own.
    Setting<CommonValueType> _valueType{this, "_valueType"};
    Setting<bool> _ignoreSameTextNotify{this, "_ignoreSameTextNotify", true};
    Setting<bool> _autoCharacterLimitAttention{this, "_autoCharacterLimitAttention", true};

    Subject<std::string> _onEndEdit;
    std::string _textAtFocus;
};
