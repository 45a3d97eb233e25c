#pragma once

// Includes the usual kinds of field that layouts fill.

#include "engine/scene/Setting.h"
#include "engine/scene/Wired.h"
