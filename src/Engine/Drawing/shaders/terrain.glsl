// Open ground: rippled sand with pebbles, bare rock where it is steep. Alpha of a corner: how much sun comes there; its third
// coordinate: how much of it is lost in the water behind it, and the fourth how much of the next hall of a cave is seen there instead, or, below 0,
// how much the pattern of its stone would be drawn out.
#include fog
LINK vec4 haze;      // the water or air before it; w: how much of it they hide
LINK vec3 patches;   // many metres wide, so that corners are close enough to tell them apart
#ifdef STEEP
LINK float rise;      // above the ground at its foot
#else
LINK float plain;     // how little of the pattern is left
#endif
#ifndef FROST
LINK float coat;     // how much encrusts bare rock here
#endif
#ifdef HALLS
LINK float hall;     // how much one looks through it into the next hall of a cave
#endif
uniform sampler2D stones;
uniform vec3 _Sand = vec3(0.90, 0.79, 0.56);
uniform vec3 _Rock = vec3(0.36, 0.37, 0.48);
uniform vec3 _Sunny = vec3(1.07, 1.0, 0.84);
uniform vec3 _Patches = vec3(0.80, 0.88, 0.92);   // what shows through the sand here and there
uniform vec4 _Stones = vec4(1.0);   // how many of them lie side by side, and one above the other
uniform float _Slides = 0.0;        // how much more level ground must be for sand to stay on it
#ifdef FROST
uniform vec4 _Coasts = vec4(0.0, -1.0, 1.0, 0.0);   // snow slides only there: the middle between them, how far from it they begin, and how fast
#endif
uniform float _Weed = 1.0;          // whether it grows where rock leaves the water
uniform float _Dusk = 0.0;          // how much sand below the sea takes its hue when no sun shines
uniform float _Quiet = 0.68;        // how much of a wall behind the play the shade of the water hides
uniform float _Afloat = 0.0;        // whether it rises with the surface for an eye below that
uniform vec4 _Coat = vec4(-9.0);    // sponges and algae that encrust bare rock; w: how much there is of them
uniform vec3 _Thick = vec3(0.0);    // those of another hue; on pillars where they are thick
uniform vec3 _Left = vec3(0.0);     // light from the upper left and from the right, where the deep has its own
uniform vec3 _Right = vec3(0.0);

#ifdef HALLS
vec3 hueOfWater() { return waterAhead.rgb / max(max(waterAhead.r, waterAhead.g), max(waterAhead.b, 0.01)); }
#endif

