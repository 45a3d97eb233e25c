#pragma once

// The fields that layouts fill.

#include "engine/scene/Setting.h"
#include "engine/scene/Wired.h"
