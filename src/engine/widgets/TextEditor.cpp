#include "engine/widgets/TextEditor.h"

#include "core/Utf8.h"

namespace Engine {

std::string TextEditor::Text() const
{
    return Utf8::Encode(_characters);
}

void TextEditor::SetText(std::string_view text)
{
    _characters = Utf8::Decode(text);
    MoveCaret(Length());
}

std::string TextEditor::SelectedText() const
{
    return Utf8::Encode(_characters.substr(SelectionStart(), SelectionEnd() - SelectionStart()));
}

void TextEditor::MoveCaret(int position, bool select)
{
    _caret = std::clamp(position, 0, Length());
    if (!select)
        _anchor = _caret;
}

void TextEditor::SelectAll()
{
    _anchor = 0;
    _caret = Length();
}

void TextEditor::Insert(std::string_view text, int limit, const CharacterCheck& accepts)
{
    std::u32string accepted = Utf8::Decode(text);
    std::erase_if(accepted, [&](char32_t character) { return !accepts(character); });
    if (accepted.empty())
        return;

    DeleteSelection();
    if (limit > 0)
        accepted = accepted.substr(0, std::max(0, limit - Length()));
    _characters.insert(_caret, accepted);
    MoveCaret(_caret + static_cast<int>(accepted.size()));
}

void TextEditor::DeleteSelection()
{
    _characters.erase(SelectionStart(), SelectionEnd() - SelectionStart());
    MoveCaret(SelectionStart());
}

bool TextEditor::Handle(KeyStroke stroke)
{
    const bool leavesSelection = _caret != _anchor && !stroke.shift;
    switch (stroke.key) {
    case Key::Left:
        MoveCaret(leavesSelection ? SelectionStart() : _caret - 1, stroke.shift);
        return true;
    case Key::Right:
        MoveCaret(leavesSelection ? SelectionEnd() : _caret + 1, stroke.shift);
        return true;
    case Key::Home:
        MoveCaret(0, stroke.shift);
        return true;
    case Key::End:
        MoveCaret(Length(), stroke.shift);
        return true;
    case Key::Backspace:
        DeleteTowards(-1);
        return true;
    case Key::Delete:
        DeleteTowards(1);
        return true;
    default:
        return false;
    }
}

void TextEditor::DeleteTowards(int step)
{
    if (_caret == _anchor)
        MoveCaret(_caret + step, true);
    DeleteSelection();
}

} // namespace Engine
