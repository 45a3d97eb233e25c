#include "framework/popup/elements/FrameElement.h"

#include "engine/graphics/Image.h"
#include "framework/popup/PopupSizeAdjuster.h"

REGISTER_COMPONENT(Orvel::Popup::FrameElement, Orvel::Popup::BaseElement);

namespace Orvel::Popup {

void FrameElement::SetPopupImage(std::shared_ptr<Picture> header, std::shared_ptr<Picture> background)
{
    _headerImage->SetPicture(std::move(header));
    _backgroundImage->SetPicture(std::move(background));
}

void FrameElement::Update()
{
    if (_watchesHeight && LimitWindowHeight(*_rectTransform, *_contentSizeFitter, MaxHeight))
        _watchesHeight = false;
}

} // namespace Orvel::Popup
