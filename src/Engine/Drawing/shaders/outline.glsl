// A line around a body: the body once more in one colour, a little larger and a little further away.
#ifdef VERTEX
#define MOVES
uniform float _Width = 0.003;   // as a share of the picture's height
void move() {
    vec3 way = place - eye.xyz, ray = normalize(way), n = normalize(facing);
    vec3 aside = n - ray * dot(n, ray);
    place += aside / max(length(aside), 0.05) * (_Width * upward.w * dot(way, ahead.xyz)) + ray * 0.45;
}
#endif
vec4 look() { return colour; }
