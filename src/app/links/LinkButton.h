#pragma once

#include "ui/buttons/SingleTouchButton.h"

#include <string>

// A button that sounds and executes a link, and that is absent as long as the program lacks what the link leads to:
//
//     <LinkButton style="tile" icon="mission" link="scene:MissionTop">任務</LinkButton>
//
// It does not open the screen that is shown already, but from another player's it leads to one's own. On a full-screen
// page it closes that page before it changes the screen, and with closesPage="yes" before a popup too.
class LinkButton : public SingleTouchButton {
public:
    bool HasTarget() const;

protected:
    void OnWake() override;

private:
    Setting<std::string> _link{this, "link"};
    Setting<bool> _closesPage{this, "closesPage", false};
};

// Makes its node absent when all the LinkButtons below it are.
class LinkGroup : public Component {
protected:
    void OnWake() override;
};
