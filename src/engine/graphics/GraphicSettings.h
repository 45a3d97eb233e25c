#pragma once

#include "core/Enum.h"
#include "engine/graphics/Gradient.h"
#include "engine/graphics/mesh/PartialFill.h"
#include "engine/graphics/mesh/PictureMesh.h"
#include "engine/math/RoundedBox.h"

#include <string_view>

// How layouts write the values that graphics take.
namespace Engine {

// "pill", one radius, or "topLeft topRight bottomRight bottomLeft".
void ParseSetting(std::string_view text, CornerRadii& radii);
// Colours, separated by blanks.
void ParseSetting(std::string_view text, Gradient& gradient);

const EnumTable& DescribeEnum(Aspect);
const EnumTable& DescribeEnum(FillOrigin);

} // namespace Engine
