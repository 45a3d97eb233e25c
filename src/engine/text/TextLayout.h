#pragma once

#include <limits>
#include <optional>
#include <vector>

#include "engine/math/Vector2.h"
#include "engine/text/ShapedText.h"

namespace Engine {

// What becomes of text that does not fit, even when shrunk.
enum class TextOverflow { Show, Cut, Ellipsis };

// Each from 0 to 1: left to right, bottom to top.
struct TextAlignment {
    float x = 0;
    float y = 0.5f;

    bool operator==(const TextAlignment&) const = default;
};

// The box into which a text is set.
struct TextFrame {
    static constexpr float Endless = std::numeric_limits<float>::infinity();

    Vector2 size;
    TextAlignment alignment;
    bool wrap = true;
    TextOverflow overflow = TextOverflow::Show;
    float lineSpacing = 1.45f; // from baseline to baseline, in type sizes
    float smallestScale = 1;   // below 1: the text shrinks until it fits
};

struct TextLine {
    int first = 0;
    int end = 0;      // behind its last character, line end included
    int shownEnd = 0; // less than `end` where the line is cut off
    float size = 0;   // the largest type size in it
    float left = 0;
    float width = 0;
    float baseline = 0;
    bool hasEllipsis = false;

    float Top() const;
    float Bottom() const;
};

// Where the text cursor stands: an upright line.
struct TextCaret {
    Vector2 bottom;
    float height = 0;
};

// A shaped text cut into lines and placed in a frame. Places count from the frame's bottom left corner.
class TextLayout {
public:
    struct Place {
        float left = 0;
        float right = 0;
        int line = 0;
    };

    // What the text needs at its full size when its lines may be `width` long.
    static Vector2 Measure(const ShapedText& text, float width, float lineSpacing);

    void Arrange(const ShapedText& text, const TextFrame& frame);

    // There is always a line, and a place for every character, shown or not.
    const std::vector<TextLine>& Lines() const { return _lines; }
    const std::vector<Place>& Places() const { return _places; }
    bool IsShown(int character) const { return character < _lines[_places[character].line].shownEnd; }
    bool IsCutOff() const;
    float Scale() const { return _scale; }

    std::optional<int> CharacterAt(Vector2 point) const;
    // The caret before a character; the text's length gives the one behind the last.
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
