#pragma once

#include "engine/streams/Subject.h"
#include "engine/widgets/TextField.h"
#include "shared/helpers/CommonValueType.h"

// A text field that shows its length limit while the player types, and refuses a text if no single font has all of its
// characters. The player can still type a few characters more than the limit, or forbidden words. So the server, or
// other code that uses the text, must check the length and the words.
class InputField : public Component {
public:
    // Lets the player edit a stored text, such as the name of a deck:
    //
    //     _name->Edit([id] { return DeckOf(id).Name; }, [id](std::string name) { return RenameAsync(id, name); });
    //
    // `stored` returns the text that the field shows. When the player has typed another text, the field calls `store`
    // to save it, and then shows the result of `stored` again, unless the player is already typing the next text.
    // `store` returns false if the text was refused and the player has been told why.
    //
    // Both functions must capture everything by value, and never `this`, because the form may be closed before `store`
    // is called or while it runs.
    //
    // If Edit() is called again while the player is typing, the typing ends, and the typed text is saved with the old
    // `store`. The new functions may belong to another record.
    void Edit(std::function<std::string()> stored, std::function<Task<bool>(std::string)> store);
    // Waits until the text that the player has typed last is stored. Call it before using a text that the player may
    // just have typed, for example in the handler of a button beside a text field. A press on the button ends the
    // typing, but the text is stored a little later. Returns false when the text has just been refused:
    //
    //     if (!co_await InputField::EndOfStoring())
    //         co_return;
    static Task<bool> EndOfStoring();
    // Ends the typing, as if the player had left the field, and runs frames until the text is stored. Call this
    // function before the program ends. It takes less than a second, even when the server does not answer.
    static void StoreBeforeShutdown();

    // Only for fields on which Edit() is not called. Emits the text when the player has finished typing and the text
    // has changed. A refused text is not emitted, because the field returns to the previous text.
    const Stream<std::string>& OnEndEdit() const { return _onEndEdit; }

    const std::string& Text() const { return _inputField->Text(); }
    void SetText(std::string text) { _inputField->SetText(std::move(text)); }
    Ref<TextField> GetTextField() const { return _inputField; }

    void ActivateInputField() { _inputField->Focus(); }
    void SetInteractable(bool isInteractable);

    // True when the last text was refused because of its characters. Despite the name, the text is not cleaned up: the
    // field returns to the previous text.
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
    // Names the common value that holds the maximum length. If the layout does not set `_valueType`, the maximum length
    // of the TextField is used.
    Setting<CommonValueType> _valueType{this, "_valueType"};
    Setting<bool> _ignoreSameTextNotify{this, "_ignoreSameTextNotify", true};
    Setting<bool> _autoCharacterLimitAttention{this, "_autoCharacterLimitAttention", true};

    Subject<std::string> _onEndEdit;
    std::string _textAtFocus;
    std::function<std::string()> _stored;
    std::function<Task<bool>(std::string)> _store;
};
