// Endless water behind everything: its colour, the surface from below (RIPPLES), hills in the haze (HILLS), shafts of light.
// Backdrop.cs knows in which rows of the picture the first two are seen. The noise is so soft that its finest level will do at any distance.
#ifdef FRAGMENT
uniform float _Ground = -1000.0;   // height at which the hills stand; far below: no hills
uniform float _Towers;             // how much is seen of the distant rocks, which stand over deep ground alone
uniform float _Abyss;              // how far the eye has come into the dark

// The crest of a row of hills: waves that are nearly sines, for less.
float ridge(float x) {
    vec4 at = fract(x * vec4(0.0068, 0.0170, 0.0414, 0.1130) + vec4(0.0, 0.27, 0.64, 0.0)) * 2.0 - 1.0;
    return dot(at * (abs(at) - 1.0), vec4(2.0, 1.2, 0.52, 0.16));
}

// Towers of rock that rise from the deep in the distance: how much is seen of one, and how much light falls there.
vec2 tower(vec2 p, float apart) {
    float cell = floor(p.x / apart), dice = fract(cell * 0.618034), h = fract(dice * dice * 43.7), h2 = fract(h * 57.3);
    float top = fogRange.z - 16.0 - 46.0 * h2, under = top - p.y;
    float crag = textureLod(noise, vec2(p.x * 0.009 + h, p.y * 0.011), 0.0).r * 13.0 + textureLod(noise, p * 0.035, 0.0).g * 4.0;
    float wide = 4.0 + 9.0 * h + max(under, 0.0) * 0.10 + crag - 8.0;
    float across = p.x - (cell + 0.35 + 0.3 * h2) * apart, aside = abs(across);
    // Some of them are gates. Edges so soft need no finer curve than a line.
    float arch = step(0.76, h), square = aside * aside;
    wide += arch * 9.0;
    // Their opening is round above and goes down to the ground, or it would look like a stain.
    float high = min(under - 23.0 + crag * 0.5, 0.0) * (0.5 + 0.3 * h2), girth = 0.46 * wide;
    float roof = under - 1.2 * aside - 3.5 + crag * 0.5;
    // It leaves so much of the roof above it everywhere, or the crown would hang loose between two needles.
    float gate = 1.0 - arch * clamp(min((girth * girth - square - high * high) * 0.15, roof - 8.0), 0.0, 1.0);
    float shape = gate * clamp(0.5 * (wide - aside) + 0.5, 0.0, 1.0) * clamp(roof, 0.0, 1.0);
    // A crooked ridge runs down from their tips between the side that is lit and the other; their feet are lost in the water. Neither side ends in
    // a line, or the dark one would be a shadow by itself.
    float light = clamp(0.5 - 0.09 * (across + 1.6 * (crag - 8.5)), 0.0, 1.0) * clamp(1.1 - 0.012 * under, 0.0, 1.0);
    return h < 0.25 ? vec2(0.0) : vec2(shape * clamp(1.15 - 0.013 * under, 0.25, 1.0), light);
}

// Hills are lit along their crest, and mist lies at their feet, before which the next ones stand out. Below: how far under the crest.
vec3 hill(vec3 c, vec3 hazy, vec3 tone, float below) {
    float crest = clamp(1.0 - 0.35 * below, 0.0, 1.0);
    return mix(c, hazy * (tone + (1.06 - tone) * (crest * crest)), clamp(below + 0.5, 0.0, 1.0) * clamp(0.90 - 0.035 * below, 0.25, 1.0));
}

void main() {
    vec3 way = normalize(place - eye.xyz);
    vec3 open = openWater(way), c = open;

#ifdef RIPPLES
    float below = fogRange.z - eye.y;
    if (way.y > 0.0 && below > 0.0) {
        vec3 p = eye.xyz + way * (below / way.y);
        float ripple = texture(caustics, p.xz * vec2(0.028, 0.05) + eye.w * 0.012).r + texture(noise, p.xz * 0.013 - eye.w * 0.006).g * 0.7;
        float near = exp(-max(p.z, 0.0) * 0.035);
        c += (skyLow.rgb * 0.6 + 0.1) * near * ripple * (0.06 + 0.20 * sunlight.w);
    }
#endif

    // Shadows in golden water would be olive.
    vec3 hazy = open * mix(vec3(1.0), vec3(1.2, 0.83, 1.05), waterAhead.w);
    // The points of three planes that lie behind the pixel.
    vec2 slope = way.xy / way.z;
    vec2 far = eye.xy + slope * (130.0 - eye.z), middle = eye.xy + slope * (85.0 - eye.z), near = eye.xy + slope * (50.0 - eye.z);
#ifdef TOWERS
    vec2 rock = tower(far + vec2(17.0, -6.0), 88.0);
    c = mix(c, hazy * mix(vec3(0.80, 0.88, 0.93), vec3(0.90, 0.95, 0.97), rock.y), rock.x * _Towers * 0.85);
    rock = tower(middle + vec2(400.0, 14.0), 119.0);
    c = mix(c, hazy * mix(vec3(0.66, 0.78, 0.87), vec3(0.80, 0.89, 0.94), rock.y), rock.x * _Towers * 0.85);
#endif
#ifdef HILLS
    c = hill(c, hazy, vec3(0.80, 0.87, 0.91), _Ground + ridge(far.x * 0.7) * 13.0 + 9.0 - far.y);
    c = hill(c, hazy, vec3(0.62, 0.74, 0.82), _Ground + ridge(middle.x + 70.0) * 9.0 + 3.0 - middle.y);
    c = hill(c, hazy, vec3(0.45, 0.60, 0.72), _Ground + ridge(near.x * 1.3 + 190.0) * 6.0 - 2.5 - near.y);
#endif

    c += beams(middle, near);
#ifdef ABYSS
    // Where no sun arrives, faint violet clouds keep the dark from being empty.
    float haze = textureLod(noise, middle * vec2(0.0055, 0.0080) + eye.w * 0.001, 0.0).a;
    c += vec3(0.040, 0.030, 0.105) * haze * haze * haze * _Abyss;
#endif
    result = vec4(saturated(c) + grain(), 1.0);
}
#endif
