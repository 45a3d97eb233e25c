#include "framework/adv/view/ADVViewBackgroundQZV.h"

#include "engine/graphics/Texture.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVViewBackgroundQZV, ADVViewBackground, ADVViewObjectBase);

void ADVViewBackgroundQZV::UpdateSprite(Image& image, std::shared_ptr<Picture> sprite)
{
    ADVViewBackground::UpdateSprite(image, sprite);
    if (!sprite)
        return;
    _fitter->SetRatio(static_cast<float>(sprite->GetTexture()->Width()) / sprite->GetTexture()->Height());
    if (Card)
        Card->AdjustCardIllustFullScreenPosition(*Frame());
    else
        Frame()->SetY(0);
}

} // namespace Orvel::ADV
