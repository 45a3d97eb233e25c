#include "core/Format.h"
#include "core/Numbers.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Image.h"
#include "engine/motion/LoopList.h"
#include "engine/text/Label.h"

namespace {

struct GalleryPlace {
    const char* name;
    const char* icon;
};

// A cell that is larger and more opaque the closer it is to the middle of its list.
class GalleryPlaceCell : public LoopCell<GalleryPlace> {
    void UpdateContent(const GalleryPlace& place) override
    {
        _name->SetText(place.name);
        _icon->SetPicture(Picture::Load(std::string("ui/icons/") + place.icon));
    }

    void UpdatePosition(float place) override
    {
        LoopCell::UpdatePosition(place);
        const float distance = std::abs(place - 0.5f);
        GetRect()->SetScale(Lerp(1, 0.72f, 2 * distance));
        GetNode()->GetOrAdd<CanvasGroup>()->SetAlpha(Lerp(1, 0, 1.5f * distance));
        _chosen->GetOrAdd<CanvasGroup>()->SetAlpha(Lerp(1, 0, 8 * distance));
    }

    Wired<Node> _chosen{this, "_chosen"};
    Wired<Image> _icon{this, "_icon"};
    Wired<Label> _name{this, "_name"};
};

class GalleryPlaceList : public LoopList<GalleryPlace> {};

// The gallery page for lists that always have one item in the middle, which is the selected one. A line of text shows
// which item is selected in each list.
class LoopListPage : public Component {
    void OnStart() override
    {
        const std::vector<GalleryPlace> places = {
            {"唱片行", "record"}, {"長階梯", "stairs"}, {"夜市", "shop"},  {"練習室", "headphones"},
            {"觀景台", "moon"},   {"電影院", "movie"},  {"早班船", "sun"},
        };
        for (const Ref<GalleryPlaceList>& list : std::initializer_list<Ref<GalleryPlaceList>>{_round, _upright}) {
            list->OnSelected.Add(this, [this] { Report(); });
            list->SetItems(places);
        }
        _upright->JumpTo(2);
    }

    void Report()
    {
        _report->SetText(Format("round: {0}, upright: {1}", _round->SelectedIndex(), _upright->SelectedIndex()));
    }

    Wired<GalleryPlaceList> _round{this, "_round"};
    Wired<GalleryPlaceList> _upright{this, "_upright"};
    Wired<Label> _report{this, "_report"};
};

} // namespace

REGISTER_COMPONENT(GalleryPlaceCell, LoopCellBase);
REGISTER_COMPONENT(GalleryPlaceList, LoopListBase);
REGISTER_COMPONENT(LoopListPage);
