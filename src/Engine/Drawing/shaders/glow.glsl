// The same as light, which is added to what lies behind it. A BALL of light has no surface: nothing that stands inside it cuts it in two, but it never
// comes before the plane of play.
#ifdef BALL
#define BEHIND
#define _Behind (-min(0.5 * drawnOut(), max(place.z - 0.02, 0.0)) * length(place - eye.xyz) / (place.z - eye.z))
#endif
#define LIGHT
#include picture
