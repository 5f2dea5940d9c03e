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

vec4 look() {
    float stir = texture(noise, coords.xy * _Flow.xy - eye.w * _Flow.zw).r * 2.0 - 1.0;
    float band = 0.5 - 0.5 * cos(6.2832 * (dot(coords.xy, _Bands.xy) - eye.w * _Bands.z));
    float heat = paint.a * (1.0 - band * _Bands.w) * (1.0 + stir * _Ragged);
    vec4 c = mix(mix(_Edge, _Middle, smoothstep(0.36, 0.48, heat)), _Core, smoothstep(0.68, 0.80, heat));
    float seen = smoothstep(0.08, 0.22, heat) * paint.r * colour.r * colour.a;
#ifdef ROUND
    // Light without a skin: where it turns away from us there is ever less of it.
    seen *= smoothstep(0.05, 0.75, abs(dot(normalize(facing), normalize(eye.xyz - place))));
#endif
    // It is light: a dark colour makes it faint.
    return vec4(c.rgb, c.a * seen);
}
