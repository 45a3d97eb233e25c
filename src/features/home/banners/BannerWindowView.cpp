#include "features/home/banners/BannerWindowView.h"

#include "assets/sound/SoundExtensions.h"

using Shared::Objects::HomeBanner;

REGISTER_COMPONENT(BannerWindowGridCell);
REGISTER_COMPONENT(BannerWindowGridList);
REGISTER_COMPONENT(BannerWindowView, SlidingWindow);

void BannerWindowView::OnStart()
{
    SoundExtensions::AddSE(OnPushOpenButton()).Add(this, [this] { Toggle(); });
    SoundExtensions::AddSE(_list->OnSelected()).Subscribe(this, [](const HomeBanner& banner) { banner.OnTapped(); });
}

void BannerWindowView::Show(std::vector<HomeBanner> homeBanners)
{
    SetActive(!homeBanners.empty());
    if (homeBanners.empty())
        return;
    _list->Initialize();
    _list->SetList(std::move(homeBanners));
}
