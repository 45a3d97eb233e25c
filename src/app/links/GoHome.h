#pragma once

#include "framework/scene/SceneManager.h"

// Home, from wherever the player is. It is the end of every way back, and lets links through
// again once it has shown what comes first.
Task<> GoHomeAsync();
