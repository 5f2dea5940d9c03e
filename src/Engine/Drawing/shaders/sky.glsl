// Air above the sea: sky, soft clouds, stars, islands on the horizon, and the water's surface towards it.
#ifdef FRAGMENT
const vec2 moonAt = vec2(0.20, 0.13);   // beside and above what lies straight ahead

float star(vec2 p) {
    vec2 cell = floor(p), inside = fract(p) - 0.5;
    float h = fract(sin(dot(cell, vec2(127.1, 311.7))) * 43758.5453);
    vec2 shift = (vec2(fract(h * 91.7), fract(h * 37.3)) - 0.5) * 0.7;
    return h > 0.80 ? smoothstep(0.10, 0.0, length(inside - shift)) * (0.5 + 0.5 * sin(eye.w * 2.0 + h * 80.0)) * (h - 0.80) * 5.0 : 0.0;
}

vec3 withIslands(vec3 c, vec3 way) {
    vec3 island = eye.xyz + way * ((260.0 - eye.z) / way.z);
    float height = (texture(noise, vec2(island.x * 0.0017, 0.21)).r - 0.56) * 70.0 + texture(noise, vec2(island.x * 0.012, 0.7)).g * 5.0 - 2.0;
    return mix(c, mix(skyLow.rgb, fogColour.rgb * 0.7, 0.45), smoothstep(0.6, -0.6, island.y - fogRange.z - height) * step(0.0, height));
}

void main() {
    vec3 way = normalize(place - eye.xyz);
    float up = way.y;
    vec3 c = mix(skyLow.rgb, skyTop.rgb, smoothstep(-0.02, 0.42, up));

    float glow = max(dot(way, sun.xyz), 0.0);
    c += sunlight.rgb * (pow(glow, 12.0) * 0.25 + smoothstep(0.9992, 0.9996, glow)) * sunlight.w;
    if (skyLow.w > 0.4) c += (skyLow.w - 0.4) * 2.6 * star(way.xy * 90.0 + way.zz * 7.0) * smoothstep(0.0, 0.12, up);

    if (skyLow.w > 0.6) {
        // The moon, with its seas and a soft ring of light.
        vec2 moon = (way.xy / way.z - moonAt) * 26.0;
        float far = length(moon), seas = texture(noise, moon * 0.11 + 0.3).g;
        c += vec3(0.30, 0.40, 0.58) * exp(-far * 0.75) * 0.8;
        c = mix(c, vec3(1.0, 0.98, 0.88) * (0.80 + 0.3 * seas), smoothstep(1.06, 0.96, far));
    }

    float red = dusk();
    if (red > 0.0) {
        float far = length(way.xy / way.z - lowSun);
        c += vec3(1.0, 0.62, 0.25) * (exp(-far * 9.0) * 0.55 * red);
        c = mix(c, vec3(1.0, 0.95, 0.74), smoothstep(0.050, 0.046, far) * red);
    }

    // Clouds lie on a dome that the camera slowly passes under.
    vec2 p = vec2(way.x * 1.15 + eye.x * 0.0009 + eye.w * 0.0016, up * 2.1);
    float d = texture(noise, p * vec2(0.55, 0.8)).r * 0.62 + texture(noise, p * vec2(1.7, 2.4) + 0.37).g * 0.28 + texture(noise, p * 5.5).b * 0.10;
    float above = texture(noise, (p + vec2(-0.02, 0.05)) * vec2(0.55, 0.8)).r * 0.62 + texture(noise, (p + vec2(-0.02, 0.05)) * vec2(1.7, 2.4) + 0.37).g * 0.28 + 0.05;
    float edge = 0.66 - 0.30 * skyTop.w;
    float cover = smoothstep(edge, edge + 0.16, d) * smoothstep(-0.02, 0.10, up);
    vec3 cloud = cloudColour.rgb * mix(vec3(0.74, 0.80, 0.88), vec3(1.0), clamp(0.62 + (d - above) * 4.0, 0.0, 1.0));
    c = mix(c, cloud, cover * 0.92);

#ifdef SUBMERGED
    c = withIslands(c, way);
#else
    if (up < 0.0) {
        c = seaFromAbove(way);
        // Below the moon lies a road of glitter.
        if (skyLow.w > 0.6) {
            float aside = way.x / way.z - moonAt.x, sparks = texture(caustics, vec2(aside * 4.0, up * 26.0 + eye.w * 0.02)).r;
            c += vec3(0.75, 0.80, 0.70) * sparks * exp(-abs(aside) * 22.0) * smoothstep(-0.08, -0.02, up);
        }
    } else c = withIslands(c, way);
#endif
    result = vec4(saturated(c), 1.0);
}
#endif
