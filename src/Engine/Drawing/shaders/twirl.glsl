// Turns the picture around a centre, most in the middle.
#ifdef FRAGMENT
uniform sampler2D _MainTex;
uniform float _Angle;                                 // degrees
uniform vec4 _Centre = vec4(0.5, 0.5, 0.5, 0.5);      // centre, and radius across and up
void main() {
    vec2 p = coords.xy - _Centre.xy;
    float share = max(0.0, 1.0 - length(p / _Centre.zw));
    float a = radians(_Angle) * share * share;
    vec2 q = p * vec2(screen.x / screen.y, 1.0);
    q = vec2(q.x * cos(a) - q.y * sin(a), q.x * sin(a) + q.y * cos(a)) / vec2(screen.x / screen.y, 1.0);
    result = vec4(texture(_MainTex, q + _Centre.xy).rgb, 1.0);
}
#endif
