// The cut face of the land. Second coordinate of a corner: how far inside the edge it lies; first one: 0 where that edge is level
// ground, 1 where it is a wall or a ceiling.
#include fog
uniform sampler2D stones;
uniform vec3 _Sand = vec3(0.90, 0.79, 0.56);
uniform vec3 _Rock = vec3(0.42, 0.42, 0.56);
uniform vec3 _Moss = vec3(0.36, 0.60, 0.44);

vec4 look() {
    float fall = coords.y;
    vec2 p = place.xy;
    vec4 wide = texture(noise, p * 0.021);
    // Stones lie in layers that rise and sink; each has its own tone, and light comes from above.
    vec2 q = vec2(p.x * 0.060, -p.y * 0.102) + (wide.rg - 0.5) * 0.13;
#ifdef ICE
    // Nothing grows on it. It lies in slanting layers, each as it froze, and has cracked into large pieces.
    vec4 stone = texture(stones, q * 0.42);
    float layer = p.y * 0.20 + p.x * 0.03 + 0.6 * sin(p.x * 0.07) + 1.6 * wide.r;
    float cloudy = fract(layer + 0.4 * sin(layer * 1.7));
    cloudy *= cloudy * smoothstep(1.0, 0.8, cloudy);
    float crack = smoothstep(0.09, 0.01, stone.r);
    stone = vec4(1.0, 0.3 + 0.4 * stone.g, 0.30 + 0.40 * cloudy + 0.35 * (wide.g - 0.5) + 0.35 * (stone.b - 0.5) + 0.45 * crack, 0.5);
#else
    vec4 stone = texture(stones, q);
#endif
    float gap = smoothstep(0.02 + 0.06 * wide.b, 0.11 + 0.08 * wide.b, stone.r);
    vec3 c = _Rock * (0.62 + 0.50 * stone.g) * mix(vec3(1.0), vec3(1.24, 1.02, 0.84), smoothstep(0.3, 0.9, fract(stone.g * 5.0)));
    c *= 0.55 + 0.75 * stone.b + 0.45 * (stone.a - 0.5);
    c += vec3(0.10, 0.14, 0.17) * smoothstep(0.62, 0.95, stone.b) * gap;
    c = mix(_Rock * 0.50, c, gap);
#ifndef ICE
    // Lichen in wide patches, or a large wall would be one dark plane.
    c *= mix(vec3(1.0), vec3(0.86, 1.62, 1.38), smoothstep(0.50, 0.66, wide.g) * gap);
    c *= mix(vec3(1.0), vec3(1.62, 1.08, 1.48), smoothstep(0.52, 0.68, wide.b) * gap);
#endif

    // Light reaches only the top; sand spills over the edge, and weed hangs from it.
    c *= mix(1.6, 1.0, smoothstep(0.0, 7.5, fall));
    c *= 1.0 + 0.85 * smoothstep(-45.0, -3.0, p.y - fogRange.z);
    float blades = abs(sin(p.x * 5.3 + wide.r * 9.0)) * 0.6 + abs(sin(p.x * 8.9 + 1.0)) * 0.4;
    // On beaches the sand is deep and nothing grows below it; on walls there is only a thin crust.
    float level = 1.0 - coords.x, beach = smoothstep(-3.0, 0.5, p.y - fogRange.z) * level;
    float hang = fall - (0.50 * wide.g + 0.34 * blades) * mix(0.35, 1.0, level) - beach * (1.1 + 1.4 * wide.r);
    c *= 0.6 + 0.4 * smoothstep(0.1, 0.6, hang);
    c = mix(c, _Moss * (0.50 + 0.75 * blades) * max(1.25 - fall, 0.4), smoothstep(0.13, 0.09, hang) * (1.0 - beach));
    c = mix(c, _Sand * (1.12 - 0.5 * min(fall, 0.9)), smoothstep(-0.18, -0.21, hang) * level);

    float d = dot(normalize(facing), sun.xyz) * 0.5 + 0.5;
    c *= paint.rgb * colour.rgb * mix(shadelight.rgb, sunlight.rgb, d * d);
    c *= deepened(1.0);
#ifdef ICE
    // The water shines through.
    c = mix(c, fogColour.rgb * (0.5 + 0.6 * stone.b), 0.55);
#endif
#ifdef TINT_ON
    c = tinted(c);
#endif
    return vec4(saturated(fogged(c)), colour.a);
}
