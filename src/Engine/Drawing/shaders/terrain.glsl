// Open ground: rippled sand with pebbles, bare rock where it is steep. Alpha of a corner: how much sun comes there.
#include fog
uniform sampler2D stones;
uniform vec3 _Sand = vec3(0.90, 0.79, 0.56);
uniform vec3 _Rock = vec3(0.36, 0.37, 0.48);
uniform vec3 _Sunny = vec3(1.07, 1.0, 0.84);
uniform vec4 _Stones = vec4(1.0);   // how many of them lie side by side, and one above the other
uniform float _Weed = 1.0;          // whether it grows where rock leaves the water
uniform float _Afloat = 0.0;        // whether it rises with the surface for an eye below that

#ifdef VERTEX
#define MOVES
// Ground fills much of the picture: whatever is the same or grows evenly between its corners is worked out there.
void move() {
    paint.rgb *= colour.rgb * deepened(0.9);
    extra.yz = _Stones.xy;
    coords.z = overWater(_Afloat);
    // Land says where a corner lies on its surface; on single stones the pattern is laid from the side.
    if (coords.y == 0.0) coords.xy = vec2(place.x * 0.8 + place.z, place.y * 1.4);
}
#endif

vec4 look() {
    vec3 n = normalize(facing);
    // What is laid on from above would be drawn out down a wall.
    vec4 patches = texture(noise, place.xz * 0.017), fine = texture(noise, (abs(n.y) < 0.6 ? coords.xy : place.xz) * vec2(0.15, 0.18));
    // Ripples run across the slope and lose themselves in patches; their sunny sides are lighter.
    float ripple = sin(place.z * 2.6 + place.x * 0.9 + patches.r * 9.0) * smoothstep(0.35, 0.65, patches.g);
    vec3 c = _Sand * (0.94 + 0.07 * ripple + 0.16 * (fine.b - 0.5));
    c = mix(c, _Sand * vec3(0.80, 0.88, 0.92), smoothstep(0.5, 0.8, patches.r) * 0.6);
    c = mix(c, vec3(1.0, 0.97, 0.88) * (0.8 + 0.4 * fine.g), smoothstep(0.72, 0.75, fine.b) * 0.8);
    // Where no sun comes nothing but stone is left of a floor. Its edge towards the sand is broken.
    float level = smoothstep(0.40, 0.68, n.y + 0.3 * (fine.r - 0.5)) * smoothstep(0.3, 0.8, paint.a + 0.5 * (patches.b - 0.5));
    vec3 rock = _Rock;
    if (level < 1.0) {
        // It lies in beds: light falls on their upper edges, and the hollow under the next bed is dark.
        vec4 stone = texture(stones, coords.xy * 0.055 * extra.yz + (patches.rg - 0.5) * 0.1);
        float bed = place.y * 0.26 * extra.z + 1.6 * patches.r + 0.35 * stone.g, high = fract(bed), wall = smoothstep(0.85, 0.6, abs(n.y));
        float lip = smoothstep(0.62, 0.86, high) * smoothstep(1.0, 0.93, high), hollow = smoothstep(0.0, 0.4, high) * smoothstep(1.0, 0.95, high);
        rock *= mix(1.0, 0.70 + 0.30 * hollow + 0.30 * lip, wall) * (0.45 + 0.55 * min(2.0 * stone.r, 1.0)) * (0.60 + 0.82 * stone.b);
        rock *= (0.84 + 0.40 * stone.a) * (0.84 + 0.36 * stone.g);
        // Growth in wide patches, most of all where light falls.
        rock *= mix(vec3(1.08, 1.02, 1.0), vec3(0.90, 1.22, 1.08), smoothstep(0.46, 0.60, patches.g) * (0.4 + 0.6 * stone.b));
        // Where it leaves the water it is wet, and up to the height of the tide it bears a fringe of weed.
        float dry = coords.z - 0.7 * patches.b - 0.5 * stone.g;
        if (abs(dry) < 3.0) {
            float blades = abs(sin(coords.x * 3.1 + patches.r * 9.0)) * 0.6 + abs(sin(coords.x * 5.3 + 7.0 * fine.g)) * 0.4;
            rock *= mix(1.0, 0.55, _Weed * smoothstep(1.1, 0.8, dry) * smoothstep(-3.0, -1.0, dry));
            float weed = smoothstep(0.25, 0.15, dry) * smoothstep(-1.4, -1.1, dry + 1.1 * blades);
            rock = mix(rock, vec3(0.46, 0.60, 0.20) * (0.5 + 0.9 * blades * stone.b), _Weed * weed * 0.9);
        }
    }
    vec3 base = mix(rock, c, level) * paint.rgb;
    // From afar the net of light would be nothing but a flicker: there its mean brightness is left.
    float near = clamp(1.3 - place.z * 0.016, 0.0, 1.0);
#ifdef DEEP
    float caught = 0.0;
#else
    float caught = 0.72 * paint.a * near;
#endif
    vec3 ground = lit(base, n, caught) + base * sunlight.rgb * ((1.0 - near) * 0.2 * paint.a * sunlight.w);
    ground *= mix(vec3(1.0), _Sunny, near * level * sunlight.w);
#ifndef SUBMERGED
    // Surf where it leaves the water, or it would end there like a cut sheet.
    float above = place.y - fogRange.z;
    if (abs(above) < 1.0) {
        float surf = abs(above - 0.1 - 0.25 * sin(eye.w * 1.3 + place.x * 0.35 + patches.g * 12.0)) - 0.5 * fine.g;
        ground = mix(ground, sunlight.rgb * 0.55 + skyLow.rgb * 0.45, smoothstep(0.12, -0.1, surf) * 0.75);
    }
#endif
#ifdef TINT_ON
    ground = tinted(ground);
#endif
    return vec4(saturated(fogged(ground)), colour.a);
}
