#include "engine/text/Label.h"

#include <algorithm>
#include <charconv>

#include "core/Format.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Picture.h"
#include "engine/scene/Node.h"
#include "engine/text/Font.h"

namespace Engine {

REGISTER_COMPONENT(Label, Graphic);

void Label::SetText(std::string_view text)
{
    if (*_text == text)
        return;
    _text->assign(text);
    Invalidate();
}

void Label::SetNumber(std::int64_t number)
{
    char digits[20]; // the lowest number has a sign and 19 digits
    SetText({digits, std::to_chars(digits, std::end(digits), number).ptr});
}

void Label::SetAmount(std::int64_t amount)
{
    SetText(Format("{0:#,0}", amount));
}

void Label::SetFormat(std::string_view format, float value)
{
    // Turns "{0:2}" into "{0:F2}".
    std::string standard(format);
    constexpr std::string_view Opening = "{0:";
    for (std::size_t at = 0; (at = standard.find(Opening, at)) != standard.npos;) {
        at += Opening.size();
        if (at + 1 < standard.size() && standard[at] >= '0' && standard[at] <= '9' && standard[at + 1] == '}')
            standard.insert(at, "F");
    }
    SetText(Format(standard, value));
}

const Font& Label::GetFont() const
{
    return *_font ? **_font : Font::Default();
}

void Label::SetFontMaterial(const FontMaterial& material)
{
    Restyle(_outline, material.outline);
    Restyle(_shadow, material.shadow);
    Restyle(_gradient, material.gradient);
}

Vector2 Label::PreferredSize() const
{
    return TextLayout::Measure(Shaped(), TextFrame::Endless, _lineSpacing);
}

float Label::PreferredHeight(float width) const
{
    return TextLayout::Measure(Shaped(), _wrap ? width : TextFrame::Endless, _lineSpacing).y;
}

std::optional<TextLink> Label::LinkAt(Vector2 screenPoint) const
{
    const std::optional<int> index = Arranged().CharacterAt(ToLocal(*GetRect(), screenPoint) - Bounds().Min());
    if (!index || *index >= ShownCharacters())
        return {};
    const MarkedText& text = Shaped().Marked();
    const int link = text.characters[*index].link;
    return link < 0 ? std::nullopt : std::optional(text.links[link]);
}

TextCaret Label::CaretAt(int index) const
{
    TextCaret caret = Arranged().CaretAt(index);
    caret.bottom += Bounds().Min();
    return caret;
}

int Label::NearestCaret(Vector2 localPoint) const
{
    return Arranged().NearestCaret(localPoint - Bounds().Min());
}

std::span<TextCharacter> Label::Characters()
{
    InvalidateMesh();
    return Quads().Characters();
}

void Label::ResetCharacters()
{
    _quadsColor.reset();
    InvalidateMesh();
}

void Label::OnSettingChanged(Field& field)
{
    Graphic::OnSettingChanged(field);
    if (&field == &_spriteNames)
        _sprites.clear();
    Invalidate();
}

void Label::OnBuildMesh(Mesh& mesh)
{
    Quads().AddTo(mesh, GetFontMaterial(), ShownCharacters());
}

void Label::Invalidate()
{
    _isShaped = false;
    _layoutBounds.reset();
    InvalidateMesh();
    if (GetNode())
        GetRect()->InvalidateLayout();
}

const ShapedText& Label::Shaped() const
{
    if (!_isShaped)
        _shaped.Set(*_text, {_font, _fontSize, _letterSpacing, _markup, _tabularDigits});
    _isShaped = true;
    return _shaped;
}

const TextLayout& Label::Arranged() const
{
    const Box bounds = Bounds();
    if (_layoutBounds != bounds) {
        const float smallestScale = _minFontSize > 0 && _minFontSize < _fontSize ? _minFontSize / _fontSize : 1;
        _layout.Arrange(Shaped(), {bounds.Size(), _alignment, _wrap, _overflow, _lineSpacing, smallestScale});
        _layoutBounds = bounds;
        _quadsColor.reset();
    }
    return _layout;
}

TextQuads& Label::Quads()
{
    const TextLayout& layout = Arranged(); // first, because a new layout resets _quadsColor
    if (_quadsColor == GetColor())
        return _quads;

    const auto isSprite = [](const MarkedCharacter& character) { return character.sprite >= 0; };
    if (_sprites.empty() && std::ranges::any_of(_shaped.Marked().characters, isSprite))
        std::ranges::transform(*_spriteNames, std::back_inserter(_sprites), Picture::Load);
    _quads.Build(_shaped, layout, {_layoutBounds->Min(), GetColor(), _gradient, _sprites});
    _quadsColor = GetColor();
    return _quads;
}

} // namespace Engine
