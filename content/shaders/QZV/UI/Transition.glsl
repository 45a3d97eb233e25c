// Covers the graphic with the bars of a level meter. From the left to the right, they grow until they touch.

uniform float _Factor; // 0 nothing, 1 all

const float Bars = 20.0;

vec4 Shade()
{
    float bar = floor(vUv1.x * Bars);
    float growth = clamp(2.0 * _Factor - bar / (Bars - 1.0), 0.0, 1.0);
    float fromMiddle = abs(fract(vUv1.x * Bars) - 0.5) * 2.0;
    float edge = fwidth(vUv1.x) * Bars * 2.0;
    return MainColor() * vColor * clamp((growth * (1.0 + edge) - fromMiddle) / edge, 0.0, 1.0);
}
