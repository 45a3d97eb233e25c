// A full-screen pass that cuts the picture into strips and shifts each sideways by a different amount.

uniform float _DistortionX; // as a fraction of the picture's width

float Noise(vec2 place)
{
    return fract(sin(dot(place, vec2(12.9898, 78.233))) * 43758.5453);
}

vec4 Shade()
{
    float beat = floor(_RealTime * 18.0);
    float strip = floor(vUv.y * 14.0 + Noise(vec2(beat, 1.0)) * 5.0);
    float shift = (Noise(vec2(strip, beat)) - 0.5) * _DistortionX;
    shift *= step(0.45, Noise(vec2(beat, strip)));
    vec4 color = MainColorAt(vec2(vUv.x + shift, vUv.y));
    color.r = MainColorAt(vec2(vUv.x + shift * 1.35 + _DistortionX * 0.06, vUv.y)).r;
    return color * vColor;
}
