#pragma once

#include "app/header/HomeNotifications.h"
#include "engine/graphics/Image.h"
#include "engine/widgets/Button.h"

// The buttons on the home screen and in the menu that open the features of the game. The layout defines which screen
// each button opens. This component shows badges for new things, and marks the live button while an event is running.
class HomeAndMenuButtons : public Component {
public:
    void SetBadge(const HomeNotifications& notifications);
    // Points at the button that the player has to press next in the tutorial.
    void ShowTutorialNavigator();

protected:
    void OnWake() override;

private:
    void PointAt(Ref<Button> button);

    Wired<Button> _unitButton{this, "_unitButton", Optional};
    Wired<Button> _missionButton{this, "_missionButton", Optional};
    Wired<Node> _tutorialBlocker{this, "_tutorialBlocker", Optional};

    Wired<Image> _liveImage{this, "_liveImage", Optional};
    Setting<std::shared_ptr<Picture>> _normalLiveSprite{this, "_normalLiveSprite"};
    Setting<std::shared_ptr<Picture>> _eventTermLiveSprite{this, "_eventTermLiveSprite"};
    Wired<Node> _eventTermText{this, "_eventTermText", Optional};
    Wired<Node> _eventLastDayText{this, "_eventLastDayText", Optional};

    Wired<Node> _questNewBadge{this, "_questNewBadge"};
    Wired<Node> _gachaNewBadge{this, "_gachaNewBadge"};
    Wired<Node> _gachaFreeBadge{this, "_gachaFreeBadge"};
    Wired<Node> _missionNewBadge{this, "_missionNewBadge"};
    Wired<Node> _liveNewBadge{this, "_liveNewBadge"};
    Wired<Node> _unitNewBadge{this, "_unitNewBadge"};
    Wired<Node> _exchangeShopNewBadge{this, "_exchangeShopNewBadge"};
    Wired<Node> _clubNewBadge{this, "_clubNewBadge"};
    Wired<Node> _mapNewBadge{this, "_mapNewBadge"};
    Wired<Node> _diamondShopNewBadge{this, "_diamondShopNewBadge"};
};
