#include "engine/services/standins/NotificationSchedulerStandIn.h"

#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/services/Toast.h"

namespace Engine {

NotificationScheduler& NotificationScheduler::Get()
{
    return NotificationSchedulerStandIn::Instance();
}

NotificationSchedulerStandIn::NotificationSchedulerStandIn()
{
    Frame::Hook(FrameStep::Input, Owner::Program(), [this] { DeliverDue(); });
}

void NotificationSchedulerStandIn::RegisterChannel(NotificationChannel channel)
{
    Note("RegisterChannel " + channel.Id);
    std::erase_if(_channels, [&](const NotificationChannel& other) { return other.Id == channel.Id; });
    _channels.push_back(std::move(channel));
}

void NotificationSchedulerStandIn::DeleteChannel(std::string_view id)
{
    Note(fmt::format("DeleteChannel {}", id));
    std::erase_if(_channels, [id = std::string(id)](const NotificationChannel& channel) { return channel.Id == id; });
}

void NotificationSchedulerStandIn::Schedule(int number, ScheduledNotification notification, int delaySeconds)
{
    Note(fmt::format("Schedule {} in {} s: {}", number, delaySeconds, notification.Title));
    _entries[number] = {std::move(notification), Clock::UtcNow().AddSeconds(delaySeconds)};
}

NotificationStatus NotificationSchedulerStandIn::StatusOf(int number)
{
    const auto entry = _entries.find(number);
    return entry == _entries.end() ? NotificationStatus::Unknown : entry->second.Status;
}

void NotificationSchedulerStandIn::Cancel(int number)
{
    Note(fmt::format("Cancel {}", number));
    _entries.erase(number);
}

void NotificationSchedulerStandIn::CancelAll()
{
    Note("CancelAll");
    _entries.clear();
}

void NotificationSchedulerStandIn::DeliverDue()
{
    for (auto& [number, entry] : _entries) {
        if (entry.Status == NotificationStatus::Scheduled && entry.Due <= Clock::UtcNow()) {
            entry.Status = NotificationStatus::Delivered;
            Toast::Get().Show(fmt::format("{}　{}", entry.Notification.Title, entry.Notification.Text));
        }
    }
}

} // namespace Engine
