#pragma once

#include "core/Enum.h"
#include "engine/streams/Property.h"
#include "engine/streams/Subject.h"

enum class CarouselScrollDirection { Vertical, Horizontal };
const EnumTable& DescribeEnum(CarouselScrollDirection);

// What a carousel shares with its cells.
struct CarouselContext {
    // The viewport of a horizontal carousel always has the length XRange, and that of a vertical carousel YRange,
    // whatever the size of the node. In layouts, `spacing` is a fraction of this length.
    static constexpr float XRange = 3000;
    static constexpr float YRange = 1500;

    Property<int> SelectedIndex;
    Subject<int> OnCellClicked;
    CarouselScrollDirection ScrollDirection = CarouselScrollDirection::Horizontal;
};
