#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

struct MusicMaster;

namespace Engine {
class Label;
}

// Shows the songs that keep the player from using a set list. The caller adds the buttons.
class MedleyNotOwnedPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;
    // `buttonName` is what the player wanted to do with the set list. Done when the popup has opened.
    Task<> ShowAsync(const std::vector<const MusicMaster*>& musics, const std::string& buttonName);

private:
    Wired<Node[]> _slots{this, "_slots"};
    Wired<TextureImage[]> _musicImages{this, "_musicImages"};
    Wired<Label[]> _musicNames{this, "_musicNames"};
    Wired<Node[]> _musicsTexts{this, "_musicsTexts"}; // say that a song is for sale
    Wired<Label> _infoText{this, "_infoText"};
};
