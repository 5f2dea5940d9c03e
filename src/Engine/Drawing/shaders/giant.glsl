// Large animals that pass far behind the play: the water's own light, with a shape. Colours of corners are their pattern, white being palest, and
// the second coordinate says how far a corner beats up and down: flukes and wings.
#include fog
#ifdef VERTEX
#define MOVES
vec3 origin();
// All is worked out at their corners: in the haze nobody sees more.
void move() {
    place.y += coords.y * sin(eye.w * 1.1 + body.x * 0.45);
    // Over the ground it would be a dark patch if it had the colour of deep water alone.
    vec3 n = normalize(facing), c = mix(openWater(normalize(place - eye.xyz)), waterAhead.rgb, 0.3) * (1.0 + 0.008 * max(70.0 - place.z, 0.0));
    // Their backs are lit, and the net of light wanders over them; below them it is dim.
    float up = n.y * 0.5 + 0.5, far = clamp(place.z * 0.005, 0.1, 0.34);
    vec3 tone = paint.rgb * mix(vec3(0.74, 0.86, 0.95), vec3(1.28, 1.28, 1.20), up * up);
    c = c * mix(tone, vec3(1.0), far) + (sunlight.rgb * c) * rays(n, 0.9 * (1.0 - far));
    // Before dark water a dark shape is none: there the whole of it is paler than the water.
    c += (c * 0.6 + vec3(0.0, 0.03, 0.03)) * ((0.2 + 0.8 * up) * clamp(8.5 - 22.0 * water(normalize(origin() - eye.xyz)).g, 0.0, 1.0));
    // Lamps keep their colour: in that of the water a red one would be black.
    c = mix(c, paint.rgb, 0.7 * clamp(1.0 - paint.a, 0.0, 1.0));
    paint = vec4(seenFromAbove(saturated(c)), colour.a);
    coords = vec4(body.xy * 0.11 + body.z * 0.05, place.xz * 0.035 + eye.w * vec2(0.010, 0.006));
    facing = vec3(up, 1.0 - far, 0.0);
    // All of its corners ask for its middle, so that none is left behind.
    if (isUnderSurface(origin())) place = eye.xyz;
}
#endif

// Spots on their skin, and the net of light on their backs.
vec4 look() {
    float skin = texture(noise, coords.xy).r + 0.5 * texture(noise, coords.xy * 3.1).b - 0.75;
    float light = texture(caustics, coords.zw).r * facing.x * facing.x * sunlight.w;
    return vec4(paint.rgb * (1.0 + facing.y * (0.55 * skin + 0.6 * light - 0.1)), paint.a);
}
