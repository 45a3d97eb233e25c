#pragma once

// The gallery's carousels, and their items, which are made-up places.

#include "ui/carousel/ArrowAttachedCarousel.h"

struct CarouselPlace {
    const char* name;
    const char* icon;
};

class PlaceCarousel : public Carousel<CarouselPlace> {};
class PlaceArrowCarousel : public ArrowAttachedCarousel<CarouselPlace> {};

// Returns the first `count` of seven sample items.
std::vector<CarouselPlace> CarouselPlaces(int count);
