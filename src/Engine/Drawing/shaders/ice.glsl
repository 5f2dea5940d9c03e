// Icebergs and arches of ice: layers as they froze, clear blue depth below the water, snow on top, and a washed foot where they leave it.
// First coordinate of a corner: how large the body will be. Alpha: how much snow lies there.
#include fog
uniform sampler2D stones;

#ifdef VERTEX
#define MOVES
// The pattern keeps to the body, because whatever floats rises and sinks with the eye.
void move() { coords = vec4(body * coords.x, overWater(1.0)); }
#endif

vec4 look() {
    vec3 n = normalize(facing), toEye = normalize(eye.xyz - place);
    vec2 p = vec2(coords.x + 0.7 * coords.z, coords.y);
    vec4 wide = texture(noise, p * 0.022);
    // Few and large pieces: ice breaks clean.
    vec4 stone = texture(stones, vec2(p.x * 0.020, -p.y * 0.026) + (wide.rg - 0.5) * 0.16);
    // Each layer is clear and blue at its foot, and white with air above.
    float layer = fract(p.y * 0.32 + p.x * 0.08 + 2.6 * wide.r + 0.4 * wide.b);
    float air = smoothstep(0.0, 0.6, layer) * smoothstep(1.0, 0.86, layer);
    vec3 base = paint.rgb * mix(vec3(0.50, 0.80, 0.98), vec3(0.94, 1.04, 1.10), mix(0.5, air, 0.6 + 0.4 * paint.a));
    base *= 0.82 + 0.30 * stone.b + 0.08 * stone.a;
    // Cracks are full of frozen water.
    base *= mix(vec3(0.66, 0.90, 1.02), vec3(1.0), min(0.2 + 1.2 * stone.r, 1.0));
    // Snow is thick enough to throw a shadow below its edge.
    float lies = n.y + 0.35 * (wide.g - 0.5) + 0.5 * (wide.b - 0.5) + 0.2 * (stone.b - 0.5), snow = paint.a * smoothstep(0.46, 0.50, lies);
    base *= mix(vec3(1.0), vec3(0.70, 0.86, 0.98), paint.a * smoothstep(0.34, 0.46, lies));
    base = mix(base, vec3(1.02, 1.06, 1.14) * (0.96 + 0.08 * stone.a), snow);
    // Waves have washed out a hollow, over which the edge is broken. The snow on a low floe stays.
    float above = coords.w, edge = above + 0.2 - 0.9 * stone.g - 2.1 * wide.b;
    // In golden light its blue would be olive.
    vec3 washed = mix(vec3(0.30, 0.78, 0.90), vec3(0.16, 0.46, 0.68), smoothstep(-0.9, 0.0, edge));
    washed *= paint.rgb * mix(vec3(1.0), vec3(1.5, 0.78, 1.05), min(road.w * 1.6, 1.0));
    base = mix(base, washed, smoothstep(0.06, -0.04, edge) * smoothstep(-0.6, 0.0, above) * smoothstep(0.85, 0.60, n.y) * 0.85);
    base *= colour.rgb;
    // Light wanders about in it, so that no side is as dark as that of a stone.
    vec3 c = mix(lit(base, n, 0.0), base * (0.35 * shadelight.rgb + 0.65 * sunlight.rgb), 0.35 * (1.0 - snow));
    // Light that fell in elsewhere comes out at the edges, and by night a little of it is left.
    float rim = 1.0 - max(dot(n, toEye), 0.0);
    c += base * (extra.x + vec3(0.05, 0.20, 0.28) * (rim * rim * (1.0 - snow)) + vec3(0.02, 0.09, 0.16) * (1.0 - sunlight.w));
    c *= mix(1.0, gloom(), 0.6);
#ifndef SUBMERGED
    float surf = abs(above - 0.06 - 0.14 * sin(eye.w * 1.3 + place.x * 0.5 + wide.g * 12.0)) - 0.18 * stone.b;
    c = mix(c, sunlight.rgb * 0.55 + skyLow.rgb * 0.45, smoothstep(0.10, -0.08, surf) * 0.8);
#endif
#ifdef TINT_ON
    c = tinted(c);
#endif
    return vec4(saturated(fogged(c)), colour.a);
}
