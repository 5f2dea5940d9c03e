// The soft dark below whatever stands on the ground. It is seen before that ground, the farther the deeper it is, or bumps would cut it. Cut rock is EVEN.
#include fog
#ifndef EVEN
#define BEHIND
#define _Behind (-0.3 - 0.7 * min(length(vec3(row0.z, row1.z, row2.z)), 1.0))
#endif
#ifdef VERTEX
#define MOVES
void move() {
    // The water hides it with the ground. Who looks down from the air does not see that far.
    paint.a = colour.a * (1.0 - veiled(0.0)) * clamp(1.0 + fogRange.z - eye.y, 0.0, 1.0);
}
#endif
vec4 look() {
    vec2 p = coords.xy * 2.0 - 1.0;
    float near = smoothstep(0.0, 0.95, 1.0 - dot(p, p));
    return vec4(saturated(waterBelow.rgb * colour.rgb), paint.a * near);
}
