#include "features/home/banners/BannerCarousel.h"

#include "engine/widgets/KeyFocus.h"
#include "engine/widgets/Selectable.h"
#include "features/home/banners/BannerCell.h"

using Shared::Objects::HomeBanner;

REGISTER_COMPONENT(BannerCarousel, LoopListBase);

bool BannerCarousel::OnKey(KeyStroke stroke)
{
    const Ref<Selectable> focused = KeyFocus::Current();
    return focused && focused->IsWithin(*GetNode()) && Carousel::OnKey(stroke);
}

void BannerCarousel::OnStart()
{
    OnClickedSelectedCell().Subscribe(this, [this](int index) { Items().at(index).OnTapped(); });
    OnSelectedChanged().Subscribe(this, [this] { RestartTimer(); });
}

void BannerCarousel::Show(std::vector<HomeBanner> banners)
{
    SetActive(!banners.empty());
    SetScrollable(banners.size() > 1);
    SetData(std::move(banners));
    RestartTimer();
}

// Restarts the time until the next banner appears. Called whenever the banner has changed, whether automatically or by
// the player.
void BannerCarousel::RestartTimer()
{
    _timer.Stop();
    _timer = After(this, BannerChangeDurationSeconds, [this] {
        if (Count() > 1)
            Select(SelectedIndex() + 1, /*disableSE*/ true);
    });
}
