// Fish, people, machines: soft sun, rim light and wet gloss on the colours of the corners. Alpha of a corner is its gloss;
// where it is 0 the colour shines by itself.
#include fog
#ifdef VERTEX
#ifdef ABOARD
// Whoever leaps over a boat is seen before all that stands on its deck, whichever way round it lies. Only the near side of its hull, where
// the second coordinate is negative, hides him.
#define BEHIND
#define _Behind (inCoords.y < 0.0 && place.z < origin().z + 0.1 ? 0.0 : 0.8 * max(2.0 - place.z, 0.0))
#elif defined(BEHIND)
uniform float _Behind;
#endif
#ifdef SWALLOWED
// The body is drawn out towards the mouth that swallows it, its nearest parts first.
#define MOVES
uniform vec4 _MouthPoint;
uniform float _MorphProgress;
void move() {
    vec3 mouth = _MouthPoint.xyz + extra.yzw;
    float near = 1.0 / (1.0 + distance(place, mouth));
    place = mix(place, mouth, clamp(_MorphProgress * 2.5 * near + _MorphProgress * 0.6, 0.0, 1.0));
}
#endif
#endif

uniform float _Gloss = 0.45;
uniform float _Rim = 1.0;
uniform vec4 _BlueTint = vec4(0.0);  // added to a blue tint, which blue water would swallow
uniform float _Flush = 0.0;          // how much a red tint keeps to the edges
uniform float _FromAbove = 0.18;     // how much lighter than its side a back is, and how much darker a belly

#ifdef COLOUR_MASK
uniform vec4 _ColorR = vec4(1.0);   // red, green and blue of a corner say how much of each it takes
uniform vec4 _ColorG = vec4(1.0);
uniform vec4 _ColorB = vec4(1.0);
#endif
#if defined(TEXTURED) || defined(BLEND_TEXTURES)
uniform sampler2D _MainTex;         // a pattern, laid on from the side
uniform vec4 _MainTex_ST = vec4(0.5, 0.5, 0.5, 0.5);
#endif
#ifdef BLEND_TEXTURES
uniform sampler2D _NewTex;
uniform float _BlendValue;
#endif
#ifdef FRESNEL_ON
uniform vec4 _FresnelColor = vec4(0.35, 0.95, 1.0, 1.0);
uniform float _FresnelIntensity = 1.0;
#endif
#ifdef CLOAKING
uniform float _CloakingIntensity = 1.0;
#endif
#ifdef CUT_OUT
uniform vec3 _PlanePosition;        // nothing is left on the side to which the normal points
uniform vec3 _PlaneNormal;
#endif
#ifdef CLIPPED
uniform vec4 _clipPlane;            // normal and distance; nothing is left behind it
#endif

vec3 withPattern(vec3 base, vec4 pattern) {
#ifdef PAINTED_OVER
    // A shark's other skin covers its own as far as the picture is opaque, but not its eyes and teeth.
    return mix(base, pattern.rgb * (0.8 + 0.25 * dot(base, vec3(0.30, 0.59, 0.11))), coords.y < 3.5 ? pattern.a : 0.0);
#else
    return base * pattern.rgb;
#endif
}

