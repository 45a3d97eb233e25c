#pragma once

#include "core/Enum.h"
#include "engine/graphics/Gradient.h"
#include "engine/graphics/mesh/PartialFill.h"
#include "engine/graphics/mesh/PictureMesh.h"
#include "engine/math/RoundedBox.h"

#include <string_view>

// How layouts write the settings of graphics.
namespace Engine {

// Reads "pill", one radius for all corners, or "topLeft topRight bottomRight bottomLeft".
void ParseSetting(std::string_view text, CornerRadii& radii);
// Reads one or more colours, separated by spaces.
void ParseSetting(std::string_view text, Gradient& gradient);

const EnumTable& DescribeEnum(Aspect);
const EnumTable& DescribeEnum(FillOrigin);

} // namespace Engine
