#pragma once

#include "features/shop/SubscriptionIAPManager.h"
#include "framework/appbase/QZVPopupContentBase.h"

namespace Engine {
class Label;
class TextureImage;
} // namespace Engine

// Thanks the player for buying a pass, and tells until when it runs.
class SubscriptionBoughtPopup : public QZVPopupContentBase {
public:
    // The task ends once the popup has opened.
    Task<> ShowAsync(SubscriptionIAPManager::Item item);

private:
    using QZVPopupContentBase::ShowAsync;

    Wired<TextureImage> _image{this, "_image"};
    Wired<Label> _text{this, "_text"};
    Wired<Label> _expireAtText{this, "_expireAtText"};
};
