#include "app/notifications/LocalNotificationObjects.h"

REGISTER_COMPONENT(LocalNotificationObject, DataAsset);
REGISTER_COMPONENT(LocalNotificationObjects, DataAsset);

const EnumTable& DescribeEnum(LocalNotificationKind)
{
    static const EnumTable table{{LocalNotificationKind::VoltageMax, "VoltageMax", "電力全回復"}};
    return table;
}
