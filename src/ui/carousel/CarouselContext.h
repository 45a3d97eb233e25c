#pragma once

#include "core/Enum.h"
#include "engine/streams/Property.h"
#include "engine/streams/Subject.h"

enum class CarouselScrollDirection { Vertical, Horizontal };
const EnumTable& DescribeEnum(CarouselScrollDirection);

struct CarouselContext {
    // How many canvas units a `spacing` of 1 stands for in the layout of a carousel, whatever the carousel's own size.
    // Horizontal carousels use XRange, and vertical ones YRange.
    static constexpr float XRange = 3000;
    static constexpr float YRange = 1500;

    Property<int> SelectedIndex;
    Subject<int> OnCellClicked;
    CarouselScrollDirection ScrollDirection = CarouselScrollDirection::Horizontal;
};
