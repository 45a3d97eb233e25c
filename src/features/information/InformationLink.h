#pragma once

#include "engine/tasks/Task.h"

#include <string>

// Requests the notice that a link names, marks it as read, and shows it. Fails if the id is not a number.
Task<> ShowLinkedInformationAsync(std::string id);
