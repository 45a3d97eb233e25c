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
    // Seen until the banner, which has its own writing, covers it.
    Wired<Label> _nameText{this, "_nameText"};
    Wired<TextureImage> _banner{this, "_banner"};
    const GachaMaster* _shown = nullptr;
};

class GachaCarousel : public SlideOpenCarousel<const GachaMaster*> {
public:
    void SetData(std::vector<const GachaMaster*> gachas) override;
};
