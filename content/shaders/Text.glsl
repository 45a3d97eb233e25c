// Draws glyphs from distance fields, whose value is 0.5 on the outline. vExtra.x makes the glyph bolder, vExtra.y blurs
// its edge. vExtra.z is how much the field changes per unit of the texture coordinates.

vec4 Shade()
{
    float fieldPerPixel = length(vec4(dFdx(vUv), dFdy(vUv))) * 0.7071 * vExtra.z;
    float inside = MainColor().a - 0.5 + vExtra.x;
    float edge = min(0.68 * fieldPerPixel + vExtra.y, 0.5 - vExtra.x);
    return vColor * smoothstep(-edge, edge, inside);
}
