#pragma once

#include "engine/tasks/Task.h"

// Makes sure that the list of files on the resource server has been loaded, because nothing can be downloaded without
// it. The first reply of the game server normally leads to this list. If it is still missing, this sends a ping to get
// it. Call ApiClient::InitializeAsync first.
Task<> EnsureFileListAsync();
