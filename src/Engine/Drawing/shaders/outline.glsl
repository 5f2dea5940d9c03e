// A line around a body: the body once more in one colour, a little larger and a little further away.
#ifdef VERTEX
#define MOVES
uniform float _Width = 0.003;   // as a share of the picture's height
void move() {
    // The distance, or 1 for a camera without perspective, whose rays all run straight ahead.
    float far = (toScreen * vec4(place, 1.0)).w;
    vec3 ray = abs(far - 1.0) < 0.0001 ? ahead.xyz : normalize(place - eye.xyz), n = normalize(facing);
    vec3 aside = n - ray * dot(n, ray);
    place += aside / max(length(aside), 0.05) * (_Width * upward.w * far) + ray * 0.45;
}
#endif
vec4 look() { return colour; }
