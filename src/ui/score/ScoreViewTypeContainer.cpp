#include "ui/score/ScoreViewTypeContainer.h"

REGISTER_COMPONENT(ScoreViewTypeContainer);
