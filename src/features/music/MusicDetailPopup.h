#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"

struct MusicMaster;

// A song's cover, its makers and the levels of its charts.
class MusicDetailPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Done when it has opened.
    Task<> ShowAsync(const MusicMaster* music);

private:
    Wired<TextureImage> _jacket{this, "_jacket"};
    Wired<Label> _musicName{this, "_musicName"};
    Wired<Label> _unitName{this, "_unitName"};
    Wired<Label> _authors{this, "_authors"};
    Wired<Label[]> _levels{this, "_levels"}; // By the number of the difficulty.
};
