// Blocks of stone or ice that can be broken, each from -1 to 1: planes with crisp edges, cracks, and moss on top. Cracks are drawn from how far each place
// is from the nearest one, so that their edges are sharp however near one comes.
#include fog
uniform sampler2D stones;
uniform sampler2D _MainTex;                        // that distance: 0.5 is the edge of a crack, and what is less lies inside it
uniform vec4 _MainTex_ST = vec4(0.5, 0.5, 0.5, 0.5);
uniform vec3 _Face = vec3(0.96, 0.79, 0.72);
uniform vec3 _Crack = vec3(0.35, 0.14, 0.20);
uniform vec3 _Moss = vec3(0.36, 0.66, 0.24);
uniform vec3 _Vein = vec3(0.0);                    // what shines in the cracks
uniform vec3 _StrongFace = vec3(0.42, 0.49, 0.75);  // all of that for a shark that cannot break them
uniform vec3 _StrongCrack = vec3(0.12, 0.14, 0.30);
uniform float _BlendValue = 0.0;                   // 1 for such a shark

#ifdef VERTEX
#define MOVES
void move() {
    coords.xy = vec2(body.x, -body.y) * _MainTex_ST.xy + _MainTex_ST.zw;
    // Aslant, or the sides would be drawn out to streaks. Each kind has its own part of the stone.
    coords.zw = (body.xy + body.z * vec2(0.7, 0.4)) * vec2(0.17, 0.15) + _MainTex_ST.zw * vec2(1.7, 2.3);
}
#endif

vec4 look() {
    vec3 n = normalize(facing);
    vec4 stone = texture(stones, coords.zw);
    float planes = clamp(10.0 * stone.b - 5.2, 0.0, 1.0), flakes = clamp(12.0 * stone.a - 5.9, 0.0, 1.0);
    float off = texture(_MainTex, coords.xy).r - 0.5 + 0.06 * (stone.a - 0.5);
#ifdef ICE
    // Light shines through it: no plane is dark, and only fine cracks are white.
    vec3 c = _Face * (0.5 + 0.5 * paint.rgb) * mix(vec3(0.50, 0.78, 0.96), vec3(1.02, 1.08, 1.08), clamp(1.3 * stone.b + 0.25 * planes - 0.15, 0.0, 1.0));
    off += 0.07;
#else
    vec3 c = mix(_Face, _StrongFace, _BlendValue) * colour.rgb * paint.rgb * ((0.76 + 0.50 * stone.b) * (0.92 + 0.14 * flakes) * (0.92 + 0.20 * planes));
    c *= mix(vec3(0.90, 0.98, 1.12), vec3(1.12, 0.99, 0.94), smoothstep(0.40, 0.70, stone.g));
#endif
    // It covers one plane and leaves out the next, so that it ends at an edge.
    float moss = clamp(14.0 * (body.y + 0.45 * stone.g + 0.25 * stone.b - 1.02), 0.0, 1.0);
    c = mix(c, _Moss * paint.rgb * (0.45 + 0.75 * stone.b + 0.15 * flakes), moss * (0.9 - 0.35 * _BlendValue));
#ifndef ICE
    c *= 0.70 + 0.30 * smoothstep(0.0, 0.12, off);
#endif
    float open = 1.0 - smoothstep(-0.01, 0.02, off);
    c = mix(c, mix(_Crack, _StrongCrack, _BlendValue), open);

    // By night it is seen as well, as all that concerns the play.
    c = max(lit(c, n, 0.8), c * (0.62 + 0.25 * n.y + 0.5 * screen.z));
    c += c * extra.x + _Vein * ((1.0 - _BlendValue) * (1.0 - smoothstep(-0.09, -0.05, off)));
#ifdef TINT_ON
    c = tinted(c);
#endif
    // Near the plane of play the water is clear.
    return vec4(mix(c, saturated(fogged(c)), clamp(place.z * 0.12, 0.0, 1.0)), colour.a);
}
