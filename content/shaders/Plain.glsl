// For graphics without a material.

vec4 Shade()
{
    return MainColor() * vColor;
}
