#pragma once

#include "ui/carousel/ArrowAttachedCarousel.h"

#include <string>

// Pages through pictures, which are given by their paths.
class TipsCarousel : public ArrowAttachedCarousel<std::string> {};
