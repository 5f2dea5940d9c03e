float fogHere() { return clamp((dot(place - eye.xyz, ahead.xyz) - fogRange.x) * fogRange.y, 0.0, 1.0); }

// Play reads first: what stands behind it steps back at once, long before the fog would take it.
float behindPlay() { return screen.z * smoothstep(0.5, 7.0, place.z); }

// What the water takes from a body on the way to the eye. SUBMERGED: that eye is below the surface.
vec3 fogged(vec3 c) {
    vec3 way = place - eye.xyz;
    float f = fogHere();
    // In the air things fade into haze instead.
    float air = clamp((place.y - fogRange.z) * 0.7, 0.0, 1.0);
    // Water takes away the other colours long before it hides a thing: sand turns turquoise afar, not grey.
    vec3 tone = fogColour.rgb / max(max(fogColour.r, fogColour.g), max(fogColour.b, 0.01));
    c = mix(c, (0.05 + 1.24 * tone) * dot(c, vec3(0.30, 0.59, 0.11)), clamp(f * 1.7 - 0.2, 0.0, 0.52) * (1.0 - air));
    float behind = behindPlay() * (1.0 - air);
    c = mix(c, mix(water(normalize(way)), skyLow.rgb, air), f + (1.0 - f) * behind);
#ifdef SUBMERGED
    return c;
#else
    // Rare looks are not told apart below the surface.
    if (eye.y < fogRange.z) return c;
    // From above one sees only what lies before the cut through the water, or in the shallows right behind it.
    float depth = fogRange.z - place.y;
    if (depth <= 0.0) return c;
    float entry = eye.z + way.z * (fogRange.z - eye.y) / way.y;
    // What reaches up behind the cut dissolves into the water, or the line would saw it off.
    c = mix(c, water(normalize(way)), 0.9 * smoothstep(-12.0, 0.0, entry) * smoothstep(2.0, 10.0, place.z));
    return mix(c, seaFromAbove(normalize(way)), smoothstep(0.0, 5.0, entry) * smoothstep(0.0, 2.5, depth));
#endif
}
