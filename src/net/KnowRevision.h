#pragma once

#include "engine/tasks/Task.h"

// Nothing can be downloaded before a reply of the game server has led to the list of files. Pings, unless one has.
// Needs ApiClient::InitializeAsync.
Task<> KnowRevisionAsync();
