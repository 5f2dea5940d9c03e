// What every shader knows: the scene as the present camera sees it, and the light under and over the water.
layout(std140) uniform Scene {
    mat4 toScreen;
    vec4 eye;        // place of the camera; w: seconds, which begin anew after 71,000: see SecondsOfARound
    vec4 ahead;      // where it looks; w: saturation
    vec4 fogColour;
    vec4 fogRange;   // start, 1 / (end - start), height of the sea's surface, strength of the caustics
    vec4 sun;        // direction towards the sun; w: strength of the shafts of light
    vec4 sunlight;   // w: how much it is day
    vec4 shadelight;
    vec4 skyTop;     // w: amount of clouds
    vec4 skyLow;     // w: amount of stars
    vec4 cloudColour;
    vec4 screen;     // width and height in pixels; z: haze behind the plane of play; w: 1 where boats and gulls are on the horizon
    vec4 across;     // from the middle of the picture to its right edge, at distance 1; w: -1 when rows run downwards
    vec4 upward;     // the same to its upper edge; w: height of the picture at distance 1
    vec4 waterAhead; // endless water at the height of the eye; w: how much of a mood there is
    vec4 waterBelow; // the same towards the ground; w: how much of it comes from the ground itself
    vec4 lamp;       // low sun or moon: its place beside and above what lies straight ahead, how much of it is seen, and 1 for the moon
    vec4 road;       // the light that it lays over the water; w: how red a low sun makes the sky
};

#ifdef VERTEX
#define LINK out
#else
#define LINK in
#endif

LINK vec3 place;      // in the world
LINK vec3 facing;     // the surface's direction
LINK vec4 paint;      // colour of the corner
LINK vec4 coords;     // both pairs of coordinates of the corner
LINK vec3 body;       // in the body's own space, at rest
flat LINK vec4 colour;   // multiplied in; w: alpha
flat LINK vec4 tint;     // blended in by w; darkens when w is negative
flat LINK vec4 extra;    // emission; then from where the game has the body to where it is drawn, or three free numbers

uniform sampler2D caustics;
uniform sampler2D noise;

vec3 saturated(vec3 c) { return mix(vec3(dot(c, vec3(0.30, 0.59, 0.11))), c, ahead.w); }

// The colour of endless water in this direction: lighter towards the surface, darker towards the ground.
vec3 water(vec3 way) {
    float up = way.y * 2.6;
    float far = min(abs(up), 1.0);
    return up > 0.0 ? mix(waterAhead.rgb, fogColour.rgb * 1.03, far) : mix(waterAhead.rgb, waterBelow.rgb, mix(far, far * far, waterBelow.w * 0.5));
}

// The same far behind all that stands in it. There the light that comes in from above is seen, a pool of it; its hue is that of the water,
// a little greener or, in violet water, more like a rose. Away from it the water is deeper.
vec3 openWater(vec3 way) {
    vec3 c = water(way);
    vec2 p = way.xy * vec2(1.0, 1.5) + vec2(0.15, -0.72);
    float pool = max(1.0 - dot(p, p), 0.0), rose = clamp(0.5 + 4.0 * (c.r - c.g), 0.0, 1.0);
    c *= mix(vec3(0.80, 0.84, 0.95), vec3(1.0 + 0.30 * rose, 1.12 - 0.12 * rose, 1.0), min(pool * 2.0, 1.0));
    // Where all of it grew alike, clear water would be white there, and dark water dull.
    return c + c * (1.15 - 0.5 * (c + max(max(c.r, c.g), c.b))) * (1.9 * pool * pool * (1.0 - 0.4 * waterAhead.w));
}

// Beams lean away from the sun, all the way up to where the eye sees the surface. They stand on two planes, 85 m and 50 m behind the play.
vec3 beams(vec2 middle, vec2 near) {
    float deep = clamp(1.0 - 0.011 * (fogRange.z - middle.y), 0.0, 1.0);
    float slant = middle.x + (middle.y - fogRange.z) * 0.45, slant2 = near.x + (near.y - fogRange.z) * 0.38;
    float light = textureLod(noise, vec2(slant * 0.0075, eye.w * 0.006), 0.0).b;
    float light2 = textureLod(noise, vec2(slant2 * 0.021 + 0.3, 0.5 - eye.w * 0.009), 0.0).b;
    light = smoothstep(0.50, 0.85, light) * 0.6 + smoothstep(0.5, 0.9, light2) * 0.5;
    return sunlight.rgb * mix(vec3(0.45, 0.67, 0.69), vec3(1.3, 1.1, 0.2), waterAhead.w) * (light * deep * deep * sun.w * sunlight.w * 0.34);
}

// The net of light that the waves throw on whatever lies below them.
float net(vec3 p) {
    vec2 q = p.xz * vec2(0.075, 0.085) + p.xy * vec2(0.02, 0.05);
    float t = eye.w * 0.016;
    float a = texture(caustics, q + vec2(t, t * 0.625)).r;
    float b = texture(caustics, q * 1.13 + vec2(0.37 - t * 0.875, t * 0.5)).r;
    return (a * b * 2.2 + min(a, b) * 0.5) * clamp((fogRange.z - p.y) * 2.0, 0.0, 1.0);
}

