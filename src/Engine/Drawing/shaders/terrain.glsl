// Sand on top, layered rock at the cut face.
#ifdef FRAGMENT
void main() {
    vec3 n = normalize(facing);
    float up = smoothstep(0.45, 0.8, n.y);
    float layers = sin(place.y * 3.1 + sin(place.x * 0.7) * 1.3 + sin(place.x * 2.3 + place.y) * 0.35);
    vec3 rock = mix(vec3(0.22, 0.25, 0.38), vec3(0.33, 0.31, 0.42), smoothstep(-0.2, 0.5, layers));
    vec3 sand = vec3(0.93, 0.83, 0.60) + 0.05 * sin(place.x * 5.0 + sin(place.z * 3.0) * 1.5);
    vec3 base = mix(rock, sand, up) * paint.rgb * colour.rgb;
    float d = dot(n, sun.xyz) * 0.5 + 0.5;
    vec3 c = base * mix(shadelight.rgb, sunlight.rgb, d * d);
    c += base * net(place) * clamp(n.y, 0.0, 1.0) * fogRange.w;
    result = vec4(saturated(fogged(tinted(c))), colour.a);
}
#endif
