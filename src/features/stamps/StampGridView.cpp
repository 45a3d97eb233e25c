#include "features/stamps/StampGridView.h"

REGISTER_COMPONENT(StampGridView);
