#pragma once

#include "ui/buttons/SingleTouchButton.h"

#include <string>

// A button that plays a sound and follows a link. It is hidden if this version lacks what the link leads to:
//
//     <LinkButton style="tile" icon="mission" link="scene:MissionTop">任務</LinkButton>
//
// A link to the screen that is already shown does nothing; but from another player's profile or club, it opens the
// player's own. On a full-screen page, the button closes the page before it changes the screen. With closesPage="yes",
// it also does so before it opens a popup.
class LinkButton : public SingleTouchButton {
public:
    bool HasTarget() const;

protected:
    void OnWake() override;

private:
    Setting<std::string> _link{this, "link"};
    Setting<bool> _closesPage{this, "closesPage", false};
};

// Hides its node when all LinkButtons in it are hidden because of their links.
class LinkGroup : public Component {
protected:
    void OnWake() override;
};