#ifdef VERTEX
#define MOVES
#define DRIFTED
vec3 posed();
// Ground fills much of the picture: whatever is the same or grows evenly between its corners is worked out there.
void move() {
    paint.rgb *= colour.rgb * deepened(0.9);
    // Yellow sand in blue light would be grey.
    vec3 seen = paint.rgb * _Sand;
    paint.rgb = max(mix(vec3(dot(seen, vec3(0.30, 0.59, 0.11))), seen, 1.4), 0.0) / _Sand;
    extra.yz = _Stones.xy;
    float lost = coords.z;
#ifdef STEEP
    rise = bare();
#else
    plain = max(-0.9 * coords.w, 0.0);
    paint.rgb *= 0.45 + 0.55 * clamp(risen(), 0.0, 1.0);
#endif
#ifdef HALLS
    hall = max(coords.w, 0.0);
#endif
    coords.z = overWater(_Afloat);
    // Land and pillars say where a corner lies on their surface; on anything else the pattern is laid aslant, so that no side is drawn out.
    if (coords.y == 0.0) coords.xy = vec2(place.x * 0.8 + place.z, place.y * 1.4 - place.z * 0.9);
    else coords.xy = coords.xy * posed().xy + vec2(0.0, 1.4 * posed().z);
    patches = textureLod(noise, (place.xz + place.y * vec2(-0.5, 0.7)) * 0.017, 3.0).rgb;
    float air = clamp(coords.z * 0.7, 0.0, 1.0);
    haze = vec4(veil(air), veiled(air));
    if (lost > 0.0) {
        // Without the beams in the water behind it, what is lost would still be a shadow before them.
        vec3 way = place - eye.xyz;
        vec2 slope = way.xy / way.z;
        vec3 behind = openWater(normalize(way)) + beams(eye.xy + slope * (85.0 - eye.z), eye.xy + slope * (50.0 - eye.z));
#ifdef HALLS
        // It has a light of its own, and more of that here and there.
        vec2 lamp = 0.5 + 0.5 * cos((eye.xy + slope * (95.0 - eye.z)) * vec2(0.085, 0.125));
        behind += hueOfWater() * ((0.05 + 0.24 * lamp.x * lamp.y) * hall * (1.0 - min(max(behind.g, max(behind.r, behind.b)), 1.0)));
#endif
        haze = mix(haze, vec4(behind, 1.0), lost * (1.0 - air));
    }
    coords.w = paled(air);
    vec3 n = normalize(facing);
#ifndef FROST
    // It lives in colonies, and in caves there are more of them: all else there is blue.
    coat = 3.0 * _Coat.w + 4.8 * patches.r - 0.54 * paint.a - 4.6;
#ifdef STEEP
    // On a pillar it settles where light falls.
    coat += 0.75 * n.y;
#endif
    // None of it lives in the air, nor where the tide leaves it dry.
    coat -= 3.0 * clamp(0.4 * coords.z + 1.4, 0.0, 1.0);
#endif
    float d = dot(n, sun.xyz) * 0.5 + 0.5, left = max(dot(n, vec3(-0.90, 0.38, -0.21)), 0.0), right = max(dot(n, vec3(0.98, 0.0, -0.20)), 0.0);
    // That of the deep lies in pools: all over a slope it would be one plane.
    float pool = 1.6 + 0.9 * smoothstep(0.35, 0.65, patches.b);
    body = mix(shadelight.rgb, sunlight.rgb, d * d) + pool * (_Left * (left * left) + _Right * (right * right * right));
    // The underside of an island has the light of the water below it, or it would be a dark slab. Ice is bright enough with less, and pale at its rim.
#ifdef FROST
    body += (fogColour.rgb + vec3(0.30, 0.90, 0.60)) * (paint.a * clamp(-0.3 * n.y, 0.0, 0.3));
#else
    body += fogColour.rgb * (paint.a * clamp(-0.7 * n.y, 0.0, 0.6));
#endif
#ifndef FROST
    // In blue or red light yellow sand would be mud: it has the hue of the water instead, and light lies on it in pools. Beaches stay yellow.
    float dusk = _Dusk * min(2.0 - 2.0 * sunlight.w, 1.0) * smoothstep(0.40, 0.70, n.y) * clamp(-0.14 * coords.z, 0.0, 1.0);
    // Where no light comes at all it has none of its own.
    dusk *= min(16.0 * paint.a, 1.0);
    float bright = smoothstep(0.45, 0.62, patches.g);
    vec3 hue = mix(waterAhead.rgb / max(max(waterAhead.r, waterAhead.g), waterAhead.b), vec3(0.45, 0.95, 0.95), 0.15 + 0.35 * bright);
    vec3 moonlit = hue * dot(body, vec3(0.30, 0.59, 0.11)) * (0.85 + 0.42 * bright);
    paint.rgb = mix(paint.rgb, moonlit / max(body, 0.01), dusk);
#endif
    // A wall right behind the play is a quiet backdrop: it lies in the shade of the water, and beams fall through that.
    float quiet = _Quiet * (1.0 - smoothstep(0.40, 0.80, n.y)) * clamp(-0.1 * coords.z - 0.3, 0.0, 1.0) * (1.0 - smoothstep(26.0, 50.0, place.z));
    float beam = smoothstep(0.48, 0.72, textureLod(noise, vec2((place.x + 0.5 * place.y) * 0.013, 0.004 * eye.w), 0.0).b);
    vec3 shade = haze.rgb * mix(vec3(0.44, 0.48, 0.56), vec3(1.15, 1.35, 1.28), beam);
    quiet *= 1.0 - 0.30 * beam;
#ifdef STEEP
    // Pillars are what one looks at.
    quiet *= 0.45;
    // Those in the second row stand in the haze, or both rows would run together.
    haze.w += (1.0 - haze.w) * 0.45 * smoothstep(28.0, 48.0, place.z) * clamp(-0.1 * coords.z - 0.3, 0.0, 1.0);
    // Where no sun comes, the haze behind the first row lights its edges: all of one blue, a pillar would be a hole in the water.
    body += waterAhead.rgb * (1.6 * smoothstep(0.45, 1.0, 1.0 - abs(n.z)) * clamp(-0.012 * coords.z - 0.5, 0.0, 1.0) * (1.0 - smoothstep(26.0, 46.0, place.z)));
#endif
#ifndef FROST
    coat -= 1.2 * quiet;
#endif
    // Where no sun comes a floor is lighter than the walls, or one could not tell where it ends.
    body *= 1.0 + 0.35 * smoothstep(0.50, 0.80, n.y) * (1.0 - paint.a) * clamp(-0.1 * coords.z - 0.3, 0.0, 1.0);
    body = mix(body, dot(body, vec3(0.30, 0.59, 0.11)) * vec3(0.80, 1.02, 1.15), 0.8 * quiet);
    float both = 1.0 - (1.0 - haze.w) * (1.0 - quiet);
    haze = vec4(mix(haze.rgb, shade, quiet * (1.0 - haze.w) / max(both, 0.001)), both);
    // From afar the net of light would be nothing but a flicker: there its mean brightness is left. Down a steep slope it would be drawn
    // out to streaks.
    float near = clamp(1.3 - place.z * 0.016, 0.0, 1.0);
    body += sunlight.rgb * ((1.0 - near) * 0.2 * paint.a * sunlight.w);
    facing = vec3(0.72 * paint.a * near * smoothstep(0.30, 0.85, n.y) * caught(n.y), n.y, near * sunlight.w);
}
#endif

