#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"
#include "shared/services/HomeRecords.h"

namespace Engine {
class Label;
class TextureImage;
} // namespace Engine

// Tells the player that a daily box has run out or soon will.
class DailyBoxAlertPopup : public QZVPopupContentBase {
public:
    // Returns whether the player wants to see the box in the shop.
    Task<bool> ShowAsync(int purchaseItemId, Shared::Services::HomeDailyBoxData box);

private:
    using QZVPopupContentBase::ShowAsync;

    Task<> OpenAsync(int purchaseItemId, Shared::Services::HomeDailyBoxData box);

    Wired<TextureImage> _image{this, "_image"};
    Wired<Label> _descriptionText{this, "_descriptionText"};
    PopupAnswer<bool> _answer{this};
};
