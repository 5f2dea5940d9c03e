// The surface of the sea near the plane of play, from below and from above. Green of a corner says how far it heaves.
uniform sampler2D _MainTex;      // its pattern now, and the one into which it changes
uniform sampler2D _NextTex;
uniform float _BlendValue;
uniform vec4 _MainTex_ST = vec4(1.0, 1.0, 0.0, 0.0);

#ifdef VERTEX
#define MOVES
void move() {
    float t = eye.w;
    float a = place.x * 0.55 + t * 1.1 + place.z * 0.35, b = place.x * 0.23 - t * 0.7 + place.z * 0.6 + paint.r * 1.5;
    place.y += paint.g * (sin(a) * 0.10 + sin(b) * 0.14);
    facing = normalize(vec3(-cos(a) * 0.055 - cos(b) * 0.032, 1.0, -cos(a) * 0.035 - cos(b) * 0.084));
}
#endif

vec4 look() {
    vec3 way = normalize(place - eye.xyz), n = normalize(facing);
    vec2 at = coords.xy * _MainTex_ST.xy + _MainTex_ST.zw;
    vec3 pattern = texture(_MainTex, at).rgb;
#ifdef TURNING
    pattern = mix(pattern, texture(_NextTex, at).rgb, _BlendValue);
#endif
#ifdef SUBMERGED
    float ripple = texture(caustics, place.xz * vec2(0.06, 0.09) + n.xz * 0.3 + eye.w * 0.014).r;
#else
    // Crests lie along the horizon and end somewhere; a net would look like light on the sea's floor.
    vec2 swell = texture(noise, place.xz * vec2(0.035, 0.15) + n.xz * 0.25 + eye.w * vec2(0.006, 0.014)).rb;
    float ripple = smoothstep(0.70, 1.0, 1.0 - abs(swell.x - 0.5) * 3.0) * (0.35 + swell.y);
#endif
    // Nothing hangs over the camera: in front of the plane of play the surface is as clear as glass.
    float near = smoothstep(0.02, 0.9, place.z);
#ifdef SUBMERGED
    // From below: a bright ceiling that fades with the distance.
    vec3 c = mix(fogColour.rgb * 1.08, skyLow.rgb, 0.5) + sunlight.rgb * ripple * 0.3 * sunlight.w;
    float a = (0.12 + 0.40 * ripple) * exp(-max(place.z, 0.0) * 0.07) * near;
#else
    float slant = 1.0 - abs(dot(way, n));
    // Half water and half red sky would be mud: only the crests take the sky's colour.
    float sky = slant * slant * slant * 0.55 * mix(1.0, smoothstep(0.25, 0.80, ripple), road.w);
    vec3 c = mix(waterAhead.rgb * mix(vec3(0.72, 0.84, 0.89), vec3(0.86, 0.80, 0.98), road.w), skyLow.rgb, sky) + sunlight.rgb * (ripple * 0.22 * sunlight.w);
    pattern = mix(pattern, vec3(dot(pattern, vec3(0.33))), road.w * 0.7);
    // It ends 36 m away, where the open sea behind it must already be seen.
    float a = (0.62 + 0.30 * slant) * near * (1.0 - smoothstep(12.0, 35.0, place.z));
    c = c * pattern + glitterRoad(way, ripple * 1.25);
    pattern = vec3(1.0);
#endif
    return vec4(saturated(c * pattern * colour.rgb), a * colour.a);
}
