#pragma once

#include "engine/streams/Subject.h"
#include "engine/widgets/TextField.h"
#include "shared/helpers/CommonValueType.h"

// A text field that shows its length limit while the player types, and refuses characters that the fonts do not have.
// The player can type a few characters more than the limit. So the code that uses the text must check its length and
// content.
class InputField : public Component {
public:
    // Use this for a text that is stored as soon as the player has finished typing it. The field shows the text that
    // `stored` returns. When the player has typed a different one, `store` is called with it. Afterwards the field
    // shows what `stored` returns then, unless the player is already typing again.
    //
    // `store` returns false when the text was refused and the player has been told why. The form may be closed while
    // `store` runs, or even before it begins, so both functions hold what they need by value, never `this`.
    //
    // Calling Edit() again first ends the typing, because the new functions may be about another record.
    //
    //     _name->Edit([id] { return DeckOf(id).Name; }, [id](std::string name) { return RenameAsync(id, name); });
    void Edit(std::function<std::string()> stored, std::function<Task<bool>(std::string)> store);
    // Waits until the text that was typed last is stored. The tap on a button may also be what has ended the typing. So
    // a button that shows or uses such a text calls this first, and so does the page below a form that closes. Returns
    // false when the text has just been refused:
    //
    //     if (!co_await InputField::EndOfStoring())
    //         co_return;
    static Task<bool> EndOfStoring();
    // Call it before the program ends. It ends the typing, as if the player had left the field, and runs further frames
    // until the text is stored. This takes less than a second, even when the server does not answer.
    static void StoreBeforeShutdown();

    // For fields without Edit(): emits the text after each accepted edit that has changed it.
    const Stream<std::string>& OnEndEdit() const { return _onEndEdit; }

    const std::string& Text() const { return _inputField->Text(); }
    void SetText(std::string text) { _inputField->SetText(std::move(text)); }
    Ref<TextField> GetTextField() const { return _inputField; }

    void ActivateInputField() { _inputField->Focus(); }
    void SetInteractable(bool isInteractable);

    // Whether the last edit was refused because of its characters. The field then gets its former text back.
    bool HasCleanup = false;

protected:
    void OnWake() override;
    void OnStart() override;

private:
    Task<bool> FinishEditAsync(std::string formerText);
    void ShowStored();

    Setting<std::string> _targetName{this, "_targetName"};
    Wired<TextField> _inputField{this, "_inputField"};
    Wired<Node> _editIcon{this, "_editIcon", Optional};
    // The limit for the length. When the layout does not set it, the limit of the TextField itself counts.
    Setting<CommonValueType> _valueType{this, "_valueType"};
    Setting<bool> _ignoreSameTextNotify{this, "_ignoreSameTextNotify", true};
    Setting<bool> _autoCharacterLimitAttention{this, "_autoCharacterLimitAttention", true};

    Subject<std::string> _onEndEdit;
    std::string _textAtFocus;
    std::function<std::string()> _stored;
    std::function<Task<bool>(std::string)> _store;
};
