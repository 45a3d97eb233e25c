#include "debug/gallery/PlaceCarousels.h"

#include "engine/graphics/Image.h"
#include "engine/text/Label.h"
#include "ui/carousel/CarouselCell.h"

namespace {

class PlaceCarouselCell : public CarouselCell<CarouselPlace> {
    void UpdateContent(const CarouselPlace& place) override
    {
        _name->SetText(place.name);
        _icon->SetPicture(Picture::Load(std::string("ui/icons/") + place.icon));
        _chosen->SetActive(IsSelected());
    }

    Wired<Node> _chosen{this, "_chosen"};
    Wired<Image> _icon{this, "_icon"};
    Wired<Label> _name{this, "_name"};
};

} // namespace

REGISTER_COMPONENT(PlaceCarouselCell, LoopCellBase);
REGISTER_COMPONENT(PlaceCarousel, LoopListBase);
REGISTER_COMPONENT(PlaceArrowCarousel, LoopListBase);

std::vector<CarouselPlace> CarouselPlaces(int count)
{
    std::vector<CarouselPlace> places = {
        {"唱片行", "record"}, {"長階梯", "stairs"}, {"夜市", "shop"},  {"練習室", "headphones"},
        {"觀景台", "moon"},   {"電影院", "movie"},  {"早班船", "sun"},
    };
    places.resize(std::min<std::size_t>(count, places.size()));
    return places;
}
