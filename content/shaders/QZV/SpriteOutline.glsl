// Draws a line along the edge of the shape in the picture.

uniform vec4 _OutlineColor;
uniform float _OutlineType;  // 0 inside the edge, 1 outside
uniform float _OutlineWidth; // in pixels of the picture

const int Samples = 30;

vec4 Shade()
{
    vec4 color = MainColor();
    vec2 reach = MainTexel() * _OutlineWidth;
    float least = color.a;
    float most = color.a;
    for (int i = 0; i < Samples; ++i) {
        // Every third sample is taken at half the distance. Otherwise strokes that are thinner than the line would be
        // missed.
        float angle = 6.283185 * float(i) / float(Samples);
        float alpha = MainColorAt(vUv + vec2(cos(angle), sin(angle)) * reach * (i % 3 == 0 ? 0.5 : 1.0)).a;
        least = min(least, alpha);
        most = max(most, alpha);
    }

    vec4 inner = mix(color, vec4(_OutlineColor.rgb, 1.0) * color.a, (color.a - least) * _OutlineColor.a);
    vec4 outer = color + Premultiply(_OutlineColor) * (most - color.a);
    return mix(inner, outer, _OutlineType) * vColor;
}
