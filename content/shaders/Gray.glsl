// Shows the picture in shades of grey.

vec4 Shade()
{
    vec4 color = MainColor();
    return vec4(vec3(dot(color.rgb, vec3(0.299, 0.587, 0.114))), color.a) * vColor;
}
