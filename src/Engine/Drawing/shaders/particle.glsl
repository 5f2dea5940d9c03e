// Particles: alpha is multiplied into the corner colours, so covering and glowing ones mix in one call.
#ifdef FRAGMENT
uniform sampler2D _MainTex;
void main() {
    vec4 t = texture(_MainTex, coords.xy);
    result = vec4(saturated(t.rgb * paint.rgb), paint.a) * t.a * colour.a;
    result.rgb *= colour.rgb;
}
#endif
