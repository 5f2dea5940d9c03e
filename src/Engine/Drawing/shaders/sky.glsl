// Air above the sea: sky, soft clouds, stars, islands on the horizon, and the water's surface towards it.
#ifdef FRAGMENT
uniform sampler2D heaps;

float star(vec2 p) {
    vec2 cell = floor(p), inside = fract(p) - 0.5;
    float h = fract(sin(dot(cell, vec2(127.1, 311.7))) * 43758.5453);
    vec2 shift = (vec2(fract(h * 91.7), fract(h * 37.3)) - 0.5) * 0.7;
    return h > 0.80 ? (1.0 - smoothstep(0.0, 0.10, length(inside - shift))) * (0.5 + 0.5 * sin(eye.w * 2.0 + h * 80.0)) * (h - 0.80) * 5.0 : 0.0;
}

// Boats that sail along the horizon: a hull, a large sail and a small one. Against a low sun they are in their own shade.
// When the seconds begin anew, 520 have passed, and the first ones come again.
vec3 withSails(vec3 c, vec2 far, vec3 shade) {
    float lane = far.x / 82.0 + eye.w * (520.0 / 71000.0), dice = fract(sin(mod(floor(lane), 520.0) * 127.1) * 43758.5453);
    if (dice < 0.45) return c;
    float size = 0.8 + 0.5 * dice, x = ((fract(lane) - 0.5) * 82.0 + (dice - 0.72) * 110.0) / size, y = far.y / size;
    float hull = (1.0 - smoothstep(-0.2, 0.2, abs(x) - 2.6 - 0.7 * y)) * (1.0 - smoothstep(-0.2, 0.2, y - 1.3));
    float cloth = x > 0.0 ? x - 0.44 * (9.5 - y) : -x - 0.32 * (7.5 - y);
    float sail = (1.0 - smoothstep(-0.2, 0.2, cloth)) * smoothstep(0.1, 0.3, abs(x + 0.1)) * smoothstep(1.7, 2.1, y);
    c = mix(c, mix(skyLow.rgb, shade, 0.8) * 0.8, hull * screen.w);
    c = mix(c, mix(cloudColour.rgb, shade, 0.45 * road.w) * (x > 0.0 ? 1.05 : 0.9), 0.95 * sail * screen.w);
    // By night a lantern hangs at the mast.
    float away = x * x + (y - 2.6) * (y - 2.6), dark = clamp(2.0 * skyLow.w - 0.8, 0.0, 1.0) * screen.w;
    return c + vec3(1.0, 0.66, 0.28) * (dark * (exp(-2.5 * away) + 0.55 * exp(-0.16 * away)));
}

// Gulls over them, in loose flocks of which 1,300 pass: two wings that beat, one pair in each cell.
vec3 withGulls(vec3 c, vec2 far, vec3 shade) {
    vec2 p = vec2(mod(far.x + eye.w * (156000.0 / 71000.0), 156000.0), far.y);
    if (fract(sin(floor(p.x / 120.0) * 311.7) * 43758.5453) < 0.55) return c;
    vec2 cell = floor(p / vec2(15.0, 11.0));
    float dice = fract(sin(dot(cell, vec2(127.1, 269.5))) * 43758.5453);
    if (dice < 0.74) return c;
    vec2 q = (fract(p / vec2(15.0, 11.0)) - 0.5) * vec2(15.0, 11.0) + (vec2(fract(dice * 91.7), fract(dice * 37.3)) - 0.5) * vec2(9.0, 6.0);
    float out1 = abs(q.x) / (1.6 + 0.9 * fract(dice * 17.0)), beat = 0.6 + 0.5 * sin(eye.w * 5.0 + dice * 90.0);
    float wing = abs(q.y - out1 * (1.6 - out1) * beat) - 0.24 * (1.1 - out1);
    return mix(c, mix(skyLow.rgb, shade, 0.8) * 0.75, (1.0 - smoothstep(-0.10, 0.10, wing)) * step(out1, 1.1) * screen.w * (1.0 - skyLow.w));
}

