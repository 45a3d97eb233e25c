#include "features/stamps/StampCarousel.h"

REGISTER_COMPONENT(StampCarousel, LoopListBase);

void StampCarousel::SelectData(const StampMaster* stamp)
{
    _selected = stamp;
    Refresh();
}

void StampCarousel::SetFavoriteSettingStamps(std::vector<const StampMaster*> stamps)
{
    _favorites = std::move(stamps);
    Refresh();
}
