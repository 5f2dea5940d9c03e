// Whatever lies in the cut rock, and soft giants that sit among rocks: they have the planes and flakes of those, or they would seem to be of clay.
#include foliage
#define GRAINED
uniform sampler2D stones;

vec3 grained(vec3 c) {
    vec4 stone = texture(stones, (body.xy + 0.5 * body.z) * 0.17);
    float flakes = clamp(12.0 * stone.a - 5.9, 0.0, 1.0);
    return c * ((0.68 + 0.62 * stone.b) * (0.92 + 0.14 * flakes)) * mix(vec3(0.86, 0.96, 1.14), vec3(1.10, 1.0, 0.92), smoothstep(0.40, 0.70, stone.g));
}
