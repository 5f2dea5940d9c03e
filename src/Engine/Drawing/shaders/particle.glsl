// Particles: alpha is multiplied into the corner colours, so covering and glowing ones mix in one call.
uniform sampler2D _MainTex;

#ifdef VERTEX
#define MOVES
// Smoke of the sea's far ground would be seen from the air as if it lay on the water.
void move() { if (place.z > 12.0 && place.y < fogRange.z + 3.0 && isUnderSurface(place)) paint = vec4(0.0); }
#endif

vec4 look() {
    vec4 t = texture(_MainTex, coords.xy);
    return vec4(saturated(t.rgb * paint.rgb) * colour.rgb, paint.a) * t.a * colour.a;
}
