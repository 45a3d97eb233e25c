#pragma once

#include <string>

namespace AdvHelper {

bool IsVoiceResource(const std::string& resourcePath);

} // namespace AdvHelper
