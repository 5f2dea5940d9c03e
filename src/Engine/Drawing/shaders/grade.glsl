// Colour grading: brightness, contrast, saturation, a tint, and darker corners.
#ifdef FRAGMENT
uniform sampler2D _MainTex;
uniform float _BrightnessAmount = 1.0;
uniform float _ContrastAmount = 1.0;
uniform float _SaturationAmount = 1.0;
uniform vec4 _ColorMultiply = vec4(1.0);
uniform vec4 _ColorAdd = vec4(0.0);
uniform float _Vignette;
void main() {
    vec3 c = texture(_MainTex, coords.xy).rgb;
    c = (c * _BrightnessAmount - 0.5) * _ContrastAmount + 0.5;
    c = mix(vec3(dot(c, vec3(0.30, 0.59, 0.11))), c, _SaturationAmount) * _ColorMultiply.rgb + _ColorAdd.rgb;
    vec2 p = coords.xy - 0.5;
    result = vec4(c * (1.0 - dot(p, p) * 2.0 * _Vignette), 1.0);
}
#endif
