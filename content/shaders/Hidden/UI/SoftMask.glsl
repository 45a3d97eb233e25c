// Shows _ColorTex, laid out by the second texture coordinate, through the shape of the main picture.

uniform sampler2D _ColorTex;

vec4 Shade()
{
    return texture(_ColorTex, vUv1, -0.5) * MainColor().a * vColor;
}
