// A part of a puppet that shows only where another is drawn. vUv is the other's place in the texture and vUv1 its own;
// vExtra runs from 0 to 1 over its own box, beyond which lie the pictures of other parts.

vec4 Shade()
{
    vec2 isInside = step(abs(vExtra.xy - 0.5), vec2(0.5));
    return MainColorAt(vUv1) * (MainColor().a * isInside.x * isInside.y) * vColor;
}
