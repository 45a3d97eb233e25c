// A note that is not the player's to hit, or not yet. All of one kind share the material, and so its colour.

uniform vec4 _Color;

vec4 Shade()
{
    return MainColor() * vColor * Premultiply(_Color);
}
