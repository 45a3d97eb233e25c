#pragma once

#include "ui/buttons/SingleTouchButton.h"

#include <string>

// A button that plays a sound and follows a link. It is hidden if the target of the link does not exist in this
// version:
//
//     <LinkButton style="tile" icon="mission" link="scene:MissionTop">任務</LinkButton>
//
// A link to the screen that is already open does not open it again, unless that screen shows another player's profile
// or club. In that case, the link opens the player's own profile or club.
//
// If the button is inside a popup that fills the screen, a link to a screen first closes the popup, even if the screen
// is already open. Links to anything else, such as a web page, close the popup only with closesPage="yes".
class LinkButton : public SingleTouchButton {
public:
    bool HasTarget() const;

protected:
    void OnWake() override;

private:
    Setting<std::string> _link{this, "link"};
    Setting<bool> _closesPage{this, "closesPage", false};
};

// Hides its node if none of the LinkButtons in it has a target in this version.
class LinkGroup : public Component {
protected:
    void OnWake() override;
};