vec4 look() {
#if defined(CUT_OUT) && defined(FRAGMENT)
    if (dot(place - _PlanePosition, _PlaneNormal) > 0.0) discard;
#endif
#if defined(CLIPPED) && defined(FRAGMENT)
    if (dot(place - extra.yzw, _clipPlane.xyz) + _clipPlane.w < 0.0) discard;
#endif
    vec3 n = normalize(facing), toEye = normalize(eye.xyz - place);
    vec3 base = paint.rgb;
#ifdef COLOUR_MASK
    // Skins of sharks: the second coordinate names the part, 1 back, 2 belly, 3 fins and pattern; 4 (eyes, teeth) keeps its colour.
    float part = coords.y, shade = 0.72 + 0.34 * dot(paint.rgb, vec3(0.30, 0.59, 0.11));
    if (part < 0.5) base = _ColorR.rgb * paint.r + _ColorG.rgb * paint.g + _ColorB.rgb * paint.b;
    else if (part < 3.5) base = (part < 1.5 ? _ColorR.rgb : part < 2.5 ? _ColorG.rgb : _ColorB.rgb) * shade;
#endif
#if defined(TEXTURED) || defined(BLEND_TEXTURES)
    vec2 at = vec2(body.x, -body.y) * _MainTex_ST.xy + _MainTex_ST.zw;
    vec3 patterned = withPattern(base, texture(_MainTex, at));
#ifdef BLEND_TEXTURES
    patterned = mix(patterned, withPattern(base, texture(_NewTex, at)), _BlendValue);
#endif
    base = patterned;
#endif
    base *= colour.rgb;

    // Whoever is alive is seen by night as well, and has fuller colours than anything that grows. Where the haze takes
    // light from the scenery, those in the plane of play get it.
    vec3 c = max(lit(base, n, 0.8), base * (0.50 + _FromAbove * n.y + 1.07 * screen.z * clamp(1.0 - place.z * 0.4, 0.0, 1.0)));
    c = max(mix(vec3(dot(c, vec3(0.30, 0.59, 0.11))), c, 1.18), 0.0);
    float facingUs = max(dot(n, toEye), 0.0), edge = 1.0 - facingUs, up = clamp(n.y, 0.0, 1.0);
    // What turns away from us is darker, so that a body is round from every side.
    c *= vec3(0.55, 0.64, 0.79) + vec3(0.50, 0.41, 0.26) * min(facingUs * 1.25, 1.0);
    c += vec3(0.42, 0.80, 0.95) * (edge * edge * edge * (0.16 + 0.30 * up) * _Rim);
    float shine = max(dot(n, normalize(sun.xyz + toEye)), 0.0);
    shine *= shine; shine *= shine; shine *= shine;
    c += sunlight.rgb * ((shine * shine * shine * 0.8 + shine * 0.16) * _Gloss * paint.a);
    c = mix(max(c, base * (1.6 - 0.45 * sunlight.w)), c, min(paint.a * 12.0, 1.0));
#ifdef COLOUR_MASK
    // A shark that glows does so mostly at its edges, or it would be a flat white patch without a face.
    c += base * extra.x * (0.22 + 0.78 * edge);
#else
    c += base * extra.x;
#endif
#ifdef FRESNEL_ON
    c += _FresnelColor.rgb * (edge * edge * _FresnelIntensity);
#endif
    // Light and pattern still show through a tint, or the body would be a flat patch. A pure colour cannot get any brighter, so what
    // is bright goes towards white.
    float light = dot(c, vec3(0.30, 0.59, 0.11));
    bool isCold = tint.b > 1.5 * max(tint.r, tint.g);
    vec3 dyed = isCold ? (tint.rgb + _BlueTint.rgb) * (0.5 + 0.9 * light)
        : tint.rgb * (0.3 + 0.9 * light) + 0.5 * light * light;
    // A face and its stripes are seen through a tint: a full one is full at the rim alone, and leaves out eyes and teeth.
    // Skin and clothes of whoever a shock has painted wholly red are seen, too.
    float clear = mix(0.45, 0.78, smoothstep(0.95, 1.0, tint.w) * step(1.5 * max(tint.g, tint.b), tint.r));
    float covers = coords.y > 3.5 ? 0.25 : isCold ? 0.7 : 1.0 - clear * tint.w * (1.0 - edge * edge);
    // The player's own shark stays what it is while it is hurt: red glows in from its edges, and its face and pattern are seen.
    if (_Flush > 0.0 && tint.r > 1.5 * max(tint.g, tint.b)) {
        dyed = mix(dyed, tint.rgb * (0.55 + 0.45 * light), _Flush);
        covers = mix(covers, coords.y > 3.5 ? 0.0 : 0.10 + 0.90 * smoothstep(0.15, 0.85, edge), _Flush);
    }
    c = tint.w < 0.0 ? tinted(c) : mix(c, dyed, tint.w * covers);
#ifdef CLOAKING
    // As clear as glass: the water behind it, a little bent, its pattern a breath of light, and edges that shimmer in all colours like a
    // soap bubble. Eyes and teeth stay, or nobody would know where it looks.
    vec3 shimmer = 0.62 + 0.38 * cos(6.2832 * (edge * 1.3 + body.x * 0.12 + vec3(0.0, 0.33, 0.67)));
    vec3 glass = water(normalize(-toEye + n * 0.25)) * (0.92 + 0.10 * n.y) + 0.22 * c + shimmer * edge * (0.35 + 0.75 * edge);
    c = mix(c, glass, coords.y < 3.5 ? _CloakingIntensity : 0.0);
#endif
#ifdef BUBBLE
    // Clear in the middle, and a rim that shines of itself: haze would turn it into a veil.
    float rim = edge * edge * (2.0 - edge);
    // A wet one is a round bubble: a thin edge of light that fades inwards, the sky mirrored as a crescent at its upper left, and a few sparks.
    float wet = clamp(2.0 * _Gloss - 1.0, 0.0, 1.0), thin = edge * edge * (0.42 + 0.58 * edge);
    float gleam = 0.6 * smoothstep(0.935, 0.965, dot(n, vec3(-0.54, 0.62, -0.57))) * (1.0 - smoothstep(0.955, 0.985, dot(n, vec3(-0.41, 0.47, -0.78))));
    float spark = max(max(dot(n, vec3(0.66, 0.60, -0.45)), dot(n, vec3(0.72, -0.56, -0.41))), dot(n, vec3(-0.62, -0.68, -0.39)));
    gleam = wet * max(gleam, smoothstep(0.9955, 0.9985, spark));
    vec3 shell = mix(c, colour.rgb + mix(vec3(0.30 * rim), vec3(0.12, 0.30, 0.22) * thin, wet), 0.85);
    return vec4(mix(shell, vec3(1.0), gleam), colour.a * max(mix(0.03 + 0.97 * rim, 0.015 + 0.985 * thin, wet), gleam));
#else
    // Near the plane of play the water is clear for them, and what shines by itself is seen through much more of it.
    return vec4(mix(c, saturated(fogged(c)), clamp(place.z * 0.12, 0.0, 1.0) * (0.6 + 0.4 * min(paint.a * 12.0, 1.0))), colour.a);
#endif
}