#ifdef HALLS
// What one sees through the haze of a hall: rock far behind it, with bays and pillars that have no edge, for the water has taken that.
vec3 nextHall(vec3 c) {
    vec3 way = place - eye.xyz;
    vec2 at = eye.xy + way.xy / way.z * (62.0 - eye.z);
    vec4 broad = textureLod(noise, at * vec2(0.0088, 0.0037) + 0.0012 * at.yx, 2.0);
    // Its planes still catch some light.
    vec4 stone = textureLod(stones, at * 0.028 + 0.25 * broad.gb, 1.5);
    float bay = smoothstep(0.25, 0.75, broad.r);
    return c * (mix(vec3(0.46, 0.53, 0.64), vec3(1.05, 1.08, 1.10), bay) * (0.80 + 0.36 * stone.b + 0.10 * stone.g)) + hueOfWater() * (0.02 * stone.b);
}
#endif

vec4 look() {
    vec4 mist = haze;
#ifdef HALLS
    if (hall > 0.0) mist.rgb = mix(mist.rgb, nextHall(mist.rgb), hall);
    // Of the wall itself nothing is left there.
    if (hall > 0.99) return vec4(saturated(seenFromAbove(mist.rgb)), colour.a);
#endif
    float up = facing.y;
    // Where the picture repeats it is drawn out another way.
    vec4 stone = texture(stones, coords.xy * 0.055 * extra.yz + (patches.rg - 0.5) * 0.3);
#ifndef STEEP
    stone = mix(stone, vec4(0.6, 0.5, 0.5, 0.48), plain);
#endif
#ifdef STEEP
    // A dusting on ledges.
    vec3 c = _Sand * _Patches * (0.9 + 0.2 * stone.a);
#else
#ifdef FROST
    // Snow lies in banks, each by itself: it rises slowly to an edge that catches the light, and behind that there is a blue hollow.
    // On a slope they lie one above the other, or a single one would cover it.
    float row = place.z * 0.055 + place.x * 0.012 + place.y * 0.06 + patches.r * 1.6 + 0.28 * sin(place.x * 0.11 + place.z * 0.03) + 0.012 * stone.b;
    float bank = fract(row);
    // On a steep one they would be stripes.
    float calm = smoothstep(0.62, 0.84, up), whole = calm * (0.5 + 0.5 * sin(place.x * 0.085 + 2.4 * row));
    bank = mix(0.45, min(bank * bank, 7.0 * (1.0 - bank)), whole);
    vec3 c = _Sand * (mix(vec3(0.34, 0.46, 0.92), vec3(1.75, 1.5, 1.26), bank) + 0.16 * (stone.a - 0.5));
#else
    // Ripples run across the slope and lose themselves in patches; their sunny sides are lighter, most of all in low light.
    float ripple = sin(place.z * 2.6 + place.x * 0.9 + patches.r * 9.0) * clamp(3.5 * patches.g - 1.25, 0.0, 1.0);
    vec3 c = _Sand * (0.94 + (0.20 - 0.13 * sunlight.w) * ripple + 0.16 * (stone.a - 0.5));
#endif
#ifdef FROST
    float stained = 0.25 * calm;
#else
    const float stained = 0.6;
#endif
    c = mix(c, _Sand * _Patches, smoothstep(0.5, 0.8, patches.r + 0.3 * (stone.b - 0.5)) * stained);
    c = mix(c, vec3(1.0, 0.97, 0.88) * (0.8 + 0.4 * stone.g), clamp(30.0 * stone.a - 22.0, 0.0, 1.0) * 0.8);
#endif
    // Where no sun comes nothing but stone is left of a floor. Its edge towards the sand is broken.
    float slides = _Slides;
#ifdef FROST
    slides *= clamp((abs(place.x - _Coasts.x) - _Coasts.y) * _Coasts.z, 0.0, 1.0);
#endif
    float level = smoothstep(0.40, 0.68, up - slides + 0.3 * (stone.b - 0.5)) * clamp(2.0 * paint.a + patches.b - 1.1, 0.0, 1.0);
    // Rock lies in beds, thick and thin ones: some end in a ledge that catches the light, and below that it is dark.
    float height = place.y * 0.19 * extra.z + 2.6 * patches.r + 0.16 * stone.g, high = fract(height);
    float ledge = clamp(3.4 - 4.0 * abs(up), 0.0, 1.0) * abs(2.0 * fract(floor(height) * 0.309 + 0.6 * patches.b) - 1.0);
    // Both ends of a bed are as light as the next one there, or a ragged line would part them.
    float bed = 1.0 + ledge * (1.3 * high * high - 0.5) * min(12.0 * min(high, 1.0 - high), 1.0);
    vec3 rock = _Rock * vec3(1.0, 1.1, 1.03);
    // Cracks gape in some places only, or one would find the same ones every few metres. Flakes have come off it, each with an edge.
    rock *= (1.0 - clamp(5.0 * patches.r - 2.1, 0.0, 0.55) * (1.0 - min(2.0 * stone.r, 1.0))) * (0.90 + 0.24 * clamp(9.0 * stone.a - 4.3, 0.0, 1.0));
#ifdef STEEP
    rock *= bed * (0.34 + 1.34 * stone.b) * (0.84 + 0.36 * stone.g);
#else
    // Behind the play the water takes much of its relief.
    rock *= bed * (0.32 + 1.36 * stone.b) * (0.80 + 0.42 * stone.g);
#endif
    // Planes that face the light end in a crisp edge.
    rock *= 0.90 + 0.24 * clamp(10.0 * stone.b - 5.2, 0.0, 1.0);
#ifdef FROST
    // Ice is blue where it is thick, violet in old patches and white in its cracks. Snow breaks off with a sharp edge.
    rock = _Rock * mix(vec3(1.0), vec3(1.12, 0.92, 1.05), smoothstep(0.48, 0.58, patches.g)) * (bed * (0.40 + 1.10 * stone.b));
    rock += vec3(0.22, 0.32, 0.32) * clamp(1.3 - 2.4 * stone.r, 0.0, 1.0);
    level = clamp(3.0 * level, 0.0, 1.0);
#endif
#ifndef DEEP
    // Where it leaves the water it is wet, and up to the height of the tide it bears a fringe of weed.
    float dry = coords.z - 0.7 * patches.b - 0.5 * stone.g, blades = stone.a + stone.b;
    rock *= 1.0 - 0.45 * _Weed * clamp(3.5 - 3.2 * dry, 0.0, 1.0) * clamp(1.5 + 0.5 * dry, 0.0, 1.0);
    rock = mix(rock, vec3(0.46, 0.60, 0.20) * blades, 0.9 * _Weed * clamp(2.5 - 10.0 * dry, 0.0, 1.0) * clamp(3.0 * (dry + blades), 0.0, 1.0));
#endif
    vec3 base = mix(rock, c, level) * paint.rgb;
#ifdef DEEP
    vec3 ground = base * body;
#else
    vec3 ground = base * (body + sunlight.rgb * (net(place) * facing.x));
#endif
    ground *= mix(vec3(1.0), _Sunny, level * facing.z);
#ifndef FROST
    // It sits on blocks that stand out, and has their light, but blue light doesn't make it blue.
#ifdef STEEP
    float grown = clamp(1.8 * stone.g + 1.5 * stone.b + coat + level, 0.0, 1.0);
    vec3 hue = mix(_Coat.rgb, _Thick, grown);
#else
    // Each colony has one hue and bare stone round it: all alike they would run together to one loud wall.
    vec2 colony = coords.xy * 0.16 + patches.gb * 3.0, cell = floor(colony), away = colony - cell - 0.5;
    float kind = fract(dot(cell, vec2(0.382, 0.618)));
    float grown = clamp(1.8 * stone.g + 1.5 * stone.b + coat + 0.9 - 14.0 * dot(away, away), 0.0, 1.0) * (1.0 - level);
    vec3 hue = kind < 0.36 ? _Coat.rgb : kind < 0.68 ? _Thick : vec3(0.10, 0.74, 0.72);
#endif
    // In full daylight it would be spilt paint.
    float loud = 1.7 - 0.9 * clamp(1.4 + 0.05 * coords.z, 0.0, 1.0);
    ground = mix(ground, hue * (0.07 + loud * dot(ground, vec3(0.30, 0.59, 0.11))), 0.8 * grown);
#endif
#ifndef SUBMERGED
    // Surf where it leaves the water, or it would end there like a cut sheet.
    float above = place.y - fogRange.z;
    if (abs(above) < 1.0) {
        float surf = abs(above - 0.05 - 0.15 * sin(eye.w * 1.3 + place.x * 0.35 + patches.g * 12.0)) - 0.3 * stone.a;
        // Foam is whiter than the light it is seen by. In the colour of a red sky it would be a gap in the shore.
        vec3 foam = sunlight.rgb * 0.55 + skyLow.rgb * 0.45;
        ground = mix(ground, mix(foam, vec3(max(foam.r, foam.b)), 0.7), (1.0 - smoothstep(-0.1, 0.12, surf)) * 0.7);
    }
#endif
#ifdef MELT
    // It shines where rock gapes, here and there more than elsewhere.
    ground += vec3(1.0, 0.30, 0.06) * (clamp(1.7 - 2.4 * stone.r, 0.0, 1.0) * (1.0 - 0.8 * level) * smoothstep(0.3, 0.6, patches.b));
#endif
#ifdef TINT_ON
    ground = tinted(ground);
#endif
    vec3 seen = saturated(seenFromAbove(hazed(ground, coords.w, mist)));
#ifdef FROST
    // Where several lights fall on ice at once it stays blue: white patches would be holes. In the air snow may be white.
    // That of a low sun would burn out in patches: there it keeps its hue.
    float inAir = clamp(place.y - fogRange.z + 1.0, 0.0, 1.0), most = max(max(seen.r, seen.g), max(seen.b, 0.9));
    seen = min(seen * mix(1.0, 0.2 + 0.72 / most, inAir * min(road.w * 2.0, 1.0)), 0.12 * seen + vec3(0.60, 0.84, 1.0) + inAir);
#endif
#ifdef STEEP
    seen *= atFoot(stone.b, rise);
#endif
    return vec4(seen, colour.a);
}
