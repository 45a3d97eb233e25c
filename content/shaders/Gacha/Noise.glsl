// The flickering noise of a screen without a signal.

vec4 Shade()
{
    vec2 cell = floor(gl_FragCoord.xy / vec2(9.0, 3.0)) + floor(_RealTime * 24.0) * 7.31;
    return vec4(fract(sin(dot(cell, vec2(12.9898, 78.233))) * 43758.5453)) * vColor;
}
