#pragma once

#include <string_view>

namespace Engine {

// Returns the number of the render layer with this name. "Default" is 0, and a name of digits is the number itself. Any
// other name gets a number above 1000 when it is first used, and keeps it until the program ends.
int LayerNamed(std::string_view name);

// A layer as the value of a setting, which layouts give by its name or number.
enum class LayerNumber : int {};

void ParseSetting(std::string_view text, LayerNumber& layer);

} // namespace Engine
