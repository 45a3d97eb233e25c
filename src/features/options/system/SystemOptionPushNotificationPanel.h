#pragma once

#include "features/options/OptionPanelBase.h"
#include "shared/services/PushNotificationType.h"

// Which notifications the player wants, from the server and from the device. They are no part of Option: Save stores
// and sends them itself.
class SystemOptionPushNotificationPanel : public OptionPanelBase {
public:
    Task<> InitializeAsync() override;
    void Save() override;

private:
    // All but the choice for the night.
    std::vector<Ref<Toggle>> KindToggles() const;

    // By PushNotificationType. The first is one of a pair with _midnightOffToggle.
    Wired<Toggle[]> _remoteToggles{this, "_remoteToggles"};
    // By LocalNotificationKind.
    Wired<Toggle[]> _localToggles{this, "_localToggles"};
    Wired<Button> _resetButton{this, "_resetButton"};
    Wired<Toggle> _midnightOffToggle{this, "_midnightOffToggle"};
    Wired<Button> _midnightInfoButton{this, "_midnightInfoButton"};
    // Switched off by a newer release. They go back to the server as they came.
    std::vector<PushNotificationType> _unknownTypes;
};
