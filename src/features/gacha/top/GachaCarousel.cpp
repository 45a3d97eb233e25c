#include "features/gacha/top/GachaCarousel.h"

#include "master/gacha/GachaMaster.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(GachaCarouselCell, LoopCellBase);
REGISTER_COMPONENT(GachaCarousel, LoopListBase);

void GachaCarouselCell::UpdateContent(const GachaMaster* const& gacha)
{
    _selected->SetActive(IsSelected());
    _newBadge->SetActive(!IsSelected() && gacha->IsNew());
    // It runs at each change of the selection, also for a banner that is there.
    if (std::exchange(_shown, gacha) == gacha)
        return;
    _nameText->SetText(gacha->Name);
    ShowTexture(gacha->GetLogoTextureAsync(), _banner, LoadingLook::Transparent);
}

void GachaCarousel::SetData(std::vector<const GachaMaster*> gachas)
{
    SlideOpenCarousel::SetData(std::move(gachas));
    // With fewer than fill the screen, one would be seen twice.
    SetLoops(static_cast<float>(Count()) * Pitch() >= OpenHeight());
}
