#pragma once

#include "ui/carousel/ArrowAttachedCarousel.h"

#include <string>

// A carousel of pictures. Its items are the paths of the pictures.
class TipsCarousel : public ArrowAttachedCarousel<std::string> {};
