#include "engine/text/TextLayout.h"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {

// How far a line reaches above and below its baseline, as multiples of the font size. With these values, Chinese
// characters and capital letters stand in the middle of the line.
constexpr float Ascent = 0.97f;
constexpr float Descent = 0.23f;

// Allows for rounding errors, so that a text always fits into a frame of the size that Measure() has returned.
constexpr float Tolerance = 0.05f;

// The least width of a paragraph's last line, as a multiple of the font size. This is enough for a word of two Chinese
// characters and a full stop.
constexpr float LeastLastLine = 3;

float WidthOf(const ShapedText& text, int first, int end)
{
    float width = 0;
    float spacing = 0;
    for (int i = first; i < end; ++i) {
        const ShapedCharacter& character = text.Characters()[i];
        if (character.width > 0) {
            width += spacing + character.width;
            spacing = character.spacing;
        }
    }
    return width;
}

int WithoutTrailingSpace(const ShapedText& text, int first, int end)
{
    while (end > first && text.Characters()[end - 1].isWhiteSpace)
        --end;
    return end;
}

bool EndsWithBreak(const ShapedText& text, const TextLine& line)
{
    return line.end > line.first && text.Characters()[line.end - 1].breakAfter == LineBreak::Forced;
}

// Returns the end of the line that begins at `first`. White space at the end of the line may exceed the width. A word
// that is longer than a line is broken anywhere.
int EndOfLine(const ShapedText& text, int first, float width)
{
    int lastBreak = first;
    float pen = 0;
    for (int i = first; i < text.Length(); ++i) {
        const ShapedCharacter& character = text.Characters()[i];
        const bool isVisible = !character.isWhiteSpace && character.width > 0;
        if (i > first && isVisible && pen + character.width > width + Tolerance)
            return lastBreak > first ? lastBreak : i;
        if (character.breakAfter == LineBreak::Forced)
            return i + 1;
        if (character.breakAfter == LineBreak::Allowed)
            lastBreak = i + 1;
        pen += character.width + character.spacing;
    }
    return text.Length();
}

// Returns the largest font size among the characters from `first` up to `end`. Spaces count, but characters without a
// width do not. If no character counts, returns the size of the first one. If `first` equals `end`, returns the font
// size of the whole text.
float TypeSizeOf(const ShapedText& text, int first, int end)
{
    float size = 0;
    for (int i = first; i < end; ++i) {
        if (text.Characters()[i].width > 0)
            size = std::max(size, text.Characters()[i].size);
    }
    if (size > 0)
        return size;
    return end > first ? text.Characters()[first].size : text.Style().fontSize;
}

TextLine NextLine(const ShapedText& text, int first, float width)
{
    const int end = EndOfLine(text, first, width);
    TextLine line{.first = first, .end = end, .shownEnd = end, .size = TypeSizeOf(text, first, end)};
    line.width = WidthOf(text, first, end);
    const bool isWrapped = end < text.Length() && !EndsWithBreak(text, line);
    if (isWrapped || line.width > width + Tolerance)
        line.width = WidthOf(text, first, WithoutTrailingSpace(text, first, end));
    return line;
}

// Fills `lines`, and returns the size of the whole text. The baselines are relative to the text's upper edge, so they
// are negative.
Vector2 BreakIntoLines(const ShapedText& text, float width, float lineSpacing, std::vector<TextLine>& lines)
{
    lines.clear();
    float widest = 0;
    for (bool isLast = false; !isLast;) {
        const TextLine* above = lines.empty() ? nullptr : &lines.back();
        TextLine line = NextLine(text, above ? above->end : 0, width);
        const float gap = (lineSpacing - Ascent - Descent) * (above ? std::min(above->size, line.size) : 0);
        line.baseline = (above ? above->Bottom() : 0) - gap - Ascent * line.size;
        widest = std::max(widest, line.width);
        lines.push_back(line);

        isLast = line.end == text.Length() && !EndsWithBreak(text, line);
    }
    return {widest, -lines.back().Bottom()};
}

// When a paragraph ends with a very short line, such as a single character, moves characters from the line above into
// it.
void FillLastLines(const ShapedText& text, std::vector<TextLine>& lines)
{
    for (size_t i = 1; i < lines.size(); ++i) {
        TextLine& above = lines[i - 1];
        TextLine& line = lines[i];
        const bool isLast = i + 1 == lines.size() || EndsWithBreak(text, line);
        const float least = std::min(LeastLastLine * line.size, above.width / 2) - Tolerance;
        if (!isLast || EndsWithBreak(text, above) || above.size != line.size || line.width >= least)
            continue;

        int first = line.first;
        while (first > above.first
               && (WidthOf(text, first, line.end) < least
                   || text.Characters()[first - 1].breakAfter != LineBreak::Allowed))
            --first;
        const float widthAbove = WidthOf(text, above.first, WithoutTrailingSpace(text, above.first, first));
        const float width = WidthOf(text, first, line.end);
        if (width > widthAbove + Tolerance)
            continue;
        above.end = above.shownEnd = line.first = first;
        above.width = widthAbove;
        line.width = width;
    }
}

} // namespace

float TextLine::Top() const
{
    return baseline + Ascent * size;
}

float TextLine::Bottom() const
{
    return baseline - Descent * size;
}

