#include "features/gacha/top/GachaCarousel.h"

#include "master/gacha/GachaMaster.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(GachaCarouselCell, LoopCellBase);
REGISTER_COMPONENT(GachaCarousel, LoopListBase);

void GachaCarouselCell::UpdateContent(const GachaMaster* const& gacha)
{
    _selected->SetActive(IsSelected());
    _newBadge->SetActive(!IsSelected() && gacha->IsNew());
    // This function also runs whenever the selection changes. The banner is only loaded if the cell did not show this
    // gacha before.
    if (std::exchange(_shown, gacha) == gacha)
        return;
    _nameText->SetText(gacha->Name);
    ShowTexture(gacha->GetLogoTextureAsync(), _banner, LoadingLook::Transparent);
}

void GachaCarousel::SetData(std::vector<const GachaMaster*> gachas)
{
    SlideOpenCarousel::SetData(std::move(gachas));
    // The list loops only if the banners fill the screen. With fewer, one of them would be visible twice.
    SetLoops(static_cast<float>(Count()) * Pitch() >= OpenHeight());
}
