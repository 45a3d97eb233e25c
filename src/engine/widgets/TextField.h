#pragma once

#include "engine/streams/Event.h"
#include "engine/widgets/Selectable.h"
#include "engine/widgets/TextEditor.h"

namespace Engine {

class Label;

enum class FieldCharacters { Any, Digits, LettersAndDigits };
const EnumTable& DescribeEnum(FieldCharacters);

// Where the player types. It edits while it has the key focus; each focus ends with one OnEndEdit, unless the field's
// node goes away.
class TextField : public Selectable, public IDragHandler {
public:
    Event<std::string> OnChanged;
    Event<> OnFocus;
    Event<std::string> OnSubmit;  // Enter; the end of the edit follows
    Event<std::string> OnEndEdit; // the blur follows
    Event<> OnBlur;

    const std::string& Text() const { return _text; }
    // Tells changes only. The limit and the allowed characters hold for typing, not for these.
    void SetText(std::string text);
    void SetSilently(std::string text);

    // In characters; 0 is none.
    int Limit() const { return _limit; }
    void SetLimit(int limit) { _limit = limit; }

    Ref<Label> GetLabel() const { return _label; }

    bool HasFocus() const { return _isEditing; }
    void Focus();
    // So that typing replaces what it proposes.
    void FocusAndSelectAll();
    void Blur();

    void OnPointerDown(const PointerEvent& event) override;
    // Only a finished tap opens it: a finger that comes down on it may be scrolling the list around it.
    void OnPointerClick(const PointerEvent& event) override;
    // It selects along the line while it edits.
    bool WantsDrag(Vector2 way) const override { return _isEditing && std::abs(way.x) > std::abs(way.y); }
    void OnDrag(const PointerEvent& event) override;
    // Where nothing else can be dragged, a finger may wander on it and still open it.
    void OnEndDrag(const PointerEvent& event) override;
    bool OnKey(KeyStroke stroke) override;

protected:
    void OnWake() override;
    void OnInactive() override;
    void Update() override;

private:
    bool IsComposing() const;
    bool IsComposedForNext() const;
    bool IsPlain() const; // typed without an input method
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

    Setting<std::string> _text{this, "text"};
    Setting<int> _limit{this, "limit", 0};
    Setting<FieldCharacters> _characters{this, "characters", FieldCharacters::Any};
    Setting<bool> _isSecret{this, "secret", false}; // the keyboard then gives it letters and digits only
    Setting<bool> _isMultiline{this, "multiline", false};
    Setting<Color> _caretColor{this, "caretColor"};
    Wired<Label> _label{this, "label"};
    Wired<Label> _placeholder{this, "placeholder", Optional};
    Wired<Node[]> _focusLook{this, "focusLook", Optional};

    TextEditor _editor;
    bool _isEditing = false;
    Ref<Graphic> _caret; // grows into the selection
    double _blinkStart = 0;
    float _scrolled = 0; // how far a long line is moved to the left, to keep the caret in sight
};

} // namespace Engine
