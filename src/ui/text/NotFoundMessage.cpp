#include "ui/text/NotFoundMessage.h"

REGISTER_COMPONENT(NotFoundMessage);
