// Lets a signature appear bit by bit: a pixel is visible when _Threshold, from 0 to 1, is above the red of _DissolveTex
// at that place.

uniform sampler2D _DissolveTex;
uniform float _Threshold;

const float Softness = 0.04;

vec4 Shade()
{
    float moment = texture(_DissolveTex, vUv).r;
    return MainColor() * clamp((_Threshold * (1.0 + Softness) - moment) / Softness, 0.0, 1.0) * vColor;
}
