#pragma once

#include "engine/tasks/Task.h"

// Makes sure that the list of files on the resource server has been loaded, because nothing can be downloaded without
// it. Normally, the first reply of the game server has already led to the list. Otherwise, this sends a ping to get
// such a reply. Call ApiClient::InitializeAsync first.
Task<> EnsureFileListAsync();
