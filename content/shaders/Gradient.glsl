// Multiplies the picture with a colour that runs from left to right, or with _VERTICAL from bottom to top.

uniform vec4 _From;
uniform vec4 _To;

vec4 Shade()
{
#ifdef _VERTICAL
    float along = vUv.y;
#else
    float along = vUv.x;
#endif
    return MainColor() * mix(Premultiply(_From), Premultiply(_To), along) * vColor;
}
