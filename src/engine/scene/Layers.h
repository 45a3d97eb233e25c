#pragma once

#include <string_view>

namespace Engine {

// The number of the render layer with this name. "Default" is 0, and a name of digits is the number itself. Any other
// name is given a number when it is first used, which stays the same until the program ends. This number is higher than
// those that are written as digits.
int LayerNamed(std::string_view name);

// A layer as the value of a setting, which layouts give by its name or number.
enum class LayerNumber : int {};

void ParseSetting(std::string_view text, LayerNumber& layer);

} // namespace Engine
