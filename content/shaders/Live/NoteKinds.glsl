// Draws a diagram of how many notes a chart has over time. Each pixel of the picture describes one bar: its opacity is
// the height of the bar. Its red, green and blue are the shares of slider, records and keys, whose colours on the desk
// the bar mixes.

vec4 Shade()
{
    vec4 kinds = MainColor();
    vec3 share = kinds.rgb / max(kinds.r + kinds.g + kinds.b, 0.001);
    vec3 color = share.r * vec3(1.0, 0.36, 0.69) + share.g * vec3(1.0, 0.82, 0.4) + share.b * vec3(0.33, 0.89, 0.95);
    return vec4(color, 1.0) * step(vUv.y + 0.001, kinds.a) * vColor;
}
