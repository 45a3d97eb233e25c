// Draws a part of a puppet only where another part, its mask, is visible. The mesh is that of the mask: vUv is the
// mask's place in the texture, vUv1 that of the part. vExtra is the place in the part's own box, from 0 to 1. Outside
// of the box the texture has pictures of other parts.

vec4 Shade()
{
    vec2 isInside = step(abs(vExtra.xy - 0.5), vec2(0.5));
    return MainColorAt(vUv1) * (MainColor().a * isInside.x * isInside.y) * vColor;
}
