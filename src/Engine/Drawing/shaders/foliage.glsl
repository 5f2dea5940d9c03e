// Weed and coral: the second coordinate says how far a corner swings with the water.
#include fog
#ifdef VERTEX
#define MOVES
#define DRIFTED
vec3 origin();
void move() {
    // From the air one would see what grows far back in the water as smooth patches among the waves. All of its corners ask for its foot.
    vec3 foot = origin();
    if (foot.z > 12.0 && foot.y < fogRange.z - 4.0 && isUnderSurface(foot)) place = eye.xyz;
    // Heaps of coral stones lie in sand, and have its colour and light there.
    float sunk = clamp(1.4 - 1.1 * bare(), 0.0, 1.0);
    paint.rgb = mix(paint.rgb, 0.7 * soil() * deepened(0.9), sunk);
    facing = mix(facing, vec3(0.0, length(facing), 0.0), sunk);
    float t = eye.w * 1.3 + place.x * 0.35 + place.z * 0.2;
    place.x += coords.y * (sin(t) * 0.16 + sin(t * 2.3 + place.y) * 0.05);
    place.z += coords.y * cos(t * 0.8) * 0.08;
}
#endif
vec4 look() {
    vec3 toEye = normalize(eye.xyz - place), n = normalize(facing);
    if (dot(n, toEye) < 0.0) n = -n;
    vec3 base = paint.rgb * colour.rgb;
    vec3 c = lit(base, n, 0.8);
    // Light shines through thin leaves, and along their edges.
    float edge = 1.0 - dot(n, toEye);
    c += base * (0.22 * max(dot(-n, sun.xyz), 0.0) + edge * edge * 0.30);
    // When the sun is gone, whatever is colourful glows under water; wood and stalks stay dark.
    float night = (1.0 - sunlight.w) * clamp(fogRange.z - place.y, 0.0, 1.0);
    c += base * (extra.x + 1.7 * abs(base.r - base.g) * night);
    c = max(mix(vec3(dot(c, vec3(0.30, 0.59, 0.11))), c, 1.25 + 1.2 * behindPlay()), 0.0) * 1.08;
    c *= mix(1.0, gloom(), 0.6);
#ifdef TINT_ON
    c = tinted(c);
#endif
    return vec4(saturated(fogged(c)), colour.a);
}
