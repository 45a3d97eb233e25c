#pragma once

#include "engine/streams/Subject.h"
#include "engine/widgets/TextField.h"
#include "shared/helpers/CommonValueType.h"

// A text field that tells its limit while the player types, and refuses what the fonts cannot show. It lets him type a
// little more than the limit: to check length and content is left to whoever takes the text.
class InputField : public Component {
public:
    // For a text that is stored as soon as its typing ends. The field shows what `stored` gives, hands each other text
    // that is typed to `store`, and shows again what is stored when that has ended, unless the player is typing there.
    // `store` gives false when the text was refused and the player is told why. The form may close while it runs, or
    // before it begins: so it holds what it needs by value, never `this`. A further call ends the typing first, for it
    // may be about another record.
    //
    //     _name->Edit([id] { return DeckOf(id).Name; }, [id](std::string name) { return RenameAsync(id, name); });
    void Edit(std::function<std::string()> stored, std::function<Task<bool>(std::string)> store);
    // For what follows a press and shows or uses such a text, whose typing the tap may have ended: also for the page
    // below a form that closes. False when the text is refused just now:
    //
    //     if (!co_await InputField::EndOfStoring())
    //         co_return;
    static Task<bool> EndOfStoring();
    // For main, before the end: what is still being typed counts as if the player had left the field. Frames go on
    // until it is stored, but only for a moment, whatever the server does.
    static void StoreBeforeShutdown();

    // Without Edit: the text of each edit that was accepted and has changed something.
    const Stream<std::string>& OnEndEdit() const { return _onEndEdit; }

    const std::string& Text() const { return _inputField->Text(); }
    void SetText(std::string text) { _inputField->SetText(std::move(text)); }
    Ref<TextField> GetTextField() const { return _inputField; }

    void ActivateInputField() { _inputField->Focus(); }
    void SetInteractable(bool isInteractable);

    // The last edit was refused, and the former text comes back.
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
    // Without one, the limit is the field's own.
    Setting<CommonValueType> _valueType{this, "_valueType"};
    Setting<bool> _ignoreSameTextNotify{this, "_ignoreSameTextNotify", true};
    Setting<bool> _autoCharacterLimitAttention{this, "_autoCharacterLimitAttention", true};

    Subject<std::string> _onEndEdit;
    std::string _textAtFocus;
    std::function<std::string()> _stored;
    std::function<Task<bool>(std::string)> _store;
};
