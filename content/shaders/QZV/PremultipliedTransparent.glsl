// Shows a render target. Its colours are premultiplied, like those of every texture, and need no conversion.

vec4 Shade()
{
    return MainColor() * vColor;
}
