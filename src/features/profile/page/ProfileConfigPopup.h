#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/objects/UserProfile.h"

class ProfileConfigToggle;

// The player's privacy settings: what others can see, and how they can contact the player. These settings are stored on
// the server. They are sent after each change, and once more when the player closes the popup.
class ProfileConfigPopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync() override;

private:
    Task<> CreateTogglesAsync();
    void Send() const;

    Wired<ProfileConfigToggle> _configToggleBase{this, "_configToggleBase"};
    std::vector<std::pair<Ref<ProfileConfigToggle>, ProfileAccessType>> _toggles;
    // Types of settings that this release of the game does not know. The player has made a choice for them in a newer
    // release, so they are sent back to the server unchanged.
    std::vector<ProfileAccessType> _unknownTypes;
};
