#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/objects/UserDetailProfile.h"

class UserRatingGridView;

// A player's rating, and the songs that it comes from.
class UserRatingPopUp : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Done when it has opened.
    Task<> ShowAsync(Shared::Objects::UserDetailProfile userDetail);

private:
    Wired<UserRatingGridView> _view{this, "_view"};
    Wired<Label> _highScoreRatingText{this, "_highScoreRatingText"};
    Wired<Button> _helpButton{this, "_helpButton"};
};
