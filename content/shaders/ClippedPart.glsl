// Draws a part of a puppet only where another part, its mask, is visible. The mesh has the shape of the mask. vUv is
// the position in the mask's picture, vUv1 the position in the part's picture; both are in the same texture. vExtra is
// the position in the box around the part's picture, from 0 to 1. Outside of this box, the texture has pictures of
// other parts.

vec4 Shade()
{
    vec2 isInside = step(abs(vExtra.xy - 0.5), vec2(0.5));
    return MainColorAt(vUv1) * (MainColor().a * isInside.x * isInside.y) * vColor;
}
