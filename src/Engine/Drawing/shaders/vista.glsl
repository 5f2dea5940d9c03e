// Banks and wrecks far behind open water: haze that has a shape. Their flanks are lost in it further down, and they stand as high as they were made,
// with their crest at 0. Where alpha of a corner is 0 a lamp shines.
uniform float _Foot = 46.0;    // so far below the crest nothing is left of them

#ifdef VERTEX
#define MOVES
#define FLAT
vec3 origin();
// They cover much of the picture, so all is worked out at their corners.
void move() {
    // Whoever swims deep below a crest would see that it hangs. What is not seen at all shrinks to nothing, and costs no pixels.
    float left = colour.a * smoothstep(-20.0, -6.0, eye.y - place.y + body.y);
    if (left <= 0.0) place = eye.xyz + ahead.xyz;
    vec3 way = place - eye.xyz, n = normalize(facing);
    left *= smoothstep(-_Foot, 0.0, body.y);
#ifndef SUBMERGED
    // From above one sees them through the cut face of the water alone.
    left *= 1.0 - smoothstep(-5.0, 0.0, eye.z + way.z * (fogRange.z - eye.y) / min(way.y, -0.001));
#endif
    // Shadows in golden water would be olive.
    vec3 hazy = openWater(normalize(way)) * mix(vec3(1.0), vec3(1.2, 0.83, 1.05), waterAhead.w);
    float light = dot(n, sun.xyz) * 0.5 + 0.5, far = clamp(place.z * 0.05 - 4.0, 0.0, 1.0);
    // Even a sunny crest is no brighter than the water behind it, or it would be a hole in the haze.
    light = clamp(light * light + 0.35 * max(n.y, 0.0), 0.0, 1.0);
    vec3 tone = mix(vec3(0.42, 0.58, 0.74), vec3(0.93, 0.97, 0.98), light) * mix(vec3(1.0), paint.rgb * 1.4, 0.42);
    // Its ledges are seen near the crest. Further down they would be stripes on bare slopes.
    float haze = 0.85 * smoothstep(0.0, 18.0, -body.y);
    vec3 c = hazy * mix(tone * tone, vec3(1.0), max(0.12 + 0.3 * far, haze));
    light *= 1.0 - haze;
    // Before dark water a dark shape is none: there the whole of it is paler than the water. Half of it would be lost where both meet.
    c += (c * 0.8 + vec3(0.0, 0.03, 0.03)) * ((0.15 + light) * clamp(8.5 - 22.0 * openWater(normalize(origin() - eye.xyz)).g, 0.0, 1.0));
    // A beam of the sun falls on what stands in the middle, so that the eye finds something to rest on. Before bright water it stays a dark shape.
    float beam = exp(-0.01 * body.x * body.x) * smoothstep(-4.0, 2.0, body.y) * sunlight.w * clamp(1.2 + 0.015 * (place.y - fogRange.z), 0.0, 1.0);
    c += (c * (1.0 - 0.7 * c) * 0.8 + vec3(0.30, 0.20, 0.04)) * (beam * 1.5 * light * light * light * clamp(1.6 - 1.7 * hazy.g, 0.0, 1.0));
    // Lamps shine by night, and at all times where no sun comes.
    float day = sunlight.w * clamp(1.4 + 0.011 * (place.y - fogRange.z), 0.0, 1.0);
    c = mix(mix(c, paint.rgb, 0.6 - 0.35 * day), c, min(paint.a * 12.0, 1.0));
    paint = vec4(saturated(c), left);
}
#endif

vec4 look() { return paint; }
