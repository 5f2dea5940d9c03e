// The cut face of the land, which lies in the plane of play. Second coordinate of a corner: how far inside the edge it lies; first one: 0 where
// that edge is level ground, 1 where it is a wall or a ceiling.
#include fog
uniform sampler2D stones;
uniform vec3 _Sand = vec3(0.90, 0.79, 0.56);
uniform vec3 _Rock = vec3(0.42, 0.42, 0.56);
uniform vec3 _Moss = vec3(0.36, 0.60, 0.44);
uniform float _Blades = 1.0;        // how much what lies on the edge is parted into blades

#ifdef VERTEX
#define MOVES
// It fills much of the picture: whatever grows evenly between its corners is worked out there.
void move() {
    float d = dot(normalize(facing), sun.xyz) * 0.5 + 0.5;
    paint.rgb *= colour.rgb * mix(shadelight.rgb, sunlight.rgb, d * d) * deepened(1.0);
    // It frames the picture: where stone, water and light are all of one colour, it would outshine what swims before it.
    vec3 stone = _Rock * 0.7 + fogColour.rgb * 0.2, seen = paint.rgb * stone;
    float grey = dot(seen, vec3(0.30, 0.59, 0.11)), most = max(seen.r, max(seen.g, seen.b));
    float calm = min(1.0, 0.38 * most / max(most - grey, 0.001));
    paint.rgb = mix(vec3(grey), seen, calm) / stone * (0.8 + 0.2 * calm);
#ifdef ICE
    // In the golden light of a low sun it would be olive.
    paint.rgb = mix(paint.rgb, dot(paint.rgb, vec3(0.30, 0.59, 0.11)) * vec3(0.78, 1.02, 1.24), 0.85);
#endif
    // Light comes from above, and reaches only the top.
#ifdef ICE
    // Daylight shines through ice, most of all near its edge, where it is thin. By night that is left, or its underside would be a dark slab.
    coords.w = max(sunlight.w, 0.9) * (0.30 + 1.10 / (1.0 + 0.06 * coords.y * coords.y));
#else
    // Where the water is dark, more of its light is left on the stone, or that would be black.
    coords.w = 0.45 / (0.30 + 1.35 * fogColour.b);
#endif
    coords.z = (1.0 + 0.40 * smoothstep(-45.0, -3.0, place.y - fogRange.z)) * mix(1.4, 1.0, smoothstep(0.0, 7.5, coords.y));
}
#endif

