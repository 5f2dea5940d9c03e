// Particles: alpha is multiplied into the corner colours, so covering and glowing ones mix in one call.
uniform sampler2D _MainTex;

vec4 look() {
    vec4 t = texture(_MainTex, coords.xy);
    return vec4(saturated(t.rgb * paint.rgb) * colour.rgb, paint.a) * t.a * colour.a;
}
