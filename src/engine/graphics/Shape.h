#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/graphics/GraphicSettings.h"

namespace Engine {

enum class GradientDirection { Down, Right };
const EnumTable& DescribeEnum(GradientDirection);

// A rounded rectangle that stays sharp at every size, for panels, buttons, pills, gauges and discs. It consists of a
// glow or shadow, a fill, a gloss line and a border, from back to front. The colour of the graphic multiplies the
// colours of all of them.
class Shape : public Graphic {
public:
    void SetRadii(CornerRadii radii) { Change(_radii, radii); }

    // A fill can have at most three colours.
    const Gradient& Fill() const { return _fill; }
    void SetFill(Gradient fill) { Change(_fill, std::move(fill)); }
    void SetFill(Color fill) { SetFill(Gradient{{fill}}); }
    void SetDirection(GradientDirection direction) { Change(_direction, direction); }

    void SetBorderColor(Color color) { Change(_borderColor, color); }

    // The shape without its border. When the shape is a mask, the content therefore stays inside the border.
    std::optional<RoundedBox> Outline() const override;
    void OnSettingChanged(Field& field) override;

protected:
    void OnBuildMesh(Mesh& mesh) override;

private:
    RoundedBox GlossLine(Box bounds) const;

    Setting<CornerRadii> _radii{this, "radius"};
    Setting<Gradient> _fill{this, "fill"};
    Setting<GradientDirection> _direction{this, "direction", GradientDirection::Down};

    // The width of the border, which lies inside the edge of the shape.
    Setting<float> _border{this, "border"};
    Setting<Color> _borderColor{this, "borderColor", Color::White};

    // A blurred copy of the shape, drawn behind it. `glow` is the standard deviation of the blur, 0 for no glow.
    // `glowSpread` makes the copy larger on every side.
    Setting<float> _glow{this, "glow"};
    Setting<Color> _glowColor{this, "glowColor", Color::Black.WithAlpha(0.5f)};
    Setting<Vector2> _glowOffset{this, "glowOffset"};
    Setting<float> _glowSpread{this, "glowSpread"};

    // A bright line near the top. `gloss` is the thickness of the line, 0 for no line. `glossTop` is its distance from
    // the top, and `glossInset` its distance from either side.
    Setting<float> _gloss{this, "gloss"};
    Setting<float> _glossTop{this, "glossTop", 5.0f};
    Setting<float> _glossInset{this, "glossInset", 24.0f};
    Setting<Color> _glossColor{this, "glossColor", Color::White.WithAlpha(0.5f)};
};

} // namespace Engine
