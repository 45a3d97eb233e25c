#pragma once

#include "app/header/HomeNotifications.h"
#include "engine/widgets/Button.h"
#include "framework/popup/FullScreenPopupCreator.h"

class HomeAndMenuButtons;
class NumberBadge;

// The main menu, which the menu button opens. Most of its entries are links that are written in its layout.
class OptionMenuPopup : public FullScreenPopupContentBase {
public:
    Task<> ShowAsync(const HomeNotifications& notifications);

private:
    using FullScreenPopupContentBase::ShowAsync;

    Wired<HomeAndMenuButtons> _sceneHubButtons{this, "_sceneHubButtons"};
    Wired<Button> _termsOfServiceButton{this, "_termsOfServiceButton"};
    Wired<Button> _privacyPolicyButton{this, "_privacyPolicyButton"};
    Wired<Button> _verdaniMemberButton{this, "_verdaniMemberButton"};
    Wired<NumberBadge> _friendRequestBadge{this, "_friendRequestBadge"};
};
