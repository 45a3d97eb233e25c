#include "features/home/banners/BannerCell.h"

#include "assets/caches/TextureCache.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(BannerPicture);
REGISTER_COMPONENT(BannerCell, LoopCellBase);

namespace {

Task<> ShowRibbonAsync(std::string path, Ref<Image> ribbon, CancelToken token)
{
    co_await TextureExtensions::BindAsync(TextureCache::Instance().GetOrLoadAsync(path), ribbon, token, true);
    if (ribbon && !token.IsCancelled())
        ribbon->NativeSize();
}

} // namespace

void BannerPicture::Show(const Shared::Objects::HomeBanner& banner)
{
    TextureExtensions::BindAsync(TextureCache::Instance().GetOrLoadAsync(banner.BannerUrl), _bannerImage,
                                 _bannerCanceller.Token())
        .Forget();
    const CancelToken token = _ribbonCanceller.Token();
    _ribbonImage->SetEnabled(!banner.RibbonUrl.empty());
    if (!banner.RibbonUrl.empty())
        ShowRibbonAsync(banner.RibbonUrl, _ribbonImage, token).Forget();
}
