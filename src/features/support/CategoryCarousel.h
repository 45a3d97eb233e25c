#pragma once

#include "ui/carousel/Carousel.h"
#include "ui/carousel/CarouselCell.h"

namespace Engine {
class Label;
}

class CategoryCarouselCell : public CarouselCell<std::string> {
protected:
    void UpdateContent(const std::string& name) override;

private:
    Wired<Node> _active{this, "_active"};
    Wired<Node> _inactive{this, "_inactive"};
    Wired<Label[]> _categories{this, "_categories"};
};

// The names of a popup's pages, from which the player chooses the page to show.
class CategoryCarousel : public Carousel<std::string> {
public:
    int Index() { return GetContext().SelectedIndex.Get(); }
};
