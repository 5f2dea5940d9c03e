// Unlit: particles, lines, pictures in the world.
uniform sampler2D _MainTex;
uniform vec4 _MainTex_ST = vec4(1.0, 1.0, 0.0, 0.0);

#ifdef VERTEX
#define MOVES
void move() {
    coords.xy = coords.xy * _MainTex_ST.xy + _MainTex_ST.zw;
    paint *= colour;
}
#endif

vec4 look() {
    vec4 c = texture(_MainTex, coords.xy) * paint;
#ifdef LIGHT
    return vec4(saturated(tinted(c.rgb)) * (1.4 * c.a), 1.0);
#else
    return vec4(saturated(tinted(c.rgb)), c.a);
#endif
}
