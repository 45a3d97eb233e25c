#pragma once

#include "app/notifications/LocalNotification.h"

// When the game goes to the background or is closed, schedules a notification for the moment when stamina will be full
// again.
class LocalNotificationManager : public Component {
public:
    // Null before the component has woken.
    static LocalNotification* Instance() { return _localNotification.get(); }

protected:
    void OnWake() override;

private:
    static void RegisterNotifications();

    static inline std::unique_ptr<LocalNotification> _localNotification;
};
