#pragma once

#include <limits>
#include <optional>
#include <vector>

#include "engine/math/Vector2.h"
#include "engine/text/ShapedText.h"

namespace Engine {

// What happens to a text that does not fit, not even after it was shrunk.
enum class TextOverflow { Show, Cut, Ellipsis };

// `x` goes from 0 (left) to 1 (right), `y` from 0 (bottom) to 1 (top).
struct TextAlignment {
    float x = 0;
    float y = 0.5f;

    bool operator==(const TextAlignment&) const = default;
};

// The rectangle in which a text is laid out, and the rules by which it is wrapped, shrunk and aligned.
struct TextFrame {
    static constexpr float Endless = std::numeric_limits<float>::infinity();

    Vector2 size;
    TextAlignment alignment;
    bool wrap = true;
    TextOverflow overflow = TextOverflow::Show;
    float lineSpacing = 1.45f; // from baseline to baseline, as a multiple of the font size
    float smallestScale = 1;   // when below 1, a text that does not fit is shrunk, down to this scale
};

struct TextLine {
    int first = 0;
    int end = 0;      // one past its last character, which may be a line break
    int shownEnd = 0; // one past the last character that is shown; less than `end` when the line is cut off
    float size = 0;   // the largest font size in the line
    float left = 0;
    float width = 0;
    float baseline = 0;
    bool hasEllipsis = false;

    float Top() const;
    float Bottom() const;
};

// The position of the text cursor, which is an upright line.
struct TextCaret {
    Vector2 bottom;
    float height = 0;
};

// A shaped text that has been broken into lines and placed in a frame. Positions are relative to the frame's bottom
// left corner.
class TextLayout {
public:
    struct Place {
        float left = 0;
        float right = 0;
        int line = 0;
    };

    // Returns the size of the text at its full font size, wrapped into lines of at most `width`.
    static Vector2 Measure(const ShapedText& text, float width, float lineSpacing);

    void Arrange(const ShapedText& text, const TextFrame& frame);

    // There is always at least one line. Places() has an entry for every character, even when it is not shown.
    const std::vector<TextLine>& Lines() const { return _lines; }
    const std::vector<Place>& Places() const { return _places; }
    bool IsShown(int character) const { return character < _lines[_places[character].line].shownEnd; }
    bool IsCutOff() const;
    float Scale() const { return _scale; }

    std::optional<int> CharacterAt(Vector2 point) const;
    // Returns the caret before this character. When `index` is the text's length, returns the caret after the last
    // character.
    TextCaret CaretAt(int index) const;
    int NearestCaret(Vector2 point) const;

private:
    void ShrinkToFit(const ShapedText& text, const TextFrame& frame);
    void CutOff(const ShapedText& text, Vector2 room, bool withEllipsis);
    void Align(const ShapedText& text, const TextFrame& frame);

    std::vector<TextLine> _lines;
    std::vector<Place> _places;
    int _shownLines = 0;
    float _scale = 1;
};

} // namespace Engine
