#include "debug/gallery/PlaceCarousels.h"
#include "debug/gallery/ReportingPage.h"
#include "engine/graphics/Image.h"
#include "engine/text/Label.h"
#include "ui/carousel/PrerenderredCarousel.h"
#include "ui/carousel/SlideOpenCarousel.h"
#include "ui/lists/FavoriteGridView.h"
#include "ui/paging/MultiPageSelector.h"

namespace {

class PlaceSelectButton : public MultiPageSelectorCell<CarouselPlace> {
public:
    Event<>& OnClick() override { return _button->OnClick; }

    void UpdateContent(const CarouselPlace& place, bool isSelected) override
    {
        _name->SetText(place.name);
        _chosen->SetActive(isSelected);
    }

private:
    Wired<Button> _button{this, "_button"};
    Wired<Label> _name{this, "_name"};
    Wired<Node> _chosen{this, "_chosen"};
};

class PlaceFavoriteCell : public FavoriteGridCell<const CarouselPlace*> {
public:
    void SetData(const CarouselPlace* place) override
    {
        FavoriteGridCell::SetData(place);
        _icon->SetPicture(Picture::Load(std::string("ui/icons/") + place->icon));
    }

private:
    Wired<Image> _icon{this, "_icon"};
};

// A picture that shows how often it has been rendered. So one can see whether the carousel renders it only once.
class PlacePoster : public PrerenderedCarouselCellView<CarouselPlace> {
    void Render() override { _name->SetText(fmt::format("{} ×{}", _data.name, ++_renderCount)); }

    Wired<Label> _name{this, "_name"};
    int _renderCount = 0;
};

class PlaceSelector : public MultiPageSelector<PlaceSelectButton, CarouselPlace> {};
class PlaceFavoriteGrid : public FavoriteGridView<PlaceFavoriteCell, const CarouselPlace*> {};
class PlacePosterCell : public PrerenderedCarouselCell<PlacePoster> {};
class PlacePosterCarousel : public PrerenderredCarousel<PlacePoster, CarouselPlace> {};
class PlaceSlideOpenCarousel : public SlideOpenCarousel<CarouselPlace> {};

// The gallery page for the MultiPageSelector, the FavoriteGridView and two special carousels.
class PagingPage : public ReportingPage {
    void OnStart() override
    {
        _selector->SetData(_places);
        _selector->Select(4);
        _selector->OnSelectChanged().Subscribe(this, [this](int index) { Report(fmt::format("selected {}", index)); });

        std::vector<const CarouselPlace*> places;
        for (const CarouselPlace& place : _places)
            places.push_back(&place);
        _favorites->SetData(places);
        _favorites->SetFavoriteSettingIcons({places[1], places[2]});
        _favorites->OnSelect().Subscribe(this, [this](const CarouselPlace* place) {
            _favorites->Select(place);
            Report(place->name);
        });

        _posters->SetData(_places);
        _slideOpen->SetData(_places);
    }

    Wired<PlaceSelector> _selector{this, "_selector"};
    Wired<PlaceFavoriteGrid> _favorites{this, "_favorites"};
    Wired<PlacePosterCarousel> _posters{this, "_posters"};
    Wired<PlaceSlideOpenCarousel> _slideOpen{this, "_slideOpen"};
    const std::vector<CarouselPlace> _places = CarouselPlaces(7);
};

} // namespace

REGISTER_COMPONENT(PlaceSelectButton);
REGISTER_COMPONENT(PlaceSelector);
REGISTER_COMPONENT(PlaceFavoriteCell);
REGISTER_COMPONENT(PlaceFavoriteGrid);
REGISTER_COMPONENT(PlacePoster);
REGISTER_COMPONENT(PlacePosterCell, LoopCellBase);
REGISTER_COMPONENT(PlacePosterCarousel, LoopListBase);
REGISTER_COMPONENT(PlaceSlideOpenCarousel, LoopListBase);
REGISTER_COMPONENT(PagingPage, ReportingPage);
