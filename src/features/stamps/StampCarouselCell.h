#pragma once

#include "ui/carousel/CarouselCell.h"

class StampCarousel;
class StampGridView;
struct StampMaster;

class StampCarouselCell : public CarouselCell<std::vector<const StampMaster*>> {
protected:
    void OnWake() override;
    void UpdateContent(const std::vector<const StampMaster*>& page) override;

private:
    Ref<StampCarousel> Carousel() const;

    Wired<StampGridView> _stampGridView{this, "_stampGridView"};
};
