#pragma once

#include "app/notifications/LocalNotification.h"

// While the game is in the background or closed, has the device tell the player when their stamina is full again.
class LocalNotificationManager : public Component {
public:
    // Null before the manager has woken.
    static LocalNotification* Instance() { return _localNotification.get(); }

protected:
    void OnWake() override;

private:
    static void RegisterNotifications();

    static inline std::unique_ptr<LocalNotification> _localNotification;
};
