// Fish, people, machines: soft sun, rim light and gloss on the colours of the corners.
#ifdef FRAGMENT
void main() {
    vec3 n = normalize(facing), toEye = normalize(eye.xyz - place);
    vec3 base = paint.rgb * colour.rgb;
    float d = dot(n, sun.xyz) * 0.5 + 0.5;
    vec3 c = base * mix(shadelight.rgb, sunlight.rgb, d * d);
    float up = clamp(n.y, 0.0, 1.0);
    c += base * net(place) * up * fogRange.w * 0.8;
    float edge = 1.0 - max(dot(n, toEye), 0.0);
    c += vec3(0.45, 0.85, 1.0) * edge * edge * edge * (0.18 + 0.27 * up);
    c += base * extra.x;
    c = tinted(c);
    result = vec4(saturated(fogged(c)), paint.a * colour.a);
}
#endif
