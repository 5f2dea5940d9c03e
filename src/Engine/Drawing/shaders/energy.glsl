// Fire, beams and waves in three flat colours. Alpha of a corner is its heat, which noise and running bands stir; red is its opacity.
uniform vec4 _Flow = vec4(1.0, 1.0, 0.0, 0.0);    // repeats of the noise along both coordinates, and their drift in a second
uniform float _Ragged = 0.0;                      // how much the noise stirs
uniform vec4 _Bands = vec4(0.0);                  // bands along both coordinates, how many pass in a second, how deep they cut
uniform vec4 _Edge = vec4(1.0);                   // the colours from cool to hot
uniform vec4 _Middle = vec4(1.0);
uniform vec4 _Core = vec4(1.0);
#ifdef BEHIND
uniform float _Behind;
#endif

#ifdef FLAMES
uniform vec4 _Tongues;     // how many lick on a unit of the way and across, how many pass in a second, and how far they lean

#ifdef VERTEX
#define MOVES
float drawnOut();
// A longer shape gets more tongues, not longer ones.
void move() { coords.x *= drawnOut(); }
#endif

// Tongues that lie side by side: each runs out into a point, and between two of them it is round. From -1 to 1.
float tongue(float at) { return 1.0 - 2.0 * abs(sin(3.1416 * at)); }
#endif

vec4 look() {
#ifdef FLAMES
    float at = dot(coords.xy, _Tongues.xy) + paint.a * _Tongues.w - eye.w * _Tongues.z;
    float tall = 0.85 + 0.35 * sin(0.42 * coords.x + 18.8496 * coords.y - 6.0 * eye.w);
    float stir = tall * (0.62 * tongue(at) + 0.38 * tongue(2.0 * at + 0.3 + 1.3 * eye.w));
    // Neither the hot heart nor the rim of the shape is stirred, so that no flame is cut off.
    float heat = paint.a + 4.0 * paint.a * (1.0 - paint.a) * stir * _Ragged;
#else
    float stir = texture(noise, coords.xy * _Flow.xy - eye.w * _Flow.zw).r * 2.0 - 1.0;
    float band = 0.5 - 0.5 * cos(6.2832 * (dot(coords.xy, _Bands.xy) - eye.w * _Bands.z));
    float heat = paint.a * (1.0 - band * _Bands.w) * (1.0 + stir * _Ragged);
#endif
    vec4 c = mix(mix(_Edge, _Middle, smoothstep(0.36, 0.48, heat)), _Core, smoothstep(0.68, 0.80, heat));
    float seen = smoothstep(0.08, 0.22, heat) * paint.r * colour.r * colour.a;
#ifdef ROUND
    // Light without a skin: where it turns away from us there is ever less of it.
    seen *= smoothstep(0.05, 0.75, abs(dot(normalize(facing), normalize(eye.xyz - place))));
#endif
    // It is light: a dark colour makes it faint.
    return vec4(c.rgb, c.a * seen);
}
