#pragma once

#include "app/notifications/LocalNotificationObjects.h"

#include <map>

// Asks the device to show notifications at a later time, when the game may be closed.
class LocalNotification {
public:
    virtual ~LocalNotification() = default;

    // Add() shows the notification after so many seconds, and replaces an earlier one of the same kind. Both throw
    // std::out_of_range if LocalNotificationObjects has no entry for the kind.
    void Add(LocalNotificationKind kind, int seconds) { Add(*_notifications.at(kind), seconds); }
    void Remove(LocalNotificationKind kind) { Remove(*_notifications.at(kind)); }
    virtual void RemoveAll() = 0;

protected:
    LocalNotification();

    virtual void Add(const LocalNotificationObject& notification, int seconds) = 0;
    virtual void Remove(const LocalNotificationObject& notification) = 0;

    std::map<LocalNotificationKind, Ref<LocalNotificationObject>> _notifications;
};

// Uses the system's scheduler. The constructor deletes all notification channels of the game, and creates one for each
// kind.
class AndroidLocalNotification : public LocalNotification {
public:
    AndroidLocalNotification();

    void RemoveAll() override;

private:
    void Add(const LocalNotificationObject& notification, int seconds) override;
    void Remove(const LocalNotificationObject& notification) override;
};

// For devices without a scheduler. It does nothing.
class MockLocalNotification : public LocalNotification {
public:
    void RemoveAll() override {}

private:
    void Add(const LocalNotificationObject&, int) override {}
    void Remove(const LocalNotificationObject&) override {}
};
