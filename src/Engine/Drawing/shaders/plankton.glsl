// Specks and bubbles that stand in one mesh of quads and are moved here. Red of a corner: 0 a speck, 1 a bubble;
// green and blue are its own random numbers. Picture coordinates count from the lower edge.
uniform sampler2D _MainTex;
uniform float _Height = 40.0;    // how far bubbles rise before they begin again
uniform float _Surface = 5.0;    // nothing is seen nearer than this to the surface

#ifdef VERTEX
#define MOVES
void move() {
    float t = eye.w, own = paint.g * 40.0 + paint.b * 13.0;
    if (paint.r > 0.5) {
        float risen = mod(t * (0.5 + paint.g) + paint.b * _Height, _Height);
        place += vec3(sin(t * 1.7 + own) * 0.25, risen, 0.0);
    } else {
        place += vec3(sin(t * 0.13 + own) * 1.3, cos(t * 0.17 + own * 1.7) * 0.8, sin(t * 0.11 + own * 0.7) * 0.6);
    }
    // By night they shine by themselves.
    colour.rgb = mix(vec3(0.45, 1.25, 1.15), colour.rgb, sunlight.w);
    paint.a = clamp((fogRange.z - _Surface - place.y) * 0.5, 0.0, 1.0) * (paint.r > 0.5 ? 0.8 : 0.35 + 0.35 * sin(t * 0.9 + own));
}
#endif

vec4 look() {
    vec4 t = texture(_MainTex, vec2(coords.x, 1.0 - coords.y));
    return vec4(saturated(t.rgb * colour.rgb), t.a * paint.a * colour.a);
}
