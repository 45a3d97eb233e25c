#pragma once

#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/canvas/LayoutElement.h"
#include "engine/graphics/Graphic.h"
#include "engine/text/TextQuads.h"
#include "engine/text/TextSettings.h"

namespace Engine {

// Shows a text in its node's rectangle; <Text> in layouts. Positions and lengths count code points, without tags.
//
// Text that players have typed must not be read as markup. Show it in a label whose markup is off, or pass it through
// EscapeMarkup().
class Label : public Graphic, public ILayoutElement {
public:
    static constexpr int AllCharacters = -1;

    const std::string& Text() const { return _text; }
    void SetText(std::string_view text);
    // SetNumber() and SetCharacters() allocate no memory when the label has already held a text of the same length.
    void SetNumber(std::int64_t number);
    void SetCharacters(std::span<const char> characters) { SetText({characters.begin(), characters.end()}); }
    // Writes the amount with commas: "1,234,567".
    void SetAmount(std::int64_t amount);
    // Sets the text to Format(format, value). Here, "{0:2}" can be written for "{0:F2}", which shows two decimals.
    void SetFormat(std::string_view format, float value);

    // The text as the player sees it, but without sprites.
    std::string TextWithoutTags() const { return Shaped().Marked().WithoutTags(); }
    int Length() const { return Shaped().Length(); }

    bool HasMarkup() const { return _markup; }
    void SetMarkup(bool markup) { Restyle(_markup, markup); }

    const Font& GetFont() const;
    void SetFont(const Font& font) { Restyle(_font, &font); }
    float FontSize() const { return _fontSize; }
    void SetFontSize(float size) { Restyle(_fontSize, size); }

    void SetAlignment(TextAlignment alignment) { Restyle(_alignment, alignment); }
    void SetWrap(bool wrap) { Restyle(_wrap, wrap); }

    FontMaterial GetFontMaterial() const { return {_outline, _shadow, _gradient}; }
    void SetFontMaterial(const FontMaterial& material);

    // How many characters are drawn, counted from the first one, or AllCharacters. Hidden characters still take up
    // room.
    int VisibleCharacters() const { return _visibleCharacters; }
    void SetVisibleCharacters(int count) { Change(_visibleCharacters, count); }

    // The size of the text if it is not wrapped, so that lines end only where the text itself contains a line end.
    Vector2 PreferredSize() const;
    float PreferredWidth() const override { return PreferredSize().x; }
    float PreferredHeight(float width) const override;

    const std::vector<TextLine>& Lines() const { return Arranged().Lines(); }
    bool IsCutOff() const { return Arranged().IsCutOff(); }
    std::optional<TextLink> LinkAt(Vector2 screenPoint) const;

    // Positions are in the node's own coordinates. Caret N stands before character N.
    TextCaret CaretAt(int index) const;
    int NearestCaret(Vector2 localPoint) const;

    // Returns the quads of the characters, which may be moved and coloured. Call it anew in each frame in which you
    // change them, so that the label is redrawn. The changes last until the label or its rectangle changes, or until
    // ResetCharacters().
    std::span<TextCharacter> Characters();
    void ResetCharacters();

    bool PrepareMesh() override { return TextQuads::PrepareGlyphs(Shaped(), Arranged()); }
    void OnSettingChanged(Field& field) override;

protected:
    void OnBuildMesh(Mesh& mesh) override;

private:
    template <class T> void Restyle(Setting<T>& setting, T value)
    {
        if (Change(setting, value))
            Invalidate();
    }
    void Invalidate();
    int ShownCharacters() const { return _visibleCharacters < 0 ? Length() : *_visibleCharacters; }

    // The steps from the text to its quads. Each is computed when its result is first needed.
    const ShapedText& Shaped() const;
    const TextLayout& Arranged() const;
    TextQuads& Quads();

    Setting<std::string> _text{this, "text"};
    Setting<bool> _markup{this, "markup", true};
    Setting<const Font*> _font{this, "font"};
    Setting<float> _fontSize{this, "fontSize", 32};
    // When this is above 0, a text that does not fit is shrunk, but not below this size.
    Setting<float> _minFontSize{this, "minFontSize", 0};
    // The letter spacing is in ems, and is added between characters. The line spacing is the distance between two
    // baselines, as a multiple of the font size.
    Setting<float> _letterSpacing{this, "letterSpacing", 0};
    Setting<float> _lineSpacing{this, "lineSpacing", TextFrame().lineSpacing};
    Setting<bool> _tabularDigits{this, "tabular", false};
    Setting<TextAlignment> _alignment{this, "align"};
    Setting<bool> _wrap{this, "wrap", true};
    Setting<TextOverflow> _overflow{this, "overflow", TextOverflow::Show};
    Setting<TextOutline> _outline{this, "outline"};
    Setting<TextShadow> _shadow{this, "shadow"};
    Setting<TextGradient> _gradient{this, "gradient"};
    // The pictures for <sprite=0>, <sprite=1> and so on: names for Picture::Load().
    Setting<std::vector<std::string>> _spriteNames{this, "sprites"};
    Setting<int> _visibleCharacters{this, "visibleCharacters", AllCharacters};

    mutable ShapedText _shaped;
    mutable bool _isShaped = false; // false when _shaped is out of date
    mutable TextLayout _layout;
    mutable std::optional<Box> _layoutBounds; // the rectangle that _layout fills; empty when _layout is out of date
    TextQuads _quads;
    mutable std::optional<Color> _quadsColor;       // the colour of _quads; empty when _quads are out of date
    std::vector<std::shared_ptr<Picture>> _sprites; // empty until the text shows a sprite
};

} // namespace Engine
