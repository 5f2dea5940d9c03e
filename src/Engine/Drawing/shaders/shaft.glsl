// A beam of light in the water, across the picture coordinates of a quad. Red of a corner sets when it flickers.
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
void move() { extra.y = 0.62 + 0.38 * sin(eye.w * 0.7 + paint.r * 31.0) * sin(eye.w * 0.43 + paint.r * 17.0); }
#endif
vec4 look() {
    float across1 = sin(coords.x * 3.1416), down = 1.0 - coords.y;
    float flicker = extra.y;
    float streaks = 1.0 + 0.35 * sin(coords.x * 11.0 + paint.r * 40.0 + eye.w * 0.3);
    float strength = across1 * across1 * down * min(coords.y * 12.0, 1.0) * flicker * streaks * max(paint.a, paint.b);
    return vec4((fogColour.rgb * 0.4 + sunlight.rgb * 0.5) * colour.rgb, strength * seen() * 0.30 * colour.a * sun.w * sunlight.w);
}
