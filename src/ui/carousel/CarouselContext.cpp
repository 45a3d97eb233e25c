#include "ui/carousel/CarouselContext.h"

const EnumTable& DescribeEnum(CarouselScrollDirection)
{
    using enum CarouselScrollDirection;
    static const EnumTable table{{Vertical, "Vertical"}, {Horizontal, "Horizontal"}};
    return table;
}
