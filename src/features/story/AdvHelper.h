#pragma once

#include <string>

namespace AdvHelper {

// Whether that download holds the voices of a story.
bool IsVoiceResource(const std::string& resourcePath);

} // namespace AdvHelper
