// Whatever large thing stands among rocks: lit like a creature, with a grain and patches of different age laid over that, or it would be plain beside them.
// On what has lain in the sea for long rust spreads, and growth wherever light falls on it.
#include creature
#define GRAINED
uniform sampler2D stones;
uniform vec3 _Rust = vec3(1.42, 0.80, 0.52);
uniform vec3 _Growth = vec3(0.95, 1.12, 0.46);   // of the colour of the water, it would be a hole in the thing
uniform float _Age = 1.0;      // how much of both there is
#if defined(VERTEX) && !defined(SWALLOWED)
#define MOVES
#define DRIFTED
vec3 posed();
void move() {
    // A large one has no larger grain than the rock beside it. It is laid on aslant, or the sides would be drawn out to streaks.
    vec3 p = body * posed().y;
    // Lamps and windows stay clean, and the water hides all of it with the thing itself.
    float clean = min(paint.a * 12.0, 1.0);
    coords.z = bare();
    body = vec3(vec2(p.x + 0.7 * p.z, 0.4 * p.z - p.y) * 0.085 + 0.37 * posed().x, clean * (1.0 - veiled(0.0) * clamp(place.z * 0.12, 0.0, 1.0)));
}
#endif

vec3 grained(vec3 c) {
    vec4 stone = texture(stones, body.xy), wide = texture(noise, body.xy * 0.31 + 0.2);
    float flakes = clamp(12.0 * stone.a - 5.9, 0.0, 1.0), up = normalize(facing).y, light = dot(c, vec3(0.30, 0.59, 0.11));
    vec3 old = c * ((0.58 + 0.50 * stone.b + 0.30 * wide.r) * (0.88 + 0.20 * flakes));
    // Both cover one flake and leave out the next, so that each patch ends at an edge.
    float torn = 0.22 * stone.g + 0.10 * flakes, planes = 0.45 + 0.95 * stone.b + 0.25 * flakes;
    float rust = clamp(9.0 * (wide.g + torn - 0.12 * up) - 6.0, 0.0, 1.0), growth = clamp(8.0 * (0.42 * up + 0.8 * wide.b + torn) - 6.2, 0.0, 1.0);
    old = mix(old, _Rust * (light * planes), 0.7 * _Age * rust);
    old = mix(old, _Growth * (light * planes), 0.75 * _Age * growth);
    return mix(c, old, body.z) * atFoot(stone.b, coords.z);
}
