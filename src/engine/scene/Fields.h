#pragma once

#include "engine/scene/Setting.h"
#include "engine/scene/Wired.h"
