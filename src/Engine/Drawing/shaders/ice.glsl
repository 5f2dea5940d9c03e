// Icebergs and arches of ice: layers as they froze, clear blue depth below the water, snow on top, and a washed foot where they leave it.
// First coordinate of a corner: how large the body will be. Alpha: how much snow lies there.
#include fog
uniform sampler2D stones;

#ifdef VERTEX
#define MOVES
// Ice fills much of an Arctic picture, and its sides are flat: light and haze are worked out at their corners.
void move() {
    vec3 n = normalize(facing);
    float d = dot(n, sun.xyz) * 0.5 + 0.5, rim = 1.0 - max(dot(n, normalize(eye.xyz - place)), 0.0);
    // Light wanders about in it, so that no side is as dark as that of a stone, and comes out at its edges. By night a little of it is left.
    // In the open air that would only bleach its snow.
    float above = overWater(1.0);
    vec3 light = mix(shadelight.rgb, sunlight.rgb, 0.2 + 0.7 * d * d) + extra.x * clamp(0.5 - 0.5 * above, 0.1, 1.0);
    light += vec3(0.10, 0.28, 0.34) * (rim * rim) + vec3(0.02, 0.09, 0.16) * (1.0 - sunlight.w);
    // Below the surface that light is blue. What is left of a red sun would make the ice olive there.
    light = mix(light, dot(light, vec3(0.30, 0.59, 0.11)) * vec3(0.74, 1.02, 1.26), 0.85 * clamp(-0.4 * above, 0.0, 1.0));
    paint.rgb *= colour.rgb * light * mix(1.0, gloom(), 0.6);
    // The pattern keeps to the body, because whatever floats rises and sinks with the eye.
    vec3 p = body * coords.x;
    vec3 wide = textureLod(noise, vec2(p.x + 0.7 * p.z, p.y) * 0.022, 0.0).rgb;
    // Old ice is green, young ice almost violet: all of one blue would be plastic.
    paint.rgb *= mix(vec3(0.88, 1.04, 0.98), vec3(1.05, 0.96, 1.04), smoothstep(0.40, 0.60, wide.r));
    coords = vec4(p.x + 0.7 * p.z, p.y, wide.r, above);
    float air = airHere();
    facing = vec3(wide.b, n.y + 0.35 * (wide.g - 0.5) + 0.5 * (wide.b - 0.5), veiled(air));
    body = veil(air);
}
#endif

vec4 look() {
    float wide = coords.z, above = coords.w;
    // Few and large pieces, because ice breaks clean: so large that their finest level will do at any distance.
    vec4 stone = textureLod(stones, vec2(coords.x * 0.020, -coords.y * 0.030 + 0.2 * wide), 0.0);
    // Each layer is clear and blue at its foot, and white with air above. Cracks are full of frozen water.
    float layer = fract(coords.y * 0.32 + coords.x * 0.08 + 2.6 * wide + 0.5 * stone.b);
    float air = layer * min(8.0 - 8.0 * layer, 1.0);
    vec3 ice = mix(vec3(0.48, 0.80, 0.98), vec3(0.92, 1.03, 1.10), mix(0.4, air, 0.6 + 0.4 * paint.a));
    ice *= (0.74 + 0.50 * stone.b) * mix(vec3(1.45, 1.35, 1.25), vec3(1.0), min(0.1 + 2.0 * stone.r, 1.0));
    // Snow is thick enough to throw a shadow below its edge.
    float lies = facing.y + 0.3 * (stone.b - 0.5);
    ice *= mix(vec3(1.0), vec3(0.70, 0.86, 0.98), paint.a * clamp(8.0 * lies - 2.7, 0.0, 1.0));
    ice = mix(ice, vec3(1.20, 1.14, 1.16), paint.a * clamp(24.0 * lies - 11.0, 0.0, 1.0));
    // Waves have washed out a hollow: it is darkest under the broken edge above it. In golden light its blue would be olive.
    float edge = above + 0.2 - 0.9 * stone.g - 2.1 * facing.x;
    vec3 washed = mix(vec3(0.30, 0.78, 0.90), vec3(0.16, 0.46, 0.68), clamp(1.0 + 1.1 * edge, 0.0, 1.0));
    washed *= mix(vec3(1.0), vec3(1.5, 0.78, 1.05), min(road.w * 1.6, 1.0));
    ice = mix(ice, washed, clamp(-12.0 * edge, 0.0, 1.0) * clamp(1.0 + 1.6 * above, 0.0, 1.0) * clamp(3.4 - 4.0 * facing.y, 0.0, 0.85));
    vec3 c = ice * paint.rgb;
#ifndef SUBMERGED
    float surf = abs(above - 0.06 - 0.14 * sin(eye.w * 1.3 + place.x * 0.5 + wide * 12.0)) - 0.18 * stone.b;
    c = mix(c, sunlight.rgb * 0.55 + skyLow.rgb * 0.45, clamp(0.45 - 5.0 * surf, 0.0, 0.8));
#endif
#ifdef TINT_ON
    c = tinted(c);
#endif
    return vec4(saturated(seenFromAbove(mix(c, body, facing.z))), colour.a);
}
