#pragma once

#include "app/notifications/LocalNotificationObjects.h"

#include <map>

// Has the device show notifications later, by itself.
class LocalNotification {
public:
    virtual ~LocalNotification() = default;

    // Both throw std::out_of_range for a kind that has no entry. Adding replaces the former one of that kind.
    void Add(LocalNotificationKind kind, int seconds) { Add(*_notifications.at(kind), seconds); }
    void Remove(LocalNotificationKind kind) { Remove(*_notifications.at(kind)); }
    virtual void RemoveAll() = 0;

protected:
    LocalNotification();

    virtual void Add(const LocalNotificationObject& notification, int seconds) = 0;
    virtual void Remove(const LocalNotificationObject& notification) = 0;

    std::map<LocalNotificationKind, Ref<LocalNotificationObject>> _notifications;
};

// Over the system's scheduler. Making one replaces the program's channels by one for each kind.
class AndroidLocalNotification : public LocalNotification {
public:
    AndroidLocalNotification();

    void RemoveAll() override;

private:
    void Add(const LocalNotificationObject& notification, int seconds) override;
    void Remove(const LocalNotificationObject& notification) override;
};

// For a device without a scheduler.
class MockLocalNotification : public LocalNotification {
public:
    void RemoveAll() override {}

private:
    void Add(const LocalNotificationObject&, int) override {}
    void Remove(const LocalNotificationObject&) override {}
};
