// A note that the player does not have to hit, or not yet. All notes of such a kind share one material, and so one
// colour.

uniform vec4 _Color;

vec4 Shade()
{
    return MainColor() * vColor * Premultiply(_Color);
}
