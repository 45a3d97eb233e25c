#pragma once

#include "app/notifications/LocalNotificationObjects.h"

#include <map>

// Schedules notifications, which this device shows when their time has come.
class LocalNotification {
public:
    virtual ~LocalNotification() = default;

    // Add() shows the notification after this number of seconds. It replaces a scheduled notification of the same kind.
    // Add() and Remove() throw std::out_of_range if the kind has no entry in LocalNotificationObjects.
    void Add(LocalNotificationKind kind, int seconds) { Add(*_notifications.at(kind), seconds); }
    void Remove(LocalNotificationKind kind) { Remove(*_notifications.at(kind)); }
    virtual void RemoveAll() = 0;

protected:
    LocalNotification();

    virtual void Add(const LocalNotificationObject& notification, int seconds) = 0;
    virtual void Remove(const LocalNotificationObject& notification) = 0;

    std::map<LocalNotificationKind, Ref<LocalNotificationObject>> _notifications;
};

// Uses the scheduler of the operating system. The constructor deletes all notification channels of the game, and then
// registers one channel for each LocalNotificationKind.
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
