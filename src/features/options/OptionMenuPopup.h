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

    Wired<Button> _termsOfServiceButton{this, "_termsOfServiceButton"};
    Wired<Button> _privacyPolicyButton{this, "_privacyPolicyButton"};
    Wired<Label> _playerIdText{this, "_playerIdText"};
    Wired<NumberBadge> _friendRequestBadge{this, "_friendRequestBadge"};
};
