#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class CharactorRankDetailView;

// Lists the milestones of a character's rank, scrolled to the lowest one that is not below the present rank.
class CharactorRankDetailPopUp : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Completes when the popup has opened.
    Task<> ShowAsync(int characterId);

private:
    Wired<CharactorRankDetailView> _view{this, "_view"};
};
