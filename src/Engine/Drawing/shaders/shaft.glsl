// A beam of light in the water, across the picture coordinates of a quad: it ends at whole numbers. Red of a corner sets when it flickers.
// From above one sees them through the cut face of the water, but not through the surface behind it.
float seen() {
#ifdef SUBMERGED
    return 1.0;
#else
    float above = eye.y - fogRange.z;
    if (above <= 0.0 || place.y >= eye.y) return 1.0;
    float crossing = mix(eye.z, place.z, above / (eye.y - place.y));
    return 1.0 - smoothstep(-0.5, 1.5, crossing);
#endif
}

#ifdef VERTEX
#define MOVES
// Beams cover much of the picture, so whatever is the same in a whole one is worked out at its corners.
void move() {
    float flicker = 0.62 + 0.38 * sin(eye.w * 0.7 + paint.r * 31.0) * sin(eye.w * 0.43 + paint.r * 17.0);
    colour *= vec4(fogColour.rgb * 0.4 + sunlight.rgb * 0.5, 0.30 * flicker * sun.w * sunlight.w);
    extra.y = paint.r * 6.4 + eye.w * 0.048;
}
#endif
// Nearly a sine, for less.
float wave(float turns) {
    float at = fract(turns) * 2.0 - 1.0;
    return 4.0 * at * (abs(at) - 1.0);
}

vec4 look() {
    float across1 = fract(coords.x), middle = across1 * (1.0 - across1) * 4.0, down = 1.0 - coords.y;
    float streaks = 1.0 + 0.35 * wave(coords.x * 1.75 + extra.y);
    float strength = middle * middle * down * min(coords.y * 12.0, 1.0) * streaks * max(paint.a, paint.b);
    return vec4(colour.rgb, strength * seen() * colour.a);
}