// Two rows of islands on the horizon, one behind the other; by night their windows are lit. From under water the horizon would lie
// behind the edge of the waves: there they stand on that edge, like all that floats (see CrowdView). From the air they stand on the horizon,
// however high a leap goes.
vec3 withIslands(vec3 c, vec3 way) {
    vec2 slope = way.xy / way.z;
    float rise = clamp((fogRange.z - eye.y) / max(-eye.z, 0.01), 0.0, 1.0);
    vec2 far = eye.xy + slope * (260.0 - eye.z) - vec2(0.0, max(fogRange.z, eye.y) + 260.0 * rise);
    if (far.y > 56.0) return c;
    // Blue haze before a red sky would be grey, or olive; before stars islands are dark.
    vec3 shade = mix(fogColour.rgb * 0.7, skyTop.rgb * vec3(0.95, 0.75, 0.85), min(max(road.w * 1.6, skyLow.w * 1.4), 1.0));
    if (far.y > 34.0) return withGulls(c, far, shade);
    float peaks = textureLod(noise, vec2(far.x * 0.012, 0.7), 0.0).g * 5.0 - 2.0;
    float high = (textureLod(noise, vec2(far.x * 0.0011 + 0.43, 0.63), 0.0).r - 0.50) * 95.0 + peaks;
    c = mix(c, mix(skyLow.rgb, shade, 0.24), (1.0 - smoothstep(-0.6, 0.6, far.y - high)) * step(0.0, high));
    high = (textureLod(noise, vec2(far.x * 0.0017, 0.21), 0.0).r - 0.54) * 70.0 + peaks * 1.4;
    float land = (1.0 - smoothstep(-0.6, 0.6, far.y - high)) * step(0.0, high);
    c = mix(c, mix(skyLow.rgb, shade, 0.5), land);
    // Half lit in a half dark sky they would be brown specks, and where no boats sail nobody lives.
    if (skyLow.w * screen.w > 0.55) {
        vec2 p = far * vec2(0.20, 0.34), cell = floor(p);
        float dice = fract(sin(dot(cell, vec2(127.1, 311.7))) * 43758.5453);
        vec2 inside = fract(p) - 0.5 - 0.5 * (vec2(fract(dice * 91.7), fract(dice * 37.3)) - 0.5);
        float lit = land * step(0.60 + 0.08 * cell.y, dice) * min(skyLow.w * 6.0 - 3.3, 1.0);
        c = mix(c, vec3(1.0, 0.72, 0.30), lit * exp(-26.0 * dot(inside, inside)));
    }
    return far.y < 13.0 ? withSails(c, far, shade) : far.y > 19.0 ? withGulls(c, far, shade) : c;
}

void main() {
    vec3 way = normalize(place - eye.xyz);
    float up = way.y;
    vec3 c = mix(skyLow.rgb, skyTop.rgb, smoothstep(-0.02, 0.42, up));

    float glow = max(dot(way, sun.xyz), 0.0);
    c += sunlight.rgb * (pow(glow, 12.0) * 0.25 + smoothstep(0.9992, 0.9996, glow)) * sunlight.w;
    float band = 0.0;
    // Half lit in a half dark sky they would be brown specks, and where no boats sail nobody lives.
    if (skyLow.w * screen.w > 0.55) {
        // They are crowded along a band that runs aslant across the sky.
        float aside = up - 0.55 * way.x - 0.20;
        band = (skyLow.w - 0.4) * exp(-34.0 * aside * aside);
        c += ((skyLow.w - 0.4) * 2.6 + 4.0 * band) * star(way.xy * 90.0 + way.zz * 7.0) * smoothstep(0.0, 0.12, up);
    }

    float silver = 0.0, free = 1.0;
    if (lamp.z > 0.0) {
        // A low sun or the moon, which has seas, and a soft ring of light.
        vec2 disc = (way.xy / way.z - lamp.xy) * mix(21.0, 26.0, lamp.w);
        float far = length(disc), seas = texture(noise, disc * 0.11 + 0.3).g;
        c += mix(vec3(0.55, 0.34, 0.14), vec3(0.24, 0.32, 0.46), lamp.w) * (exp(-far * mix(0.43, 0.75, lamp.w)) * lamp.z);
        // No cloud lies over it, and those beside it shine.
        free = mix(1.0, smoothstep(1.1, 2.6, far), min(lamp.z * 3.0, 1.0));
        silver = lamp.z * lamp.w * exp(-0.22 * far);
        c = mix(c, mix(vec3(1.5, 1.3, 0.85), vec3(1.0, 0.98, 0.88) * (0.80 + 0.3 * seas), lamp.w), (1.0 - smoothstep(0.96, 1.06, far)) * lamp.z);
    }

    // The camera slowly passes under the clouds. Thin veils hang above them.
    vec2 p = vec2(way.x + eye.x * 0.0008 + eye.w / 710.0, up);
    float veil = texture(noise, p * vec2(0.55, 2.6)).r;
    c += vec3(0.20, 0.26, 0.62) * (band * clamp(2.4 * veil - 0.6, 0.0, 1.0));
    c = mix(c, cloudColour.rgb, 0.55 * smoothstep(0.52, 0.95, veil) * smoothstep(0.02, 0.25, up));
    vec4 heap = texture(heaps, vec2(p.x * 0.55, 1.0 - min(up / 0.45, 1.0)));
    // What turns away from the light has the colour of the sky round it, and far ones are lost in its haze.
    vec3 cloud = mix(mix(mix(skyTop.rgb, skyLow.rgb, 0.6), cloudColour.rgb, 0.32), cloudColour.rgb * (1.0 + 0.35 * skyLow.w + 1.1 * silver), heap.r);
    // At the rim of a cloud green fades out, so that nothing is left of those that this sky does not have.
    float cover = heap.a * smoothstep(0.9, 1.0, heap.g + skyTop.w + 0.25) * free;
    c = mix(c, mix(skyLow.rgb, cloud, min(0.35 + 3.5 * up, 1.0)), cover * smoothstep(0.0, 0.05, up));

#ifdef SUBMERGED
    c = withIslands(c, way);
#else
    if (up < 0.0) c = seaFromAbove(way);
    else c = withIslands(c, way);
#endif
    result = vec4(saturated(c), 1.0);
}
#endif
