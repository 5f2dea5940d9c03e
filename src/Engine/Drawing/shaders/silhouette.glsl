// A body that keeps its secret: a dark shape with a lit edge.
uniform vec4 _Shade = vec4(0.03, 0.09, 0.20, 1.0);
vec4 look() {
    float edge = 1.0 - max(dot(normalize(facing), normalize(eye.xyz - place)), 0.0);
    return vec4(saturated(_Shade.rgb * colour.rgb + vec3(0.10, 0.28, 0.45) * edge * edge), colour.a);
}
