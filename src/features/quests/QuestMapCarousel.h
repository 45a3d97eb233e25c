#pragma once

#include "features/quests/QuestMapModel.h"
#include "ui/carousel/CarouselCell.h"
#include "ui/carousel/SlideOpenCarousel.h"

namespace Engine {
class Label;
class TextureImage;
} // namespace Engine

class QuestMapCarouselCell : public CarouselCell<QuestMapData> {
protected:
    void UpdateContent(const QuestMapData& data) override;

private:
    Wired<TextureImage> _banner{this, "_banner"};
    Wired<Label> _remainText{this, "_remainText"};
    Wired<Node> _remainPanel{this, "_remainPanel"};
    Wired<Node> _newPanel{this, "_newPanel"};
};

class QuestMapCarousel : public SlideOpenCarousel<QuestMapData> {};
