#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

namespace Engine {
class Toggle;
}
class InputField;

// Lets the player put a song on any of their four lists of favourites, and rename these lists.
class MusicFavoritePopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Completes when the popup has opened. `onChange` is called when the player presses OK, and once more if the server
    // refuses the change. A new name for a list is stored at once, even if the player then presses Cancel.
    Task<> ShowAsync(int musicId, std::function<void()> onChange);

private:
    // One toggle and one name for each list of favourites, indexed by the id of the list.
    Wired<Toggle[]> _toggles{this, "_toggles"};
    Wired<InputField[]> _names{this, "_names"};
};