vec4 look() {
    float fall = coords.y;
    vec2 p = place.xy;
    vec4 wide = textureLod(noise, p * 0.021, 0.0);
#ifdef ICE
    // Golden water would make it olive too.
    vec3 sea = mix(fogColour.rgb, dot(fogColour.rgb, vec3(0.30, 0.59, 0.11)) * vec3(0.62, 1.02, 1.36), 0.7);
    // Nothing grows on it. It lies in slanting layers, each as it froze, and has cracked into large pieces.
    vec4 stone = texture(stones, vec2(p.x * 0.060, -p.y * 0.084) + (wide.rg - 0.5) * 0.05);
    float layer = p.y * 0.20 + p.x * 0.03 + 0.6 * sin(p.x * 0.07) + 1.6 * wide.r;
    float cloudy = fract(layer + 0.4 * sin(layer * 1.7));
    cloudy *= cloudy * (1.0 - smoothstep(0.8, 1.0, cloudy));
    float light = 0.30 + 0.40 * cloudy + 0.35 * (wide.g - 0.5) + 0.6 * (stone.b - 0.5) + 0.55 * (1.0 - stone.r);
    vec3 c = _Rock * (0.85 + 0.3 * stone.g) * (0.55 + 0.75 * light) + vec3(0.10, 0.14, 0.17) * smoothstep(0.62, 0.95, light);
#else
    // In the light of rosy water it is violet: all of it pink, it would outshine the play.
    vec3 sea = mix(fogColour.rgb, dot(fogColour.rgb, vec3(0.30, 0.59, 0.11)) * vec3(0.92, 0.74, 1.32), clamp(3.0 * fogColour.r - 2.2 * fogColour.b, 0.0, 0.8));
    // It lies in beds that rise and sink: their upper edges catch the light, and below those it is dark.
    // Where it repeats, it lies further aside.
    vec4 stone = texture(stones, vec2(p.x * 0.080 + p.y * 0.014, -p.y * 0.112) + (wide.rg - 0.5) * 0.10);
    float high = fract(p.y * 0.16 + p.x * 0.013 + 0.9 * wide.a + 0.45 * wide.b + 0.12 * stone.g);
    float light = stone.b * (0.70 + 0.52 * high * high * (1.0 - smoothstep(0.95, 1.0, high)));
    // Its edges are sharp, however near one comes.
    float solid = clamp(2.6 * stone.r - 0.55, 0.0, 1.0);
    // Flakes have come off it, each with an edge, or for a small shark all of it would be a blur.
    float flakes = clamp(12.0 * stone.a - 5.9, 0.0, 1.0);
    vec3 c = _Rock * (0.92 + 0.50 * stone.g) * (0.22 + 1.50 * light) * (0.90 + 0.18 * flakes);
    // Planes that face the light end in a crisp edge.
    c *= 0.90 + 0.28 * clamp(10.0 * stone.b - 5.2, 0.0, 1.0);
    c *= mix(vec3(0.86, 0.99, 1.20), vec3(1.18, 0.97, 1.02), smoothstep(0.40, 0.70, stone.g));
    c *= mix(vec3(0.34, 0.31, 0.48), vec3(1.0), solid);
    // Lichen covers one stone and leaves out the next, so that each patch ends at an edge.
    float torn = 0.55 * stone.g + 0.04 * flakes - 0.28;
    c *= mix(vec3(1.0), vec3(0.78, 1.34, 1.28), clamp(16.0 * (wide.g + torn) - 8.6, 0.0, 1.0) * solid);
    float crimson = clamp(16.0 * (wide.b - torn) - 8.9, 0.0, 1.0) * solid;
    c *= mix(vec3(1.0), vec3(1.24, 0.92, 1.32), crimson);
    // Here and there crystal has grown in its cracks, which shines a little.
    c += mix(vec3(0.05, 0.75, 0.80), vec3(0.85, 0.25, 0.80), clamp(8.0 * wide.b - 3.5, 0.0, 1.0)) * ((1.0 - solid) * clamp(5.0 * wide.a - 2.4, 0.0, 1.0));
    c += sea * (solid * (0.04 + 0.24 * light));
#endif

    // Sand spills over the edge, and weed hangs from it.
    c *= coords.z;
    // Further inside nothing of that is left.
    if (fall < 4.5) {
        // It grows in tufts, long and short ones: an even row of blades would be a saw.
        float blades = 0.5 + _Blades * (0.3 * sin(p.x * 6.1 + wide.r * 23.0) + 0.2 * sin(p.x * 13.7 + wide.g * 31.0));
        float tufts = clamp(0.5 + 0.6 * sin(p.x * 0.9 + wide.b * 17.0) + 0.5 * sin(p.x * 2.3 + 2.0), 0.0, 1.0);
        // On beaches the sand is deep and nothing grows below it; on walls there is only a thin crust.
        float level = 1.0 - coords.x, beach = smoothstep(-3.0, 0.5, p.y - fogRange.z) * level;
#ifdef ICE
        // Frost lies on its rim, and breaks off with the pieces below it.
        blades = 0.2 + 0.6 * stone.b;
        tufts = 0.3 + 1.4 * wide.b * stone.g;
#endif
        float hang = fall - (0.16 * wide.g + (0.14 + 0.56 * blades) * tufts) * mix(0.35, 1.0, level) - beach * (1.1 + 1.4 * wide.r);
        c *= 0.6 + 0.4 * smoothstep(0.1, 0.6, hang);
        c = mix(c, _Moss * (0.80 + 1.40 * blades) * max(1.35 - 1.2 * fall, 0.4), (1.0 - smoothstep(0.09, 0.13, hang)) * (1.0 - beach));
        c = mix(c, _Sand * (1.12 - 0.5 * min(fall, 0.9)), (1.0 - smoothstep(-0.21, -0.18, hang)) * level);
    }
    c *= paint.rgb;
#ifndef ICE
    // Near the surface much light falls on it. White stone would have no planes.
    c *= min(1.45 / (0.75 + max(max(c.r, c.g), c.b)), 1.0);
#endif
#ifdef ICE
    // The water shines through.
    c = mix(c * vec3(0.66, 1.0, 1.3), sea * (0.34 + 0.95 * light), 0.55);
    // And so does daylight.
    c += vec3(0.04, 0.27, 0.42) * (coords.w * (0.25 + light));
#endif
#ifndef ICE
    // The water's own light comes even into its shade and by night, and lies on the upper edges of its beds: no stone is black.
    c += sea * (coords.w * (0.14 + 0.6 * solid * light) * (vec3(0.9) + vec3(0.35, -0.10, 0.05) * crimson));
#endif
#ifdef MELT
    c += vec3(1.0, 0.30, 0.06) * ((1.0 - solid) * smoothstep(0.35, 0.65, wide.b));
#endif
#ifdef TINT_ON
    c = tinted(c);
#endif
    return vec4(saturated(hazed(c)), colour.a);
}
