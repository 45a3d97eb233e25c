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

// Notifications that the device shows by itself when their time has come. Each goes by a number of the game's choice.
class NotificationScheduler {
public:
    static NotificationScheduler& Get();
    virtual ~NotificationScheduler() = default;

    virtual std::vector<NotificationChannel> Channels() = 0;
    virtual void RegisterChannel(NotificationChannel channel) = 0;
    virtual void DeleteChannel(std::string_view id) = 0;

    // By a delay, since the device's clock need not agree with the server's. Replaces one of the same number.
    virtual void Schedule(int number, ScheduledNotification notification, int delaySeconds) = 0;
    virtual NotificationStatus StatusOf(int number) = 0;
    // Whether it is waiting or has been shown.
    virtual void Cancel(int number) = 0;
    virtual void CancelAll() = 0;
};

} // namespace Engine
