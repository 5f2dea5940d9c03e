// Open ground: rippled sand with pebbles, bare rock where it is steep. Alpha of a corner: how much sun comes there.
#include fog
uniform sampler2D stones;
uniform vec3 _Sand = vec3(0.90, 0.79, 0.56);
uniform vec3 _Rock = vec3(0.36, 0.37, 0.48);
uniform vec3 _Sunny = vec3(1.07, 1.0, 0.84);
uniform vec4 _Stones = vec4(1.0);   // how many of them lie side by side, and one above the other

#ifdef VERTEX
#define MOVES
// Ground fills much of the picture: whatever is the same or grows evenly between its corners is worked out there.
void move() {
    paint.rgb *= colour.rgb * deepened(0.9);
    extra.yz = _Stones.xy;
}
#endif

vec4 look() {
    vec3 n = normalize(facing);
    vec4 patches = texture(noise, place.xz * 0.017), fine = texture(noise, place.xz * vec2(0.15, 0.18));
    // Ripples run across the slope and lose themselves in patches; their sunny sides are lighter.
    float ripple = sin(place.z * 2.6 + place.x * 0.9 + patches.r * 9.0) * smoothstep(0.35, 0.65, patches.g);
    vec3 c = _Sand * (0.94 + 0.07 * ripple + 0.16 * (fine.b - 0.5));
    c = mix(c, _Sand * vec3(0.80, 0.88, 0.92), smoothstep(0.5, 0.8, patches.r) * 0.6);
    c = mix(c, vec3(1.0, 0.97, 0.88) * (0.8 + 0.4 * fine.g), smoothstep(0.72, 0.75, fine.b) * 0.8);
    float level = smoothstep(0.40, 0.68, n.y);
    vec3 rock = _Rock * (1.15 + 0.5 * (fine.b - 0.5));
    if (level < 1.0) {
        // Cracked in layers, like the cut face.
        vec4 stone = texture(stones, vec2(place.x * 0.034 + place.z * 0.041, -place.y * 0.062) * extra.yz + (patches.rg - 0.5) * 0.2 + (fine.rg - 0.5) * 0.03);
        rock *= (0.80 + 0.36 * stone.b) * (0.72 + 0.28 * smoothstep(0.02, 0.20, stone.r)) * (0.9 + 0.3 * stone.g);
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
