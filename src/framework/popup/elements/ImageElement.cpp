#include "framework/popup/elements/ImageElement.h"

#include "engine/graphics/Image.h"

REGISTER_COMPONENT(Orvel::Popup::ImageElement, Orvel::Popup::BaseElement);

namespace Orvel::Popup {

ImageElement::Builder::Builder(std::shared_ptr<Picture> picture)
{
    _onLoad = [this, picture = std::move(picture)] { Element->GetImage()->SetPicture(picture); };
}

} // namespace Orvel::Popup
