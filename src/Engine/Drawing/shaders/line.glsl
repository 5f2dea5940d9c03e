// Lines and trails: soft at both edges.
#ifdef FRAGMENT
void main() {
    float edge = min(coords.y, 1.0 - coords.y) * 2.0;
    result = paint * colour * smoothstep(0.0, max(0.3, fwidth(edge) * 1.5), edge);
}
#endif
