// Turns the hue by vExtra.x degrees, and multiplies saturation and brightness by vExtra.y and vExtra.z per cent.

vec4 Shade()
{
    vec4 color = MainColor();
    float brightest = max(color.r, max(color.g, color.b));
    float range = brightest - min(color.r, min(color.g, color.b));

    vec3 below = (brightest - color.rgb) / max(range, 1e-5);
    float sixths = color.r == brightest ? below.b - below.g
                 : color.g == brightest ? 2.0 + below.r - below.b
                                        : 4.0 + below.g - below.r;
    vec3 pure = clamp(abs(mod(sixths + vExtra.x / 60.0 + vec3(0.0, 4.0, 2.0), 6.0) - 3.0) - 1.0, 0.0, 1.0);
    float saturation = min(range / max(brightest, 1e-5) * vExtra.y / 100.0, 1.0);
    float brightness = min(brightest * vExtra.z / 100.0, color.a);
    return vec4(brightness * mix(vec3(1.0), pure, saturation), color.a) * vColor;
}
