// A body that keeps its secret: a dark shape with a lit edge. Both pictures are laid on from the side.
uniform vec4 _Shade = vec4(0.03, 0.09, 0.20, 1.0);
#ifdef HINTED
uniform sampler2D _Diffuse;         // its true pattern, of which a trace shows
#endif
#if defined(MASKED) && defined(FRAGMENT)
uniform sampler2D _AlphaMaskTex;    // where this is clear, there is no body
#endif
vec4 look() {
    vec2 at = vec2(body.x, -body.y) * 0.5 + 0.5;
#if defined(MASKED) && defined(FRAGMENT)
    if (texture(_AlphaMaskTex, at).a < 0.5) discard;
#endif
    vec3 dark = _Shade.rgb * colour.rgb;
#ifdef HINTED
    dark *= 0.4 + 1.2 * dot(texture(_Diffuse, at).rgb, vec3(0.30, 0.59, 0.11));
#endif
    float edge = 1.0 - max(dot(normalize(facing), normalize(eye.xyz - place)), 0.0);
    return vec4(saturated(dark + vec3(0.10, 0.28, 0.45) * edge * edge), colour.a);
}
