// Paints nothing, but hides what lies behind it. Given to a large body besides its own look, it saves the pixels that body would cover.
vec4 look() { return vec4(0.0); }
