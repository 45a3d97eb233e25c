// A card's picture that fades out before the edge of the card cuts it off. With _STANDING it is a whole person, who
// fades out at the hips. With _FLAT it is only the shape, in one colour.

vec4 Shade()
{
#ifdef _STANDING
    float fade = smoothstep(0.54, 0.68, vUv1.y);
#else
    float fade = smoothstep(0.24, 0.46, vUv1.y) * smoothstep(1.0, 0.95, vUv1.y) * smoothstep(0.5, 0.4, abs(vUv1.x - 0.5));
#endif
#ifdef _FLAT
    return MainColor().a * vColor * fade;
#else
    return MainColor() * vColor * fade;
#endif
}
