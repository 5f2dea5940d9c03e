// Weed and coral: the second coordinate says how far a corner swings with the water.
#ifdef VERTEX
#define MOVES
void move() {
    float t = eye.w * 1.3 + place.x * 0.35 + place.z * 0.2;
    place.x += coords.y * (sin(t) * 0.16 + sin(t * 2.3 + place.y) * 0.05);
    place.z += coords.y * cos(t * 0.8) * 0.08;
}
#endif
#ifdef FRAGMENT
void main() {
    vec3 n = normalize(gl_FrontFacing ? facing : -facing);
    vec3 base = paint.rgb * colour.rgb;
    float d = dot(n, sun.xyz) * 0.5 + 0.5;
    vec3 c = base * mix(shadelight.rgb, sunlight.rgb, d * d);
    c += base * net(place) * clamp(n.y, 0.0, 1.0) * fogRange.w * 0.7;
    result = vec4(saturated(fogged(tinted(c))), colour.a);
}
#endif
