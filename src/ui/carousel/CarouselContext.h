#pragma once

#include "core/Enum.h"
#include "engine/streams/Property.h"
#include "engine/streams/Subject.h"

enum class CarouselScrollDirection { Vertical, Horizontal };
const EnumTable& DescribeEnum(CarouselScrollDirection);

// What a carousel shares with its cells.
struct CarouselContext {
    // In units, from place 0 of a cell to place 1. A layout's `spacing` is a share of these.
    static constexpr float XRange = 3000;
    static constexpr float YRange = 1500;

    Property<int> SelectedIndex;
    Subject<int> OnCellClicked;
    CarouselScrollDirection ScrollDirection = CarouselScrollDirection::Horizontal;
};
