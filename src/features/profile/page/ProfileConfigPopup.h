#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/objects/UserProfile.h"

class ProfileConfigToggle;

// What others may see of the player, and how they may get in touch. The server keeps it, and is told of each change and
// on closing.
class ProfileConfigPopup : public QZVPopupContentBase {
public:
    Task<> ShowAsync() override;

private:
    Task<> CreateTogglesAsync();
    void Send() const;

    Wired<ProfileConfigToggle> _configToggleBase{this, "_configToggleBase"};
    std::vector<std::pair<Ref<ProfileConfigToggle>, ProfileAccessType>> _toggles;
    // Hidden by a newer release. They go back to the server as they came.
    std::vector<ProfileAccessType> _unknownTypes;
};
