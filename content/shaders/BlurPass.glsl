// A Gaussian blur over nine pixels along one axis. Sampling between two pixels reads both at once.

uniform vec2 _Step;

vec4 Pair(float steps)
{
    return MainColorAt(vUv + _Step * steps) + MainColorAt(vUv - _Step * steps);
}

vec4 Shade()
{
    return MainColor() * 0.227027 + Pair(1.384615) * 0.316216 + Pair(3.230769) * 0.070270;
}