// How much of that a surface catches which faces so far up. It grows fainter with the depth.
float caught(float up) {
    return clamp(up, 0.0, 1.0) * (0.25 + 0.75 * sunlight.w) * fogRange.w * clamp(1.15 - (fogRange.z - place.y) * 0.011, 0.0, 1.0);
}

float rays(vec3 n, float shine) { return (shine > 0.0 ? net(place) : 0.0) * caught(n.y) * shine; }

// Soft sunlight from above, blue light from everywhere else.
vec3 lit(vec3 base, vec3 n, float shine) {
    float d = dot(n, sun.xyz) * 0.5 + 0.5;
    return base * (mix(shadelight.rgb, sunlight.rgb, d * d) + sunlight.rgb * rays(n, shine));
}

// The road of light that a low sun or the moon lays over the water; by day the same place only sparkles.
vec3 glitterRoad(vec3 way, float sparks) {
    vec2 p = way.xy / way.z;
    float aside = (p.x - lamp.x) / (0.035 - 0.42 * p.y);
    return road.rgb * (smoothstep(0.30, 0.75, sparks) * exp(-aside * aside));
}

// The surface of the sea for somebody above it who looks down this way, up to the horizon.
vec3 seaFromAbove(vec3 way) {
    float t = (fogRange.z - eye.y) / min(way.y, -0.0005);
    vec3 q = eye.xyz + way * t;
    float waves = texture(noise, q.xz * vec2(0.012, 0.035) + eye.w * 0.012).g;
    float glitter = texture(caustics, q.xz * vec2(0.03, 0.09) - eye.w * 0.015).r;
    // From high up one sees farther, or a broad band below the horizon would be nothing but haze.
    float far = clamp(t * min(0.0045, 0.025 / (eye.y - fogRange.z)), 0.0, 1.0);
    // Water stays water up to the very line at which the sun and the islands end.
    float haze = far * (1.0 - (0.10 + 0.35 * min(sunlight.w * 1.6, 1.0)) * far);
    vec3 near = waterAhead.rgb * 0.94, s = mix(near, skyLow.rgb * 0.90, clamp(haze + (waves - 0.5) * 0.5 * (1.0 - 0.6 * far), 0.0, 1.0));
    s = mix(s + sunlight.rgb * glitter * 0.35 * sunlight.w * (1.0 - far), skyLow.rgb, haze * haze * haze);
    // Half blue and half orange would be grey: below a low sun the one turns into the other by way of a faint rose, all the way up to the
    // horizon, so that no stripe lies there. It stays a little darker than the sky, or one would not see where the sea begins.
    float low = min(road.w * 1.6, 1.0), warm = smoothstep(0.0, 1.0, far + (waves - 0.5) * (0.8 - 0.5 * far)) * clamp(1.0 + 18.0 * way.y, 0.0, 1.0);
    vec3 rose = skyLow.rgb * (vec3(0.85, 0.80, 0.90) + 0.05 * waves);
    // The swell catches that light on its crests.
    vec3 swell = near * (0.80 + 0.36 * waves) + road.rgb * (0.22 * smoothstep(0.52, 0.78, waves) * (1.0 - 0.5 * far));
    s = mix(s, mix(swell, rose, warm) + vec3(0.07, -0.01, 0.01) * (4.0 * warm * (1.0 - warm)), low);
    return s + glitterRoad(way, mix(glitter, min(lamp.z, 0.58 - 0.16 * lamp.w), far * far));
}

// Scenery grows dark with the depth; bodies keep their light.
float gloom() { return 1.0 - 0.62 * clamp((fogRange.z - place.y) * 0.0042, 0.0, 1.0); }

// The same with the colour of deep water, where red light never comes.
vec3 deepened(float share) {
    float d = clamp((fogRange.z - place.y) * 0.0042, 0.0, 1.0);
    return mix(vec3(1.0), vec3(0.46, 0.66, 1.08), d * share);
}

vec3 tinted(vec3 c) {
    // A coloured body keeps its light and shade.
    if (tint.w < 0.0) return c * max(1.0 + tint.w, 0.12);
    return mix(c, tint.rgb * (0.35 + 0.85 * dot(c, vec3(0.30, 0.59, 0.11))) + 0.12, tint.w * 0.85);
}

#ifdef VERTEX
// Whoever looks down from the air sees what is in the water only through its cut, not through the surface behind that.
bool isUnderSurface(vec3 p) { return eye.y > fogRange.z && eye.z + (p.z - eye.z) * (eye.y - fogRange.z) / max(eye.y - p.y, 0.01) > -0.5; }

// How high above the surface a corner lies. What floats rises with its distance for an eye that is below (see CrowdView).
float overWater(float floats) {
    return place.y - fogRange.z - floats * clamp((fogRange.z - eye.y) / max(-eye.z, 0.01), 0.0, 1.0) * place.z;
}
#endif

#ifdef FRAGMENT
out vec4 result;

// Less than one step of a colour: keeps soft gradients from showing bands.
float grain() { return (fract(52.98 * fract(dot(gl_FragCoord.xy, vec2(0.0671, 0.00584)))) - 0.5) / 200.0; }
#endif
