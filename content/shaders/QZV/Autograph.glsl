// Lets a signature appear: a pixel shows once _Threshold, from 0 to 1, has passed the red of _DissolveTex there.

uniform sampler2D _DissolveTex;
uniform float _Threshold;

const float Softness = 0.04;

vec4 Shade()
{
    float moment = texture(_DissolveTex, vUv).r;
    return MainColor() * clamp((_Threshold * (1.0 + Softness) - moment) / Softness, 0.0, 1.0) * vColor;
}
