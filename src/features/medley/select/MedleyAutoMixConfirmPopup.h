#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

struct MusicMaster;

// Shows the order in which a medley would mix best. True when the player takes it.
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
