#pragma once

#include "core/Enum.h"
#include "engine/streams/Property.h"
#include "engine/streams/Subject.h"

enum class CarouselScrollDirection { Vertical, Horizontal };
const EnumTable& DescribeEnum(CarouselScrollDirection);

// What a carousel shares with its cells.
struct CarouselContext {
    // The length of a carousel's viewport, in units. It does not depend on the size of the node. In layouts, `spacing`
    // is a fraction of this length. For example, with a `spacing` of 0.2 the items of a horizontal carousel are 600
    // units apart.
    static constexpr float XRange = 3000;
    static constexpr float YRange = 1500;

    Property<int> SelectedIndex;
    Subject<int> OnCellClicked;
    CarouselScrollDirection ScrollDirection = CarouselScrollDirection::Horizontal;
};
