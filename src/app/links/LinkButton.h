#pragma once

#include "ui/buttons/SingleTouchButton.h"

#include <string>

// A button that plays a sound and follows a link. It is hidden if the target of the link does not exist in this
// version:
//
//     <LinkButton style="tile" icon="mission" link="scene:MissionTop">任務</LinkButton>
//
// A link to the screen that is already open does nothing. The exception is the profile or club of another player:
// there, the link opens the player's own profile or club.
//
// On a full-screen page, the button closes the page before it opens another screen. With closesPage="yes", it also
// closes the page before it opens a popup.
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
