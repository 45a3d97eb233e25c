#pragma once

#include "engine/input/Key.h"

#include <functional>
#include <string>

namespace Engine {

// A text being typed, with its caret and selection. Positions count characters.
class TextEditor {
public:
    using CharacterCheck = std::function<bool(char32_t)>;

    std::string Text() const;
    int Length() const { return static_cast<int>(_characters.size()); }
    // Replaces the whole text and puts the caret behind it. The limit and the check of Insert() do not apply.
    void SetText(std::string_view text);

    int Caret() const { return _caret; }
    int SelectionStart() const { return std::min(_caret, _anchor); }
    int SelectionEnd() const { return std::max(_caret, _anchor); }
    std::string SelectedText() const;
    void MoveCaret(int position, bool select = false);
    void SelectAll();

    // Replaces the selection by those characters of `text` that pass the check. `limit` is the greatest length of the
    // whole text, where 0 means none; characters beyond it are left out. If no character passes the check, nothing
    // changes.
    void Insert(std::string_view text, int limit, const CharacterCheck& accepts);
    void DeleteSelection();
    // Handles a key that moves the caret or deletes text. Returns false for any other key.
    bool Handle(KeyStroke stroke);

private:
    void DeleteTowards(int step);

    std::u32string _characters;
    int _caret = 0;
    int _anchor = 0; // the other end of the selection
};

} // namespace Engine
