#include "features/tips/TipsCarousel.h"

REGISTER_COMPONENT(TipsCarousel, LoopListBase);
