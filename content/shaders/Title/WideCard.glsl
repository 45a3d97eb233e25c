// Fills a wide screen with an upright card. Beside and above the card, the colours of its edge continue and fade into
// the night.

uniform float _Across; // width of the graphic, in widths of the card
uniform float _Up;     // height of the graphic, in heights of the card

const vec3 Night = vec3(0.047, 0.039, 0.11);
const int Samples = 5;

vec4 Shade()
{
    vec2 place = (vUv - 0.5) * vec2(_Across, _Up);
    vec2 edge = clamp(place, -0.46, 0.46) + 0.5;
    float beyond = length(max(abs(place) - 0.46, 0.0));

    // The farther a pixel is from the card, the longer the piece of the edge whose colours are mixed for it. Otherwise
    // every detail on the edge would be drawn out into a stripe.
    float reach = 0.05 + beyond * 0.5;
    vec3 wash = vec3(0.0);
    for (int i = 0; i < Samples; ++i) {
        float y = clamp(edge.y + reach * (float(i) / float(Samples - 1) - 0.5), 0.02, 0.98);
        wash += textureLod(_MainTex, vec2(edge.x, y), 7.0).rgb / float(Samples);
    }
    wash = mix(wash, Night, 0.85 * smoothstep(0.0, 0.55, beyond));

    float sharp = smoothstep(0.5, 0.33, abs(place.x)) * smoothstep(0.5, 0.46, abs(place.y));
    return vec4(mix(wash, MainColorAt(place + 0.5).rgb, sharp), 1.0) * vColor;
}
