float fogHere() { return clamp((dot(place - eye.xyz, ahead.xyz) - fogRange.x) * fogRange.y, 0.0, 1.0); }

// Play reads first: what stands behind it steps back at once, long before the fog would take it.
float behindPlay() { return screen.z * smoothstep(0.5, 7.0, place.z); }

// Where it is in the air things fade into haze instead.
float airHere() { return clamp((place.y - fogRange.z) * 0.7, 0.0, 1.0); }

// How much of a body water and air hide on the straight way to the eye, and their colour.
float veiled(float air) { float f = fogHere(); return f + (1.0 - f) * behindPlay() * (1.0 - air); }
vec3 veil(float air) { return mix(water(normalize(place - eye.xyz)), skyLow.rgb, air); }

// How much of its own colours the water takes from a body, long before it hides it: what is grey turns to the water's hue, what is colourful
// stays so. Golden light would make one brown of sand, rock and weed.
float paled(float air) { return clamp(fogHere() * 2.2 - 0.2, 0.0, 0.9 - 0.7 * waterAhead.w) * (1.0 - air); }

// A body behind all of that.
vec3 hazed(vec3 c, float pale, vec4 haze) {
    vec3 tone = waterAhead.rgb / max(max(waterAhead.r, waterAhead.g), max(waterAhead.b, 0.01));
    return mix(max(c + (1.24 * tone - 0.95) * (dot(c, vec3(0.30, 0.59, 0.11)) * pale), 0.0), haze.rgb, haze.w);
}

vec3 hazed(vec3 c) {
    float air = airHere();
    return hazed(c, paled(air), vec4(veil(air), veiled(air)));
}

// Who looks down from the air sees only what lies before the cut through the water, or in the shallows right behind it.
vec3 seenFromAbove(vec3 c) {
#ifndef SUBMERGED
    float depth = fogRange.z - place.y;
    // Rare looks have one program for both sides of the surface (ShaderKind.IsOftenPlain).
    if (depth <= 0.0 || eye.y < fogRange.z) return c;
    vec3 way = place - eye.xyz;
    float entry = eye.z + way.z * (fogRange.z - eye.y) / way.y;
    way = normalize(way);
    // What reaches up behind the cut dissolves into the water, or the line would saw it off.
    c = mix(c, water(way), 0.9 * smoothstep(-12.0, 0.0, entry) * smoothstep(2.0, 10.0, place.z));
    c = mix(c, seaFromAbove(way), smoothstep(0.0, 5.0, entry) * smoothstep(0.0, 2.5, depth));
#endif
    return c;
}

// All of that, for what stands behind the plane of play.
vec3 fogged(vec3 c) { return seenFromAbove(hazed(c)); }

#ifdef VERTEX
float risen();
float bare();
vec3 soil();
float duskOnSoil();

// The ground in which a body stands, in its light. Below the surface sand has the hue of the water when the sun is gone.
vec3 litSoil() {
    vec3 c = soil() * deepened(0.9);
    float d = sun.y * 0.5 + 0.5;
    vec3 light = mix(shadelight.rgb, sunlight.rgb, d * d) + sunlight.rgb * (0.25 * sunlight.w);
    c = max(mix(vec3(dot(c, vec3(0.30, 0.59, 0.11))), c, 1.4), 0.0);
    vec3 hue = mix(waterAhead.rgb / max(max(waterAhead.r, waterAhead.g), waterAhead.b), vec3(0.45, 0.95, 0.95), 0.3);
    return mix(c * light, hue * dot(light, vec3(0.30, 0.59, 0.11)), duskOnSoil() * min(2.0 - 2.0 * sunlight.w, 1.0));
}

// The same as one sees it right below this corner. High above it nobody asks.
vec3 soilBelow() {
    float high = risen();
    if (high > 20.0) return vec3(0.0);
    vec3 corner = place;
    place.y -= high;
    vec3 c = saturated(fogged(litSoil()));
    place = corner;
    return c;
}
#endif
