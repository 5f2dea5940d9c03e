// The surface of the sea, from below and from above.
vec4 look() {
    vec3 n = normalize(facing), toEye = normalize(eye.xyz - place);
    float edge = 1.0 - abs(dot(n, toEye));
    vec3 c = mix(fogColour.rgb, skyLow.rgb, edge * 0.5) + net(place.xzy * 2.0) * 0.3;
    return vec4(saturated(fogged(c)), colour.a * 0.7);
}
