#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Engine {

struct NotificationChannel {
    std::string Id;
    std::string Name;
    std::string Description;
};

struct ScheduledNotification {
    std::string ChannelId;
    std::string Title;
    std::string Text;
    std::string SmallIcon;
    std::string LargeIcon;
};

enum class NotificationStatus { Unknown, Scheduled, Delivered };

// Schedules notifications, which the device shows by itself when their time has come. The game gives each notification
// a number of its own. With this number, it can later ask for the notification's status, or cancel the notification.
class NotificationScheduler {
public:
    static NotificationScheduler& Get();
    virtual ~NotificationScheduler() = default;

    virtual std::vector<NotificationChannel> Channels() = 0;
    virtual void RegisterChannel(NotificationChannel channel) = 0;
    virtual void DeleteChannel(std::string_view id) = 0;

    // Takes a delay and not a date, because the device's clock may differ from the server's. Replaces an earlier
    // notification with the same number.
    virtual void Schedule(int number, ScheduledNotification notification, int delaySeconds) = 0;
    virtual NotificationStatus StatusOf(int number) = 0;
    // Removes the notification, whether it is still waiting or has been shown already.
    virtual void Cancel(int number) = 0;
    virtual void CancelAll() = 0;
};

} // namespace Engine
