// Mountains and towers of ice and lava rock: lit at their corners like whatever is far away, with the planes and cracks of stone laid over that.
#include creature
#define GRAINED
uniform sampler2D stones;
#if defined(VERTEX) && !defined(SWALLOWED)
#define MOVES
#define DRIFTED
// How much of the stone is seen through the water. Melt has no cracks, and pale ice only fine ones.
void move() {
    coords.z = (1.0 - veiled(0.0)) * smoothstep(0.02, 0.12, paint.a) * (1.0 - 0.90 * paint.g);
    // Below a crust that is red rather than blue there is melt, which shines in its cracks.
    // A mountain has some of it down to its blue foot.
    coords.w = coords.z * clamp(4.0 * (paint.r - 1.4 * paint.b), coords.y > 0.0 ? 0.7 : 0.0, 1.0);
    // Melt bears crust: less than 0 says how hot it is.
    // Inside a crater, whose place on the pattern is far off, nothing covers it.
    coords.w -= (1.0 - veiled(0.0)) * (1.0 - smoothstep(0.02, 0.12, paint.a)) * (0.3 + paint.g) * step(coords.y, 50.0);
    // Columns have a finer, upright grain, and nothing shines in it: with the plates of the mountains behind them they would be taken for glass.
    bool upright = coords.y < 0.0;
    if (upright) coords.zw *= vec2(0.55, 0.0);
    // Laid on from the side it would be drawn out over the slopes of a cone, so there it runs round: the second coordinate says how far.
    // What has no grain lies on one place of it, down to its foot.
    bool isPlain = coords.y > 50.0 && coords.y < 99.0;
    coords.xy = coords.y > 0.0 ? vec2(coords.y, isPlain ? 0.0 : 3.4 * pow(max(1.0 - body.y, 0.0), 0.6))
        : vec2(place.x * 0.8 + place.z, -place.y * 1.2) * (upright ? vec2(0.12, 0.03) : vec2(0.042));
    body.x = bare();
}
#endif

// Towers are seen from about one distance, at which the finest level is right.
vec3 grained(vec3 c) {
    vec4 stone = textureLod(stones, coords.xy, 0.0);
    float cracks = clamp(1.55 - 2.6 * stone.r, 0.0, 1.0), melt = max(-coords.w, 0.0);
    // Some plates of crust drift in a stream, most of them near its banks.
    float crust = min(melt * 3.0, 1.0) * (1.0 - cracks) * clamp(2.5 * (0.60 - stone.b - 0.44 * melt), 0.0, 1.0);
    c *= 1.0 - crust * vec3(0.28, 0.42, 0.20);
    // Each plate of stone has a hue of its own, between indigo and plum, and an edge that catches the light: all of one violet they would be a smear.
    float edge = clamp(3.2 * stone.b - 1.9, 0.0, 1.0);
    c *= vec3(1.0) + coords.z * (vec3(2.1 * stone.b - 1.0) + mix(vec3(-0.25, 0.0, 0.35), vec3(0.45, 0.05, -0.05), clamp(3.0 * stone.g - 1.0, 0.0, 1.0)));
    c += coords.z * edge * vec3(0.12, 0.06, 0.17) + vec3(1.0, 0.36, 0.08) * (max(coords.w, 0.0) * (cracks + 0.5 * clamp(2.1 - 2.3 * stone.r, 0.0, 1.0)));
    return c * atFoot(stone.b, body.x);
}
