// A figure in one colour, filled with the bars of a level meter. The bars are lit from the feet up.

uniform vec4 _RGBMulColor; // colour of the lit bars
uniform float _Level;      // up to which height of the picture they are lit, from 0 to 1
uniform float _Before;     // the height from which they rise to _Level, while vExtra.x goes from 1 down to 0

const float Bars = 34.0;

vec4 Shade()
{
    // Some pictures end in the middle of an arm. Fading out towards the sides hides the cut.
    float shape = MainColor().a * smoothstep(0.5, 0.42, abs(vUv.x - 0.5));
    float level = mix(_Level, _Before, vExtra.x);
    float row = vUv.y * Bars;
    float bar = smoothstep(0.5, 0.34, abs(fract(row) - 0.5));
    float lit = step(floor(row) / Bars, level - 0.01);
    float top = exp(-6.0 * max(level - vUv.y, 0.0)); // the uppermost lit bars are the brightest
    vec3 dark = _RGBMulColor.rgb * (0.10 + 0.10 * bar);
    vec3 light = mix(_RGBMulColor.rgb * 0.72, mix(_RGBMulColor.rgb, vec3(1.0), 0.55), top);
    return vec4(mix(dark, light, lit * bar), 1.0) * shape * vColor;
}
