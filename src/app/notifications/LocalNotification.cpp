#include "app/notifications/LocalNotification.h"

#include "engine/layout/Layouts.h"
#include "engine/services/NotificationScheduler.h"

LocalNotification::LocalNotification()
{
    const auto& entries = Layouts::LoadData<LocalNotificationObjects>("LocalNotificationObjects")->Notifications;
    for (int index = 0; index < entries.Count(); ++index)
        _notifications[static_cast<LocalNotificationKind>(index)] = entries[index];
}

AndroidLocalNotification::AndroidLocalNotification()
{
    NotificationScheduler& scheduler = NotificationScheduler::Get();
    for (const NotificationChannel& channel : scheduler.Channels())
        scheduler.DeleteChannel(channel.Id);
    for (const auto& [kind, entry] : _notifications)
        scheduler.RegisterChannel({entry->Id(), entry->ChannelName, entry->ChannelDescription});
}

void AndroidLocalNotification::Add(const LocalNotificationObject& notification, int seconds)
{
    NotificationScheduler& scheduler = NotificationScheduler::Get();
    if (scheduler.StatusOf(notification.IntId()) != NotificationStatus::Unknown)
        Remove(notification);
    scheduler.Schedule(
        notification.IntId(),
        {notification.Id(), notification.Title, notification.Message, notification.SmallIcon, notification.LargeIcon},
        seconds);
}

void AndroidLocalNotification::Remove(const LocalNotificationObject& notification)
{
    NotificationScheduler::Get().Cancel(notification.IntId());
}

void AndroidLocalNotification::RemoveAll()
{
    NotificationScheduler::Get().CancelAll();
}
