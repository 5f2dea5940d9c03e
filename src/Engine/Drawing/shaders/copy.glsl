// A picture over the whole screen as it is.
#ifdef FRAGMENT
uniform sampler2D _MainTex;
uniform float _Grain;     // 1 keeps soft gradients from showing bands
void main() { result = vec4(texture(_MainTex, coords.xy).rgb + grain() * _Grain, 1.0); }
#endif
