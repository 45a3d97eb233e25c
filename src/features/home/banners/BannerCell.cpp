#include "features/home/banners/BannerCell.h"

#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(BannerPicture);
REGISTER_COMPONENT(BannerCell, LoopCellBase);

namespace {

Task<> ShowRibbonAsync(std::string path, Ref<Image> ribbon)
{
    co_await TextureExtensions::BindAsync(path, ribbon, LoadingLook::Transparent);
    if (ribbon)
        ribbon->NativeSize();
}

} // namespace

void BannerPicture::Show(const Shared::Objects::HomeBanner& banner)
{
    ShowTexture(banner.BannerUrl, _bannerImage);
    _ribbonImage->SetEnabled(!banner.RibbonUrl.empty());
    if (!banner.RibbonUrl.empty())
        ShowRibbonAsync(banner.RibbonUrl, _ribbonImage).Forget();
}
