// A picture over the whole screen as it is.
#ifdef FRAGMENT
uniform sampler2D _MainTex;
void main() { result = vec4(texture(_MainTex, coords.xy).rgb + grain(), 1.0); }
#endif
