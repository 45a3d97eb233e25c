#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "ui/carousel/CarouselCell.h"
#include "ui/carousel/SlideOpenCarousel.h"

struct GachaMaster;

// A gacha's banner.
class GachaCarouselCell : public CarouselCell<const GachaMaster*> {
protected:
    void UpdateContent(const GachaMaster* const& gacha) override;

private:
    Wired<Node> _newBadge{this, "_newBadge"};
    Wired<Node> _selected{this, "_selected"};
    // Shown until the banner has been loaded. The banner's picture contains the name too, and covers this label.
    Wired<Label> _nameText{this, "_nameText"};
    Wired<TextureImage> _banner{this, "_banner"};
    const GachaMaster* _shown = nullptr;
};

class GachaCarousel : public SlideOpenCarousel<const GachaMaster*> {
public:
    void SetData(std::vector<const GachaMaster*> gachas) override;
};
