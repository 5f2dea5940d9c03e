// The same as light, which is added to what lies behind it.
#define LIGHT
#include picture
