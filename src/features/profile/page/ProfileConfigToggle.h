#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Toggle.h"
#include "shared/objects/UserProfile.h"

// One of the privacy settings. While the toggle is on, other players cannot see a certain part of the profile, or
// cannot contact the player in a certain way.
class ProfileConfigToggle : public Component {
public:
    // Call it only once, because it adds handlers to the toggle.
    void Render(ProfileAccessType type, bool isDisable);
    bool IsDisable() const { return _toggle->IsOn(); }
    Ref<Toggle> GetToggle() const { return _toggle; }

private:
    Wired<Label> _typeNameText{this, "_typeNameText"};
    Wired<Toggle> _toggle{this, "_toggle"};
    Wired<Label> _onText{this, "_onText"};
    Wired<Label> _offText{this, "_offText"};
};
