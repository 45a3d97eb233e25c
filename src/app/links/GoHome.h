#pragma once

#include "framework/scene/SceneManager.h"

// Opens the home screen and clears the history of the back button. Shared links are not followed until the home screen
// has shown its news.
Task<> GoHomeAsync();
