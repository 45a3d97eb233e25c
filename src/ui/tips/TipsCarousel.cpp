#include "ui/tips/TipsCarousel.h"

REGISTER_COMPONENT(TipsCarousel, LoopListBase);
