// Shows a render target. Its colours are premultiplied like those of every texture, so nothing needs undoing.

vec4 Shade()
{
    return MainColor() * vColor;
}
