#pragma once

#include "core/Enum.h"
#include "engine/layout/DataAsset.h"

enum class LocalNotificationKind { VoltageMax };
const EnumTable& DescribeEnum(LocalNotificationKind);

class LocalNotificationObject : public DataAsset {
public:
    Setting<LocalNotificationKind> Kind{this, "Kind"};
    Setting<std::string> Title{this, "Title"};
    Setting<std::string> Message{this, "Message"};
    Setting<std::string> ChannelName{this, "ChannelName"};
    Setting<std::string> ChannelDescription{this, "ChannelDescription"};
    Setting<std::string> SmallIcon{this, "SmallIcon"};
    Setting<std::string> LargeIcon{this, "LargeIcon"};

    // Id() is the id of the channel. IntId() is the id of the notification.
    std::string Id() const { return EnumName(*Kind); }
    int IntId() const { return static_cast<int>(*Kind); }
};

// All kinds of notifications, in the order of LocalNotificationKind.
class LocalNotificationObjects : public DataAsset {
public:
    Wired<LocalNotificationObject[]> Notifications{this, "Notifications"};
};
