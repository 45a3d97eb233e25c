// What a graphic without a material is drawn with.

vec4 Shade()
{
    return MainColor() * vColor;
}
