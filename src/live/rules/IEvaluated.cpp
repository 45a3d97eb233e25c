#include "live/rules/IEvaluated.h"

REGISTER_COMPONENT(IEvaluated);
