#pragma once

#include "core/Enum.h"
#include "engine/streams/Property.h"
#include "engine/streams/Subject.h"

enum class CarouselScrollDirection { Vertical, Horizontal };
const EnumTable& DescribeEnum(CarouselScrollDirection);

struct CarouselContext {
    // In the layout, the `spacing` of a carousel is the distance from one item to the next, as a share of this length
    // in canvas units. Horizontal carousels use XRange, and vertical ones YRange. The carousel's own size does not
    // matter.
    static constexpr float XRange = 3000;
    static constexpr float YRange = 1500;

    Property<int> SelectedIndex;
    Subject<int> OnCellClicked;
    CarouselScrollDirection ScrollDirection = CarouselScrollDirection::Horizontal;
};
