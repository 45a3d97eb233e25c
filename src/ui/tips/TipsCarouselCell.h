#pragma once

#include "ui/carousel/CarouselCell.h"

#include <string>

namespace Engine {
class Image;
}

class TipsCarouselCell : public CarouselCell<std::string> {
protected:
    void UpdateContent(const std::string& imagePath) override;

private:
    Wired<Image> _image{this, "_image"};
};
