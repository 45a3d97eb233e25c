#pragma once

// The events of X11 as SDL hands them on. Included last, for this brings macros such as None.
#define Font X11Font // the engine has one too
#include <SDL_syswm.h>
#undef Font
