// The vertex stage of all shaders: bones, the swimming bend, the pose in the world.
layout(location = 0) in vec3 inPoint;
layout(location = 1) in vec4 inNormal;
layout(location = 2) in vec4 inColour;
layout(location = 3) in vec4 inCoords;
#ifdef BONES
layout(location = 4) in uvec4 inBones;
layout(location = 5) in vec4 inWeights;
layout(std140) uniform Bones { vec4 bones[72]; };
#endif
layout(location = 6) in vec4 row0;
layout(location = 7) in vec4 row1;
layout(location = 8) in vec4 row2;
layout(location = 9) in vec4 swim;     // amplitude, phase, length of the body; of what stands: the ground there, whose height w is never 0
layout(location = 10) in vec4 inTint;
layout(location = 11) in vec4 inPaint;
layout(location = 12) in vec4 inExtra;

// How wide and how high the pose makes a body, and how high it lifts that.
vec3 posed() { return vec3(length(row0.xyz), length(row1.xyz), row1.w); }

// How long it makes one along its own z axis, whichever way that points.
float drawnOut() { return length(vec3(row0.z, row1.z, row2.z)); }

// Where its own zero stands in the world.
vec3 origin() { return vec3(row0.w, row1.w, row2.w); }

// How high a corner stands above the ground in which its body has its foot.
float risen() { return swim.w == 0.0 ? 99.0 : place.y - swim.w - dot(swim.yz, place.xz - vec2(row0.w, row2.w)); }

// The same as a share of how high sand lies there: less against what is small, or that would be buried.
float bare() { return risen() / clamp(0.25 + 0.25 * length(row1.xyz), 0.4, 1.0); }

// The colour of that ground.
vec3 soil() { return mod(floor((abs(swim.x) + 0.5) / vec3(40000.0, 200.0, 1.0)), 200.0) / 199.0; }

// Whether it takes the hue of the water when the sun is gone.
float duskOnSoil() { return swim.x < 0.0 ? 1.0 : 0.0; }

// A body whose depth was laid down before must come to the very same depth with its own look, or it flickers.
invariant gl_Position;

void main() {
    vec3 p = inPoint, n = inNormal.xyz;
    body = p;
#ifdef BONES
    ivec4 b = ivec4(inBones) * 3;
    vec4 w = inWeights;
    vec4 x = bones[b.x] * w.x + bones[b.y] * w.y + bones[b.z] * w.z + bones[b.w] * w.w;
    vec4 y = bones[b.x + 1] * w.x + bones[b.y + 1] * w.y + bones[b.z + 1] * w.z + bones[b.w + 1] * w.w;
    vec4 z = bones[b.x + 2] * w.x + bones[b.y + 2] * w.y + bones[b.z + 2] * w.z + bones[b.w + 2] * w.w;
    vec4 h = vec4(p, 1.0);
    p = vec3(dot(x, h), dot(y, h), dot(z, h));
    n = vec3(dot(x.xyz, n), dot(y.xyz, n), dot(z.xyz, n));
#else
    // A wave runs from the nose, which keeps still, to the tail.
    float along = inCoords.x / max(swim.z, 0.001);
    float loose = clamp(0.5 - along, 0.0, 1.2);
    float wave = along * 6.4 + swim.y;
    float bend = swim.w == 0.0 ? swim.x * loose * loose : 0.0;
    p.z += bend * sin(wave);
    n.x -= n.z * bend * cos(wave) * 6.4 / max(swim.z, 0.001);
#endif
#ifdef BUBBLE
    // Stretched along a body, it is still seen through in the middle.
    n /= row0.xyz * row0.xyz + row1.xyz * row1.xyz + row2.xyz * row2.xyz;
#endif
    vec4 q = vec4(p, 1.0);
    place = vec3(dot(row0, q), dot(row1, q), dot(row2, q));
    facing = vec3(dot(row0.xyz, n), dot(row1.xyz, n), dot(row2.xyz, n));
    paint = inColour;
    coords = inCoords;
    tint = inTint;
    colour = inPaint;
    extra = inExtra;
#ifdef MOVES
    move();
#endif
#ifndef DRIFTED
    // Little light comes to the foot of what stands, and some sand lies on that.
    float foot = clamp(1.0 - risen() / clamp(0.6 * length(row1.xyz), 0.4, 1.6), 0.0, 1.0);
    paint.rgb = mix(paint.rgb, 0.5 * soil(), 0.85 * foot * min(paint.a * 12.0, 1.0));
#endif
#ifdef AFAR
    paint = look();
#endif
    gl_Position = toScreen * vec4(place, 1.0);
#ifdef BEHIND
    // It stays where it is in the picture, but who swims beside it is seen before it.
    vec4 farther = toScreen * vec4(place + normalize(place - eye.xyz) * _Behind, 1.0);
    gl_Position.z = farther.z / farther.w * gl_Position.w;
#endif
#ifdef ON_TOP
    gl_Position.z = -gl_Position.w;
#endif
}
