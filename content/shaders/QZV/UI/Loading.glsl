// Shown in place of a picture that is still loading: a small level meter that moves on a dark background.

uniform float _ScaleX; // 100 / the graphic's width
uniform float _ScaleY; // 100 / its height

const vec4 Ground = vec4(0.263, 0.231, 0.510, 1.0) * 0.35;
const vec4 Bars = vec4(0.490, 0.463, 0.651, 1.0);
const float Pitch = 13.0;
const float BarRadius = 3.5;

vec4 Shade()
{
    // The distance from the graphic's centre, in its units. If the graphic is smaller than 80, the meter shrinks to
    // fit.
    vec2 scale = vec2(_ScaleX, _ScaleY);
    vec2 point = (vUv1 - 0.5) * 100.0 / scale * max(1.0, 0.8 * max(scale.x, scale.y));

    float bar = clamp(floor(point.x / Pitch), -2.0, 1.0);
    float halfHeight = 8.0 + 6.5 * sin(_RealTime * 7.0 - bar * 1.1);
    vec2 fromSpine = vec2(point.x - (bar + 0.5) * Pitch, max(abs(point.y) - halfHeight, 0.0));
    float cover = clamp(0.5 - (length(fromSpine) - BarRadius) / fwidth(point.x), 0.0, 1.0);
    return mix(Ground, Bars, cover) * vColor.a;
}
