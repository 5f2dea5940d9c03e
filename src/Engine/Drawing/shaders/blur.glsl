// Smears the picture along a way.
#ifdef FRAGMENT
uniform sampler2D _MainTex;
uniform vec4 _Way;                                    // in shares of the picture
void main() {
    vec3 sum = vec3(0.0);
    for (int i = 0; i < 8; i++) sum += texture(_MainTex, coords.xy + _Way.xy * (float(i) / 7.0 - 0.5)).rgb;
    result = vec4(sum / 8.0, 1.0);
}
#endif
