#include "features/stamps/StampCarouselCell.h"

#include "features/stamps/StampCarousel.h"
#include "features/stamps/StampGridView.h"

REGISTER_COMPONENT(StampCarouselCell, LoopCellBase);

void StampCarouselCell::OnWake()
{
    _stampGridView->OnSelect().Subscribe(this,
                                         [this](const StampMaster* stamp) { Carousel()->_onSetData.Emit(stamp); });
}

void StampCarouselCell::UpdateContent(const std::vector<const StampMaster*>& page)
{
    _stampGridView->SetData(page);
    _stampGridView->Select(Carousel()->_selected);
    _stampGridView->SetFavoriteSettingIcons(Carousel()->_favorites);
}

Ref<StampCarousel> StampCarouselCell::Carousel() const
{
    return GetNode()->FindAbove<StampCarousel>();
}
