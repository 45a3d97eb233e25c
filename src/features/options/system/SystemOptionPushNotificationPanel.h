#pragma once

#include "features/options/OptionPanelBase.h"
#include "shared/services/PushNotificationType.h"

// The page for the notifications that the player gets, both from the server and from the device itself. These settings
// are not part of Option, so Save() stores them and sends them to the server.
class SystemOptionPushNotificationPanel : public OptionPanelBase {
public:
    Task<> InitializeAsync() override;
    void Save() override;

private:
    // All toggles except those for notifications at night.
    std::vector<Ref<Toggle>> KindToggles() const;

    // Indexed by PushNotificationType. The first toggle allows notifications at night, and _midnightOffToggle is its
    // opposite.
    Wired<Toggle[]> _remoteToggles{this, "_remoteToggles"};
    // Indexed by LocalNotificationKind.
    Wired<Toggle[]> _localToggles{this, "_localToggles"};
    Wired<Button> _resetButton{this, "_resetButton"};
    Wired<Toggle> _midnightOffToggle{this, "_midnightOffToggle"};
    Wired<Button> _midnightInfoButton{this, "_midnightInfoButton"};
    // Types of notifications that this release of the game does not know. The player has switched them off in a newer
    // release, so Save() sends them back unchanged.
    std::vector<PushNotificationType> _unknownTypes;
};
