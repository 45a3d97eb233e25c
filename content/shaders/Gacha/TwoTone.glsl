// A picture printed in two colours, one for what is dark in it and one for what is light.

uniform vec4 _BlackColor;
uniform vec4 _WhiteColor;

vec4 Shade()
{
    vec4 color = MainColor();
    float light = dot(color.rgb, vec3(0.299, 0.587, 0.114)) / max(color.a, 0.001);
    return vec4(mix(_BlackColor.rgb, _WhiteColor.rgb, smoothstep(0.12, 0.78, light)), 1.0) * color.a * vColor;
}
