// Shows the texture into which a character is drawn. First its edges are lit as in the still pictures, then the filters
// apply.

uniform vec4 _MainLight; // from the upper right
uniform vec4 _BackLight; // a thin edge on the other side
uniform float _LightStep; // one unit of the figure, in texture coordinates

uniform vec4 _DarkenColor;
uniform float _DarkenWeight;
uniform float _SepiaWeight;
uniform float _MaskRange;  // how large the area around the face is that stays bright, from 0 to 1
uniform float _BorderBlur; // how wide the transition around that area is, as a fraction of the texture's side

const vec2 ToLight = vec2(0.914, 0.407);
const vec3 Shadow = vec3(0.2, 0.14, 0.6);
const vec2 Face = vec2(0.5, 0.76);
const float FaceRadius = 0.15;

// Returns 1 where the figure ends less than `reach` units away in the direction of the light, otherwise 0.
float Open(float reach)
{
    return 1.0 - textureLod(_MainTex, vUv + ToLight * (reach * _LightStep), 0.0).a;
}

// A quicker and less exact Open(), for faint effects.
float OpenAbout(float reach)
{
    vec2 uv = clamp(vUv + ToLight * (reach * _LightStep), 0.0, 0.999);
    return 1.0 - texelFetch(_MainTex, ivec2(uv * vec2(textureSize(_MainTex, 0))), 0).a;
}

vec4 Shade()
{
    vec4 figure = MainColor();
    if (figure.a <= 0.0)
        discard;

    vec3 color = figure.rgb / figure.a;
    color = mix(color, Shadow, 0.07 * (OpenAbout(-14.0) + OpenAbout(-30.0)));
    color = mix(color, _MainLight.rgb, 0.09 * _MainLight.a * (OpenAbout(13.0) + OpenAbout(21.0) + OpenAbout(31.0)));
    color = mix(color, _BackLight.rgb, 0.8 * _BackLight.a * Open(-3.4));
    color = mix(color, mix(_MainLight.rgb, vec3(1.0), 0.45), _MainLight.a * Open(6.0));

#ifdef _USE_DARKEN
    float spared = FaceRadius * _MaskRange;
    float beyondFace = smoothstep(spared, spared + max(_BorderBlur, 0.001), distance(vUv, Face));
    color = mix(color, _DarkenColor.rgb, _DarkenWeight * _DarkenColor.a * (spared > 0.0 ? beyondFace : 1.0));
#endif
#ifdef _USE_SEPIA
    color = mix(color, dot(color, vec3(0.299, 0.587, 0.114)) * vec3(1.0, 0.84, 0.62), _SepiaWeight);
#endif
    return vec4(color, 1.0) * figure.a * vColor;
}