Vector2 TextLayout::Measure(const ShapedText& text, float width, float lineSpacing)
{
    static std::vector<TextLine> lines;
    return BreakIntoLines(text, width, lineSpacing, lines);
}

void TextLayout::Arrange(const ShapedText& text, const TextFrame& frame)
{
    ShrinkToFit(text, frame);
    _shownLines = static_cast<int>(_lines.size());
    if (frame.overflow != TextOverflow::Show)
        CutOff(text, frame.size / _scale, frame.overflow == TextOverflow::Ellipsis);
    if (!IsCutOff())
        FillLastLines(text, _lines);
    Align(text, frame);
}

// Finds the largest scale at which the text fits the frame, and breaks the text into lines for this scale. Despite its
// name, this function leaves the lines at their full size, as if the frame were larger. Align() shrinks them.
void TextLayout::ShrinkToFit(const ShapedText& text, const TextFrame& frame)
{
    const auto breakFor = [&](float scale) {
        _scale = scale;
        const Vector2 room = frame.size / scale;
        const Vector2 needed =
            BreakIntoLines(text, frame.wrap ? room.x : TextFrame::Endless, frame.lineSpacing, _lines);
        return needed.x <= room.x + Tolerance && needed.y <= room.y + Tolerance;
    };
    if (breakFor(1) || frame.smallestScale >= 1 || !breakFor(frame.smallestScale))
        return;

    float fitting = frame.smallestScale;
    for (float tooLarge = 1; tooLarge - fitting > 0.005f;) {
        const float middle = (fitting + tooLarge) / 2;
        (breakFor(middle) ? fitting : tooLarge) = middle;
    }
    breakFor(fitting);
}

// Hides the lines and characters that do not fit. The first line is kept even when the frame is too low for it.
void TextLayout::CutOff(const ShapedText& text, Vector2 room, bool withEllipsis)
{
    while (_shownLines > 1 && -_lines[_shownLines - 1].Bottom() > room.y + Tolerance) {
        TextLine& hidden = _lines[--_shownLines];
        hidden.shownEnd = hidden.first;
    }

    for (int i = 0; i < _shownLines; ++i) {
        TextLine& line = _lines[i];
        const bool moreIsHidden = i == _shownLines - 1 && line.end < text.Length();
        if (line.width <= room.x + Tolerance && !moreIsHidden)
            continue;

        const float ellipsisWidth = withEllipsis ? text.Ellipsis(line.size).width : 0;
        float pen = 0;
        for (line.shownEnd = line.first; line.shownEnd < line.end; ++line.shownEnd) {
            const ShapedCharacter& character = text.Characters()[line.shownEnd];
            if (pen + character.width + ellipsisWidth > room.x + Tolerance)
                break;
            pen += character.width + character.spacing;
        }
        line.shownEnd = WithoutTrailingSpace(text, line.first, line.shownEnd);
        line.width = WidthOf(text, line.first, line.shownEnd) + ellipsisWidth;
        line.hasEllipsis = withEllipsis;
    }
}

void TextLayout::Align(const ShapedText& text, const TextFrame& frame)
{
    const float height = -_lines[_shownLines - 1].Bottom() * _scale;
    const float top = height + (frame.size.y - height) * frame.alignment.y;

    _places.clear();
    for (int number = 0; TextLine & line : _lines) {
        line.size *= _scale;
        line.width *= _scale;
        line.baseline = top + line.baseline * _scale;
        line.left = (frame.size.x - line.width) * frame.alignment.x;

        float pen = line.left;
        for (int i = line.first; i < line.end; ++i) {
            const ShapedCharacter& character = text.Characters()[i];
            _places.push_back({pen, pen + character.width * _scale, number});
            pen += (character.width + character.spacing) * _scale;
        }
        ++number;
    }
}

bool TextLayout::IsCutOff() const
{
    return std::ranges::any_of(_lines, [](const TextLine& line) { return line.shownEnd < line.end; });
}

std::optional<int> TextLayout::CharacterAt(Vector2 point) const
{
    for (const TextLine& line : _lines) {
        if (point.y > line.Top() || point.y < line.Bottom())
            continue;
        for (int i = line.first; i < line.shownEnd; ++i)
            if (point.x >= _places[i].left
                && point.x <= (i + 1 < line.shownEnd ? _places[i + 1].left : _places[i].right))
                return i;
    }
    return {};
}

TextCaret TextLayout::CaretAt(int index) const
{
    const int length = static_cast<int>(_places.size());
    index = std::clamp(index, 0, length);
    const TextLine& line = index < length ? _lines[_places[index].line] : _lines.back();
    const float x = index < length ? _places[index].left : line.end > line.first ? _places.back().right : line.left;
    return {{x, line.Bottom()}, line.Top() - line.Bottom()};
}

int TextLayout::NearestCaret(Vector2 point) const
{
    const TextLine& line = *std::ranges::min_element(
        _lines, {}, [&](const TextLine& each) { return std::abs((each.Top() + each.Bottom()) / 2 - point.y); });

    // Only the last line has a caret position after its last character. In all other lines, this position is the start
    // of the next line.
    const int last = &line == &_lines.back() ? line.end : line.end - 1;
    int index = line.first;
    while (index < last && point.x > (_places[index].left + _places[index].right) / 2)
        ++index;
    return index;
}

} // namespace Engine
