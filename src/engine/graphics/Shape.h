#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/graphics/GraphicSettings.h"

namespace Engine {

enum class GradientDirection { Down, Right };
const EnumTable& DescribeEnum(GradientDirection);

// A rounded rectangle that is crisp at every size: panels, buttons, pills, gauges, discs. From back to front it has a
// glow or shadow, a fill, a gloss line and a border. The graphic's colour tints them all.
class Shape : public Graphic {
public:
    void SetRadii(CornerRadii radii) { Change(_radii, radii); }

    // Up to three stops.
    const Gradient& Fill() const { return _fill; }
    void SetFill(Gradient fill) { Change(_fill, std::move(fill)); }
    void SetFill(Color fill) { SetFill(Gradient{{fill}}); }
    void SetDirection(GradientDirection direction) { Change(_direction, direction); }

    void SetBorderColor(Color color) { Change(_borderColor, color); }

    // Inside the border, so that what is masked does not cover it.
    std::optional<RoundedBox> Outline() const override;
    void OnSettingChanged(Field& field) override;

protected:
    void OnBuildMesh(Mesh& mesh) override;

private:
    RoundedBox GlossLine(Box bounds) const;

    Setting<CornerRadii> _radii{this, "radius"};
    Setting<Gradient> _fill{this, "fill"};
    Setting<GradientDirection> _direction{this, "direction", GradientDirection::Down};

    // A line inside the edge.
    Setting<float> _border{this, "border"};
    Setting<Color> _borderColor{this, "borderColor", Color::White};

    // The shape once more behind itself, blurred with this standard deviation.
    Setting<float> _glow{this, "glow"};
    Setting<Color> _glowColor{this, "glowColor", Color::Black.WithAlpha(0.5f)};
    Setting<Vector2> _glowOffset{this, "glowOffset"};
    Setting<float> _glowSpread{this, "glowSpread"};

    // The line's height, its distance from the top and that from either side.
    Setting<float> _gloss{this, "gloss"};
    Setting<float> _glossTop{this, "glossTop", 5.0f};
    Setting<float> _glossInset{this, "glossInset", 24.0f};
    Setting<Color> _glossColor{this, "glossColor", Color::White.WithAlpha(0.5f)};
};

} // namespace Engine
