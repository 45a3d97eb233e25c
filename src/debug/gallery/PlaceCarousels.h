#pragma once

// The carousels that the gallery shows. Their items are places of the ward.

#include "ui/carousel/ArrowAttachedCarousel.h"

struct CarouselPlace {
    const char* name;
    const char* icon;
};

class PlaceCarousel : public Carousel<CarouselPlace> {};
class PlaceArrowCarousel : public ArrowAttachedCarousel<CarouselPlace> {};

// The first so many of seven.
std::vector<CarouselPlace> CarouselPlaces(int count);
