#pragma once

#include "core/Enum.h"
#include "engine/layout/DataAsset.h"

enum class LocalNotificationKind { VoltageMax };
const EnumTable& DescribeEnum(LocalNotificationKind);

// What one kind of notification says, and on which of the device's channels.
class LocalNotificationObject : public DataAsset {
public:
    Setting<LocalNotificationKind> Kind{this, "Kind"};
    Setting<std::string> Title{this, "Title"};
    Setting<std::string> Message{this, "Message"};
    Setting<std::string> ChannelName{this, "ChannelName"};
    Setting<std::string> ChannelDescription{this, "ChannelDescription"};
    Setting<std::string> SmallIcon{this, "SmallIcon"};
    Setting<std::string> LargeIcon{this, "LargeIcon"};

    // Of its channel, and of the notification itself.
    std::string Id() const { return EnumName(*Kind); }
    int IntId() const { return static_cast<int>(*Kind); }
};

// All of them, in the order of their kinds.
class LocalNotificationObjects : public DataAsset {
public:
    Wired<LocalNotificationObject[]> Notifications{this, "Notifications"};
};
