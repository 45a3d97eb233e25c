#pragma once

// The events of X11, as SDL passes them on. Must be included last, because it defines macros such as None.
#define Font X11Font // X11 and the engine both have a type Font
#include <SDL_syswm.h>
#undef Font
