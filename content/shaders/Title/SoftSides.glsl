// A picture that fades out towards its left and right edge.

vec4 Shade()
{
    return MainColor() * vColor * smoothstep(0.5, 0.27, abs(vUv.x - 0.5));
}
