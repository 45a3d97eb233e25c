#pragma once

#include "engine/tasks/Task.h"

// Makes sure that the list of files on the resource server has been loaded, because nothing can be downloaded without
// it. The game loads the list after the first reply of the game server. If this has not happened yet, sends a ping to
// get a reply. Call ApiClient::InitializeAsync first.
Task<> EnsureFileListAsync();
