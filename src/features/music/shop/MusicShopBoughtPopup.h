#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"

struct MusicMaster;

class MusicShopBoughtPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Completes when the popup has opened.
    Task<> ShowAsync(const MusicMaster* music);

private:
    Wired<TextureImage> _musicJacket{this, "_musicJacket"};
    Wired<Label> _infoText{this, "_infoText"};
    Wired<Label> _musicTitleText{this, "_musicTitleText"};
};
