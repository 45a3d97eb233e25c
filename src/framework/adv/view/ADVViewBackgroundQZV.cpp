#include "framework/adv/view/ADVViewBackgroundQZV.h"

#include "engine/canvas/AspectFitter.h"
#include "engine/graphics/Texture.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVViewBackgroundQZV, ADVViewBackground, ADVViewObjectBase);

void ADVViewBackgroundQZV::UpdateSprite(Image& image, std::shared_ptr<Picture> sprite)
{
    ADVViewBackground::UpdateSprite(image, sprite);
    if (!sprite)
        return;
    // Each image gets an aspect ratio of its own, because a cross-fade shows two pictures at once.
    image.GetNode()->Get<AspectFitter>()->SetRatio(static_cast<float>(sprite->GetTexture()->Width())
                                                   / sprite->GetTexture()->Height());
    if (Card)
        Card->AdjustCardIllustFullScreenPosition(*image.GetRect());
    else
        image.GetRect()->SetY(0);
}

} // namespace Orvel::ADV
