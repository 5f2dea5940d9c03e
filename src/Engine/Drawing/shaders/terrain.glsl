// Sea floor. Second coordinate of a corner: how far below the upper edge of a cut rock face it lies; -1 on open ground.
#ifdef FRAGMENT
uniform vec3 _Sand = vec3(0.90, 0.79, 0.56);
uniform vec3 _Rock = vec3(0.30, 0.31, 0.44);
uniform vec3 _Moss = vec3(0.36, 0.56, 0.44);

vec3 ground(vec3 n) {
    vec4 patches = texture(noise, place.xz * 0.017);
    float fine = texture(noise, place.xz * 0.16).b;
    // Ripples run across the slope and lose themselves in patches; their sunny sides are lighter.
    float run = place.z * 2.6 + place.x * 0.9 + patches.r * 9.0;
    float ripple = sin(run) * smoothstep(0.35, 0.65, patches.g);
    vec3 c = _Sand * (0.94 + 0.07 * ripple + 0.16 * (fine - 0.5));
    c = mix(c, _Sand * vec3(0.80, 0.88, 0.92), smoothstep(0.5, 0.8, patches.r) * 0.6);
    // Pebbles, each with a lighter top.
    float pebble = texture(noise, place.xz * vec2(0.21, 0.26) + 0.31).b, shade = texture(noise, place.xz * vec2(0.21, 0.26) + vec2(0.31, 0.322)).b;
    float stone = smoothstep(0.72, 0.76, pebble);
    c = mix(c, vec3(0.62, 0.62, 0.66) * (0.85 + (pebble - shade) * 5.0), stone * 0.8);
    // Steep ground is bare rock.
    return mix(_Rock * (1.15 + 0.5 * (fine - 0.5)), c, smoothstep(0.40, 0.68, n.y));
}

vec3 cut(float fall) {
    vec2 p = place.xy;
    vec4 wide = texture(noise, p * 0.021), close = texture(noise, p * vec2(0.085, 0.13));
    float above = texture(noise, p * vec2(0.085, 0.13) + vec2(-0.006, 0.016)).g;
    // Layers: bands of three tones that bend with the large noise.
    float layer = p.y * 0.75 + wide.r * 3.4 + sin(p.x * 0.12) * 0.8;
    float band = fract(layer), step = fract(floor(layer) * 0.37);
    vec3 c = _Rock * (0.66 + 0.42 * step + 0.10 * smoothstep(0.75, 1.0, band));
    c = mix(c, c * vec3(1.22, 1.04, 0.90), smoothstep(0.55, 0.75, wide.g));
    // Stones in it, parted by dark cracks.
    float crack = texture(caustics, p * vec2(0.052, 0.085) + wide.rg * 0.10).r;
    c *= 1.0 - 0.48 * smoothstep(0.22, 0.62, crack);
    c *= 1.0 + (close.g - above) * 3.4;
    // Light reaches only the top; a sandy lip and weed hang over the edge.
    float ragged = fall - 0.30 * wide.b - 0.16 * close.b;
    c *= mix(1.55, 0.50, smoothstep(0.0, 7.0, fall));
    c = mix(c, _Moss * (0.8 + 0.6 * close.g), smoothstep(0.75, 0.25, ragged) * 0.85);
    return mix(c, _Sand * 1.06, smoothstep(0.16, 0.02, ragged));
}

void main() {
    vec3 n = normalize(facing);
    vec3 base = (coords.y < 0.0 ? ground(n) : cut(coords.y)) * paint.rgb * colour.rgb;
    result = vec4(saturated(fogged(tinted(lit(base, n, 0.62)))), colour.a);
}
#endif
