// Lines and trails: soft at both edges. What is SOFT is light, brightest in its middle.
vec4 look() {
    float edge = min(coords.y, 1.0 - coords.y) * 2.0;
#ifdef SOFT
    edge *= edge;
#elif defined(FRAGMENT)
    edge = smoothstep(0.0, max(0.3, fwidth(edge) * 1.5), edge);
#endif
    return paint * colour * edge;
}
