// The title's picture, with ripples where it shows open water: in the reflection of the sun, and in front of the
// houses.

vec4 Shade()
{
    float sunPath = smoothstep(0.075, 0.045, abs(vUv.x - 0.69)) * smoothstep(0.48, 0.44, vUv.y);
    float foreground = smoothstep(0.46, 0.5, vUv.x) * smoothstep(0.225, 0.19, vUv.y);
    float nearness = 0.5 - vUv.y;
    float wave = sin(14.0 / (0.08 + abs(nearness)) + _Time * 1.6) + 0.5 * sin(vUv.y * 310.0 - _Time * 2.3);
    return MainColorAt(vUv + vec2(wave * nearness * 0.007 * max(sunPath, foreground), 0.0)) * vColor;
}
