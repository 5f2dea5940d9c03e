// The vertex stage of whatever fills the picture (or a band of it): backdrops and image passes.
uniform vec4 _Span = vec4(0.0, 0.0, 1.0, 1.0);   // left, bottom, right, top

void main() {
    vec2 corner = vec2(gl_VertexID & 1, gl_VertexID >> 1);
    vec2 at = mix(_Span.xy, _Span.zw, corner);
    coords = vec4(at, corner);
    vec2 p = at * 2.0 - 1.0;
    place = eye.xyz + (ahead.xyz + across.xyz * p.x + upward.xyz * p.y) * 100.0;
    gl_Position = vec4(p.x, p.y * across.w, 1.0, 1.0);
}
