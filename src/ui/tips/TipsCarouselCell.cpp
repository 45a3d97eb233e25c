#include "ui/tips/TipsCarouselCell.h"

#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(TipsCarouselCell, LoopCellBase);

void TipsCarouselCell::UpdateContent(const std::string& imagePath)
{
    ShowTexture(imagePath, _image);
}
