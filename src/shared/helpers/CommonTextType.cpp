#include "shared/helpers/CommonTextType.h"

const EnumTable& DescribeEnum(CommonTextType)
{
    using enum CommonTextType;
    static const EnumTable table{
#include "CommonTextEntries.inc"
    };
    return table;
}
