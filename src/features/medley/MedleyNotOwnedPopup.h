#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

struct MusicMaster;

namespace Engine {
class Label;
}

// Tells the player that a set list cannot be used, because they do not own some of its songs. The caller adds the
// buttons.
class MedleyNotOwnedPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;
    // `buttonName` is the text of the button that the player has pressed, such as "play". Completes when the popup has
    // opened.
    Task<> ShowAsync(const std::vector<const MusicMaster*>& musics, const std::string& buttonName);

private:
    Wired<Node[]> _slots{this, "_slots"};
    Wired<TextureImage[]> _musicImages{this, "_musicImages"};
    Wired<Label[]> _musicNames{this, "_musicNames"};
    Wired<Node[]> _musicsTexts{this, "_musicsTexts"}; // shown for songs that the player can buy
    Wired<Label> _infoText{this, "_infoText"};
};
