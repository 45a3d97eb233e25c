#pragma once

#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"

class UserRankDetailGridView;

// Shows the player's rank and experience, and what higher ranks bring.
class UserRankDetailPopUp : public QZVPopupContentBase {
public:
    Task<> ShowAsync() override;

private:
    Wired<UserRankDetailGridView> _view{this, "_view"};
    Wired<Label> _currentLevelText{this, "_currentLevelText"};
    Wired<Label> _totalExpText{this, "_totalExpText"};
    Wired<Label> _toNextLevelExpText{this, "_toNextLevelExpText"};
};
