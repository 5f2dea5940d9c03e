// Smears the picture along a way. Its middle, where one looks, stays sharp.
#ifdef FRAGMENT
uniform sampler2D _MainTex;
uniform vec4 _Way;                                    // in shares of the picture
void main() {
    vec2 p = (coords.xy - 0.5) * vec2(screen.x / screen.y, 1.0);
    vec2 way = _Way.xy * smoothstep(0.12, 0.5, length(p));
    vec3 sum = vec3(0.0);
    for (int i = 0; i < 8; i++) sum += texture(_MainTex, coords.xy + way * (float(i) / 7.0 - 0.5)).rgb;
    result = vec4(sum / 8.0, 1.0);
}
#endif
