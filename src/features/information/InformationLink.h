#pragma once

#include "engine/tasks/Task.h"

#include <string>

// Fetches the notice that a link names, marks it as read and shows it. Fails when the id is no number.
Task<> ShowLinkedInformationAsync(std::string id);
