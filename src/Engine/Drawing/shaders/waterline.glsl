// The bright wavy line where air begins, and the sunlit water just below it.
#ifdef FRAGMENT
void main() {
    vec3 way = place - eye.xyz;
    vec3 p = eye.xyz - way * (eye.z / way.z);
    float wave = sin(p.x * 0.55 + eye.w * 1.1) * 0.10 + sin(p.x * 1.3 - eye.w * 1.7) * 0.05 + sin(p.x * 3.1 + eye.w * 2.3) * 0.02;
    float above = p.y - fogRange.z - wave;
    float pixel = -eye.z * upward.w / screen.y;
    float line = smoothstep(0.05 + pixel, 0.0, abs(above));
    float glow = above < 0.0 ? exp(above * 1.6) * 0.38 : exp(-above * 9.0) * 0.25;
    result = vec4(saturated(mix(skyLow.rgb, sunlight.rgb, 0.6) * (0.75 + 0.25 * sunlight.w)), max(line * 0.95, glow));
}
#endif
