// The cut face of the sea floor. Second coordinate of a corner: how far below the upper edge it lies.
uniform vec3 _Sand = vec3(0.90, 0.79, 0.56);
uniform vec3 _Rock = vec3(0.31, 0.32, 0.45);
uniform vec3 _Moss = vec3(0.36, 0.60, 0.44);

vec4 look() {
    float fall = coords.y;
    vec2 p = place.xy;
    vec4 wide = texture(noise, p * 0.021), close = texture(noise, p * vec2(0.085, 0.13));
    float above = texture(noise, p * vec2(0.085, 0.13) + vec2(-0.006, 0.016)).g;
    float crack = texture(caustics, p * vec2(0.052, 0.085) + wide.rg * 0.10).r;

    // Layers of three tones that bend with the large noise; stones in them, parted by dark cracks.
    float layer = p.y * 0.62 + wide.r * 3.4 + sin(p.x * 0.12) * 0.8;
    vec3 c = _Rock * (0.72 + 0.44 * fract(floor(layer) * 0.37) + 0.12 * smoothstep(0.75, 1.0, fract(layer)));
    c = mix(c, c * vec3(1.25, 1.03, 0.86), smoothstep(0.45, 0.70, wide.g));
    c *= (1.0 - 0.50 * smoothstep(0.24, 0.60, crack)) * (1.0 + (close.g - above) * 3.6);

    // Light reaches only the top; sand spills over the edge, and weed hangs from it.
    c *= mix(1.9, 0.60, smoothstep(0.0, 6.0, fall));
    float blades = abs(sin(p.x * 5.3 + close.r * 3.0)) * 0.6 + abs(sin(p.x * 8.9 + 1.0)) * 0.4;
    float hang = fall - 0.50 * wide.g - 0.34 * blades;
    c = mix(c, _Moss * (0.50 + 0.75 * blades) * (1.25 - fall), smoothstep(0.16, 0.08, hang));
    c = mix(c, _Sand * (1.12 - 0.5 * fall), smoothstep(-0.16, -0.22, hang));

    float d = dot(normalize(facing), sun.xyz) * 0.5 + 0.5;
    c *= paint.rgb * colour.rgb * mix(shadelight.rgb, sunlight.rgb, d * d);
    return vec4(saturated(fogged(tinted(c))), colour.a);
}
