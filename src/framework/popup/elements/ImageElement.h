#pragma once

#include "framework/popup/elements/BaseElement.h"
#include "framework/popup/elements/ElementBuilder.h"

namespace Engine {
class Image;
class Picture;
} // namespace Engine

namespace Orvel::Popup {

class ImageElement : public BaseElement {
public:
    class Builder : public ElementBuilderBase<ImageElement> {
    public:
        explicit Builder(std::shared_ptr<Picture> picture);
    };

    Ref<Image> GetImage() const { return _image; }

private:
    Wired<Image> _image{this, "_image"};
};

} // namespace Orvel::Popup
