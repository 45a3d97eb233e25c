#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/objects/UserDetailProfile.h"

class UserRatingGridView;

// Shows a player's rating, and the songs from which it is calculated.
class UserRatingPopUp : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Completes when the popup has opened.
    Task<> ShowAsync(Shared::Objects::UserDetailProfile userDetail);

private:
    Wired<UserRatingGridView> _view{this, "_view"};
    Wired<Label> _highScoreRatingText{this, "_highScoreRatingText"};
    Wired<Button> _helpButton{this, "_helpButton"};
};
