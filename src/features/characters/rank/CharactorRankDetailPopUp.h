#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class CharactorRankDetailView;

// A character's rank track, scrolled to the player's next milestone.
class CharactorRankDetailPopUp : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Done when it has opened.
    Task<> ShowAsync(int characterId);

private:
    Wired<CharactorRankDetailView> _view{this, "_view"};
};
