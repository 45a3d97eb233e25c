#include "app/notifications/PushNotificationModule.h"

REGISTER_COMPONENT(PushNotificationView);
REGISTER_COMPONENT(PushNotificationModule, ModuleBase);
