#pragma once

#include "framework/scene/SceneManager.h"

// Opens the home screen and clears the history of the back button. Links that players have shared are not followed
// until the home screen has shown its news.
Task<> GoHomeAsync();
