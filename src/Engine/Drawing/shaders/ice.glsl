// Icebergs, towers and arches of ice: few clean planes with bright broken edges, snow on what is level, and a washed foot where they leave the water.
// First coordinate of a corner: how large the body will be; second one: how far from the edge of its plane it lies. Alpha: how much snow lies there.
#include fog
LINK float rise;     // above the ground at its foot
uniform sampler2D stones;

#ifdef VERTEX
#define MOVES
#define DRIFTED
vec3 posed();
// Ice fills much of an Arctic picture, and its sides are flat: light and haze are worked out at their corners.
void move() {
    vec3 n = normalize(facing);
    float d = dot(n, sun.xyz) * 0.5 + 0.5, rim = 1.0 - max(dot(n, normalize(eye.xyz - place)), 0.0);
    // Light wanders about in it, so that no side is as dark as that of a stone, and comes out at its edges. By night a little of it is left,
    // and the moon finds its snow. By day, in the open air, it would only bleach that.
    float above = overWater(1.0), below = clamp(-0.4 * above, 0.0, 1.0);
    vec3 light = mix(shadelight.rgb, sunlight.rgb, 0.2 + 0.7 * d * d) + extra.x * clamp(0.5 - 0.5 * above, 0.1, 1.0);
    light += vec3(0.10, 0.28, 0.34) * (rim * rim) + mix(vec3(0.30, 0.32, 0.42), vec3(0.06, 0.20, 0.30), below) * (1.0 - sunlight.w);
    // Below the surface that light is blue. What is left of a red sun would make the ice olive there.
    light = mix(light, dot(light, vec3(0.30, 0.59, 0.11)) * vec3(0.74, 1.02, 1.26), 0.85 * below);
    // In golden light blue ice would be grey: there it glows in rose and violet.
    light *= mix(vec3(1.0), vec3(1.06, 0.80, 1.20), min(road.w * 1.6, 1.0) * (1.0 - below) * (1.0 - paint.a));
    paint.rgb *= colour.rgb * light * mix(1.0, gloom(), 0.6);
    // The pattern keeps to the body, because whatever floats rises and sinks with the eye. Stretched with a large one it would leave that blank.
    vec3 p = body * posed().xyx;
    float wide = textureLod(noise, vec2(p.x + 0.7 * p.z, p.y) * 0.022, 0.0).b, inside = coords.y * posed().x;
    coords = vec4(p.x + 0.7 * p.z, p.y, inside, above);
    rise = bare();
    float air = airHere(), haze = veiled(air);
    // Light from behind makes the middle of a plane turquoise, and sides that turn away from the sun are violet.
    vec3 glow = mix(vec3(1.0), vec3(0.72, 1.20, 1.06), min(0.5 * inside, 1.0) * clamp(0.9 - n.x, 0.0, 1.0));
    glow *= mix(vec3(1.0), vec3(1.60, 0.86, 1.06), clamp(1.3 * n.x - 0.1, 0.0, 1.0));
    paint.rgb *= mix(vec3(1.0), glow, below);
    // Only who is near sees what froze into it.
    facing = vec3(wide, clamp(1.7 - 0.022 * length(eye.xyz - place), 0.0, 1.0), haze);
    body = veil(air);
}
#endif

vec4 look() {
    float edge = coords.z, above = coords.w;
    // Few and large pieces, because ice breaks clean: so large that their finest level will do at any distance.
    vec4 stone = textureLod(stones, vec2(coords.x * 0.024, -coords.y * 0.034), 0.0);
    // It is clear and deep inside a plane, and white with air towards its edges, from which splinters are gone.
    vec3 ice = vec3(0.76, 0.86, 0.94) + vec3(0.30, 0.22, 0.14) / (1.0 + 1.6 * edge) + 0.22 * (stone.b - 0.5);
    // It froze in layers, of which each ends in a sharp line.
    float layer = fract(coords.y * 0.55 + coords.x * 0.10 + 3.0 * facing.x + 0.3 * stone.g);
    ice *= 0.95 + 0.15 * layer * layer * layer * min(9.0 - 9.0 * layer, 1.0);
    ice += vec3(0.24, 0.26, 0.24) * clamp(9.0 * (0.7 * stone.g * stone.g - 0.08 - edge), 0.0, 1.0);
    // Where it broke within, sheets of air catch the light: each begins in a sharp white line and fades to one side. They end at the pieces.
    vec2 sheet = fract(vec2(dot(coords.xy, vec2(0.15, 0.08)), dot(coords.xy, vec2(0.12, -0.10))) + 0.22 * stone.g + 1.5 * facing.x);
    vec2 lit = max(1.0 - 2.2 * sheet, 0.0), broken = clamp(vec2(6.0, -6.0) * stone.b + vec2(-1.9, 3.7), 0.0, 1.0);
    lit = (0.50 * lit * lit + clamp(1.0 - 30.0 * sheet, 0.0, 1.0)) * min(90.0 * sheet, 1.0) * broken;
    ice += vec3(0.84, 0.78, 0.56) * (facing.y * (lit.x + lit.y));
    // Bubbles rose in it in swarms until it froze.
    vec2 cell = floor(coords.xy * 1.3), at = coords.xy * 1.3 - cell - 0.5;
    float chance = fract(52.98 * fract(dot(cell, vec2(0.06711, 0.00584))));
    float rim = length(at + 0.5 * (chance - 0.5)) / (0.03 + 0.19 * chance * chance);
    ice += 0.5 * facing.y * clamp(5.0 - 5.0 * rim, 0.0, 1.0) * (0.3 + 0.7 * rim * rim) * clamp(6.0 * (stone.g + stone.a) - 5.6, 0.0, 1.0);
    // Snow hangs over the edge of what is level, and throws a shadow below.
    float snow = paint.a + 0.34 * (stone.b - 0.5), dry = clamp(4.0 * above - 1.0, 0.0, 1.0);
    ice *= mix(vec3(1.0), vec3(0.66, 0.80, 0.96), dry * clamp(16.0 * snow - 6.4, 0.0, 1.0));
    ice = mix(ice, vec3(1.24, 1.14, 1.14) * (0.88 + 0.24 * stone.b), dry * clamp(50.0 * snow - 25.0, 0.0, 1.0));
    // No light comes from the ground to its foot. As clear there as at its point, it would seem to be cut off before that.
    ice *= mix(vec3(0.20, 0.36, 0.82), vec3(1.0), clamp(0.3 * rise, 0.0, 1.0));
    vec3 c = ice * paint.rgb;
#ifndef SUBMERGED
    float surf = abs(above - 0.06 - 0.14 * sin(eye.w * 1.3 + place.x * 0.5 + facing.x * 12.0)) - 0.18 * stone.b;
    c = mix(c, sunlight.rgb * 0.55 + skyLow.rgb * 0.45, clamp(0.45 - 5.0 * surf, 0.0, 0.8));
#endif
#ifdef TINT_ON
    c = tinted(c);
#endif
    c = mix(c, body, facing.z);
    // Clear as it is, ice is what one sees through the cut water of all that is below.
    return vec4(saturated(mix(seenFromAbove(c), c, 0.45)), colour.a);
}
