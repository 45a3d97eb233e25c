#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

struct MusicMaster;

// Shows the best order for the songs of a medley (see SongListGenerator), and asks whether to use it. ShowAsync()
// returns true if the player agrees.
class MedleyAutoMixConfirmPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;
    Task<bool> ShowAsync(std::vector<const MusicMaster*> musics);

private:
    Task<> OpenAsync(std::vector<const MusicMaster*> musics);

    Wired<TextureImage[]> _jackets{this, "_jackets"};
    Wired<Label[]> _texts{this, "_texts"};
    PopupAnswer<bool> _answer{this};
};
