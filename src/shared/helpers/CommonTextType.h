#pragma once

#include "core/Enum.h"

// The texts that the program shows. They stand in content/texts.txt, from which the build makes this list.
enum class CommonTextType {
#include "CommonTextNames.inc"
};
const EnumTable& DescribeEnum(CommonTextType);
