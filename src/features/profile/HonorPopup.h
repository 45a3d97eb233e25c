#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"

struct HonorMaster;

// An honor's plate, and what it is given for.
class HonorPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Done when it has opened.
    Task<> ShowAsync(const HonorMaster* honor);

private:
    Wired<TextureImage> _icon{this, "_icon"};
    Wired<Label> _text{this, "_text"};
};
