#include "ui/tips/TipsCarouselCell.h"

#include "assets/caches/TextureCache.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(TipsCarouselCell, LoopCellBase);

void TipsCarouselCell::UpdateContent(const std::string& imagePath)
{
    TextureExtensions::BindAsync(TextureCache::Instance().GetOrLoadAsync(imagePath), _image, _canceller.Token())
        .Forget();
}
