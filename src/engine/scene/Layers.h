#pragma once

#include <string_view>

namespace Engine {

// The number of a render layer. "Default" is 0 and digits stand for themselves; any other name gets a number above
// those that are written as digits, and keeps it for the run.
int LayerNamed(std::string_view name);

// A layer as the value of a setting, which layouts give by its name or number.
enum class LayerNumber : int {};

void ParseSetting(std::string_view text, LayerNumber& layer);

} // namespace Engine
