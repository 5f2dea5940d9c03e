// Endless water behind everything: its colour, the surface from below (RIPPLES), hills in the haze (HILLS), shafts of light.
// Backdrop.cs knows in which rows of the picture the first two are seen. The noise is so soft that its finest level will do at any distance.
#ifdef FRAGMENT
uniform float _Ground = -1000.0;   // height at which the hills stand; far below: no hills
uniform float _Towers;             // how much is seen of the distant rocks, which stand over deep ground alone
uniform float _Abyss;              // how far the eye has come into the dark

// The point of the plane at this depth that lies behind the pixel.
vec3 behind(vec3 way, float z) { return eye.xyz + way * ((z - eye.z) / way.z); }

float ridge(float x) { return sin(x * 0.043) * 0.5 + sin(x * 0.107 + 1.7) * 0.3 + sin(x * 0.26 + 4.0) * 0.13 + sin(x * 0.71) * 0.04; }

// Towers of rock that rise from the deep in the distance: 1 inside of one.
float tower(vec2 p, float apart) {
    float cell = floor(p.x / apart), h = fract(sin(cell * 91.7) * 4375.85), h2 = fract(h * 57.3);
    float top = fogRange.z - 16.0 - 46.0 * h2, under = top - p.y;
    float crag = textureLod(noise, vec2(p.x * 0.009 + h, p.y * 0.011), 0.0).r * 13.0 + textureLod(noise, p * 0.035, 0.0).g * 4.0;
    float wide = 4.0 + 9.0 * h + max(under, 0.0) * 0.10 + crag - 8.0;
    float aside = abs(p.x - (cell + 0.35 + 0.3 * h2) * apart);
    // Some of them are gates. Edges so soft need no finer curve than a line.
    float arch = step(0.76, h), square = aside * aside;
    wide += arch * 9.0;
    // Their opening is round above and goes down to the ground, or it would look like a stain.
    float high = min(under - 23.0 + crag * 0.5, 0.0) * (0.5 + 0.3 * h2), girth = 0.46 * wide;
    float gate = 1.0 - arch * clamp((girth * girth - square - high * high) * 0.15, 0.0, 1.0);
    return h < 0.25 ? 0.0 : gate * clamp(wide - aside + 0.4, 0.0, 1.0) * clamp(under - square * 0.05 - 4.5 + crag * 0.5, 0.0, 1.0);
}

void main() {
    vec3 way = normalize(place - eye.xyz);
    vec3 c = water(way);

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
    vec3 hazy = water(way) * mix(vec3(1.0), vec3(1.2, 0.83, 1.05), waterAhead.w);
    vec3 far = behind(way, 130.0), middle = behind(way, 85.0), near = behind(way, 50.0);
#ifdef TOWERS
    c = mix(c, hazy * vec3(0.86, 0.93, 0.97), tower(far.xy + vec2(17.0, -6.0), 88.0) * _Towers * 0.85);
    c = mix(c, hazy * vec3(0.73, 0.85, 0.94), tower(middle.xy + vec2(400.0, 14.0), 119.0) * _Towers * 0.85);
#endif
#ifdef HILLS
    c = mix(c, hazy * vec3(0.80, 0.87, 0.91), smoothstep(0.5, -0.5, far.y - _Ground - ridge(far.x * 0.7) * 13.0 - 9.0) * 0.75);
    c = mix(c, hazy * vec3(0.62, 0.74, 0.82), smoothstep(0.35, -0.35, middle.y - _Ground + 3.0 - ridge(middle.x + 70.0) * 9.0 - 6.0) * 0.75);
    c = mix(c, hazy * vec3(0.45, 0.60, 0.72), smoothstep(0.25, -0.25, near.y - _Ground + 6.0 - ridge(near.x * 1.3 + 190.0) * 6.0 - 3.5) * 0.7);
#endif

    // Beams lean away from the sun, all the way up to where the eye sees the surface.
    float deep = max(fogRange.z - middle.y, 0.0);
    float slant = middle.x + (middle.y - fogRange.z) * 0.45, slant2 = near.x + (near.y - fogRange.z) * 0.38;
    float light = textureLod(noise, vec2(slant * 0.0075, eye.w * 0.006), 0.0).b;
    float light2 = textureLod(noise, vec2(slant2 * 0.021 + 0.3, 0.5 - eye.w * 0.009), 0.0).b;
    light = smoothstep(0.50, 0.85, light) * 0.6 + smoothstep(0.5, 0.9, light2) * 0.5;
    c += sunlight.rgb * mix(vec3(0.45, 0.67, 0.69), vec3(1.3, 1.1, 0.2), waterAhead.w) * light * exp(-deep * 0.028) * sun.w * sunlight.w * 0.34;
#ifdef ABYSS
    // Where no sun arrives, faint violet clouds keep the dark from being empty.
    float haze = textureLod(noise, middle.xy * vec2(0.0055, 0.0080) + eye.w * 0.0011, 0.0).a;
    c += vec3(0.040, 0.030, 0.105) * haze * haze * haze * _Abyss;
#endif
    result = vec4(saturated(c) + grain(), 1.0);
}
#endif
