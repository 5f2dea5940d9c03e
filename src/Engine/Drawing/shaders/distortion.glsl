// Lets the picture waver below the water's surface.
#ifdef FRAGMENT
uniform sampler2D _MainTex;
uniform sampler2D _OffSetTex;
uniform float _EffectStrength = 0.01;
uniform float _OffSetA;
uniform float _OffSetB;
uniform float _Multiplier = 1.0;
uniform float _WaterHeight = 1.0;                     // share of the picture's height that lies under water
void main() {
    vec2 a = texture(_OffSetTex, (coords.xy + vec2(_OffSetA, 0.0)) * _Multiplier).rg;
    vec2 b = texture(_OffSetTex, (coords.xy + vec2(0.0, _OffSetB)) * _Multiplier).rg;
    float under = smoothstep(0.0, 0.05, _WaterHeight - coords.y);
    result = vec4(texture(_MainTex, coords.xy + (a + b - 1.0) * _EffectStrength * under).rgb, 1.0);
}
#endif
