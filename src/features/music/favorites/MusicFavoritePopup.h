#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

namespace Engine {
class Toggle;
}
class InputField;

// The player's four lists of favourites: which of them a song is on, and what they are called.
class MusicFavoritePopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Done when it has opened. `onChange` is called at OK, and once more if the server does not take the change.
    // A new name counts at once, whichever button follows.
    Task<> ShowAsync(int musicId, std::function<void()> onChange);

private:
    // Both by the id of the list.
    Wired<Toggle[]> _toggles{this, "_toggles"};
    Wired<InputField[]> _names{this, "_names"};
};
