// Put in front of every shader. Declares what the shader may use, and processes the colour that it returns.

precision highp float;

in vec4 vColor; // the vertex's colour times tint and group alpha, premultiplied
in vec2 vUv;
in vec2 vUv1;
in vec3 vExtra;
in vec3 vTarget;

uniform sampler2D _MainTex;
uniform float _Time;     // seconds of the game's clock, which stops while the game is paused
uniform float _RealTime; // seconds that go on while the game is paused

vec4 MainColorAt(vec2 uv)
{
#if TEXTURED
    // The bias keeps the larger mipmap until it would be drawn at less than half its size.
    return texture(_MainTex, uv, -0.5);
#else
    return vec4(1.0);
#endif
}

vec4 MainColor()
{
    return MainColorAt(vUv);
}

// The size of one pixel of the main texture, in texture coordinates.
vec2 MainTexel()
{
    return 1.0 / vec2(textureSize(_MainTex, 0));
}

// The place of this pixel in the render target, from 0 to 1.
vec2 TargetUv()
{
    return vTarget.xy / vTarget.z * 0.5 + 0.5;
}

vec4 Premultiply(vec4 color)
{
    return vec4(color.rgb * color.a, color.a);
}

vec4 Shade();

#if ROUND_CLIPS > 0
uniform vec4 _RoundClips[4 * ROUND_CLIPS];

// How much of this pixel lies inside a rounded rectangle.
float Coverage(vec4 toLocal, vec4 centerAndHalfSize, vec4 radii, float pixelsPerUnit)
{
    vec2 offset = gl_FragCoord.xy - centerAndHalfSize.xy;
    vec2 point = vec2(dot(toLocal.xy, offset), dot(toLocal.zw, offset));
    vec2 sideRadii = point.y > 0.0 ? radii.xy : radii.zw;
    float radius = point.x < 0.0 ? sideRadii.x : sideRadii.y;
    vec2 beyondCore = abs(point) - centerAndHalfSize.zw + radius;
    float outside = length(max(beyondCore, 0.0)) + min(max(beyondCore.x, beyondCore.y), 0.0) - radius;
    return clamp(0.5 - outside * pixelsPerUnit, 0.0, 1.0);
}
#endif

out vec4 result;

void main()
{
#if STENCIL
    if (MainColor().a < 0.5)
        discard;
    result = vec4(0.0);
#else
    result = Shade();
#if ROUND_CLIPS > 0
    for (int i = 0; i < 4 * ROUND_CLIPS; i += 4)
        result *= Coverage(_RoundClips[i], _RoundClips[i + 1], _RoundClips[i + 2], _RoundClips[i + 3].x);
#endif
#endif
}
