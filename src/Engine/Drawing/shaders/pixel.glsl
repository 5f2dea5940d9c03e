// The fragment stage of all bodies. Small and far ones get their whole colour at the corners: without a graphics card
// a triangle of three pixels costs as much as one of sixteen.
void main() {
#ifdef AFAR
    result = paint;
#else
    result = look();
#endif
#ifdef GRAINED
    result.rgb = grained(result.rgb);
#endif
}
