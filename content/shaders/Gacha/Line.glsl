// Draws a picture that consists of white lines, in another colour.

uniform vec4 _LineColor;

vec4 Shade()
{
    return MainColor() * vec4(_LineColor.rgb, 1.0) * vColor;
}
