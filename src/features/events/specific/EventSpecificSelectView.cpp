#include "features/events/specific/EventSpecificSelectView.h"

REGISTER_COMPONENT(EventSpecificSelectView);
