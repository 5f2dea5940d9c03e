// The bright wavy line where air begins, and the lit water just below it.
#ifdef FRAGMENT
void main() {
    vec3 way = place - eye.xyz;
    vec3 p = eye.xyz - way * (eye.z / way.z);
    float wave = sin(p.x * 0.55 + eye.w * 1.1) * 0.10 + sin(p.x * 1.3 - eye.w * 1.7) * 0.05 + sin(p.x * 3.1 + eye.w * 2.3) * 0.02;
    float level = p.y - fogRange.z, above = level - wave;
    float pixel = abs(eye.z) * upward.w / screen.y;
    float line = 1.0 - smoothstep(0.0, 0.05 + pixel, abs(above));
    float glow = above < 0.0 ? exp(above * 1.6) * 0.38 : exp(-above * 9.0) * 0.25;
    // By night it is the water that shines. A pale line would be grey, and cut the picture in two.
    vec3 c = mix(fogColour.rgb * 1.3 + 0.08, mix(skyLow.rgb, sunlight.rgb, 0.6) * (0.75 + 0.25 * sunlight.w), min(sunlight.w * 1.6, 1.0));
    float seen = max(line * min(0.25 + sunlight.w, 0.95), glow);
#ifdef SUBMERGED
    // The backdrops meet at a straight edge: crests are filled with water, troughs with sky.
    float fill = step(level * above, 0.0);
    c = mix(c, mix(above < 0.0 ? openWater(normalize(way)) : skyLow.rgb, c, seen), fill);
    seen = max(seen, fill);
#endif
    result = vec4(saturated(c), seen);
}
#endif
