// Light: adds the picture to what lies below it.

vec4 Shade()
{
    return vec4((MainColor() * vColor).rgb, 0.0);
}
