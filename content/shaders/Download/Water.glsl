// A cross-section of the lake: a lit, rippling surface, and below it water that grows darker with depth.

uniform vec4 _Size; // of the graphic, in units

const float WaveRoom = 12.0; // between the calm surface and the graphic's upper edge
const vec4 Shallow = vec4(0.16, 0.62, 0.86, 1.0) * 0.56;
const vec4 Deep = vec4(0.08, 0.13, 0.42, 1.0) * 0.8;
const vec3 Light = vec3(0.55, 0.95, 1.0);

vec4 Shade()
{
    float x = vUv1.x * _Size.x;
    float wave = 3.5 * sin(x * 0.021 + _RealTime * 1.7) + 2.0 * sin(x * 0.047 - _RealTime * 2.3);
    float depth = (1.0 - vUv1.y) * _Size.y - WaveRoom + wave;

    float slant = x + depth * 0.35;
    float rays = max(sin(slant * 0.019 + _RealTime * 0.4) * sin(slant * 0.0071 - _RealTime * 0.3), 0.0);
    float fall = clamp(depth / 420.0, 0.0, 1.0);
    vec4 color = mix(Shallow, Deep, fall);
    color.rgb += Light * (0.6 * clamp(4.0 - depth, 0.0, 1.0) + 0.13 * rays * (1.0 - fall));
    return color * clamp(depth, 0.0, 1.0) * vColor.a;
}
