// A picture that fades out towards its left and right edge, and at its top, which a tall screen shows.

vec4 Shade()
{
    return MainColor() * vColor * smoothstep(0.5, 0.27, abs(vUv.x - 0.5)) * smoothstep(1.0, 0.95, vUv.y);
}
