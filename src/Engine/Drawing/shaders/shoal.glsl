// A great shoal behind the play, which turns in on itself and flashes where it does. Every fish is a few corners round its own middle; red of a
// corner is its place along the round, green its height in the shoal, blue how far out it swims, and alpha how dark it is: belly or back.
uniform vec4 _Size = vec4(9.0, 2.6, 5.0, 0.0);   // half of the room that it takes, and 1 for a stream: it is slender, and winds
uniform float _Drifts;   // 1 for jellyfish, which hang upright, shine and take their time

#ifdef VERTEX
#define MOVES
vec3 origin();
void move() {
    vec3 middle = origin();
    // Two that are seen side by side are at different points of their way, or one would be the copy of the other.
    float round = paint.r * 6.2832 + 0.1 * (middle.x + middle.y) + eye.w * (1.0 / _Size.x + 0.065 * _Size.w) * (1.0 - 0.8 * _Drifts);
    float wide = mix(0.45 + 0.55 * paint.b, 0.86 + 0.14 * paint.b, _Size.w);
    vec2 s = sin(vec2(round, round + 1.5708));
    float winds = 0.5 + _Size.w, turn = round * 2.0 + eye.w * 0.23;
    // They rise and sink with the way that they follow.
    vec3 heading = normalize(vec3(-s.x * _Size.x, 2.0 * winds * cos(turn) * _Size.y, s.y * _Size.z));
    // Seen from the front, or while it rises steeply, a fish would be a white scratch: it turns fast, and shows its flank before and after.
    heading = normalize(vec3(heading.x / (abs(heading.x) + 0.08), 0.5 * heading.yz));
    float high = (paint.g - 0.5) * (1.0 + 0.6 * s.y) * (1.0 - 0.45 * _Size.w) + winds * sin(turn);
    place += _Size.xyz * vec3(s.y * wide, high, s.x * wide) - body;
    bool isHidden = isUnderSurface(place);
    place += mix(heading * body.x + vec3(0.0, body.y - 0.1 * sin(eye.w * 1.7 + paint.b * 6.0), 0.0), body, _Drifts);

    vec3 c = water(normalize(place - eye.xyz));
    // Every place has a kind of its own: silver, teal or rose. Gold would be brown before blue, and before violet mud, and so is rose
    // before green. Their backs have the colour of the water, so that they are no food for the eye, and their bellies are pale.
    float kind = fract(middle.x * 0.0137 + middle.y * 0.071);
    float teal = kind < 0.7 ? 1.0 : clamp(1.5 + 12.0 * (c.g - c.b), 0.0, 1.0);
    vec3 own = kind < 0.4 ? vec3(0.60, 0.96, 1.0) : mix(vec3(1.0, 0.64, 0.90), vec3(0.34, 1.0, 0.88), teal);
    own = mix(own, vec3(0.94, 1.0, 1.0), 0.5 * max(1.0 - 3.0 * paint.a, 0.0));
    // Golden jellyfish would be coins.
    vec3 lantern = kind < 0.4 ? vec3(0.25, 0.95, 1.0) : kind < 0.7 ? vec3(0.76, 0.52, 1.0) : vec3(1.0, 0.46, 0.82);
    own = mix(own, lantern, _Drifts);
    // One after the other they turn their flanks to the light. Where none comes they have some of their own.
    float flash = max(sin(round * 3.0 + paint.g * 2.0 - eye.w * 0.9), 0.0);
    float day = (1.0 - _Drifts) * sunlight.w * clamp(1.4 + 0.011 * (place.y - fogRange.z), 0.0, 1.0);
    own *= mix(0.80 + 0.2 * _Drifts, 0.35 + 0.75 * max(c.g, c.b), day);
    // How much of their own colour they have, how much more while they flash, and how bright that is. Jellyfish shine, but bright fish would
    // be taken for food.
    vec3 shine = mix(vec3(0.34, 0.16, 0.15), vec3(0.72, 0.20, 0.30), _Drifts);
    c = mix(mix(c, own, shine.x + shine.y * flash), c * vec3(0.48, 0.70, 0.92) + 0.18 * own, paint.a);
    if (isHidden) place = eye.xyz;
    paint = vec4(saturated(c + (shine.z * flash * flash * flash) * sunlight.rgb * (0.4 + 0.6 * sunlight.w)), colour.a);
}
#endif

vec4 look() { return paint; }
