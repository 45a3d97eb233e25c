#pragma once

#include "framework/popup/elements/BaseElement.h"

#include <memory>

namespace Engine {
class Column;
class Image;
class Label;
class Picture;
class SizeFitter;
} // namespace Engine

namespace Orvel::Popup {

class ButtonLayout;
class PopupAnimationBase;

// A smaller window inside a popup's window, with its own title and background.
class FrameElement : public BaseElement {
public:
    Setting<float> MaxHeight{this, "MaxHeight"};

    Ref<Column> VerticalLayoutGroup() const { return _verticalLayoutGroup; }
    Ref<Image> HeaderImage() const { return _headerImage; }
    Ref<Image> BackgroundImage() const { return _backgroundImage; }
    Ref<Label> TitleText() const { return _titleText; }
    Ref<PopupAnimationBase> PopupAnimation() const { return _popupAnimation; }

    // Starts to watch the height. As soon as the window is higher than MaxHeight, it is cut to MaxHeight and keeps that
    // height.
    void SetPopupSize() { _watchesHeight = true; }
    void SetPopupImage(std::shared_ptr<Picture> header, std::shared_ptr<Picture> background);

protected:
    void Update() override;

private:
    Wired<Rect> _rectTransform{this, "_rectTransform"};
    Wired<SizeFitter> _contentSizeFitter{this, "_contentSizeFitter"};
    Wired<Column> _verticalLayoutGroup{this, "_verticalLayoutGroup"};
    Wired<Image> _headerImage{this, "_headerImage"};
    Wired<Image> _backgroundImage{this, "_backgroundImage"};
    Wired<Label> _titleText{this, "_titleText"};
    Wired<ButtonLayout> _buttonLayout{this, "_buttonLayout"};
    Wired<PopupAnimationBase> _popupAnimation{this, "_popupAnimation"};
    bool _watchesHeight = false;
};

} // namespace Orvel::Popup
