#pragma once

#include "core/Enum.h"
#include "engine/graphics/Gradient.h"
#include "engine/graphics/mesh/PartialFill.h"
#include "engine/graphics/mesh/PictureMesh.h"
#include "engine/math/RoundedBox.h"

#include <string_view>

// Functions that read the settings of graphics from the text of a layout.
namespace Engine {

// Reads the word "pill", one radius for all corners, or four radii: top left, top right, bottom right, bottom left.
void ParseSetting(std::string_view text, CornerRadii& radii);
// Reads one or more colours, separated by spaces.
void ParseSetting(std::string_view text, Gradient& gradient);

const EnumTable& DescribeEnum(Aspect);
const EnumTable& DescribeEnum(FillOrigin);

} // namespace Engine
