#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class CharactorRankDetailView;

// Lists the milestones of a character's rank. The list is scrolled to the milestone of the present rank, or else to the
// next higher one. If the character has passed all milestones, it is scrolled to the highest.
class CharactorRankDetailPopUp : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Completes when the popup has opened.
    Task<> ShowAsync(int characterId);

private:
    Wired<CharactorRankDetailView> _view{this, "_view"};
};
