#pragma once

#include "framework/scene/SceneManager.h"

// Opens the home screen from any other screen. The back button then leads to no former screen any more. Shared links
// are turned on again once the home screen has shown its news.
Task<> GoHomeAsync();
