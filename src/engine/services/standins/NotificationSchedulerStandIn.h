#pragma once

#include "core/Date.h"
#include "engine/services/NotificationScheduler.h"
#include "engine/services/standins/StandIn.h"

#include <map>

namespace Engine {

// Shows a notification as a toast when the machine's clock reaches its time. Notifications that still wait when the
// program ends are lost.
class NotificationSchedulerStandIn : public NotificationScheduler, public StandIn<NotificationSchedulerStandIn> {
public:
    NotificationSchedulerStandIn();

    std::vector<NotificationChannel> Channels() override { return _channels; }
    void RegisterChannel(NotificationChannel channel) override;
    void DeleteChannel(std::string_view id) override;

    void Schedule(int number, ScheduledNotification notification, int delaySeconds) override;
    NotificationStatus StatusOf(int number) override;
    void Cancel(int number) override;
    void CancelAll() override;

private:
    struct Entry {
        ScheduledNotification Notification;
        Date Due;
        NotificationStatus Status = NotificationStatus::Scheduled;
    };

    void DeliverDue();

    std::vector<NotificationChannel> _channels;
    std::map<int, Entry> _entries;
};

} // namespace Engine
