#include "engine/widgets/TextField.h"

#include "core/Numbers.h"
#include "core/Utf8.h"
#include "engine/app/Clock.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Shape.h"
#include "engine/input/Input.h"
#include "engine/input/RawInput.h"
#include "engine/scene/Node.h"
#include "engine/services/Clipboard.h"
#include "engine/text/Label.h"
#include "engine/widgets/KeyFocus.h"

namespace Engine {

REGISTER_COMPONENT(TextField, Selectable);

namespace {

constexpr float CaretWidth = 3;
constexpr double BlinkSeconds = 1;
constexpr float SelectionAlpha = 0.35f;

Ref<TextField> editing; // the field that is being edited; there is only one at a time

} // namespace

const EnumTable& DescribeEnum(FieldCharacters)
{
    using enum FieldCharacters;
    static const EnumTable table{{Any, "Any"}, {Digits, "Digits"}, {LettersAndDigits, "LettersAndDigits"}};
    return table;
}

void TextField::SetText(std::string text)
{
    if (text == Text())
        return;
    SetSilently(std::move(text));
    OnChanged.Invoke(Text());
}

void TextField::SetSilently(std::string text)
{
    _editor.SetText(text);
    _text = std::move(text);
    ShowText();
}

void TextField::Focus()
{
    if (_isEditing || !IsActiveAndEnabled() || !IsInteractable())
        return;
    if (editing)
        editing->Blur();
    editing = this;
    KeyFocus::Set(this);
    _isEditing = true;
    _blinkStart = Clock::RealTime();
    _editor.SetText(Text());
    ShowText();
    OnFocus.Invoke();
}

void TextField::FocusAndSelectAll()
{
    Focus();
    if (_isEditing)
        _editor.SelectAll();
}

void TextField::Blur()
{
    if (!_isEditing)
        return;
    // If the player leaves the field while an input method is composing, the unfinished text is kept as the field shows
    // it.
    const std::string composed = IsComposedForNext() ? "" : Input::TakeComposing();
    StopEditing();
    const Ref self(this);
    if (!composed.empty())
        Type(composed);
    if (self)
        OnEndEdit.Invoke(Text());
    if (self)
        OnBlur.Invoke();
}

void TextField::OnPointerDown(const PointerEvent& event)
{
    Selectable::OnPointerDown(event);
    if (_isEditing)
        MoveCaretTo(event);
}

void TextField::OnPointerClick(const PointerEvent& event)
{
    if (!_isEditing)
        BeginAt(event);
}

void TextField::OnDrag(const PointerEvent& event)
{
    if (_isEditing)
        MoveCaretTo(event, true);
}

void TextField::OnEndDrag(const PointerEvent& event)
{
    if (!_isEditing && GetRect()->WorldBounds().Contains(event.position))
        BeginAt(event);
}

bool TextField::OnKey(KeyStroke stroke)
{
    // In a slow frame, this key may arrive together with the Tab that moved the focus here, before the edit has begun.
    if (KeyFocus::Current().Get() == this)
        Focus();
    if (!_isEditing)
        return false;
    if (const std::string typed = Input::TakeTextBefore(stroke); !typed.empty())
        Type(typed);
    if (!_isEditing) // a listener of OnChanged has ended the edit
        return true;
    if (stroke.key == Key::Tab)
        return false;

    if (stroke.key == Key::Escape || (stroke.key == Key::Enter && !_isMultiline)) {
        TakeTypedText(); // adds the last letters, which may arrive together with this key in a slow frame
        const Ref self(this);
        if (stroke.key == Key::Enter)
            OnSubmit.Invoke(Text());
        if (self)
            Blur();
        return true;
    }
    if (stroke.key == Key::Enter) {
        Type("\n");
        return true;
    }

    _blinkStart = Clock::RealTime();
    if (stroke.control ? HandleShortcut(stroke.key) : _editor.Handle(stroke)) {
        TakeEditedText();
        return true;
    }
    // Up and Down are left to KeyFocus, which moves the focus. Every other key that arrives here belongs to the field
    // while it is being edited. Tab has returned above.
    return stroke.key != Key::Up && stroke.key != Key::Down;
}

void TextField::OnWake()
{
    _label->SetMarkup(false);
    _label->SetWrap(_isMultiline);
    _caret = Node::NewInactive("Caret", _label->GetNode())->Add<Shape>();
    _caret->GetRect()->SetFree(true);
    SetSilently(Text());
}

void TextField::OnInactive()
{
    Selectable::OnInactive();
    if (_isEditing)
        StopEditing();
}

void TextField::Update()
{
    if (KeyFocus::Current().Get() != this || !IsInteractable())
        return Blur();
    Focus();
    TakeTypedText();
    if (_isEditing) {
        ShowText();
        RawInput::SetTypingArea(_caret->GetRect()->WorldBounds(),
                                IsPlain() ? RawInput::TypingBy::PlainKeys : RawInput::TypingBy::InputMethod);
    }
}

bool TextField::IsComposing() const
{
    return _isEditing && !Input::Composing().IsOver();
}

// Whether the text that is being composed belongs to the next text field, to which Tab, Up or Down has moved the focus
// in this frame. In a slow frame, the key and the text arrive together. The player has then pressed the key first: an
// input method that was already composing would usually have kept the key for itself.
//
// There are two exceptions, in which the text belongs to this field:
// - The key was Shift+Tab. Some input methods let it through while they compose.
// - The next field uses no input method, so the text cannot be meant for it. The key was then a Shift+Tab that has
//   arrived as a plain Tab.
bool TextField::IsComposedForNext() const
{
    const auto next = KeyFocus::Current().As<TextField>();
    return next && next.Get() != this && !next->IsPlain()
           && std::ranges::any_of(Input::KeyStrokes(), [](KeyStroke stroke) {
                  return !stroke.shift && (stroke.key == Key::Tab || stroke.key == Key::Up || stroke.key == Key::Down);
              });
}

bool TextField::IsPlain() const
{
    return _isSecret || _characters != FieldCharacters::Any;
}

bool TextField::Accepts(char32_t character) const
{
    const bool isDigit = character >= '0' && character <= '9';
    const bool isLetter = (character >= 'a' && character <= 'z') || (character >= 'A' && character <= 'Z');
    return _characters == FieldCharacters::Digits             ? isDigit
           : _characters == FieldCharacters::LettersAndDigits ? isDigit || isLetter
                                                              : character >= ' ' || (character == '\n' && _isMultiline);
}

void TextField::Type(std::string_view text)
{
    _editor.Insert(text, _limit, [this](char32_t character) { return Accepts(character); });
    _blinkStart = Clock::RealTime();
    TakeEditedText();
}

void TextField::TakeTypedText()
{
    if (const std::string typed = Input::TakeTypedText(); !typed.empty())
        Type(typed);
}

bool TextField::HandleShortcut(Key key)
{
    const bool cuts = key == Key{'x'};
    if (key == Key{'a'}) {
        _editor.SelectAll();
    } else if (key == Key{'v'}) {
        Type(Clipboard::Get().Text());
    } else if ((cuts || key == Key{'c'}) && !_isSecret && !_editor.SelectedText().empty()) {
        Clipboard::Get().SetText(_editor.SelectedText());
        if (cuts)
            _editor.DeleteSelection();
    } else {
        return false;
    }
    return true;
}

void TextField::TakeEditedText()
{
    if (_editor.Text() == Text())
        return;
    _text = _editor.Text();
    ShowText();
    OnChanged.Invoke(Text());
}

void TextField::BeginAt(const PointerEvent& event)
{
    Focus();
    MoveCaretTo(event);
}

void TextField::MoveCaretTo(const PointerEvent& event, bool select)
{
    if (!IsComposing())
        _editor.MoveCaret(_label->NearestCaret(_label->GetRect()->FromWorld(event.position).XY()), select);
}

void TextField::StopEditing()
{
    _isEditing = false;
    editing = nullptr;
    if (KeyFocus::Current().Get() == this)
        KeyFocus::Set(nullptr);
    RawInput::SetTypingArea(std::nullopt);
    ShowText();
}

void TextField::ShowText()
{
    std::u32string shown = Utf8::Decode(Text());
    const std::u32string composed = IsComposing() ? Utf8::Decode(Input::Composing().text) : U"";
    if (!composed.empty()) // the composed text is shown in place of the selection, which it will replace
        shown.replace(_editor.SelectionStart(), _editor.SelectionEnd() - _editor.SelectionStart(), composed);
    if (_isSecret)
        shown.assign(shown.size(), U'●');
    _label->SetText(Utf8::Encode(shown));
    _label->ResetCharacters();
    if (!composed.empty()) {
        for (TextCharacter& character : _label->Characters().subspan(_editor.SelectionStart(), composed.size()))
            character.colors.fill(_caretColor);
    }

    if (_placeholder)
        _placeholder->SetActive(shown.empty());
    for (const Ref<Node>& node : _focusLook)
        node->SetActive(_isEditing);
    if (_caret)
        ShowCaret();
}

void TextField::ShowCaret()
{
    _caret->SetActive(_isEditing);
    if (!_isEditing)
        return ScrollLine(0);

    // While an input method composes, the caret is as wide as the part of the text that will be replaced when the
    // player chooses a suggestion.
    const bool isComposing = IsComposing();
    const Composition& composition = Input::Composing();
    const int first = _editor.SelectionStart();
    const TextCaret from = _label->CaretAt(isComposing ? first + composition.start : first);
    const TextCaret to = _label->CaretAt(isComposing ? first + composition.end : _editor.SelectionEnd());
    const bool isWide = from.bottom != to.bottom;
    const Box box = Box::FromSize(from.bottom, {CaretWidth, from.height})
                        .Including(Box::FromSize(to.bottom, {CaretWidth, to.height}));
    const bool isLit = isComposing || std::fmod(Clock::RealTime() - _blinkStart, BlinkSeconds) < BlinkSeconds / 2;
    _caret->SetColor(_caretColor->WithAlpha(isWide ? SelectionAlpha : isLit ? 1 : 0));
    _caret->GetRect()->SetSize(box.Size());
    _caret->GetRect()->SetLocalPosition(box.Center());

    const Box room = _label->GetRect()->Bounds();
    const TextCaret caret = _label->CaretAt(_editor.Caret());
    float scrolled = _scrolled;
    for (const TextCaret& place : {isComposing ? from : caret, isComposing ? to : caret})
        scrolled = std::max(0.0f, Clamp(scrolled, place.bottom.x - room.Right(), place.bottom.x - room.Left()));
    ScrollLine(scrolled);
}

void TextField::ScrollLine(float scrolled)
{
    const float before = std::exchange(_scrolled, scrolled);
    if (scrolled != before)
        _label->GetRect()->SetX(_label->GetRect()->Position().x + before - scrolled);
}

} // namespace Engine
