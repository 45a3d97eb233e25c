#pragma once

#include "app/header/HomeNotifications.h"
#include "engine/scene/Component.h"

class NumberBadge;

// Shows numbers on the buttons for notices, presents and likes. The buttons are LinkButtons in the layout, so they open
// their popups without this class.
class HomeNotifyIconsView : public Component {
public:
    void SetBadge(const HomeNotifications& notifications);

private:
    Wired<NumberBadge> _informationIconBadge{this, "_informationIconBadge"};
    Wired<NumberBadge> _presentIconBadge{this, "_presentIconBadge"};
    Wired<NumberBadge> _likeIconBadge{this, "_likeIconBadge"};
};
