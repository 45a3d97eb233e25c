// The parts of a skeletal figure: the atlas times the colour of the slot.

vec4 Shade()
{
    return MainColor() * vColor;
}
