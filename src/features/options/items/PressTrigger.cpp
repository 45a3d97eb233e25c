#include "features/options/items/PressTrigger.h"

REGISTER_COMPONENT(PressTrigger);
