#pragma once

#include "engine/streams/Event.h"
#include "engine/widgets/Selectable.h"
#include "engine/widgets/TextEditor.h"

namespace Engine {

class Label;

enum class FieldCharacters { Any, Digits, LettersAndDigits };
const EnumTable& DescribeEnum(FieldCharacters);

// A field in which the player types. It is edited as long as it has the key focus. Each edit ends with one OnEndEdit,
// unless the field's node is deactivated or destroyed.
class TextField : public Selectable, public IDragHandler {
public:
    Event<std::string> OnChanged;
    Event<> OnFocus;
    Event<std::string> OnSubmit;  // Enter was pressed in a field with a single line; OnEndEdit follows
    Event<std::string> OnEndEdit; // the edit has ended, with or without Enter; OnBlur follows
    Event<> OnBlur;

    const std::string& Text() const { return _text; }
    // Raises OnChanged only if the text has changed. The limit and the allowed characters apply to typing, not to
    // SetText() and SetSilently().
    void SetText(std::string text);
    void SetSilently(std::string text);

    // The greatest length in characters; 0 means no limit.
    int Limit() const { return _limit; }
    void SetLimit(int limit) { _limit = limit; }

    Ref<Label> GetLabel() const { return _label; }

    bool HasFocus() const { return _isEditing; }
    void Focus();
    // For a field that proposes a text, so that typing replaces it.
    void FocusAndSelectAll();
    void Blur();

    void OnPointerDown(const PointerEvent& event) override;
    // A touch begins an edit only when the finger lifts, because a finger that goes down on the field may be about to
    // scroll the list around it.
    void OnPointerClick(const PointerEvent& event) override;
    // During an edit, a sideways drag selects text.
    bool WantsDrag(Vector2 way) const override { return _isEditing && std::abs(way.x) > std::abs(way.y); }
    void OnDrag(const PointerEvent& event) override;
    // A finger that moves too far for a tap begins a drag instead. If no list around the field uses this drag, and the
    // finger is lifted on the field, the edit begins as after a tap.
    void OnEndDrag(const PointerEvent& event) override;
    bool OnKey(KeyStroke stroke) override;

protected:
    void OnWake() override;
    void OnInactive() override;
    void Update() override;

private:
    bool IsComposing() const;
    bool IsComposedForNext() const;
    bool IsPlain() const; // whether text is typed without an input method
    bool Accepts(char32_t character) const;
    void Type(std::string_view text);
    void TakeTypedText();
    bool HandleShortcut(Key key);
    void TakeEditedText();
    void BeginAt(const PointerEvent& event);
    void MoveCaretTo(const PointerEvent& event, bool select = false);
    void StopEditing();
    void ShowText();
    void ShowCaret();
    void ScrollLine(float scrolled);

    Setting<std::string> _text{this, "text"};
    Setting<int> _limit{this, "limit", 0};
    Setting<FieldCharacters> _characters{this, "characters", FieldCharacters::Any};
    Setting<bool> _isSecret{this, "secret", false}; // shows dots, and only letters and digits can be typed
    Setting<bool> _isMultiline{this, "multiline", false};
    Setting<Color> _caretColor{this, "caretColor"};
    Wired<Label> _label{this, "label"};
    Wired<Label> _placeholder{this, "placeholder", Optional};
    Wired<Node[]> _focusLook{this, "focusLook", Optional};

    TextEditor _editor;
    bool _isEditing = false;
    Ref<Graphic> _caret; // also shows the selection, stretched over the selected text
    double _blinkStart = 0;
    float _scrolled = 0; // how far a long line is moved to the left, to keep the caret in sight
};

} // namespace Engine
