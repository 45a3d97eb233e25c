// Draws what is behind a popup, blurred and covered by a veil. The graphic's colour multiplies it, and the graphic's
// alpha fades the blur in. One of the keywords _QUALITY_HIGH, _QUALITY_MID and _QUALITY_LOW chooses how fine the blur
// is.

uniform sampler2D _Backdrop;
uniform vec4 _Veil;

vec4 Shade()
{
    return mix(texture(_Backdrop, TargetUv()), vec4(_Veil.rgb, 1.0), _Veil.a) * MainColor().a * vColor;
}
