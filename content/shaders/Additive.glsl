// Adds the picture to what is behind it, as light does.

vec4 Shade()
{
    return vec4((MainColor() * vColor).rgb, 0.0);
}
