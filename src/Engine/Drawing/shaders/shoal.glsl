// A great shoal in the distance, which turns in on itself and flashes silver where it does. Every fish is a few corners round its own middle;
// red of a corner is its place along the round, green its height in the shoal, and blue how far out it swims.
uniform vec4 _Size = vec4(9.0, 2.6, 5.0, 0.0);   // half of the room that it takes, and 1 for a stream: it is slender, and winds

#ifdef VERTEX
#define MOVES
void move() {
    float round = paint.r * 6.2832 + eye.w * 0.11, wide = mix(0.45 + 0.55 * paint.b, 0.86 + 0.14 * paint.b, _Size.w);
    vec2 s = sin(vec2(round, round + 1.5708));
    vec3 heading = normalize(vec3(-s.x * _Size.x, 0.0, s.y * _Size.z));
    float high = (paint.g - 0.5) * (1.0 + 0.6 * s.y) * (1.0 - 0.45 * _Size.w) + (0.5 + _Size.w) * sin(round * 2.0 + eye.w * 0.23);
    place += _Size.xyz * vec3(s.y * wide, high, s.x * wide) + heading * body.x - vec3(body.x, 0.1 * sin(eye.w * 1.7 + paint.b * 6.0), 0.0);
    // One after the other they turn their flanks to the light. The others are hardly more than a shade in the water.
    float flash = max(sin(round * 3.0 + paint.g * 2.0 - eye.w * 0.9), 0.0);
    vec3 c = water(normalize(place - eye.xyz)) * vec3(0.70, 0.80, 0.87);
    paint = vec4(saturated(c + (0.30 + 0.35 * sunlight.rgb) * (flash * flash * (0.4 + 0.6 * sunlight.w))), colour.a);
}
#endif

vec4 look() { return paint; }
