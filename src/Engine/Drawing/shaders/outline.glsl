// An edge of light around a body: the body once more, a little larger and a little further away. Its upper side is as pale as the
// light from above, its lower side as dark as the deep, so that one of them stands out against whatever lies behind. In pale water, among ice, that
// is only the dark one for a pale body.
#ifdef VERTEX
#define MOVES
uniform float _Width = 0.003;   // as a share of the picture's height
uniform float _Away = 0.45;     // how far behind the body it lies
void move() {
    // The distance, or 1 for a camera without perspective, whose rays all run straight ahead.
    float far = (toScreen * vec4(place, 1.0)).w;
    vec3 ray = abs(far - 1.0) < 0.0001 ? ahead.xyz : normalize(place - eye.xyz), n = normalize(facing);
    vec3 aside = n - ray * dot(n, ray);
    place += aside / max(length(aside), 0.05) * (_Width * upward.w * far) + ray * _Away;
}
#endif
vec4 look() {
    const vec3 grey = vec3(0.30, 0.59, 0.11);
    float lost = smoothstep(0.35, 0.60, dot(paint.rgb, grey)) * smoothstep(0.45, 0.60, dot(fogColour.rgb, grey));
    vec3 deep = waterAhead.rgb * 0.25, pale = mix(fogColour.rgb, vec3(1.0), 0.75);
    return vec4(mix(deep, mix(pale, deep, lost), smoothstep(-0.75, 0.05, normalize(facing).y)) * colour.rgb, colour.a);
}
