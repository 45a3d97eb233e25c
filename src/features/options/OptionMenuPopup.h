#pragma once

#include "app/header/HomeNotifications.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "framework/popup/FullScreenPopupCreator.h"

class NumberBadge;

// The page behind the menu button. Most of its entries are links in its layout.
class OptionMenuPopup : public FullScreenPopupContentBase {
public:
    Task<> ShowAsync(const HomeNotifications& notifications);

private:
    using FullScreenPopupContentBase::ShowAsync;

    void SetBadges(const HomeNotifications& notifications);

    Wired<Button> _liveButton{this, "_liveButton"};
    Wired<Button> _termsOfServiceButton{this, "_termsOfServiceButton"};
    Wired<Button> _privacyPolicyButton{this, "_privacyPolicyButton"};
    Wired<Button> _verdaniMemberButton{this, "_verdaniMemberButton"};
    Wired<Label> _playerIdText{this, "_playerIdText"};
    Wired<NumberBadge> _friendRequestBadge{this, "_friendRequestBadge"};
    Wired<Node> _liveNewBadge{this, "_liveNewBadge"};
    Wired<Node> _gachaFreeBadge{this, "_gachaFreeBadge"};
    Wired<Node> _exchangeNewBadge{this, "_exchangeNewBadge"};
    Wired<Node> _diamondShopNewBadge{this, "_diamondShopNewBadge"};
    Wired<Node> _missionNewBadge{this, "_missionNewBadge"};
    Wired<Node> _clubNewBadge{this, "_clubNewBadge"};
};
