#pragma once

#include <string>

namespace AdvHelper {

// Whether the file at this path contains the voices of a story.
bool IsVoiceResource(const std::string& resourcePath);

} // namespace AdvHelper
