#pragma once

#include "core/Enum.h"

// The texts that the program shows. The build makes this list from content/texts.txt.
enum class CommonTextType {
#include "CommonTextNames.inc"
};
const EnumTable& DescribeEnum(CommonTextType);
